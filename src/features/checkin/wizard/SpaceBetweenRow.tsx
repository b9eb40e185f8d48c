import styled from "@emotion/styled";

/** Two facts at either end of a line, the second one on a line of its own when large type needs the room. */
export const SpaceBetweenRow = styled.div({
  display: "flex",
  flexWrap: "wrap",
  justifyContent: "space-between",
  gap: "0.5rem",
  "& > *": { flex: "1 1 0", minWidth: "min-content" },
});
