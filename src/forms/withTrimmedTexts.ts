/** A submit handler that gets the texts without blanks around them. */
export const trimmedSubmit =
  <Values extends object, Result>(submit: (values: Values) => Result) =>
  (values: Values) =>
    submit(
      Object.fromEntries(
        Object.entries(values).map(([name, value]) => [name, typeof value === "string" ? value.trim() : value]),
      ) as Values,
    );
