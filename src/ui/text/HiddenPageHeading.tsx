import type { ReactNode } from "react";
import { ScreenReaderOnly } from "./Typography";

/** Heading for a page without a visible title. The app can focus the heading so that screen readers read it out. */
export const HiddenPageHeading = ({ children }: { children?: ReactNode }) => (
  <ScreenReaderOnly component="h1" tabIndex={-1}>
    {children}
  </ScreenReaderOnly>
);
