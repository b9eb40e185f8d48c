interface AccordionGroupAction {
  type: "MULTI" | "SINGLE";
  /** The id of the panel that was pressed. */
  selected: string;
}

/** The panels open after one was pressed: any number of them (MULTI), or at most one (SINGLE). */
export function accordionGroupReducer(
  expanded: ReadonlySet<string>,
  { type, selected }: AccordionGroupAction,
): ReadonlySet<string> {
  const isOpen = expanded.has(selected);
  if (type === "SINGLE") return new Set(isOpen ? [] : [selected]);
  if (type !== "MULTI") return expanded;
  return new Set(isOpen ? [...expanded].filter((id) => id !== selected) : [...expanded, selected]);
}
