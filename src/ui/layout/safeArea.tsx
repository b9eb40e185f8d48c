import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { safeAreaInsets } from "../styles/safeAreaInsets";

const { right, left } = safeAreaInsets;

/** `edgeToEdgeStyles` reads what it takes from the sides. */
export const SafeAreaPadding = styled.div({
  "--inset-right": right,
  "--inset-left": left,
  boxSizing: "border-box",
  padding: `0 ${right} 0 ${left}`,
});

/** Keeps a page clear of notch and rounded corners. */
export const EnvSafeArea = ({ children }: { children?: ReactNode }) => (
  <SafeAreaPadding className="ENV_SAFE_AREA" style={{ display: "flow-root", height: "100%" }}>
    {children}
  </SafeAreaPadding>
);

/**
 * For a page's picture, coloured band or scrolling box: it reaches the sides of the screen, its content keeps clear of
 * notch and corners. Outside of a `SafeAreaPadding` it changes nothing.
 */
export const edgeToEdgeStyles = {
  margin: "0 calc(-1 * var(--inset-right, 0px)) 0 calc(-1 * var(--inset-left, 0px))",
  padding: "0 var(--inset-right, 0px) 0 var(--inset-left, 0px)",
} as const;
