import styled from "@emotion/styled";
import { useEffect } from "react";
import { useSelector } from "react-redux";
import { matchPath, useLocation } from "react-router";
import { selectFeatureFlags } from "#state/selectors/app";
import { TestErrorTrigger } from "#ui/errors/TestErrorTrigger";
import { useHomePageV2 } from "#ui/hooks/useHomePageV2";
import { lazyScreen } from "#ui/loading/lazyScreen";
import { FOOTER_HIDDEN_ROUTES } from "#ui/navigation/footerHiddenRoutes";
import { LAYERS } from "#ui/styles/layers";
import { FooterMenu } from "./FooterMenu";
import { FooterMenuV2, type SideMenuToggleProps } from "./FooterMenuV2";

const ChatMessageInput = lazyScreen(() => import("#features/messaging/chat/ChatMessageInput"), "ChatMessageInput", {
  isPart: true,
});

const FOOTER_HIDDEN_DETAIL_ROUTES = [
  "/bountiva",
  "/bountiva/confirmation",
  "/shorex/:id/book",
  "/shorex/:id",
  "/crew/shorex/:id",
  "/dining/:restaurantKey/reserve",
  "/dining/:restaurantKey",
  "/spa/:serviceGroup/:treatmentID/book",
  "/spa/:serviceGroup/:treatmentID",
];

export function isFooterHidden({ pathname, search }: { pathname: string; search: string }) {
  const path = pathname.toLowerCase();
  const isPathUnder = (route: string) => path.startsWith(route.endsWith("/") ? route : `${route}/`) || path === route;
  return (
    FOOTER_HIDDEN_ROUTES.some((route) => isPathUnder(route.toLowerCase())) ||
    FOOTER_HIDDEN_DETAIL_ROUTES.some((route) => matchPath(route, pathname)) ||
    new URLSearchParams(search).has("virtualQueue")
  );
}

/** Redirects to the old crew app if the feature flag `CREW_REDIRECT_TO_OLD` is on. */
function useRedirectToOldCrewApp() {
  const { CREW_REDIRECT_TO_OLD } = useSelector(selectFeatureFlags);
  useEffect(() => {
    if (CREW_REDIRECT_TO_OLD && !window.location.href.includes("crew/index.html")) {
      window.location.assign("/crew/index.html");
    }
  });
}

/** App footer. Usually contains the menu. In a conversation, it contains the chat message input. */
export function AppFooter(sideMenu: SideMenuToggleProps) {
  const location = useLocation();
  const hasHomePageV2 = useHomePageV2();
  useRedirectToOldCrewApp();

  if (matchPath("/chat/conversation/:conversationId", location.pathname)) {
    return (
      <Footer id="app-footer">
        <ChatMessageInput />
        {hasHomePageV2 && <FooterMenuV2 {...sideMenu} />}
      </Footer>
    );
  }
  return (
    <Footer id="app-footer">
      <TestErrorTrigger error="I'm a footer UI test error." triggerAction="FOOTER" />
      {!isFooterHidden(location) && (hasHomePageV2 ? <FooterMenuV2 {...sideMenu} /> : <FooterMenu />)}
    </Footer>
  );
}

const Footer = styled.div({ position: "relative", flexShrink: 0, zIndex: LAYERS.footer });
