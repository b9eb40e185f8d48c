/** Returns styles that hide the scrollbar of a scrollable element. */
export const hideScrollbar = () => ({ scrollbarWidth: "none", "&::-webkit-scrollbar": { display: "none" } }) as const;
