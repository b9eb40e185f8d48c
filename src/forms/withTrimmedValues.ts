/**
 * Wraps a validator or submit handler so that it receives strings without leading or trailing spaces. Phones add a
 * space after autofilled values.
 */
export const withTrimmedValues =
  <Values extends object, Others extends unknown[], Result>(handler: (values: Values, ...others: Others) => Result) =>
  (values: Values, ...others: Others) =>
    handler(
      Object.fromEntries(
        Object.entries(values).map(([name, value]) => [name, typeof value === "string" ? value.trim() : value]),
      ) as Values,
      ...others,
    );
