import styled from "@emotion/styled";

/** Centred. */
export const MaxWidth = styled.div<{ maxWidth?: string }>(({ maxWidth = "initial" }) => ({
  maxWidth,
  margin: "0 auto",
}));
