/** The former value if the new one says the same, so that nobody who watches it takes notice. For plain data only. */
export const keepPreviousIfEqual = <Value>(previous: Value, next: Value): Value =>
  JSON.stringify(previous) === JSON.stringify(next) ? previous : next;
