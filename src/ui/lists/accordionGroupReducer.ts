interface AccordionGroupAction {
  type: "MULTI" | "SINGLE";
  /** ID of the panel that was clicked. */
  selected: string;
}

/** Returns the IDs of the open panels after a click on one of them. With `SINGLE`, at most one panel is open. */
export function accordionGroupReducer(
  expanded: ReadonlySet<string>,
  { type, selected }: AccordionGroupAction,
): ReadonlySet<string> {
  const isOpen = expanded.has(selected);
  if (type === "SINGLE") return new Set(isOpen ? [] : [selected]);
  if (type !== "MULTI") return expanded;
  return new Set(isOpen ? [...expanded].filter((id) => id !== selected) : [...expanded, selected]);
}
