import styled from "@emotion/styled";
import type { ReactNode } from "react";

/** Hidden text for screen readers. When the text changes, screen readers announce it after the current sentence. */
export const ScreenReaderStatus = ({ children }: { children?: ReactNode }) => (
  <Hidden role="status" aria-live="polite">
    {children}
  </Hidden>
);

const Hidden = styled.span({
  position: "absolute",
  width: "1px",
  height: "1px",
  overflow: "hidden",
  clipPath: "inset(50%)",
  whiteSpace: "nowrap",
});
