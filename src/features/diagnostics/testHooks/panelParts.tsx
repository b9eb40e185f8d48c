import styled from "@emotion/styled";
import type { ComponentProps } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { Button } from "#ui/buttons/Button";
import { FocusableScrollArea } from "#ui/layout/scrollAreas";

/** Layout of a panel on the test page. */
export const PanelContent = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  gap: "0.75rem",
  padding: "1rem",
  overflowWrap: "anywhere",
  "& ul": { margin: 0, padding: 0, listStyle: "none" },
  "& > button": { justifySelf: "start" },
  // Don't capitalise names, e.g. those of feature flags.
  "&& span": { textTransform: "none" },
});

/** List of `LabelValue` rows that each contain a `DebugToggleControl`. The switches are aligned in a column. */
export const SwitchList = styled.ul({
  "& li > div": { display: "flex", flexWrap: "wrap", alignItems: "center", justifyContent: "end", columnGap: "1rem" },
  "& li > div > :first-of-type": { flex: "1 1 9rem", overflowWrap: "anywhere" },
  "& li + li": { borderTop: `1px solid ${brandTheme.dividerColorBlue}` },
  "& label": { flexDirection: "row-reverse", overflowWrap: "normal" },
});

export const DebugButton = (props: ComponentProps<typeof Button>) => (
  <SmallButton type="button" kind="secondary_subdued" buttonWidth="fit-content" normalCase {...props} />
);

const SmallButton = styled(Button)({ "&&": { minHeight: "2.75rem", padding: "4px 1rem", fontSize: "1rem" } });

export const DebugButtonRow = styled.div({ display: "flex", flexWrap: "wrap", gap: "0.5rem" });

/** Horizontally scrollable container for wide tables. */
export const HorizontalOverflow = styled(FocusableScrollArea)({ overflowWrap: "normal" });
