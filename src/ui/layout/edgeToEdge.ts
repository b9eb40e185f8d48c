/**
 * For a page's picture, coloured band or scrolling box: it reaches the sides of the screen, its content keeps clear of
 * notch and corners. Outside of a `SafeAreaPadding` it changes nothing.
 */
export const edgeToEdge = {
  margin: "0 calc(-1 * var(--inset-right, 0px)) 0 calc(-1 * var(--inset-left, 0px))",
  padding: "0 var(--inset-right, 0px) 0 var(--inset-left, 0px)",
} as const;
