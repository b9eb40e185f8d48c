import { createContext } from "react";

export interface AccordionSettings {
  /** No room between the panels. */
  dense?: boolean;
  dark?: boolean;
  /** A line above each panel. */
  divider?: boolean;
}

interface AccordionContextValue {
  expanded: ReadonlySet<string>;
  toggle: (id: string) => void;
  settings: AccordionSettings;
}

export const AccordionContext = createContext<AccordionContextValue | null>(null);
