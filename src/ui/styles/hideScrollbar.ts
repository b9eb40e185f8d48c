/** An element that scrolls without showing a scroll bar. */
export const hideScrollbar = () => ({ scrollbarWidth: "none", "&::-webkit-scrollbar": { display: "none" } }) as const;
