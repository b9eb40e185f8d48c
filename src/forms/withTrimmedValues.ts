/** A validator or submit handler that gets the texts without blanks around them: phones put one behind what they fill in. */
export const withTrimmedValues =
  <Values extends object, Others extends unknown[], Result>(use: (values: Values, ...others: Others) => Result) =>
  (values: Values, ...others: Others) =>
    use(
      Object.fromEntries(
        Object.entries(values).map(([name, value]) => [name, typeof value === "string" ? value.trim() : value]),
      ) as Values,
      ...others,
    );
