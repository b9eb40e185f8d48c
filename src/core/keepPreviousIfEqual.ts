/**
 * Returns the previous value if the new one has the same content. This avoids unnecessary renders. Only works for JSON
 * data.
 */
export const keepPreviousIfEqual = <Value>(previous: Value, next: Value): Value =>
  JSON.stringify(previous) === JSON.stringify(next) ? previous : next;
