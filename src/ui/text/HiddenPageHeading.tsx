import type { ReactNode } from "react";
import { ScreenReaderOnly } from "./Typography";

/** The title of a page that shows none; the app can move the focus to it. */
export const HiddenPageHeading = ({ children }: { children?: ReactNode }) => (
  <ScreenReaderOnly component="h1" tabIndex={-1}>
    {children}
  </ScreenReaderOnly>
);
