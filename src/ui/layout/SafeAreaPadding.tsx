import styled from "@emotion/styled";
import { safeAreaInsets } from "../media/safeAreaInsets";

export const SafeAreaPadding = styled.div({
  boxSizing: "border-box",
  padding: `0 ${safeAreaInsets.right} 0 ${safeAreaInsets.left}`,
});
