import { byBrand } from "#brand/theme/byBrand";
import { createPlaceholderOption, type SelectOption } from "./SelectOption";

const commonTitles = ["Dr.", "Miss", "Mr.", "Mrs.", "Ms.", "Mstr."];
const defaultTitles = byBrand({ QMR: commonTitles, VRX: commonTitles, LKQ: ["Master", "Miss", "Ms", "Mr", "Mrs"] });

export const titleOptions = (titles: readonly string[] = defaultTitles): SelectOption[] => [
  createPlaceholderOption("Title"),
  ...titles.map((title) => ({ label: title, value: title.replace(/\W/g, "").toLowerCase() })),
];
