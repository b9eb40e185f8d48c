import styled from "@emotion/styled";
import { LAYERS } from "#ui/styles/layers";

/** Debug panel that covers most of the screen, behind the toggle button. */
export const DebugOverlay = styled.div({
  position: "fixed",
  top: "calc(1rem + env(safe-area-inset-top, 0px))",
  left: "1rem",
  zIndex: LAYERS.debugPanel,
  width: "calc(100vw - 2rem)",
  height: "calc(100vh - 2rem - env(safe-area-inset-top, 0px))",
  overflowY: "auto",
  background: "wheat",
  opacity: 0.9,
});

/** Button at the top of the screen that opens and closes the debug panel. */
export const DebugToggleButton = styled.button({
  position: "fixed",
  top: "env(safe-area-inset-top, 0px)",
  left: "calc(50vw - 2.5rem)",
  zIndex: LAYERS.debugToggle,
  width: "5rem",
  maxHeight: "96vh",
  background: "white",
});
