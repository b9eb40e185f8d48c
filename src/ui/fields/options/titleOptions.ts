import { byBrand } from "#brand/theme/byBrand";
import { placeholder, type SelectOption } from "./SelectOption";

const commonTitles = ["Dr.", "Miss", "Mr.", "Mrs.", "Ms.", "Mstr."];
const defaultTitles = byBrand({ QMR: commonTitles, VRX: commonTitles, LKQ: ["Master", "Miss", "Ms", "Mr", "Mrs"] });

export const titleOptions = (titles: readonly string[] = defaultTitles): SelectOption[] => [
  placeholder("Title"),
  ...titles.map((title) => ({ label: title, value: title.replace(/\W/g, "").toLowerCase() })),
];
