import styled from "@emotion/styled";

interface Props {
  flexSize?: string;
  margin?: string;
}

export const FlexItem = styled.div<Props>(({ flexSize = "initial", margin = "initial" }) => ({
  flex: flexSize,
  margin,
}));
