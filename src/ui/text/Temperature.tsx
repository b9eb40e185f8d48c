import { memo } from "react";

interface Props {
  celsius: number | string;
  fahrenheit: number | string;
  /** Whether to show Fahrenheit first. */
  swapFC?: boolean;
}

/** Temperature in both units, e.g. "22°C | 72°F". */
export const Temperature = memo(function Temperature({ celsius, fahrenheit, swapFC }: Props) {
  const parts = [`${celsius}°C`, `${fahrenheit}°F`];
  return <span>{(swapFC ? parts.reverse() : parts).join(" | ")}</span>;
});
