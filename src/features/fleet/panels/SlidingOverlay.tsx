import styled from "@emotion/styled";
import type { ReactNode, Ref } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { LAYERS } from "#ui/styles/layers";

interface Props {
  showOverlay?: boolean;
  /** Whether the panel covers its whole container. */
  showFullOverlay?: boolean;
  /** Whether the panel covers half of the container. Has priority over `showFullOverlay`. */
  fitContent?: boolean;
  /** Ref to the panel's element, e.g. for reading its scroll position. */
  overlayRef?: Ref<HTMLDivElement>;
  children?: ReactNode;
}

const Panel = styled.div({
  position: "absolute",
  left: 0,
  width: "100%",
  height: "100%",
  zIndex: LAYERS.slidingOverlay,
  background: brandTheme.white,
  transition: "top 1s ease-in-out, visibility 1s",
  "@media (prefers-reduced-motion: reduce)": { transition: "none" },
});

function getPanelTop({ showOverlay, fitContent, showFullOverlay }: Props) {
  if (!showOverlay) return "100vh";
  if (fitContent) return "50%";
  return showFullOverlay ? 0 : "39vh";
}

/** Panel that slides up over its container. */
export const SlidingOverlay = (props: Props) => (
  <Panel
    ref={props.overlayRef}
    tabIndex={0}
    aria-hidden={!props.showOverlay}
    style={{
      top: getPanelTop(props),
      overflowY: props.fitContent || props.showFullOverlay ? "auto" : undefined,
      visibility: props.showOverlay ? "visible" : "hidden",
    }}
  >
    {props.children}
  </Panel>
);
