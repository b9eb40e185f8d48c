export const clamp = (low: number, value: number, high: number) => Math.max(low, Math.min(value, high));

/** 0 for what is no number. */
export function toFiniteNumber(value: unknown) {
  const number = Number(value);
  return Number.isFinite(number) ? number : 0;
}

/** From one range to another; goes on beyond their ends. */
const linearMap = (from: number, to: number) => (outputFrom: number, outputTo: number) => (value: number) =>
  outputFrom + ((outputTo - outputFrom) * (value - from)) / (to - from);

const clampedMap =
  (mapper: ReturnType<typeof linearMap>) => (outputFrom: number, outputTo: number) => (value: number) =>
    clamp(Math.min(outputFrom, outputTo), mapper(outputFrom, outputTo)(value), Math.max(outputFrom, outputTo));

const mapScrollOffset = clampedMap(linearMap(0, 50));
/** A header's picture darkens and blurs while the page scrolls its first 50 pixels. */
export const scrollDimFilter = (offset: number) => `brightness(${1 - mapScrollOffset(0, 0.33)(offset)})`;
export const scrollBlurFilter = (offset: number) => `blur(${mapScrollOffset(0, 2)(offset)}px)`;

/** The test is a value or a function. */
export const countMatches = <Element>(list: readonly Element[], test: Element | ((element: Element) => boolean)) =>
  list.filter((element) => (test instanceof Function ? test(element) : element === test)).length;
