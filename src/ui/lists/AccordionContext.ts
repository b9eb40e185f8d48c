import { createContext } from "react";

export interface AccordionSettings {
  /** Whether to omit the gaps between the panels. */
  dense?: boolean;
  dark?: boolean;
  /** Whether to show a line above each panel. */
  divider?: boolean;
  /** With 2, the panels have a shadow. */
  elevation?: 0 | 2;
  /** Heading level of the summaries. Headings let screen reader users jump from panel to panel. */
  headingLevel?: 2 | 3;
}

interface AccordionContextValue {
  expanded: ReadonlySet<string>;
  toggle: (id: string) => void;
  settings: AccordionSettings;
}

export const AccordionContext = createContext<AccordionContextValue | null>(null);
