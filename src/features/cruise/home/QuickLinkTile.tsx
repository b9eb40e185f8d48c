import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { useDispatch } from "react-redux";
import { useLocation } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { buildComponentName } from "#analytics/buildComponentName";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { brandTheme } from "#brand/theme/brandTheme";
import { routerPush } from "#state/actions/router";
import { focusRing } from "#ui/styles/focusRing";
import { Body3 } from "#ui/text/Typography";

interface Props {
  label: string;
  icon: ReactNode;
  route: string;
}

/** Tile with a link to a page that guests often need on board. */
export function QuickLinkTile({ label, icon, route }: Props) {
  const dispatch = useDispatch();
  const { trackLinkClick } = useAdobeAnalytics();
  const { name: pageName } = getAnalyticsPageInfo(useLocation().pathname);
  const open = () => {
    const component = { name: buildComponentName(pageName, label) };
    trackLinkClick(label, route, pageName, { component, ctaLabel: label });
    dispatch(routerPush(route));
  };
  return (
    <Tile type="button" onClick={open}>
      {icon}
      <Body3 component="span" color="secondary">
        {label}
      </Body3>
    </Tile>
  );
}

const Tile = styled.button({
  display: "flex",
  flexDirection: "column",
  alignItems: "center",
  justifyContent: "center",
  gap: "0.5rem",
  // Three tiles fit next to each other on a phone. A large font makes them wider.
  width: `max(6rem, min(${brandTheme.tileSize}, (100% - 24px) / 3))`,
  minHeight: brandTheme.tileSize,
  padding: "0.5rem",
  border: "none",
  borderRadius: "4px",
  background: brandTheme.white,
  color: brandTheme.primary,
  textAlign: "center",
  ...brandTheme.boxShadow,
  transition: "transform 0.1s",
  cursor: "pointer",
  "& svg": { flexShrink: 0, width: "40px", height: "40px" },
  "&:active": { transform: "scale(0.97)" },
  ...focusRing,
});
