import styled from "@emotion/styled";
import { safeAreaInsets } from "../media/safeAreaInsets";

const { right, left } = safeAreaInsets;

/** `edgeToEdge` reads what it takes from the sides. */
export const SafeAreaPadding = styled.div({
  "--inset-right": right,
  "--inset-left": left,
  boxSizing: "border-box",
  padding: `0 ${right} 0 ${left}`,
});
