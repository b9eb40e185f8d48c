import styled from "@emotion/styled";

/** Two rows as high as their content; the third takes the rest. */
export const HeaderContentGrid = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  gridTemplateRows: "auto auto 1fr",
});
