/**
 * Returns the current page's position in the app's history, starting at 0. History entries from links within a page
 * have no position. Returns `defaultIndex` for these.
 */
export const getHistoryIndex = (defaultIndex = 0) =>
  (window.history.state as { idx?: number } | null)?.idx ?? defaultIndex;
