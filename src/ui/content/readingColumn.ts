/** Lines that the eye can follow, in the middle of a wide screen. */
export const readingColumn = { boxSizing: "border-box", width: "100%", maxWidth: "40rem", margin: "0 auto" } as const;
