/**
 * Returns options for a styled component, with the names of props that only its styles use. Without them, a prop such
 * as `width` or `color` would also become an attribute of the HTML element.
 */
export const preventPropForwarding = (...names: string[]) => ({
  // `as` sets the element type. Emotion only handles this prop if it isn't forwarded.
  shouldForwardProp: (prop: string) => prop !== "as" && !names.includes(prop),
});
