import { keyframes } from "@emotion/react";
import styled from "@emotion/styled";
import { useEffect } from "react";
import { useSelector } from "react-redux";
import { Link, Navigate, useLocation, useNavigate } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { FormattedMessage } from "#brand/FormattedMessage";
import { backgroundImages } from "#brand/images/backgroundImages";
import { logoImages } from "#brand/images/logoImages";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { NETWORK_STATES } from "#core/states";
import { isNativePlatform } from "#native/bridge";
import { selectHasSimpleAuthentication } from "#state/selectors/account";
import { selectIsLoginPending, selectNetworkState } from "#state/selectors/app";
import { selectWifiModalOpen } from "#state/selectors/modals";
import { Button } from "#ui/buttons/Button";
import { buttonOnImageStyles } from "#ui/buttons/buttonOnImageStyles";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useSelectorWhenNetworkKnown } from "#ui/hooks/useSelectorWhenNetworkKnown";
import { edgeToEdgeStyles } from "#ui/layout/safeArea";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { cssUrl } from "#ui/styles/cssUrl";
import { reducedMotionQuery } from "#ui/styles/reducedMotionQuery";
import { safeAreaInsets } from "#ui/styles/safeAreaInsets";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";

/** First page for guests who aren't signed in. They can sign in, or continue without an account. */
export function LandingPage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.landingPage));
  const { trackLinkClick } = useAdobeAnalytics();
  const navigate = useNavigate();
  const { pathname, search, state } = useLocation();
  const { name: pageName } = getAnalyticsPageInfo(pathname);
  const isLoginPending = useSelector(selectIsLoginPending);
  const network = useSelectorWhenNetworkKnown(selectNetworkState);
  const isOffline = network === NETWORK_STATES.OFFLINE;
  const isWifiHelpOpen = useSelector(selectWifiModalOpen);
  useEffect(() => {
    // Preload the login page, which most guests open next. If that fails, the page is loaded when it opens.
    import("./LoginPage").catch(() => {});
  }, []);
  const isKeyCardGuest = useSelector(selectHasSimpleAuthentication);
  const isKeyCardLoginOffered = network === NETWORK_STATES.SHIP && !isKeyCardGuest && isNativePlatform();
  const hasReferrer = !!(state as { referrer?: unknown } | null)?.referrer;

  // Another page redirected the guest here to sign in. If there is only one way to sign in, open its page directly.
  if (hasReferrer && !isKeyCardLoginOffered)
    return <Navigate to={{ pathname: "/login", search }} state={state} replace />;

  /**
   * Opens a login page. If another page redirected the guest here, the back button will return to that page instead of
   * this one.
   */
  const openLoginPage = (path: string) => {
    // Ignore the second of two quick taps, which can arrive before this page has closed.
    if (window.location.pathname === pathname) navigate({ pathname: path, search }, { state, replace: hasReferrer });
  };
  const isDisabled = isWifiHelpOpen || isLoginPending || isOffline;
  const skipText = <FormattedMessage {...appMessages.skipLoginAndExplore} />;
  return (
    <LandingBackground>
      <LoadingOverlay display={isLoginPending} />
      <LandingContainer>
        <HiddenPageHeading>{formatMessage(appMessages.appName)}</HiddenPageHeading>
        <LandingBrandLogo src={logoImages.white} alt="" />
        <LandingActions>
          <LandingButton kind="PRIMARY_CTA" disabled={isDisabled} onClick={() => openLoginPage("/login")}>
            <FormattedMessage {...appMessages.logInToAccount} />
          </LandingButton>
          {/* Hide the button instead of removing it so that the others don't move when the phone detects the ship. */}
          <LandingButton
            kind="SECONDARY_CTA"
            disabled={isDisabled}
            onClick={() => openLoginPage("/login/simple")}
            style={{ visibility: isKeyCardLoginOffered ? "visible" : "hidden" }}
          >
            <FormattedMessage {...appMessages.logInWithKeycard} />
          </LandingButton>
          {!isWifiHelpOpen && isOffline && (
            <DisabledLink role="link" aria-disabled="true">
              {skipText}
            </DisabledLink>
          )}
          {!isWifiHelpOpen && !isOffline && (
            <LandingLink
              to="/"
              onClick={() =>
                trackLinkClick("skip-login-and-explore", "/", pageName, {
                  component: { name: `${pageName}:skip-login` },
                })
              }
            >
              {skipText}
            </LandingLink>
          )}
        </LandingActions>
      </LandingContainer>
    </LandingBackground>
  );
}

const zoomOutAnimation = keyframes({ from: { transform: "scale(1.08)" } });

const LandingBackground = styled.div({
  ...edgeToEdgeStyles,
  boxSizing: "border-box",
  position: "relative",
  display: "flex",
  overflow: "hidden",
  minHeight: "100%",
  paddingBottom: safeAreaInsets.bottom,
  background: brandTheme.background,
  "&::before": {
    content: '""',
    position: "absolute",
    inset: 0,
    background: `${brandTheme.backgroundOverlay}, ${cssUrl(backgroundImages.background)} center / cover`,
    // Darkens the sea and the sky in the picture, but not the evening light.
    backgroundBlendMode: "soft-light, normal",
    animation: `${zoomOutAnimation} 6s cubic-bezier(0.2, 0.6, 0.3, 1)`,
  },
  [`@media ${reducedMotionQuery}`]: { "&::before": { animation: "none" } },
});

const LandingContainer = styled.div({
  boxSizing: "border-box",
  position: "relative",
  display: "flex",
  flexDirection: "column",
  justifyContent: "space-between",
  gap: "2rem",
  width: "100%",
  maxWidth: "444px",
  margin: "0 auto",
  padding: "4rem 1.5rem 3rem",
});

const LandingBrandLogo = styled.img({ width: "100%", maxWidth: "330px", margin: "0 auto" });

const LandingActions = styled.div({
  display: "flex",
  flexDirection: "column",
  alignItems: "center",
  gap: "1.5rem",
});

const LandingButton = styled(Button)({
  ...buttonOnImageStyles,
  padding: "4px 12px",
  [`@media ${brandTheme.devices.responsive.tablet}`]: { padding: "4px 24px" },
});

const linkTextStyles = {
  padding: "0.5rem",
  color: brandTheme.white,
  fontFamily: brandTheme.typography.defaultFontFamily,
  fontSize: "1.125rem",
  // Use the same line height for all fonts so that the layout doesn't shift when the brand's font loads.
  lineHeight: 1.5,
  textAlign: "center",
} as const;

const LandingLink = styled(Link)({
  ...linkTextStyles,
  textUnderlineOffset: "0.25em",
  textDecorationThickness: "1px",
  "&:hover": { textDecorationThickness: "2px" },
});

const DisabledLink = styled.a({ ...linkTextStyles, color: brandTheme.disabledColor, cursor: "not-allowed" });
