/** Large type needs the room of a phone's screen itself. */
export const cardPadding = "min(1rem, 4.5vw)";
