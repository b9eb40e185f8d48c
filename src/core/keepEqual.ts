/** The former value if the new one says the same, so that nobody who watches it takes notice. For plain data only. */
export const keepEqual = <Value>(former: Value, next: Value): Value =>
  JSON.stringify(former) === JSON.stringify(next) ? former : next;
