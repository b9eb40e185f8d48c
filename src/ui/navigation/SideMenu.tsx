import styled from "@emotion/styled";
import { type MouseEvent, memo, useEffect, useLayoutEffect, useRef, useState } from "react";
import { useSelector } from "react-redux";
import { useLocation } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { toTitleCase } from "#core/text";
import { selectFeatureFlags } from "#state/selectors/app";
import { useHomePageV2 } from "../hooks/useHomePageV2";
import { useMediaQuery } from "../hooks/useMediaQuery";
import { useMenuLink } from "../hooks/useMenuLink";
import { ArrowLeftIcon } from "../icons/ArrowLeftIcon";
import { CloseIcon } from "../icons/CloseIcon";
import { Divider } from "../layout/boxes";
import { noSpacing } from "../layout/spacingMixin";
import { safeAreaInsets } from "../media/safeAreaInsets";
import { useClosedByBack } from "../overlays/backButton";
import { coverChanged } from "../overlays/strayTaps";
import { Body1 } from "../text/Typography";
import { SideMenuDrawer } from "./SideMenuDrawer";
import { SideMenuItem } from "./SideMenuItem";
import { SideMenuSignIn } from "./SideMenuSignIn";
import { MAIN_ENTRIES, SECONDARY_ENTRIES, type SideMenuEntry, SUB_LISTS } from "./sideMenuEntries";

interface Props {
  isOpen?: boolean;
  /** Called without an argument it closes the menu. */
  setIsMenuOpen: (isOpen?: boolean) => void;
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

/** On a phone the open menu hides the page, so the page can't be reached either. */
function useCoveredPage(isCovered: boolean) {
  const isWide = useMediaQuery(brandTheme.devices.tablet);
  useEffect(() => {
    for (const id of ["app-header", "scroll-container"]) {
      document.getElementById(id)?.toggleAttribute("inert", isCovered && !isWide);
    }
  }, [isCovered, isWide]);
}

const Content = styled.div({ padding: `20px calc(20px + ${right}) 40px 20px` });
const List = styled.ul({ ...noSpacing(), listStyle: "none" });

/** The "More" menu of the second home page. Two of its entries open a list of their own, which slides over it. */
export const SideMenu = memo(function SideMenu({ isOpen = false, setIsMenuOpen }: Props) {
  const { formatMessage } = useIntl();
  const flags = useSelector(selectFeatureFlags);
  const followLink = useMenuLink();
  const { trackDrawerView } = useAdobeAnalytics();
  const { pathname } = useLocation();
  const isInForce = useHomePageV2();
  const [openEntry, setOpenEntry] = useState<SideMenuEntry>();
  const opener = useRef<HTMLElement>(null);
  const menuOpener = useRef<HTMLElement>(null);
  const heading = useRef<HTMLElement>(null);

  useEffect(() => {
    if (openEntry) heading.current?.focus();
    else opener.current?.focus();
  }, [openEntry]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: one view for each opening
  useEffect(() => {
    if (!isOpen || !isInForce) return;
    trackDrawerView("Menu", "right", getAnalyticsPageInfo(pathname).name, { drawerTitle: "Menu" });
    opener.current = null;
    menuOpener.current = document.activeElement as HTMLElement;
    setOpenEntry(undefined);
  }, [isOpen]);

  const close = () => {
    setIsMenuOpen();
    menuOpener.current?.focus();
  };

  useEffect(() => {
    if (!isOpen) return;
    const goBack = (event: KeyboardEvent) => {
      if (event.key !== "Escape" || event.defaultPrevented) return;
      if (openEntry) setOpenEntry(undefined);
      else close();
    };
    document.addEventListener("keydown", goBack);
    return () => document.removeEventListener("keydown", goBack);
  });

  useCoveredPage(isInForce && isOpen);
  useClosedByBack(isInForce && isOpen);
  useClosedByBack(isOpen && !!openEntry);
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever a list comes or goes
  useLayoutEffect(coverChanged, [isOpen, openEntry]);

  if (!isInForce) return null;

  const press = (entry: SideMenuEntry) => (event: MouseEvent<HTMLElement>) => {
    if (entry.route === undefined) {
      opener.current = event.currentTarget;
      setOpenEntry(entry);
      return;
    }
    opener.current = null;
    followLink(formatMessage(entry.label), entry.route, openEntry && formatMessage(openEntry.label));
    setOpenEntry(undefined);
    setIsMenuOpen();
  };

  const list = (entries: readonly SideMenuEntry[], isMain = false) => (
    <List role="list">
      {entries
        .filter(({ flag }) => !flag || flags[flag])
        .map((entry) => (
          <SideMenuItem
            key={entry.id}
            entry={entry}
            isMain={isMain}
            isExpanded={entry === openEntry}
            onPress={press(entry)}
          />
        ))}
    </List>
  );

  return (
    <>
      <SideMenuDrawer aria-label={formatMessage(appMessages.menu, { count: 1 })} inert={!isOpen}>
        <div inert={!!openEntry}>
          <Bar>
            <SideMenuSignIn onPress={() => setIsMenuOpen()} />
            <button type="button" aria-label={formatMessage(appMessages.closeNav)} onClick={close}>
              <CloseIcon />
            </button>
          </Bar>
          <Content>
            {list(MAIN_ENTRIES, true)}
            <Divider margin="20px 0" />
            {list(SECONDARY_ENTRIES)}
          </Content>
        </div>
      </SideMenuDrawer>
      <SideMenuDrawer aria-label={openEntry && formatMessage(openEntry.label)} inert={!isOpen || !openEntry}>
        <Bar>
          <button
            type="button"
            aria-label={formatMessage(appMessages.backToMainMenu)}
            onClick={() => setOpenEntry(undefined)}
          >
            <ArrowLeftIcon />
          </button>
        </Bar>
        {openEntry && (
          <Content>
            <Body1 ref={heading} component="h2" tabIndex={-1} color="graphite" bold margin="0 0 0.5rem">
              {toTitleCase(formatMessage(openEntry.label))}
            </Body1>
            {list(SUB_LISTS[openEntry.id] ?? [])}
          </Content>
        )}
      </SideMenuDrawer>
    </>
  );
});
