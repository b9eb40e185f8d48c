import styled from "@emotion/styled";
import { useRef } from "react";
import { useSelector } from "react-redux";
import { useLocation, useNavigate } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { selectIsAuthenticated } from "#state/selectors/account";
import { selectAppErrors, selectFeatureFlags } from "#state/selectors/app";
import { ActionLink } from "#ui/buttons/ActionLink";
import { TestErrorTrigger } from "#ui/errors/TestErrorTrigger";
import { useHomePageV2 } from "#ui/hooks/useHomePageV2";
import { BackArrowIcon } from "#ui/icons/BackArrowIcon";
import { HeaderBar } from "#ui/layout/HeaderBar";
import { useGoBack } from "#ui/overlays/useGoBack";
import { LAYERS } from "#ui/styles/layers";
import { safeAreaInsets } from "#ui/styles/safeAreaInsets";
import { HeaderLogo } from "./HeaderLogo";
import { MessagesIcon } from "./MessagesIcon";
import { SubHeaders } from "./SubHeaders";

/** Paths that always have the slim header, whichever version of the home page the guest has. */
const HEADER_SLIM_PATHS = ["/landing", "/username", "/password"];
const HEADER_NO_BACK_PATHS = [
  ...["/", "/itinerary", "/events", "/inbox", "/chat", "/chat/contacts", "/logout"],
  ...HEADER_SLIM_PATHS,
];

/** Header at the top of every page. On some pages, it also contains tabs or a date selector. */
export function AppHeader() {
  const { pathname } = useLocation();
  const hasHomePageV2 = useHomePageV2();
  return (
    <Header id="app-header">
      <TestErrorTrigger error="I'm a header UI test error." triggerAction="HEADER" />
      {hasHomePageV2 || HEADER_SLIM_PATHS.includes(pathname) ? <SlimBar /> : <ClassicBar />}
      <SubHeaders />
    </Header>
  );
}

function ClassicBar() {
  const { pathname } = useLocation();
  const isSignInPath = /^\/(registration|login)/.test(pathname);
  return (
    <HeaderBar
      variant="header"
      left={pathname !== "/login" && <BackOrAuthLink />}
      center={<HeaderLogo />}
      right={!isSignInPath && <MessagesIcon />}
    />
  );
}

/**
 * How long the log-out link ignores taps after a tap on the back link. Both links are in the same place, so a guest who
 * taps repeatedly to go back could sign out by accident.
 */
const LOGOUT_BLOCKED_AFTER_BACK_MS = 1500;

/** Link to the previous page. On top-level pages, it is replaced by a link to sign in or out. */
function BackOrAuthLink() {
  const { formatMessage } = useIntl();
  const navigate = useNavigate();
  const goBack = useGoBack();
  const location = useLocation();
  const { mainContentError } = useSelector(selectAppErrors);
  const isAuthenticated = useSelector(selectIsAuthenticated);
  const { pathname } = location;
  const lastBackTapTime = useRef(Number.NEGATIVE_INFINITY);

  const isNestedPage = pathname.split("/").filter(Boolean).length > 1 && !mainContentError;
  const canGoBack = isNestedPage || pathname.includes("/missing") || pathname.startsWith("/purchase");
  if (canGoBack) {
    return (
      // Without its own key, React would reuse this element, and a double tap would also activate the link that
      // replaces it.
      <ActionLink
        key="back"
        aria-label={formatMessage(appMessages.goBack)}
        callback={({ timeStamp }) => {
          lastBackTapTime.current = timeStamp;
          goBack();
        }}
      >
        <BackArrowIcon width={26} height={20} />
      </ActionLink>
    );
  }
  if (isAuthenticated) {
    return (
      <ActionLink
        callback={({ timeStamp }) => {
          if (timeStamp - lastBackTapTime.current > LOGOUT_BLOCKED_AFTER_BACK_MS)
            navigate("/logout", { replace: true });
        }}
      >
        {formatMessage(appMessages.logOut)}
      </ActionLink>
    );
  }
  return (
    <ActionLink callback={() => navigate("/landing", { state: { referrer: location } })}>
      {formatMessage(appMessages.logIn)}
    </ActionLink>
  );
}

function SlimBar() {
  const { formatMessage } = useIntl();
  const goBack = useGoBack();
  const { pathname } = useLocation();
  const hasDailyPlanner = useSelector(selectFeatureFlags).DAILY_PLANNER;
  const isConversation = /^\/chat\/conversation\/[^/]+\/?$/i.test(pathname);
  // Without the daily planner, the opening hours are a tab next to the day's events, so the page needs no back button.
  const isEventsTab = !hasDailyPlanner && /^\/hours\/?$/i.test(pathname);
  const canGoBack = !HEADER_NO_BACK_PATHS.includes(pathname) && !isConversation && !isEventsTab;
  return (
    <>
      <SafeArea />
      {canGoBack && (
        <BackBar>
          <BackButton type="button" aria-label={formatMessage(appMessages.goBack)} onClick={goBack}>
            <svg
              viewBox="0 0 20 20"
              width="20"
              height="20"
              fill="none"
              stroke="currentColor"
              strokeWidth="2"
              aria-hidden
            >
              <path d="M12.5 4 6.5 10l6 6" strokeLinecap="round" strokeLinejoin="round" />
            </svg>
          </BackButton>
        </BackBar>
      )}
    </>
  );
}

const Header = styled.header({
  position: "relative",
  flexShrink: 0,
  zIndex: LAYERS.header,
});

const SafeArea = styled.div({ height: 0, minHeight: safeAreaInsets.top, background: brandTheme.headerBackground });

const BackBar = styled.div({
  display: "flex",
  alignItems: "center",
  height: brandTheme.headerV2.height,
  paddingLeft: safeAreaInsets.left,
  background: brandTheme.headerBackground,
});

const BackButton = styled.button({
  display: "grid",
  placeItems: "center",
  width: "44px",
  height: "44px",
  padding: 0,
  border: 0,
  background: "none",
  color: "#fff",
  cursor: "pointer",
  "&:focus-visible": { outline: "2px solid #fff", outlineOffset: "2px" },
  "&:hover": { opacity: 0.8 },
  "&:active": { opacity: 0.6 },
});
