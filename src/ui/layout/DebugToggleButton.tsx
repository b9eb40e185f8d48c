import styled from "@emotion/styled";
import { LAYERS } from "../overlays/layers";

/** Opens and closes the diagnostics. */
export const DebugToggleButton = styled.button({
  position: "fixed",
  top: "env(safe-area-inset-top, 0px)",
  left: "calc(50vw - 2.5rem)",
  zIndex: LAYERS.debugToggle,
  width: "5rem",
  maxHeight: "96vh",
  background: "white",
});
