const normalize = (text?: string | null) => text?.toLowerCase().trim().replace(/\s+/g, " ") ?? "";

/**
 * Returns a component's name for the reports. E.g. "tidewell:dining" and "Reserve  Now" become "dining:reserve now".
 */
export const buildComponentName = (pageName?: string | null, label?: string | null) =>
  [normalize(pageName).replace(/^[^:]*:/, ""), normalize(label)].filter(Boolean).join(":");
