import { createContext } from "react";

export interface AccordionSettings {
  /** No room between the panels. */
  dense?: boolean;
  dark?: boolean;
  /** A line above each panel. */
  divider?: boolean;
  /** 2 lifts the panels off the page. */
  elevation?: 0 | 2;
  /** Makes the summaries headings, by which screen readers go from panel to panel. */
  headingLevel?: 2 | 3;
}

interface AccordionContextValue {
  expanded: ReadonlySet<string>;
  toggle: (id: string) => void;
  settings: AccordionSettings;
}

export const AccordionContext = createContext<AccordionContextValue | null>(null);
