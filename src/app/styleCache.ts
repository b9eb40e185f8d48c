import createCache from "@emotion/cache";

const MAX_RULES_PER_SHEET = 40;

/**
 * Where the styles of components go when they are first drawn. A browser looks anew at each element that has a rule in
 * a sheet which has grown: in a single sheet for all, the first dialog on a long page costs the whole page.
 */
export const styleCache = createCache({ key: "css" });

const { sheet } = styleCache;
const insertRule = sheet.insert.bind(sheet);
sheet.insert = (rule) => {
  // The cache begins a new sheet when its counter stands at 0.
  if (sheet.ctr === MAX_RULES_PER_SHEET) sheet.ctr = 0;
  insertRule(rule);
};
