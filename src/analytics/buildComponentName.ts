const normalize = (text?: string | null) => text?.toLowerCase().trim().replace(/\s+/g, " ") ?? "";

/** "tidewell:dining" and "Reserve  Now" give "dining:reserve now". */
export const buildComponentName = (pageName?: string | null, label?: string | null) =>
  [normalize(pageName).replace(/^[^:]*:/, ""), normalize(label)].filter(Boolean).join(":");
