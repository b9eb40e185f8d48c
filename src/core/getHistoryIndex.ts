/** The history numbers the app's own pages from 0. A place that a link within a page made has no number. */
export const getHistoryIndex = (defaultIndex = 0) =>
  (window.history.state as { idx?: number } | null)?.idx ?? defaultIndex;
