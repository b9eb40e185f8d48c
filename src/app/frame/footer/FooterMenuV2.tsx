import styled from "@emotion/styled";
import { useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { safeAreaInsets } from "#ui/styles/safeAreaInsets";
import { useMenuLinkHandler } from "../useMenuLinkHandler";
import { useUnreadMessageCount } from "../useUnreadMessageCount";
import { FOOTER_MENU_V2, type FooterTabItem } from "./menuItems";

export interface SideMenuToggleProps {
  isMenuOpen: boolean;
  /** Toggles the side menu. */
  setIsMenuOpen: () => void;
}

/** Footer menu for guests with the second version of the home page. The last tab toggles the side menu. */
export function FooterMenuV2({ isMenuOpen, setIsMenuOpen }: SideMenuToggleProps) {
  const { formatMessage } = useIntl();
  const { pathname } = useLocation();
  const unreadCount = useUnreadMessageCount();
  const followLink = useMenuLinkHandler();

  const chooseTab = ({ label, link }: FooterTabItem) => {
    if (!link || isMenuOpen) setIsMenuOpen();
    if (link) followLink(label, link);
  };

  return (
    <Bar>
      {FOOTER_MENU_V2.map((item) => {
        const { label, icon: Icon, link, activePaths } = item;
        const isMenuTab = !link;
        const isSelected = isMenuOpen ? isMenuTab : activePaths.includes(pathname);
        const hasUnread = label === "Messages" && unreadCount > 0;
        return (
          <Tab
            key={label}
            type="button"
            aria-current={isSelected && !isMenuTab ? "page" : undefined}
            aria-expanded={isMenuTab ? isMenuOpen : undefined}
            aria-haspopup={isMenuTab ? isMenuOpen : undefined}
            title={hasUnread ? formatMessage(appMessages.unreadMessages, { count: unreadCount }) : undefined}
            data-selected={isSelected}
            onClick={() => chooseTab(item)}
          >
            <Icon selected={isSelected} />
            {label}
            {hasUnread && <UnreadDot />}
          </Tab>
        );
      })}
    </Bar>
  );
}

const { footer, systemColors } = brandTheme;

const Bar = styled.nav({
  display: "flex",
  justifyContent: "center",
  boxSizing: "border-box",
  width: "100%",
  height: `calc(${footer.height} + ${safeAreaInsets.bottom})`,
  paddingBottom: safeAreaInsets.bottom,
  background: systemColors.white,
  boxShadow: "0 -1px 0 rgba(0, 58, 89, 0.12)",
});

const Tab = styled.button({
  position: "relative",
  display: "flex",
  flex: 1,
  flexDirection: "column",
  alignItems: "center",
  justifyContent: "center",
  gap: "5px",
  maxWidth: "320px",
  padding: 0,
  border: 0,
  background: "none",
  color: footer.navBtnUnSelectedColor,
  font: "inherit",
  fontSize: "clamp(11px, 0.6875rem, 4.2vw)",
  lineHeight: 1.2,
  textTransform: "capitalize",
  cursor: "pointer",
  "&[data-selected=true]": { color: footer.navBtnSelectedColor, fontWeight: 700 },
  "&:focus-visible": { outline: `2px solid ${systemColors.focusBlue}`, outlineOffset: "-4px" },
});

const UnreadDot = styled.span({
  position: "absolute",
  top: "12px",
  left: "calc(50% + 8px)",
  width: "8px",
  height: "8px",
  borderRadius: "50%",
  background: "#d0021b",
});
