/** What lies over what when several meet on one screen, lowest first. Every z-index across pieces stands here. */
export const LAYERS = {
  slidingOverlay: 8,
  busyBackdrop: 100,
  /** Counts only within its field. */
  dropdown: 1000,
  header: 1200,
  connectionBanner: 1300,
  tooltip: 2000,
  busySpinner: 10000,
  footer: 10020,
  /** Dialogs and drawers; of several open ones the last opened is on top. */
  dialog: 10030,
  dialogContent: 10031,
  /** A notice has to be read, and its Undo pressed, while a dialog is open. */
  toast: 10040,
  debugPanel: 10050,
  debugToggle: 10051,
} as const;
