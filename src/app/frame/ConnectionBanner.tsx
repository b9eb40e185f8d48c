import { keyframes } from "@emotion/react";
import styled from "@emotion/styled";
import { type ComponentType, useEffect, useRef } from "react";
import { useDispatch, useStore } from "react-redux";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import type { RootState } from "#state/RootState";
import { selectNetworkState } from "#state/selectors/app";
import { selectPreviousPath } from "#state/selectors/router";
import { guidedFeatureActions } from "#state/slices/guidedFeatures";
import { wifiModalActions } from "#state/slices/modals";
import { Button } from "#ui/buttons/Button";
import { CloseIcon } from "#ui/icons/CloseIcon";
import { WiFiOfflineIcon } from "#ui/icons/WiFiOfflineIcon";
import { WiFiShipIcon } from "#ui/icons/WiFiShipIcon";
import { WiFiShipOfflineIcon } from "#ui/icons/WiFiShipOfflineIcon";
import { LAYERS } from "#ui/styles/layers";
import { preventPropForwarding } from "#ui/styles/preventPropForwarding";
import { reducedMotionQuery } from "#ui/styles/reducedMotionQuery";
import { safeAreaInsets } from "#ui/styles/safeAreaInsets";
import { Body3 } from "#ui/text/Typography";
import { type ConnectionBannerState, useConnectionBanner } from "./useConnectionBanner";

const { guidedWifi } = brandTheme;
const { setModalState } = wifiModalActions;
const { guidedFeatureSetActive } = guidedFeatureActions.activeActions;

interface Content {
  Icon: ComponentType<{ width?: string; height?: string }>;
  colors: { background: string; color: string };
  text: MessageDescriptor;
  link?: { text: MessageDescriptor; action: () => ReturnType<typeof setModalState | typeof guidedFeatureSetActive> };
  /** Whether the banner stays open until the connection changes. */
  isPermanent?: boolean;
}

const BANNER_CONTENTS: Record<Exclude<ConnectionBannerState, "CLOSED">, Content> = {
  CONNECTED_CLOUD: { Icon: WiFiShipIcon, colors: guidedWifi.connected, text: appMessages.connectedToCloud },
  CONNECTED_SHIP: { Icon: WiFiShipIcon, colors: guidedWifi.connected, text: appMessages.connectedToShipWifi },
  OFFLINE: {
    Icon: WiFiOfflineIcon,
    colors: guidedWifi.offline,
    text: appMessages.noConnection,
    link: { text: appMessages.connectToWiFi, action: () => setModalState(true) },
    isPermanent: true,
  },
  NO_CONNECTION: {
    Icon: WiFiShipOfflineIcon,
    colors: guidedWifi.disconnected,
    text: appMessages.disconnected,
    link: { text: appMessages.connectToShipWifi, action: () => guidedFeatureSetActive("offline-connectWiFi") },
  },
};

const isFormFieldFocused = () => !!document.activeElement?.matches("input, textarea, select, [contenteditable]");

type OpenBannerState = keyof typeof BANNER_CONTENTS;

/** Reports to analytics which banners the guest sees. */
function useTrackBannerView(openState: OpenBannerState | undefined) {
  const store = useStore<RootState>();
  const { trackBannerView } = useAdobeAnalytics();
  useEffect(() => {
    if (!openState) return;
    const appState = store.getState();
    // Despite its name, `selectPreviousPath` returns the current page's path.
    const { name: pageName } = getAnalyticsPageInfo(selectPreviousPath(appState));
    const bannerType = openState.toLowerCase().replace("_", "-");
    const networkState = selectNetworkState(appState) ?? "unknown";
    trackBannerView("ConnectionBanner", bannerType, pageName, { bannerState: openState, networkState });
  }, [openState, store, trackBannerView]);
}

/**
 * Focuses the banner when it opens so that screen readers read it. If the banner still has focus when it closes, the
 * previous element is focused again. Returns the ref for the banner's text.
 */
function useFocusWhileOpen(openState: OpenBannerState | undefined) {
  const textRef = useRef<HTMLElement>(null);
  const previousFocus = useRef<HTMLElement>(null);
  useEffect(() => {
    // Don't steal focus from a guest who is typing.
    if (!openState || isFormFieldFocused()) return;
    if (document.activeElement !== textRef.current)
      previousFocus.current = document.activeElement as HTMLElement | null;
    textRef.current?.focus({ preventScroll: true });
    return () => {
      if (document.activeElement === document.body) previousFocus.current?.focus({ preventScroll: true });
    };
  }, [openState]);
  return textRef;
}

/** Banner at the top of every page that tells the guest when the connection is lost or restored. */
export function ConnectionBanner() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { state, close } = useConnectionBanner();
  const openState = state === "CLOSED" ? undefined : state;
  useTrackBannerView(openState);
  const textRef = useFocusWhileOpen(openState);

  if (!openState) return null;
  const { Icon, colors, link, isPermanent, ...content } = BANNER_CONTENTS[openState];
  return (
    <Bar role="alert" style={colors} isNotice={!link}>
      <Icon width="28px" height="28px" />
      <Body3 component="span" color="inherit" ref={textRef} tabIndex={-1}>
        {formatMessage(content.text)}
      </Body3>
      {link && (
        <BannerLink kind="text_link" normalCase type="button" onClick={() => dispatch(link.action())}>
          <Body3 component="span" color="inherit">
            {formatMessage(link.text)}
          </Body3>
        </BannerLink>
      )}
      {!isPermanent && (
        <Close kind="icon" type="button" aria-label={formatMessage(appMessages.close)} onClick={() => close("button")}>
          <CloseIcon width="20px" height="20px" />
        </Close>
      )}
    </Bar>
  );
}

const slideDown = keyframes({ from: { transform: "translateY(-100%)" } });

const { top, right, left } = safeAreaInsets;

const Bar = styled("div", preventPropForwarding("isNotice"))<{ isNotice: boolean }>(
  {
    zIndex: LAYERS.connectionBanner,
    boxSizing: "border-box",
    display: "flex",
    flexShrink: 0,
    alignItems: "center",
    gap: "8px",
    boxShadow: "0 2px 8px rgb(0 0 0 / 16%)",
    "& > span:focus": { outline: "none" },
    animation: `${slideDown} 225ms ease-out`,
    [`@media ${reducedMotionQuery}`]: { animation: "none" },
  },
  ({ isNotice }) =>
    isNotice
      ? // This banner closes after a moment, so it covers the page instead of pushing it down.
        {
          position: "fixed",
          top,
          left: 0,
          right: 0,
          minHeight: "56px",
          padding: `6px calc(16px + ${right}) 6px calc(16px + ${left})`,
        }
      : // This banner pushes the page down. The negative margin hides the header's padding for the notch.
        {
          position: "relative",
          minHeight: `calc(56px + ${top})`,
          marginBottom: `calc(-1 * ${top})`,
          padding: `calc(6px + ${top}) calc(16px + ${right}) 6px calc(16px + ${left})`,
        },
);

const BannerLink = styled(Button)({
  display: "flex",
  alignItems: "center",
  minHeight: "44px",
  "&, &:visited": { color: "inherit" },
});

const Close = styled(Button)({
  width: "44px",
  height: "44px",
  margin: "0 -12px 0 auto",
});
