import styled from "@emotion/styled";
import { Fragment, useEffect, useLayoutEffect } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { byBrand } from "#brand/theme/byBrand";
import { useIntl } from "#brand/useIntl";
import { usePageState } from "#ui/hooks/usePageState";
import { LKQLogo } from "#ui/icons/LKQLogo";
import { QMRLogoSolid } from "#ui/icons/QMRLogoSolid";
import { VRXLogoSolid } from "#ui/icons/VRXLogoSolid";
import { useCloseOnBack } from "#ui/overlays/backButton";
import { LAYERS } from "#ui/styles/layers";
import { safeAreaInsets } from "#ui/styles/safeAreaInsets";
import { useMenuLinkHandler } from "../useMenuLinkHandler";
import { FOOTER_MENU, type FooterMenuItem } from "./menuItems";
import { useVisibleMenuItems } from "./useVisibleMenuItems";

const BrandLogo = byBrand({ QMR: QMRLogoSolid, VRX: VRXLogoSolid, LKQ: LKQLogo });

/** Footer menu for guests with the classic home page. Most of its buttons open a group of links above the bar. */
export function FooterMenu() {
  const [expandedLabel, setExpandedLabel] = usePageState<string>();
  const groups = useVisibleMenuItems(FOOTER_MENU);
  const followLink = useMenuLinkHandler();
  useLayoutEffect(reserveSpaceForLogo, []);

  const expandedGroup = groups.find(({ label }) => label === expandedLabel);
  const chooseItem = (item: FooterMenuItem) => {
    // An item in the bar doesn't belong to the expanded group, so don't report the group as its parent.
    if (item.link) followLink(item.label, item.link, groups.includes(item) ? undefined : expandedGroup?.label);
    setExpandedLabel(item.link || item === expandedGroup ? undefined : item.label);
  };

  const close = () => {
    document.querySelector<HTMLElement>("#app-footer [aria-expanded=true]")?.focus();
    setExpandedLabel(undefined);
  };

  return (
    <Bar>
      {groups.map((item) => (
        <Fragment key={item.label}>
          <MenuButton
            item={item}
            isOpen={item === expandedGroup}
            isRaised={!!item.brandIcon}
            onClick={() => chooseItem(item)}
          />
          {item === expandedGroup && <GroupMenu group={item} onChoose={chooseItem} onClose={close} />}
        </Fragment>
      ))}
    </Bar>
  );
}

/** Sets the CSS variable that `footerLogoOverlap` reads so that pages leave space for the logo above the footer. */
function reserveSpaceForLogo() {
  const { style } = document.documentElement;
  style.setProperty("--footer-rise", footer.logo.rise);
  return () => {
    style.removeProperty("--footer-rise");
  };
}

const noItems: FooterMenuItem[] = [];

interface GroupMenuProps {
  group: FooterMenuItem;
  onChoose: (item: FooterMenuItem) => void;
  onClose: () => void;
}

function GroupMenu({ group, onChoose, onClose }: GroupMenuProps) {
  const { formatMessage } = useIntl();
  const items = useVisibleMenuItems(group.options ?? noItems);
  useCloseOnBack(true);
  useEffect(() => {
    const closeOnEscape = (event: KeyboardEvent) => event.key === "Escape" && onClose();
    document.addEventListener("keydown", closeOnEscape);
    return () => document.removeEventListener("keydown", closeOnEscape);
  });
  return (
    <>
      <Backdrop onClick={onClose} />
      <Popover aria-label={group.label}>
        {items.map((item) => (
          <MenuButton key={item.label} item={item} onClick={() => onChoose(item)} />
        ))}
        <CloseButton type="button" aria-label={formatMessage(appMessages.closeNav)} onClick={onClose}>
          <svg viewBox="0 0 20 20" width="16" height="16" stroke="currentColor" strokeWidth="2" aria-hidden>
            <path d="m3 3 14 14m0-14L3 17" strokeLinecap="round" />
          </svg>
        </CloseButton>
      </Popover>
    </>
  );
}

interface MenuButtonProps {
  item: FooterMenuItem;
  /** Whether the item's group is open. Only for items with a group. */
  isOpen?: boolean;
  /** Whether the icon extends above the bar, like the brand's logo. */
  isRaised?: boolean;
  onClick: () => void;
}

function MenuButton({ item: { label, icon, brandIcon, options }, isOpen, isRaised, onClick }: MenuButtonProps) {
  const Icon = brandIcon ? BrandLogo : icon;
  return (
    <Item type="button" onClick={onClick} aria-expanded={options && !!isOpen} data-raised={isRaised}>
      <Icon />
      {label}
    </Item>
  );
}

const { footer } = brandTheme;

const Bar = styled.nav({
  display: "grid",
  gridTemplateColumns: "repeat(5, minmax(60px, 1fr))",
  justifyContent: "center",
  boxSizing: "border-box",
  height: `calc(${footer.height} + ${safeAreaInsets.bottom})`,
  paddingBottom: safeAreaInsets.bottom,
  background: footer.background,
  [`@media ${brandTheme.devices.laptop}`]: { gridTemplateColumns: "repeat(5, 90px)" },
});

const Item = styled.button({
  display: "flex",
  flexDirection: "column",
  alignItems: "center",
  justifyContent: "center",
  gap: "5px",
  minWidth: 0,
  padding: 0,
  border: 0,
  background: "none",
  color: "rgba(255, 255, 255, 0.72)",
  font: "inherit",
  fontSize: "clamp(10px, 0.625rem, 3.2vw)",
  lineHeight: 1.2,
  textTransform: "capitalize",
  cursor: "pointer",
  transition: "color 0.15s, background 0.15s",
  "& svg": { width: "30px", height: "30px", padding: "2px", boxSizing: "border-box", transition: "transform 0.15s" },
  "&[aria-expanded=true]": { color: footer.active, "& svg": { transform: "scale(1.2)" } },
  "@media (hover: hover)": { "&:hover": { color: footer.active, background: footer.backgroundHover } },
  "&:focus-visible": { outline: "2px solid #fff", outlineOffset: "-4px" },
  "&[data-raised=true]": {
    position: "relative",
    justifyContent: "flex-start",
    paddingTop: "min(3rem, 52px)",
    "& svg": {
      position: "absolute",
      top: 0,
      width: footer.logo.size,
      height: footer.logo.size,
      padding: 0,
      transform: `translateY(-${footer.logo.rise})`,
    },
  },
});

const Backdrop = styled.div({ position: "fixed", inset: 0, zIndex: -1 });

const Popover = styled.nav({
  position: "absolute",
  bottom: "calc(100% + 20px)",
  left: "50%",
  zIndex: LAYERS.footer,
  display: "flex",
  flexWrap: "wrap",
  gap: "1rem 0.25rem",
  boxSizing: "border-box",
  width: "max-content",
  maxWidth: "90vw",
  padding: "1.1rem 2.6rem 1.1rem 1rem",
  borderRadius: "5px",
  background: footer.background,
  boxShadow: "0 6px 24px rgba(0, 0, 0, 0.28)",
  transform: "translateX(-50%)",
  "& > button": { justifyContent: "flex-start", width: "64px" },
});

const CloseButton = styled.button({
  position: "absolute",
  top: 0,
  right: 0,
  "&&": { width: "40px" },
  height: "40px",
  border: 0,
  background: "none",
  color: "#fff",
  cursor: "pointer",
});
