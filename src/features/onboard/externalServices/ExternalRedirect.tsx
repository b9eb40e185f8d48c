import { useEffect, useRef } from "react";
import { ABSOLUTE_URL_PATTERN } from "#core/absoluteUrlPattern";
import { isNativePlatform } from "#native/bridge";
import { openInAppBrowserUrl } from "#native/openInAppBrowserUrl";
import { MinHeightPage } from "#ui/layout/PageContainer";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { useGoBack } from "#ui/overlays/useGoBack";

interface Props {
  /** Where the service is. */
  address: string;
  /** The window's name. */
  target: string;
}

/** A service outside of the app takes over: it opens, and the app goes back to the page that the guest came from. */
export function ExternalRedirect({ address, target }: Props) {
  const goBack = useGoBack();
  const hasOpenedAddress = useRef(false);
  useEffect(() => {
    // Once only: the way back takes a moment, in which the page may be drawn again.
    if (hasOpenedAddress.current) return;
    hasOpenedAddress.current = true;
    const opened = openInAppBrowserUrl(address, target);
    // A browser that lets no window open, since the guest's tap was too long ago, goes there itself.
    if (!opened && !isNativePlatform() && ABSOLUTE_URL_PATTERN.test(address)) window.location.replace(address);
    else goBack();
  });
  return (
    <MinHeightPage>
      <LoadingOverlay display />
    </MinHeightPage>
  );
}
