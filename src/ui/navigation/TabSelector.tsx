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
  /** Content of the tab. Overrides `title`. */
  label?: ReactNode;
  /** Component in the tab's panel. */
  content?: ComponentType;
  /** CSS padding of the panel. */
  padding?: string;
}

interface Props {
  /** The tabs. There must be at least one. */
  tabOptions: readonly TabOption[];
  tabType?: TabType;
  /** ID of the selected tab, if the parent controls the selection. */
  stateValue?: string;
  setStateValue?: (id: string) => void;
  /** Whether the row of tabs is expanded. If not set, the row can't collapse. */
  isVisible?: boolean;
  /** Whether to render only the panel. A second `TabSelector` with `renderContentOutside` renders the tabs. */
  hideTabBar?: boolean;
  /** Whether to render only the tabs. A second `TabSelector` with `hideTabBar` renders the panel. */
  renderContentOutside?: boolean;
  /** With "fullWidth", the tabs share the whole width. */
  variant?: "fullWidth";
  "aria-label"?: string;
}

/**
 * Tabs with a panel below. To put the tabs and the panel in different places, render two `TabSelector` components with
 * the same `stateValue`.
 */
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
  // If the tabs and the panel are rendered by separate `TabSelector` components, both must create the same element IDs,
  // so don't add a generated prefix.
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
)<{ look: TabType; isWide: boolean }>(({ look, isWide }) => {
  const isLatestStyle = look === "latest";
  return {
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
