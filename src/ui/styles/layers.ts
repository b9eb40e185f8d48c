/** Values of `z-index`, lowest first, for all elements that can cover parts of other components. */
export const LAYERS = {
  slidingOverlay: 8,
  busyBackdrop: 100,
  /** Only relevant within the dropdown's own field. */
  dropdown: 1000,
  header: 1200,
  connectionBanner: 1300,
  tooltip: 2000,
  busySpinner: 10000,
  footer: 10020,
  /** For dialogs and drawers. If several are open, the last opened one is on top. */
  dialog: 10030,
  dialogContent: 10031,
  /** Toasts must be readable while a dialog is open, and their Undo button must work. */
  toast: 10040,
  debugPanel: 10050,
  debugToggle: 10051,
} as const;
