import { memo } from "react";

interface Props {
  celsius: number | string;
  fahrenheit: number | string;
  /** Fahrenheit first. */
  swapFC?: boolean;
}

/** 72°F | 22°C */
export const Temperature = memo(function Temperature({ celsius, fahrenheit, swapFC }: Props) {
  const parts = [`${celsius}°C`, `${fahrenheit}°F`];
  return <span>{(swapFC ? parts.reverse() : parts).join(" | ")}</span>;
});
