import styled from "@emotion/styled";
import { PageColumn } from "#ui/layout/PageColumn";

/** The cards of a day. A grid would measure all of them whenever one comes. */
export const PlannerColumn = styled(PageColumn)({
  display: "block",
  paddingTop: "1rem",
  "& > * + *": { marginTop: "0.75rem" },
});
