import { useLocation } from "react-router";

/** The app's footer leaves a restaurant's pages below "/dining" alone, and stands on those below "/diningAndDrinks". */
export const useHasFooter = () => !/^\/dining\/[^/]+(\/reserve)?\/?$/i.test(useLocation().pathname);
