import styled from "@emotion/styled";
import { memo, useEffect, useLayoutEffect, useRef, useState } from "react";
import { useLocation } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { toTitleCase } from "#core/text";
import { useHomePageV2 } from "#ui/hooks/useHomePageV2";
import { useMediaQuery } from "#ui/hooks/useMediaQuery";
import { ArrowLeftIcon } from "#ui/icons/ArrowLeftIcon";
import { CloseIcon } from "#ui/icons/CloseIcon";
import { Divider } from "#ui/layout/boxes";
import { useCloseOnBack } from "#ui/overlays/backButton";
import { suppressDoubleTap } from "#ui/overlays/strayTaps";
import { safeAreaInsets } from "#ui/styles/safeAreaInsets";
import { Body1 } from "#ui/text/Typography";
import { useMenuLinkHandler } from "../useMenuLinkHandler";
import { SideMenuAccountLinks } from "./SideMenuAccountLinks";
import { SideMenuDrawer } from "./SideMenuDrawer";
import { SideMenuList } from "./SideMenuList";
import { MAIN_MENU_ENTRIES, SECONDARY_MENU_ENTRIES, type SideMenuEntry, SUB_MENU_ENTRIES } from "./sideMenuEntries";

interface Props {
  isOpen?: boolean;
  setIsMenuOpen: (isOpen: boolean) => void;
}

const { right } = safeAreaInsets;

const Bar = styled.div({
  display: "flex",
  alignItems: "center",
  minHeight: "44px",
  paddingRight: right,
  background: brandTheme.primary,
  color: brandTheme.white,
  "& > button": {
    display: "flex",
    padding: "12px",
    border: "none",
    background: "none",
    color: "inherit",
    cursor: "pointer",
    "& > svg": { width: "20px", height: "20px" },
    "&:focus-visible": { outline: `2px solid ${brandTheme.white}`, outlineOffset: "-6px" },
  },
});

/**
 * While the open menu covers the page on a phone, makes the page inert so that keyboards and screen readers can't
 * reach it.
 */
function useInertPageOnPhone(isCovered: boolean) {
  const isWide = useMediaQuery(brandTheme.devices.tablet);
  useEffect(() => {
    for (const id of ["app-header", "scroll-container"]) {
      document.getElementById(id)?.toggleAttribute("inert", isCovered && !isWide);
    }
  }, [isCovered, isWide]);
}

const Content = styled.div({ padding: `20px calc(20px + ${right}) 40px 20px` });

/**
 * Side menu for guests with the second version of the home page. Some entries open a submenu, which slides over the
 * menu.
 */
export const SideMenu = memo(function SideMenu({ isOpen = false, setIsMenuOpen }: Props) {
  const { formatMessage } = useIntl();
  const followLink = useMenuLinkHandler();
  const { trackDrawerView } = useAdobeAnalytics();
  const { pathname } = useLocation();
  const hasHomePageV2 = useHomePageV2();
  const isShown = hasHomePageV2 && isOpen;
  const [expandedEntry, setExpandedEntry] = useState<SideMenuEntry>();
  const subMenuButton = useRef<HTMLElement>(null);
  const menuOpener = useRef<HTMLElement>(null);
  const heading = useRef<HTMLElement>(null);

  useEffect(() => {
    if (expandedEntry) heading.current?.focus();
    else subMenuButton.current?.focus();
  }, [expandedEntry]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: run only when the menu opens
  useEffect(() => {
    if (!isShown) return;
    trackDrawerView("Menu", "right", getAnalyticsPageInfo(pathname).name, { drawerTitle: "Menu" });
    subMenuButton.current = null;
    menuOpener.current = document.activeElement as HTMLElement;
    setExpandedEntry(undefined);
  }, [isOpen]);

  const close = () => {
    setIsMenuOpen(false);
    menuOpener.current?.focus();
  };

  useEffect(() => {
    if (!isOpen) return;
    const handleEscape = (event: KeyboardEvent) => {
      if (event.key !== "Escape" || event.defaultPrevented) return;
      if (expandedEntry) setExpandedEntry(undefined);
      else close();
    };
    document.addEventListener("keydown", handleEscape);
    return () => document.removeEventListener("keydown", handleEscape);
  });

  useInertPageOnPhone(isShown);
  useCloseOnBack(isShown);
  useCloseOnBack(isOpen && !!expandedEntry);
  // biome-ignore lint/correctness/useExhaustiveDependencies: run whenever the menu or a submenu opens or closes
  useLayoutEffect(suppressDoubleTap, [isOpen, expandedEntry]);

  if (!hasHomePageV2) return null;

  const selectEntry = (entry: SideMenuEntry, button: HTMLElement) => {
    if (entry.route === undefined) {
      subMenuButton.current = button;
      setExpandedEntry(entry);
      return;
    }
    // The whole menu closes, so the focus must not return to the button that opened the submenu.
    subMenuButton.current = null;
    followLink(formatMessage(entry.label), entry.route, expandedEntry && formatMessage(expandedEntry.label));
    setExpandedEntry(undefined);
    setIsMenuOpen(false);
  };

  return (
    <>
      <SideMenuDrawer aria-label={formatMessage(appMessages.menu, { count: 1 })} inert={!isOpen}>
        <div inert={!!expandedEntry}>
          <Bar>
            <SideMenuAccountLinks onPress={() => setIsMenuOpen(false)} />
            <button type="button" aria-label={formatMessage(appMessages.closeNav)} onClick={close}>
              <CloseIcon />
            </button>
          </Bar>
          <Content>
            <SideMenuList entries={MAIN_MENU_ENTRIES} isMain expandedEntry={expandedEntry} onSelect={selectEntry} />
            <Divider margin="20px 0" />
            <SideMenuList entries={SECONDARY_MENU_ENTRIES} onSelect={selectEntry} />
          </Content>
        </div>
      </SideMenuDrawer>
      <SideMenuDrawer
        aria-label={expandedEntry && formatMessage(expandedEntry.label)}
        inert={!isOpen || !expandedEntry}
      >
        <Bar>
          <button
            type="button"
            aria-label={formatMessage(appMessages.backToMainMenu)}
            onClick={() => setExpandedEntry(undefined)}
          >
            <ArrowLeftIcon />
          </button>
        </Bar>
        {expandedEntry && (
          <Content>
            <Body1 ref={heading} component="h2" tabIndex={-1} color="graphite" bold margin="0 0 0.5rem">
              {toTitleCase(formatMessage(expandedEntry.label))}
            </Body1>
            <SideMenuList entries={SUB_MENU_ENTRIES[expandedEntry.id] ?? []} onSelect={selectEntry} />
          </Content>
        )}
      </SideMenuDrawer>
    </>
  );
});
