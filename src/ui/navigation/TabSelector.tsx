import styled from "@emotion/styled";
import Tab, { type TabProps } from "@mui/material/Tab";
import Tabs, { type TabsProps } from "@mui/material/Tabs";
import { type ComponentType, type SyntheticEvent, useId, useState } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { systemColors } from "#brand/theme/systemColors";
import { ownProps } from "../layout/ownProps";
import { Body1, Body3 } from "../text/Typography";

type TabType = "legacy" | "latest";

export interface TabOption extends Omit<TabProps, "id" | "title" | "content" | "value"> {
  id: string;
  title?: string;
  /** Drawn in the tab's panel. */
  content?: ComponentType;
  /** Of the panel. */
  padding?: string;
}

interface Props extends Omit<TabsProps, "value" | "onChange"> {
  /** At least one. */
  tabOptions: readonly TabOption[];
  tabType?: TabType;
  /** The selected tab, where the caller keeps the selection. */
  stateValue?: string;
  setStateValue?: (id: string) => void;
  /** When given, the tab row collapses while it is false. */
  isVisible?: boolean;
  /** Panels only; together with a selector that draws the row elsewhere. */
  hideTabBar?: boolean;
  /** The row only. */
  renderContentOutside?: boolean;
}

const { background, activeColor } = brandTheme.tabSelector.tab;

const TabRow = styled(
  Tabs,
  ownProps("look"),
)<{ look: TabType }>(({ look }) => ({
  background: brandTheme.white,
  "& .MuiTabs-indicator": { background: activeColor, height: look === "latest" ? "4px" : "2px" },
}));

const TabButton = styled(
  Tab,
  ownProps("look"),
)<{ look: TabType }>(({ look, hidden }) => ({
  minHeight: "48px",
  opacity: 1,
  "&.Mui-disabled": { opacity: 0.5 },
  ...(look === "latest"
    ? {
        background: background.default,
        color: brandTheme.primary,
        "&.Mui-selected": { background: background.selected, "&&& > *": { fontWeight: 700 } },
      }
    : {
        display: hidden ? "none" : undefined,
        "&.Mui-focusVisible": { outline: `3px solid ${systemColors.focusBlue}`, outlineOffset: "-3px" },
      }),
}));

const Collapsing = styled(
  "div",
  ownProps("isOpen"),
)<{ isOpen: boolean }>(({ isOpen }) => ({
  overflow: "hidden",
  maxHeight: isOpen ? "100px" : 0,
  opacity: isOpen ? 1 : 0,
  visibility: isOpen ? "visible" : "hidden",
  transition: "transform 0.3s ease-in-out, opacity 0.3s ease-in-out, max-height 0.3s ease-in-out, visibility 0.3s",
  "@media (prefers-reduced-motion: reduce)": { transition: "none" },
}));

export function TabSelector({
  tabOptions,
  tabType = "legacy",
  stateValue,
  setStateValue,
  isVisible,
  hideTabBar = false,
  renderContentOutside = false,
  ...rowProps
}: Props) {
  const [ownValue, setOwnValue] = useState(stateValue ?? tabOptions[0]?.id);
  const selected = stateValue ?? ownValue;
  const name = useId();
  // Row and panels may stand in two selectors; their ids then have to meet by the tab's alone.
  const idOf = (part: "tab" | "panel", id: string) =>
    hideTabBar || renderContentOutside ? `${part}-${id}` : `${name}${part}-${id}`;

  const select = (event: SyntheticEvent, id: string) => {
    // The row also reports where the focus moves; only a press, by finger or key, comes with a pointer's button.
    if (!("button" in event || "button" in event.nativeEvent)) return;
    (setStateValue ?? setOwnValue)(id);
  };

  const Title = tabType === "latest" ? Body3 : Body1;
  const row = (
    <TabRow look={tabType} {...rowProps} value={selected} onChange={select}>
      {tabOptions.map(({ id, title, label, content, padding, ...tabProps }) => (
        <TabButton
          key={id}
          look={tabType}
          value={id}
          id={idOf("tab", id)}
          aria-controls={content && idOf("panel", id)}
          label={
            label ?? (
              <Title component="span" color="secondary" textTransform={tabType === "latest" ? "none" : undefined}>
                {title}
              </Title>
            )
          }
          {...tabProps}
        />
      ))}
    </TabRow>
  );

  return (
    <>
      {!hideTabBar && (isVisible === undefined ? row : <Collapsing isOpen={isVisible}>{row}</Collapsing>)}
      {!renderContentOutside &&
        tabOptions.map(
          ({ id, content: Content, padding = "1rem 0" }) =>
            Content &&
            id === selected && (
              <div
                key={id}
                role="tabpanel"
                id={idOf("panel", id)}
                aria-labelledby={idOf("tab", id)}
                style={{ padding }}
              >
                <Content />
              </div>
            ),
        )}
    </>
  );
}
