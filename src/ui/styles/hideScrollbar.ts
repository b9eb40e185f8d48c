/** Returns styles that hide an element's scrollbar. */
export const hideScrollbar = () => ({ scrollbarWidth: "none", "&::-webkit-scrollbar": { display: "none" } }) as const;
