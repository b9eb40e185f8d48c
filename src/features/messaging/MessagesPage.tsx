import styled from "@emotion/styled";
import { PageContainer } from "#ui/layout/PageContainer";

export const MessagesPage = styled(PageContainer)({
  position: "relative",
  overflow: "hidden auto",
  // The page doesn't scroll sideways, so the end of a long web address would be cut off.
  overflowWrap: "break-word",
});
