import styled from "@emotion/styled";

/** A country code beside a phone number. */
export const LabelGrid = styled.div({
  display: "grid",
  gridTemplateColumns: "25% calc(75% - 10px)",
  gap: "10px",
  alignItems: "start",
  margin: "20px 0",
});
