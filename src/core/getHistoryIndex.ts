/**
 * Returns the current page's position in the app's history, starting at 0. Entries from links within a page have none.
 */
export const getHistoryIndex = (defaultIndex = 0) =>
  (window.history.state as { idx?: number } | null)?.idx ?? defaultIndex;
