import { useEffect, useRef } from "react";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { MinHeightPage } from "#ui/layout/PageContainer";
import { useGoBack } from "#ui/overlays/useGoBack";

/** A service outside of the app takes over: it opens, and the app goes back to the page that the guest came from. */
export function HandOff({ open }: { open: () => void }) {
  const goBack = useGoBack();
  const hasOpened = useRef(false);
  useEffect(() => {
    // Once only: the way back takes a moment, in which the page may be drawn again.
    if (hasOpened.current) return;
    hasOpened.current = true;
    open();
    goBack();
  });
  return (
    <MinHeightPage>
      <LoadingOverlay display />
    </MinHeightPage>
  );
}
