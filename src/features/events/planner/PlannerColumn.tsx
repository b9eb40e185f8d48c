import styled from "@emotion/styled";
import { PageColumn } from "#ui/layout/PageColumn";

/** Column for a day's cards. It isn't a grid, because a grid measures all cards again whenever one is added. */
export const PlannerColumn = styled(PageColumn)({
  display: "block",
  paddingTop: "1rem",
  "& > * + *": { marginTop: "0.75rem" },
});
