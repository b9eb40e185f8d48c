import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { safeAreaInsets } from "../styles/safeAreaInsets";

const { right, left } = safeAreaInsets;

/** Adds padding for the phone's safe area at both sides. Sets variables that `edgeToEdgeStyles` uses. */
export const SafeAreaPadding = styled.div({
  "--inset-right": right,
  "--inset-left": left,
  boxSizing: "border-box",
  padding: `0 ${right} 0 ${left}`,
});

/** Keeps a page out of the phone's notch and rounded corners. */
export const EnvSafeArea = ({ children }: { children?: ReactNode }) => (
  <SafeAreaPadding className="ENV_SAFE_AREA" style={{ display: "flow-root", height: "100%" }}>
    {children}
  </SafeAreaPadding>
);

/**
 * Extends an element to the sides of the screen, e.g. a page's background image, while its content stays out of the
 * notch and rounded corners. Has no effect outside of a `SafeAreaPadding`.
 */
export const edgeToEdgeStyles = {
  margin: "0 calc(-1 * var(--inset-right, 0px)) 0 calc(-1 * var(--inset-left, 0px))",
  padding: "0 var(--inset-right, 0px) 0 var(--inset-left, 0px)",
} as const;
