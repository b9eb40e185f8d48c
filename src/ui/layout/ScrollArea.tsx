import styled from "@emotion/styled";
import { ownProps } from "./ownProps";

interface Props {
  top?: string;
  bottom?: string;
  height?: string;
}

export const ScrollArea = styled(
  "div",
  ownProps("top", "bottom", "height"),
)<Props>(({ top, bottom, height }) => ({ top, bottom, height, flex: "1 1 auto", overflowY: "scroll" }));
