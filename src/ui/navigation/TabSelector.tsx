import styled from "@emotion/styled";
import { type ButtonHTMLAttributes, type ComponentType, type ReactNode, useId, useState } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { systemColors } from "#brand/theme/systemColors";
import { Collapsible } from "../layout/Collapsible";
import { hideScrollbar } from "../styles/hideScrollbar";
import { preventPropForwarding } from "../styles/preventPropForwarding";
import { Body1, Body3 } from "../text/Typography";
import { moveTabFocus } from "./moveTabFocus";

type TabType = "legacy" | "latest";

export interface TabOption extends Omit<ButtonHTMLAttributes<HTMLButtonElement>, "title" | "content"> {
  id: string;
  title?: string;
  /** In place of the title. */
  label?: ReactNode;
  /** Drawn in the tab's panel. */
  content?: ComponentType;
  /** Around the content. */
  padding?: string;
}

interface Props {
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
  /** Draws the row of tabs without a panel. */
  renderContentOutside?: boolean;
  /** The tabs share the whole width. */
  variant?: "fullWidth";
  "aria-label"?: string;
}

/** Tabs over their panels. Row and panels can stand apart, in two selectors with one selection. */
export function TabSelector({
  tabOptions,
  tabType = "legacy",
  stateValue,
  setStateValue,
  isVisible,
  hideTabBar = false,
  renderContentOutside = false,
  variant,
  "aria-label": name,
}: Props) {
  const [ownValue, setOwnValue] = useState(stateValue ?? tabOptions[0]?.id);
  const selected = stateValue ?? ownValue;
  const generatedId = useId();
  // Row and panels that stand apart have to meet by the tab's id alone.
  const prefix = hideTabBar || renderContentOutside ? "" : generatedId;
  const getPartId = (part: "tab" | "panel", id = "") => `${prefix}${part}-${id}`;

  const Title = tabType === "latest" ? Body3 : Body1;
  const tabRow = (
    <TabRow role="tablist" aria-label={name} onKeyDown={moveTabFocus}>
      {tabOptions.map(({ id, title, label, content, padding: _, ...attributes }) => (
        <TabButton
          key={id}
          type="button"
          role="tab"
          look={tabType}
          isWide={variant === "fullWidth"}
          {...attributes}
          id={getPartId("tab", id)}
          aria-controls={content && id === selected ? getPartId("panel", id) : undefined}
          aria-selected={id === selected}
          tabIndex={id === selected ? 0 : -1}
          onClick={() => (setStateValue ?? setOwnValue)(id)}
        >
          {label ?? (
            <Title component="span" color="secondary" textTransform={tabType === "latest" ? "none" : "uppercase"}>
              {title}
            </Title>
          )}
        </TabButton>
      ))}
    </TabRow>
  );
  const { content: Panel, padding = "1rem 0" } = tabOptions.find(({ id }) => id === selected) ?? {};

  return (
    <>
      {!hideTabBar && (isVisible === undefined ? tabRow : <Collapsible isOpen={isVisible}>{tabRow}</Collapsible>)}
      {!renderContentOutside && Panel && (
        <div
          key={selected}
          role="tabpanel"
          id={getPartId("panel", selected)}
          aria-labelledby={getPartId("tab", selected)}
          style={{ padding }}
        >
          <Panel />
        </div>
      )}
    </>
  );
}

const { background, activeColor = brandTheme.primary } = brandTheme.tabSelector.tab;

const TabRow = styled.div({
  display: "flex",
  overflowX: "auto",
  background: brandTheme.white,
  ...hideScrollbar(),
});

const TabButton = styled(
  "button",
  preventPropForwarding("look", "isWide"),
)<{ look: TabType; isWide: boolean }>(({ look, isWide, hidden }) => {
  const isLatestStyle = look === "latest";
  return {
    display: hidden && !isLatestStyle ? "none" : undefined,
    flex: isWide ? "1 0 0" : "none",
    minWidth: "max-content",
    minHeight: "48px",
    padding: "12px 16px",
    border: "none",
    background: (isLatestStyle && background.default) || "none",
    color: brandTheme.primary,
    cursor: "pointer",
    transition: "background-color 0.2s, box-shadow 0.2s",
    WebkitTapHighlightColor: "transparent",
    "&[aria-selected=true]": {
      background: isLatestStyle ? background.selected : undefined,
      boxShadow: `inset 0 -${isLatestStyle ? 4 : 2}px ${activeColor}`,
      "&&& > *": { fontWeight: isLatestStyle ? 700 : undefined },
    },
    "&:active": { opacity: 0.7 },
    "&:disabled": { opacity: 0.5, cursor: "not-allowed" },
    "&:focus-visible": { outline: `3px solid ${systemColors.focusBlue}`, outlineOffset: "-3px" },
  };
});
