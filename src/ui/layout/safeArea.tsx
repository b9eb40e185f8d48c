import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { safeAreaInsets } from "../styles/safeAreaInsets";

const { right, left } = safeAreaInsets;

/** Adds padding for the phone's safe area on the left and right, and sets the CSS variables for `edgeToEdgeStyles`. */
export const SafeAreaPadding = styled.div({
  "--inset-right": right,
  "--inset-left": left,
  boxSizing: "border-box",
  padding: `0 ${right} 0 ${left}`,
});

/** Keeps a page clear of the phone's notch and rounded corners. */
export const EnvSafeArea = ({ children }: { children?: ReactNode }) => (
  <SafeAreaPadding className="ENV_SAFE_AREA" style={{ display: "flow-root", height: "100%" }}>
    {children}
  </SafeAreaPadding>
);

/**
 * Extends an element, e.g. a background image, to the left and right edges of the screen. The element's content stays
 * clear of the notch and rounded corners. Has no effect outside a `SafeAreaPadding`.
 */
export const edgeToEdgeStyles = {
  margin: "0 calc(-1 * var(--inset-right, 0px)) 0 calc(-1 * var(--inset-left, 0px))",
  padding: "0 var(--inset-right, 0px) 0 var(--inset-left, 0px)",
} as const;
