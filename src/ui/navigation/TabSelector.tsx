import styled from "@emotion/styled";
import { type ButtonHTMLAttributes, type ComponentType, type ReactNode, useId, useState } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { systemColors } from "#brand/theme/systemColors";
import { Fold } from "../layout/Fold";
import { ownProps } from "../layout/ownProps";
import { hideScrollbar } from "../media/hideScrollbar";
import { Body1, Body3 } from "../text/Typography";
import { moveFocus } from "./moveFocus";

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

const { background, activeColor = brandTheme.primary } = brandTheme.tabSelector.tab;

const TabRow = styled.div({
  display: "flex",
  overflowX: "auto",
  background: brandTheme.white,
  ...hideScrollbar(),
});

const TabButton = styled(
  "button",
  ownProps("look", "isWide"),
)<{ look: TabType; isWide: boolean }>(({ look, isWide, hidden }) => {
  const isLatest = look === "latest";
  return {
    display: hidden && !isLatest ? "none" : undefined,
    flex: isWide ? "1 0 0" : "none",
    minWidth: "max-content",
    minHeight: "48px",
    padding: "12px 16px",
    border: "none",
    background: (isLatest && background.default) || "none",
    color: brandTheme.primary,
    cursor: "pointer",
    transition: "background-color 0.2s, box-shadow 0.2s",
    WebkitTapHighlightColor: "transparent",
    "&[aria-selected=true]": {
      background: isLatest ? background.selected : undefined,
      boxShadow: `inset 0 -${isLatest ? 4 : 2}px ${activeColor}`,
      "&&& > *": { fontWeight: isLatest ? 700 : undefined },
    },
    "&:active": { opacity: 0.7 },
    "&:disabled": { opacity: 0.5, cursor: "not-allowed" },
    "&:focus-visible": { outline: `3px solid ${systemColors.focusBlue}`, outlineOffset: "-3px" },
  };
});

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
  const ownId = useId();
  // Row and panels that stand apart have to meet by the tab's id alone.
  const prefix = hideTabBar || renderContentOutside ? "" : ownId;
  const idOf = (part: "tab" | "panel", id = "") => `${prefix}${part}-${id}`;

  const Title = tabType === "latest" ? Body3 : Body1;
  const row = (
    <TabRow role="tablist" aria-label={name} onKeyDown={moveFocus}>
      {tabOptions.map(({ id, title, label, content, padding: _, ...attributes }) => (
        <TabButton
          key={id}
          type="button"
          role="tab"
          look={tabType}
          isWide={variant === "fullWidth"}
          {...attributes}
          id={idOf("tab", id)}
          aria-controls={content && id === selected ? idOf("panel", id) : undefined}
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
      {!hideTabBar && (isVisible === undefined ? row : <Fold isOpen={isVisible}>{row}</Fold>)}
      {!renderContentOutside && Panel && (
        <div
          key={selected}
          role="tabpanel"
          id={idOf("panel", selected)}
          aria-labelledby={idOf("tab", selected)}
          style={{ padding }}
        >
          <Panel />
        </div>
      )}
    </>
  );
}
