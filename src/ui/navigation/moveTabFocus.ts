import type { KeyboardEvent } from "react";

/**
 * Moves focus between tabs with the arrow keys, Home and End, because the Tab key reaches only the selected tab. Use it
 * as the `onKeyDown` handler of the tabs' parent.
 */
export function moveTabFocus(event: KeyboardEvent<HTMLElement>) {
  const tabs = [...event.currentTarget.querySelectorAll<HTMLElement>("[role=tab]:enabled:not([hidden])")];
  const index = tabs.indexOf(event.target as HTMLElement);
  const next = { ArrowRight: index + 1, ArrowLeft: index - 1, Home: 0, End: -1 }[event.key];
  if (next === undefined) return;
  event.preventDefault();
  tabs.at(next % tabs.length)?.focus();
}
