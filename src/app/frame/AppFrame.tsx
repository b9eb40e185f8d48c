import styled from "@emotion/styled";
import { useEffect, useState } from "react";
import { useSelector } from "react-redux";
import { useLocation } from "react-router";
import { brandTheme } from "#brand/theme/brandTheme";
import { NETWORK_STATES } from "#core/states";
import type { RootState } from "#state/RootState";
import { selectFeatureFlags, selectNetworkState } from "#state/selectors/app";
import { selectVirtualQueueOpen } from "#state/selectors/modals";
import { virtualQueueModalActions } from "#state/slices/modals";
import { checkForAppUpdate } from "../checkForAppUpdate";
import type { AppHistory } from "../router";
import { AppRoutes } from "../routes/AppRoutes";
import { useAppDispatch } from "../useAppDispatch";
import { ConnectionBanner } from "./ConnectionBanner";
import { ForcedLogoutDialog } from "./ForcedLogoutDialog";
import { AppFooter } from "./footer/AppFooter";
import { AppHeader } from "./header/AppHeader";
import { PageTitle } from "./PageTitle";
import { useFeatureStateChanges } from "./useFeatureStateChanges";
import { useInAppMessages } from "./useInAppMessages";
import { usePasskeyOffer } from "./usePasskeyOffer";
import { usePhoneServices } from "./usePhoneServices";
import { useRouteChanges } from "./useRouteChanges";

/** What stands around every page, and what must run while the app is shown. */
export function AppFrame({ history }: { history: AppHistory }) {
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const { headerVisible, footerVisible } = useSelector((state: RootState) => state.app.layout);
  useDiningQueueGuard();
  usePhoneServices();
  useRouteChanges(history);
  usePasskeyOffer();
  useFeatureStateChanges();
  useUpdateCheck();
  useInAppMessages();
  return (
    <>
      <PageTitle />
      <Column>
        {headerVisible && <AppHeader />}
        <Scroller id="scroll-container">
          <AppRoutes />
        </Scroller>
        {footerVisible && <AppFooter isMenuOpen={isMenuOpen} setIsMenuOpen={() => setIsMenuOpen(!isMenuOpen)} />}
        <ConnectionBanner />
        <ForcedLogoutDialog />
      </Column>
    </>
  );
}

/** The dining queue's dialog belongs to the page of a restaurant. */
function useDiningQueueGuard() {
  const dispatch = useAppDispatch();
  const { pathname } = useLocation();
  const isOpen = useSelector(selectVirtualQueueOpen);
  const isRestaurantPage = /^\/(dining|diningAndDrinks)\/(?!winelist\/?$)[^/]+\/?$/.test(pathname);
  useEffect(() => {
    if (isOpen && !isRestaurantPage) dispatch(virtualQueueModalActions.setModalState(false));
  }, [isOpen, isRestaurantPage, dispatch]);
}

/** Whenever the network comes, or the flags may have turned the check on. */
function useUpdateCheck() {
  const dispatch = useAppDispatch();
  const network = useSelector(selectNetworkState);
  const flags = useSelector(selectFeatureFlags);
  useEffect(() => {
    if (flags && (network === NETWORK_STATES.CLOUD || network === NETWORK_STATES.SHIP)) dispatch(checkForAppUpdate());
  }, [network, flags, dispatch]);
}

const Column = styled.div({
  display: "flex",
  flexDirection: "column",
  height: "100dvh",
  overflow: "hidden",
  fontFamily: brandTheme.typography.defaultFontFamily,
});

const Scroller = styled.div({
  position: "relative",
  flex: 1,
  overflow: "hidden auto",
  overscrollBehavior: "none",
});
