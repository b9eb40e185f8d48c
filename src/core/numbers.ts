export const clamp = (low: number, value: number, high: number) => Math.max(low, Math.min(value, high));

/** Converts a value to a number, or to 0 if it isn't numeric. */
export function toFiniteNumber(value: unknown) {
  const number = Number(value);
  return Number.isFinite(number) ? number : 0;
}

/** Maps numbers from one range to another. Numbers outside the first range map to numbers outside the second. */
const linearMap = (from: number, to: number) => (outputFrom: number, outputTo: number) => (value: number) =>
  outputFrom + ((outputTo - outputFrom) * (value - from)) / (to - from);

const clampedMap =
  (mapper: ReturnType<typeof linearMap>) => (outputFrom: number, outputTo: number) => (value: number) =>
    clamp(Math.min(outputFrom, outputTo), mapper(outputFrom, outputTo)(value), Math.max(outputFrom, outputTo));

const mapScrollOffset = clampedMap(linearMap(0, 50));
/** CSS filters that darken and blur a header's image while the page scrolls through its first 50 pixels. */
export const scrollDimFilter = (offset: number) => `brightness(${1 - mapScrollOffset(0, 0.33)(offset)})`;
export const scrollBlurFilter = (offset: number) => `blur(${mapScrollOffset(0, 2)(offset)}px)`;

/** Counts the elements that equal `test`. If `test` is a function, counts the elements that it accepts. */
export const countMatches = <Element>(list: readonly Element[], test: Element | ((element: Element) => boolean)) =>
  list.filter((element) => (test instanceof Function ? test(element) : element === test)).length;
