import createCache from "@emotion/cache";

const MAX_RULES_PER_SHEET = 40;

/**
 * Emotion's cache for component styles. When a rule is added to a style sheet, the browser recalculates the styles of
 * all elements that have a rule in the same sheet. With a single sheet, the first dialog on a long page would slow down
 * the whole page. So this cache starts a new sheet after a few rules.
 */
export const styleCache = createCache({ key: "css" });

const { sheet } = styleCache;
const insertRule = sheet.insert.bind(sheet);
sheet.insert = (rule) => {
  // Emotion starts a new sheet when this counter is 0.
  if (sheet.ctr === MAX_RULES_PER_SHEET) sheet.ctr = 0;
  insertRule(rule);
};
