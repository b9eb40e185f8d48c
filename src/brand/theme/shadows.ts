export const shadows = {
  textShadow: "2px 2px 2px rgba(0, 0, 0, 0.75)",
  boxShadowBottom: "0 1px 2px 0 rgba(0, 0, 0, 0.4)",
  boxShadowTop: "0 -1px 2px 0 rgba(0, 0, 0, 0.5)",
  /** Complete declaration, to spread into a style. */
  boxShadow: { boxShadow: "0px 3px 4px 0px rgba(51, 51, 51, 0.08), 0px -1px 4px 0px rgba(51, 51, 51, 0.08)" },
};
