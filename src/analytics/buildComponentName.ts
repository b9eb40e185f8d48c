const normalize = (text?: string | null) => text?.toLowerCase().trim().replace(/\s+/g, " ") ?? "";

/**
 * Returns a component's name for analytics, e.g. "dining:reserve now" for the page "tidewell:dining" and the label
 * "Reserve Now".
 */
export const buildComponentName = (pageName?: string | null, label?: string | null) =>
  [normalize(pageName).replace(/^[^:]*:/, ""), normalize(label)].filter(Boolean).join(":");
