import type { ReactNode } from "react";
import { brandAssetFolder } from "#core/brandAssetFolder";
import type { FeatureState } from "#core/states";
import { AnchorPage } from "#ui/content/AnchorPage";
import { WifiConnectInstructions } from "#ui/content/WifiConnectInstructions";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { useRefreshAnchorPage } from "./useRefreshAnchorPage";

interface Props {
  /** Id of the content page for guests who aren't on the ship's network. */
  pageId: string;
  title?: string;
  /** States in which the guest sees how to join the ship's Wi-Fi instead of the content page. */
  wifiHelpFor: readonly FeatureState[];
  /** The service, shown to guests on the ship's network. */
  children: ReactNode;
}

const ON_SHIP_STATES: readonly FeatureState[] = ["ON_SHIP_AUTH", "ON_SHIP_UNAUTH", "ON_SHIP_NO_MATCH"];

/** Page for a service that is only available on the ship's network. The guest doesn't have to be signed in. */
export function ShipNetworkPage({ pageId, title, wifiHelpFor, children }: Props) {
  useRefreshAnchorPage(pageId);
  const featureState = useFeatureState();
  if (ON_SHIP_STATES.includes(featureState)) return children;
  if (wifiHelpFor.includes(featureState)) return <WifiConnectInstructions />;
  return <AnchorPage pageRoot={brandAssetFolder} pageId={pageId} title={title} />;
}
