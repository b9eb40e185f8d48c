/** Tabs and date selectors of particular screens: they stay above the scrolling content. */
export function SubHeaders() {
  return null;
}
