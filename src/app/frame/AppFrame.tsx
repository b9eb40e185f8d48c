import { type ComponentType, type ErrorInfo, useCallback, useEffect, useState } from "react";
import { useSelector } from "react-redux";
import { useLocation } from "react-router";
import { logApp } from "#core/loggers";
import { NETWORK_STATES } from "#core/states";
import { setDisplayedPage } from "#net/displayedPage";
import { caughtErrorBoundary } from "#state/actions/errors";
import type { RootState } from "#state/RootState";
import { isRestaurantPath } from "#state/rules/isRestaurantPath";
import { selectFeatureFlags, selectNetworkState } from "#state/selectors/app";
import { selectVirtualQueueOpen } from "#state/selectors/modals";
import { virtualQueueModalActions } from "#state/slices/modals";
import { ErrorBoundary } from "#ui/errors/ErrorBoundary";
import { ErrorFallback } from "#ui/errors/ErrorFallback";
import { LifeRing } from "#ui/errors/LifeRing";
import { SimpleLifeRing } from "#ui/errors/SimpleLifeRing";
import { TestErrorTrigger } from "#ui/errors/TestErrorTrigger";
import { withErrorBoundary } from "#ui/errors/withErrorBoundary";
import { usePageState } from "#ui/hooks/usePageState";
import { checkForAppUpdate } from "../phone/checkForAppUpdate";
import { useInAppMessages } from "../phone/useInAppMessages";
import { useNativeServices } from "../phone/useNativeServices";
import { AppRoutes } from "../routes/AppRoutes";
import type { AppHistory } from "../store/router";
import { useAppDispatch } from "../store/useAppDispatch";
import { AppLayout } from "./AppLayout";
import { ConnectionBanner } from "./ConnectionBanner";
import type { FrameOverlaysProps } from "./FrameOverlays";
import { AppFooter } from "./footer/AppFooter";
import { AppHeader } from "./header/AppHeader";
import { SmartBanner } from "./SmartBanner";
import { useHandleRouteChanges } from "./useHandleRouteChanges";
import { usePasskeyOffer } from "./usePasskeyOffer";
import { useReportFeatureState } from "./useReportFeatureState";
import { VisuallyHiddenPageTitle } from "./VisuallyHiddenPageTitle";

// Each part of the frame has its own error boundary. If a part crashes, a fallback replaces it until the guest opens
// another page. The other parts keep working.
const Header = withErrorBoundary(AppHeader);
const Content = withErrorBoundary(AppRoutes, <LifeRing />);
const Footer = withErrorBoundary(AppFooter, <SimpleLifeRing />);

interface Props {
  history: AppHistory;
}

/** Frame around every page, with the header, footer and dialogs. Also runs the hooks that all pages need. */
export function AppFrame(props: Props) {
  const dispatch = useAppDispatch();
  const reportError = (error: unknown, info: ErrorInfo) => {
    logApp("Error Boundary", { error, info });
    dispatch(caughtErrorBoundary({ error, info }));
  };
  return (
    <ErrorBoundary
      renderFallback={(error, retry) => <ErrorFallback error={error} resetErrorBoundary={retry} />}
      onError={reportError}
    >
      <AppFrameContent {...props} />
    </ErrorBoundary>
  );
}

function AppFrameContent({ history }: Props) {
  const [isMenuOpen = false, setIsMenuOpen] = usePageState<boolean>();
  const toggleMenu = useCallback(() => setIsMenuOpen((isOpen) => !isOpen), [setIsMenuOpen]);
  const { headerVisible, footerVisible } = useSelector((state: RootState) => state.app.layout);
  const Overlays = useFrameOverlays();
  useCloseDiningQueueOnLeave();
  useNativeServices();
  useHandleRouteChanges(history);
  usePasskeyOffer();
  useReportFeatureState();
  useCheckForAppUpdate();
  useInAppMessages();
  return (
    <>
      <DisplayedPageReporter />
      <VisuallyHiddenPageTitle />
      <TestErrorTrigger error="I'm an app-level UI test error." triggerAction="APP" />
      <AppLayout
        header={
          <>
            <SmartBanner />
            <ConnectionBanner />
            {headerVisible && <Header />}
          </>
        }
        content={<Content />}
        footer={footerVisible && <Footer isMenuOpen={isMenuOpen} setIsMenuOpen={toggleMenu} />}
      >
        {Overlays && <Overlays isMenuOpen={isMenuOpen} setIsMenuOpen={setIsMenuOpen} />}
      </AppLayout>
    </>
  );
}

/**
 * Loads the frame's dialogs and side menu after the first render. If loading fails, retries when the guest opens
 * another page or the network changes.
 */
function useFrameOverlays() {
  const [Overlays, setOverlays] = useState<ComponentType<FrameOverlaysProps>>();
  const { key } = useLocation();
  const network = useSelector(selectNetworkState);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `key` changes with each navigation, which triggers a retry
  useEffect(() => {
    if (Overlays) return;
    import("./FrameOverlays").then(
      (module) => setOverlays(() => module.FrameOverlays),
      () => {},
    );
  }, [Overlays, key, network]);
  return Overlays;
}

/**
 * Tells the request layer which page is on the screen. This can end the protection against double taps. Doesn't use
 * `useLayoutEffect`, because it runs before the previous page's effects are cleaned up, and one of that page's timers
 * could send a form again. Must come before the page in the tree, so that this effect runs before those of the page.
 */
function DisplayedPageReporter() {
  const { key } = useLocation();
  useEffect(() => setDisplayedPage(key), [key]);
  return null;
}

/** Closes the dining queue dialog when the guest leaves the restaurant page. */
function useCloseDiningQueueOnLeave() {
  const dispatch = useAppDispatch();
  const isOnRestaurantPage = isRestaurantPath(useLocation().pathname);
  const isOpen = useSelector(selectVirtualQueueOpen);
  useEffect(() => {
    if (isOpen && !isOnRestaurantPage) dispatch(virtualQueueModalActions.setModalState(false));
  }, [isOpen, isOnRestaurantPage, dispatch]);
}

/** Checks for an app update when the network is detected or the feature flags change. */
function useCheckForAppUpdate() {
  const dispatch = useAppDispatch();
  const network = useSelector(selectNetworkState);
  const flags = useSelector(selectFeatureFlags);
  useEffect(() => {
    if (flags && (network === NETWORK_STATES.CLOUD || network === NETWORK_STATES.SHIP)) dispatch(checkForAppUpdate());
  }, [network, flags, dispatch]);
}
