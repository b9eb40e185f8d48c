/**
 * Options for a styled element: props that only its styles read. Without them names that are also attributes (width,
 * color, direction, display) would end in the page.
 */
export const preventPropForwarding = (...names: string[]) => ({
  // "as" chooses the element, which the style library does only when it isn't handed on.
  shouldForwardProp: (prop: string) => prop !== "as" && !names.includes(prop),
});
