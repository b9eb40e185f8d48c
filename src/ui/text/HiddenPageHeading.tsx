import type { ReactNode } from "react";
import { ScreenReaderOnly } from "./Typography";

/** Heading of a page without a visible title. The app can move the focus to it, so that screen readers read it. */
export const HiddenPageHeading = ({ children }: { children?: ReactNode }) => (
  <ScreenReaderOnly component="h1" tabIndex={-1}>
    {children}
  </ScreenReaderOnly>
);
