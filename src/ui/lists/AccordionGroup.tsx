import { type ReactNode, useReducer } from "react";
import { AccordionContext, type AccordionSettings } from "./AccordionContext";
import { accordionGroupReducer } from "./accordionGroupReducer";

type Ids = string | readonly Ids[] | undefined;

interface Props extends AccordionSettings {
  /** The ids of the panels open at first. */
  defaultExpanded?: Ids;
  /** Any number of panels may be open. */
  multiSelect?: boolean;
  /** `Accordion`s. */
  children: ReactNode;
}

const idsIn = (ids: Ids = []): readonly string[] => (typeof ids === "string" ? [ids] : ids.flatMap(idsIn));
const toIdSet = (ids: Ids): ReadonlySet<string> => new Set(idsIn(ids));

export function AccordionGroup({ defaultExpanded, multiSelect, children, ...settings }: Props) {
  const [expanded, press] = useReducer(accordionGroupReducer, defaultExpanded, toIdSet);
  const toggle = (selected: string) => press({ type: multiSelect ? "MULTI" : "SINGLE", selected });
  return <AccordionContext value={{ expanded, toggle, settings }}>{children}</AccordionContext>;
}
