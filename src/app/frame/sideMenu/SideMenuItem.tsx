import styled from "@emotion/styled";
import type { MouseEvent } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { ArrowRightIcon } from "#ui/icons/ArrowRightIcon";
import { focusRing } from "#ui/styles/focusRing";
import { Body1 } from "#ui/text/Typography";
import type { SideMenuEntry } from "./sideMenuEntries";

interface Props {
  entry: SideMenuEntry;
  /** Whether the entry is in the main list, where entries look like headings. */
  isMain?: boolean;
  /** Whether the entry's submenu is open. */
  isExpanded?: boolean;
  onPress: (event: MouseEvent<HTMLElement>) => void;
}

const Row = styled.button({
  display: "flex",
  alignItems: "center",
  justifyContent: "space-between",
  width: "100%",
  padding: "16px 0",
  border: "none",
  background: "none",
  textAlign: "left",
  cursor: "pointer",
  WebkitTapHighlightColor: "transparent",
  "&:active": { opacity: 0.6 },
  "& > svg": { width: "14px", height: "14px", color: brandTheme.primary, strokeWidth: 2.5 },
  ...focusRing,
});

export function SideMenuItem({ entry, isMain = false, isExpanded, onPress }: Props) {
  const { formatMessage } = useIntl();
  const hasSubMenu = entry.route === undefined;
  const { semiBoldFontFamily, semiBoldWeight } = brandTheme.typography;
  return (
    <li>
      <Row
        type="button"
        aria-expanded={hasSubMenu ? isExpanded : undefined}
        aria-haspopup={hasSubMenu || undefined}
        onClick={onPress}
      >
        <Body1
          component="span"
          color={isMain ? "secondary" : "graphite"}
          textDecoration="underline"
          fontWeight={isMain ? semiBoldWeight : undefined}
          style={{ fontFamily: isMain ? semiBoldFontFamily : undefined }}
        >
          {formatMessage(entry.label)}
        </Body1>
        {hasSubMenu && <ArrowRightIcon />}
      </Row>
    </li>
  );
}
