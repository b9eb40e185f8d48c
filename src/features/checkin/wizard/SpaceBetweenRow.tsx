import styled from "@emotion/styled";

/** Row with two items at opposite ends. The second item wraps if large text leaves no room for it. */
export const SpaceBetweenRow = styled.div({
  display: "flex",
  flexWrap: "wrap",
  justifyContent: "space-between",
  gap: "0.5rem",
  "& > *": { flex: "1 1 0", minWidth: "min-content" },
});
