import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { moveTabFocus } from "#ui/navigation/moveTabFocus";
import { focusRing } from "#ui/styles/focusRing";
import { preventPropForwarding } from "#ui/styles/preventPropForwarding";

interface Props {
  label: string;
  count: number;
  shown: number;
  onShow: (index: number) => void;
  nameOf: (index: number) => string;
  /** Returns the id of the slide that a tab shows. */
  idOf?: (index: number) => string;
}

/** Tabs for the slides or pages of a carousel. Hidden if there is only one slide or page. */
export const SlideTabs = ({ label, count, shown, onShow, nameOf, idOf }: Props) =>
  count > 1 && (
    <Tabs role="tablist" aria-label={label} onKeyDown={moveTabFocus}>
      {Array.from({ length: count }, (_, index) => (
        <Tab
          key={nameOf(index)}
          type="button"
          role="tab"
          current={index === shown}
          aria-selected={index === shown}
          tabIndex={index === shown ? 0 : -1}
          aria-controls={idOf?.(index)}
          aria-label={nameOf(index)}
          onClick={() => onShow(index)}
        />
      ))}
    </Tabs>
  );

const { color, activeColor, borderRadius } = brandTheme.pagination;

const Tabs = styled.div({
  display: "flex",
  alignItems: "center",
  justifyContent: "center",
  gap: "8px",
  height: "2rem",
});

const Tab = styled(
  "button",
  preventPropForwarding("current"),
)<{ current: boolean }>(({ current }) => ({
  position: "relative",
  width: "24px",
  height: current ? "6px" : "4px",
  padding: 0,
  border: "none",
  borderRadius,
  background: current ? activeColor : color,
  cursor: "pointer",
  // The tab is a thin bar, so make the touch target larger.
  "&::after": { content: '""', position: "absolute", inset: "-16px -4px" },
  "@media (forced-colors: active)": { background: current ? "Highlight" : "ButtonText", forcedColorAdjust: "none" },
  ...focusRing,
}));
