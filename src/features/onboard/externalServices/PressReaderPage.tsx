import { type RefObject, useEffect, useRef } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { settings } from "#core/settings";
import type { RootState } from "#state/RootState";
import { selectFleetShipData } from "#state/selectors/fleet";
import { selectShipCode } from "#state/selectors/ship";
import { AnchorPage } from "#ui/content/AnchorPage";
import { openNewsReader } from "./openNewsReader";
import { ShipNetworkPage } from "./ShipNetworkPage";

/** Opens a separate app for newspapers and magazines, which guests can use on the ship's network. */
export function PressReaderPage() {
  const { formatMessage } = useIntl();
  const title = formatMessage(appMessages.pressreader);
  const lastOpened = useRef<string>(undefined);
  return (
    <ShipNetworkPage pageId="pressreader" title={title} wifiHelpFor={["OFF_SHIP_AUTH", "NO_NETWORK_AUTH"]}>
      <NewsReader title={title} lastOpened={lastOpened} />
    </ShipNetworkPage>
  );
}

const OPENING_DELAY_MS = 100;

const selectNewsReaderUrl = (state: RootState) =>
  selectFleetShipData(state)[selectShipCode(state) ?? ""]?.pressreaderUrl || settings.DEFAULT_NEWS_READER_LINK;

interface Props {
  title: string;
  /**
   * URL that was opened last. It is kept while the device is offline so that the reader doesn't open again after
   * reconnecting.
   */
  lastOpened: RefObject<string | undefined>;
}

function NewsReader({ title, lastOpened }: Props) {
  const address = useSelector(selectNewsReaderUrl);
  useEffect(() => {
    if (lastOpened.current === address) return;
    const timer = setTimeout(() => {
      lastOpened.current = address;
      openNewsReader(address);
    }, OPENING_DELAY_MS);
    return () => clearTimeout(timer);
  }, [address, lastOpened]);
  return <AnchorPage pageRoot={brandAssetFolder} pageId="pressreader" title={title} />;
}
