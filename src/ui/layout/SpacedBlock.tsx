import styled from "@emotion/styled";
import type { CSSProperties } from "react";
import { ownProps } from "./ownProps";

interface Props {
  margin?: string;
  display?: CSSProperties["display"];
  /** Of the text. */
  center?: boolean;
}

export const SpacedBlock = styled(
  "div",
  ownProps("margin", "display", "center"),
)<Props>(({ margin, display, center }) => ({ margin, display, textAlign: center ? "center" : undefined }));
