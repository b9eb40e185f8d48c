import styled from "@emotion/styled";

/** Its children stand in the middle, one below the other. */
export const CenteredColumn = styled.div({
  display: "flex",
  flexDirection: "column",
  alignItems: "center",
  justifyContent: "center",
});
