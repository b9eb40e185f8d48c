import type { KeyboardEvent } from "react";

/**
 * For a row of tabs, of which the Tab key reaches only the selected one: the arrow keys move the focus. Enter or Space
 * then selects the tab.
 */
export function moveTabFocus(event: KeyboardEvent<HTMLElement>) {
  const tabs = [...event.currentTarget.querySelectorAll<HTMLElement>("[role=tab]:enabled:not([hidden])")];
  const index = tabs.indexOf(event.target as HTMLElement);
  const next = { ArrowRight: index + 1, ArrowLeft: index - 1, Home: 0, End: -1 }[event.key];
  if (next === undefined) return;
  event.preventDefault();
  tabs.at(next % tabs.length)?.focus();
}
