import type { ReactNode } from "react";
import { brandAssetFolder } from "#core/brandAssetFolder";
import type { FeatureState } from "#core/states";
import { AnchorPage } from "#ui/content/AnchorPage";
import { WifiConnectInstructions } from "#ui/content/WifiConnectInstructions";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { useRefreshAnchorPage } from "./useRefreshAnchorPage";

interface Props {
  /** Elsewhere this page of the editors shows. */
  pageId: string;
  title?: string;
  /** Who gets to know how to join the ship's Wi-Fi. */
  wifiHelpFor: readonly FeatureState[];
  /** What shows on the ship's network. */
  children: ReactNode;
}

const ON_SHIP_STATES: readonly FeatureState[] = ["ON_SHIP_AUTH", "ON_SHIP_UNAUTH", "ON_SHIP_NO_MATCH"];

/** A service that there is on the ship's network only, whoever is signed in. */
export function ShipNetworkPage({ pageId, title, wifiHelpFor, children }: Props) {
  useRefreshAnchorPage(pageId);
  const featureState = useFeatureState();
  if (ON_SHIP_STATES.includes(featureState)) return children;
  if (wifiHelpFor.includes(featureState)) return <WifiConnectInstructions />;
  return <AnchorPage pageRoot={brandAssetFolder} pageId={pageId} title={title} />;
}
