import { useEffect, useRef } from "react";
import { openUrlOnArrival } from "#native/openInAppBrowserUrl";
import { MinHeightPage } from "#ui/layout/PageContainer";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { useGoBack } from "#ui/overlays/useGoBack";

interface Props {
  /** URL of the service. */
  address: string;
  /** Name of the browser window. */
  target: string;
}

/** Opens a service outside the app, and returns to the previous page. */
export function ExternalRedirect({ address, target }: Props) {
  const goBack = useGoBack();
  const hasOpenedAddress = useRef(false);
  useEffect(() => {
    // Open the service only once, because the component may render again before the previous page appears.
    if (hasOpenedAddress.current) return;
    hasOpenedAddress.current = true;
    if (openUrlOnArrival(address, target)) goBack();
  });
  return (
    <MinHeightPage>
      <LoadingOverlay display />
    </MinHeightPage>
  );
}
