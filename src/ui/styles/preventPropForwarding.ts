/**
 * Returns options for a styled component that keep the named props out of the HTML. Otherwise, a prop for the styles,
 * such as `width` or `color`, would also become an HTML attribute.
 */
export const preventPropForwarding = (...names: string[]) => ({
  // `as` sets the element type. Emotion only handles this prop if it isn't forwarded.
  shouldForwardProp: (prop: string) => prop !== "as" && !names.includes(prop),
});
