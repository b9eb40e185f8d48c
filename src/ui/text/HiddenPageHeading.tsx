import type { ReactNode } from "react";
import { ScreenReaderOnly } from "./Typography";

/** The heading of a screen that shows none. The app can move the focus to it. */
export const HiddenPageHeading = ({ children }: { children?: ReactNode }) => (
  <ScreenReaderOnly component="h1" tabIndex={-1}>
    {children}
  </ScreenReaderOnly>
);
