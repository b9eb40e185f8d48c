import styled from "@emotion/styled";
import type { ComponentProps } from "react";
import { Button } from "#ui/buttons/Button";
import { FocusableScrollArea } from "#ui/layout/scrollAreas";

/** The room within a panel of the testers' page, and between its parts. */
export const PanelContent = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  gap: "0.75rem",
  padding: "1rem",
  overflowWrap: "anywhere",
  "& ul": { margin: 0, padding: 0, listStyle: "none" },
});

export const DebugButton = (props: ComponentProps<typeof Button>) => (
  <Button type="button" kind="secondary_subdued" buttonWidth="fit-content" normalCase {...props} />
);

export const DebugButtonRow = styled.div({ display: "flex", flexWrap: "wrap", gap: "0.5rem" });

/** For tables that are wider than the screen. */
export const HorizontalOverflow = styled(FocusableScrollArea)({ overflowWrap: "normal" });
