import type { ReactNode } from "react";
import { SafeAreaPadding } from "./SafeAreaPadding";

/** Keeps a page clear of notch and rounded corners. */
export const EnvSafeArea = ({ children }: { children?: ReactNode }) => (
  <SafeAreaPadding className="ENV_SAFE_AREA" style={{ height: "100%" }}>
    {children}
  </SafeAreaPadding>
);
