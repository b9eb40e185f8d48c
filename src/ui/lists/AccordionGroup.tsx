import { type ReactNode, useReducer } from "react";
import { AccordionContext, type AccordionSettings } from "./AccordionContext";
import { accordionGroupReducer } from "./accordionGroupReducer";

type NestedIds = string | readonly NestedIds[] | undefined;

interface Props extends AccordionSettings {
  /** IDs of the panels that are initially open. */
  defaultExpanded?: NestedIds;
  /** Whether several panels can be open at the same time. */
  multiSelect?: boolean;
  /** `Accordion` elements. */
  children: ReactNode;
}

const flattenIds = (ids: NestedIds = []): readonly string[] =>
  typeof ids === "string" ? [ids] : ids.flatMap(flattenIds);
const toIdSet = (ids: NestedIds): ReadonlySet<string> => new Set(flattenIds(ids));

export function AccordionGroup({ defaultExpanded, multiSelect, children, ...settings }: Props) {
  const [expanded, dispatch] = useReducer(accordionGroupReducer, defaultExpanded, toIdSet);
  const toggle = (selected: string) => dispatch({ type: multiSelect ? "MULTI" : "SINGLE", selected });
  return <AccordionContext value={{ expanded, toggle, settings }}>{children}</AccordionContext>;
}
