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
  // `ReaderLaunchPage` unmounts while the device is offline. Keep the URL here so that the reader doesn't open again
  // after reconnecting.
  const lastOpenedUrlRef = useRef<string>(undefined);
  return (
    <ShipNetworkPage pageId="pressreader" title={title} wifiHelpFor={["OFF_SHIP_AUTH", "NO_NETWORK_AUTH"]}>
      <ReaderLaunchPage title={title} lastOpenedUrlRef={lastOpenedUrlRef} />
    </ShipNetworkPage>
  );
}

interface Props {
  title: string;
  lastOpenedUrlRef: RefObject<string | undefined>;
}

/** Content page that opens the news reader. The guest sees the page again after closing the reader. */
function ReaderLaunchPage({ title, lastOpenedUrlRef }: Props) {
  useOpenNewsReaderOnce(lastOpenedUrlRef);
  return <AnchorPage pageRoot={brandAssetFolder} pageId="pressreader" title={title} />;
}

const OPENING_DELAY_MS = 100;

const selectNewsReaderUrl = (state: RootState) =>
  selectFleetShipData(state)[selectShipCode(state) ?? ""]?.pressreaderUrl || settings.DEFAULT_NEWS_READER_LINK;

/** Opens the ship's news reader, unless its URL is the one that was opened last. */
function useOpenNewsReaderOnce(lastOpenedUrlRef: RefObject<string | undefined>) {
  const url = useSelector(selectNewsReaderUrl);
  useEffect(() => {
    if (lastOpenedUrlRef.current === url) return;
    const timer = setTimeout(() => {
      lastOpenedUrlRef.current = url;
      openNewsReader(url);
    }, OPENING_DELAY_MS);
    return () => clearTimeout(timer);
  }, [url, lastOpenedUrlRef]);
}
