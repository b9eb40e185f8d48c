import styled from "@emotion/styled";

interface Props {
  backgroundColor?: string;
}

/** So high that even a short page can stay scrolled a little while the navigation bar hides and shows. */
export const PageScrollArea = styled.div<Props>(({ backgroundColor }) => ({
  flex: 1,
  overflowX: "hidden",
  overflowY: "auto",
  minHeight: ["85vh", "85dvh"],
  backgroundColor,
}));
