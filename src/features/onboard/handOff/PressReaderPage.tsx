import { useEffect } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { settings } from "#core/settings";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { selectFleetShipData } from "#state/selectors/fleet";
import { selectShipCode } from "#state/selectors/ship";
import { AnchorPage } from "#ui/content/AnchorPage";
import { useSettledSelector } from "#ui/hooks/useSettledSelector";
import { openReader } from "./openReader";
import { ShipNetworkPage } from "./ShipNetworkPage";

/** Newspapers and magazines, in an app of their own that the ship's network lets in. */
export function PressReaderPage() {
  const { formatMessage } = useIntl();
  const title = formatMessage(appMessages.pressreader);
  return (
    <ShipNetworkPage pageId="pressreader" title={title} wifiHelpFor={["OFF_SHIP_AUTH", "NO_NETWORK_AUTH"]}>
      <NewsReader title={title} />
    </ShipNetworkPage>
  );
}

function NewsReader({ title }: { title: string }) {
  const featureState = useSettledSelector(selectUserFeatureState);
  const ships = useSelector(selectFleetShipData);
  const shipCode = useSelector(selectShipCode);
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever signs in meanwhile gets the reader again
  useEffect(() => {
    const address = ships[shipCode ?? ""]?.pressreaderUrl || settings.DEFAULT_NEWS_READER_LINK;
    const timer = setTimeout(openReader, 100, address);
    return () => clearTimeout(timer);
  }, [featureState, ships, shipCode]);
  return <AnchorPage pageRoot={brandAssetFolder} pageId="pressreader" title={title} />;
}
