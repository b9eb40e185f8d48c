/** Returns the lines of a postal address. City, state and postal code share the last line. */
export const formatAddressLines = (line1?: string, line2?: string, city?: string, state?: string, zip?: string) => [
  ...[line1, line2].filter((line) => !!line),
  [city, state, zip].filter(Boolean).join(", "),
];
