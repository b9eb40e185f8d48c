import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";

/** Below the app's header, in its colour: the choice of a day in a transparent select, and the day's times. */
export const DayBand = styled.div({
  padding: "0 1.5rem 0.75rem",
  background: brandTheme.headerBackground,
  color: brandTheme.white,
  "& > *": { maxWidth: "37rem", margin: "0 auto" },
  // The day's text begins where the times do.
  "& .field": { marginLeft: "-12px" },
  "& .select": { minHeight: "44px" },
});
