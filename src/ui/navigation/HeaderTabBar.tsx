import styled from "@emotion/styled";
import type { ButtonHTMLAttributes, HTMLAttributes, ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { HeaderToggleBar, HeaderToggleButton, HeaderToggleCell } from "./HeaderToggle";
import { moveTabFocus } from "./moveTabFocus";

interface HeaderTabOption {
  /** ID of the tab, which may differ from its position. */
  index: number;
  /** The tab's label (`tab`) and additional button attributes. */
  tabProps: { tab: ReactNode } & ButtonHTMLAttributes<HTMLButtonElement>;
  badgeProps?: { badgeContent?: number };
}

interface Props extends Omit<HTMLAttributes<HTMLDivElement>, "onToggle"> {
  /** `index` of the selected tab. */
  current?: number;
  options: readonly HeaderTabOption[];
  toggle: (index: number) => void;
}

/** Tabs below the header that switch between related pages. */
export function HeaderTabBar({ current = 0, options, toggle, ...attributes }: Props) {
  const hasSelectedTab = options.some(({ index }) => index === current);
  return (
    <HeaderToggleBar role="tablist" onKeyDown={moveTabFocus} {...attributes}>
      {options.map(({ index, tabProps: { tab, ...button }, badgeProps: { badgeContent = 0 } = {} }) => (
        <HeaderToggleCell key={index} width={`${100 / options.length}%`} role="presentation">
          <HeaderToggleButton
            type="button"
            role="tab"
            {...button}
            current={index === current}
            aria-selected={index === current}
            tabIndex={index === current || !hasSelectedTab ? 0 : -1}
            onClick={() => toggle(index)}
          >
            {tab}
            {badgeContent > 0 && <Badge>{badgeContent > 9 ? "9+" : badgeContent}</Badge>}
          </HeaderToggleButton>
        </HeaderToggleCell>
      ))}
    </HeaderToggleBar>
  );
}

const Badge = styled.span({
  position: "absolute",
  top: "-0.4em",
  right: 0,
  transform: "translateX(calc(100% + 2px))",
  boxSizing: "border-box",
  minWidth: "1.6em",
  padding: "0 0.35em",
  borderRadius: "0.8em",
  background: brandTheme.chatBubbleBackground,
  color: brandTheme.chatBubbleForeground,
  fontSize: "0.8em",
  lineHeight: 1.6,
  textAlign: "center",
});
