import styled from "@emotion/styled";

/** The message of an error page, in the middle of the screen. */
export const CenteredFixedColumn = styled.div({
  position: "fixed",
  top: "50%",
  left: 0,
  width: "100%",
  transform: "translateY(-50%)",
  display: "flex",
  flexDirection: "column",
  alignItems: "center",
});
