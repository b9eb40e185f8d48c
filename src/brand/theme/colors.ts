const parseHexChannels = (hex: string) => {
  const digits = hex.length === 4 ? hex.replace(/\w/g, "$&$&") : hex;
  return [1, 3, 5].map((start) => Number.parseInt(digits.slice(start, start + 2), 16)) as [number, number, number];
};

const clamp = (value: number) => Math.min(1, Math.max(0, value));

/** Makes an opaque color more transparent by `amount` (0 to 1). */
export const reduceAlpha = (amount: number, hex: string) =>
  `rgba(${parseHexChannels(hex).join(", ")}, ${Number(clamp(1 - amount).toFixed(3))})`;

/** Increases a color's lightness by `amount` (0 to 1). Hue and saturation stay the same. */
export const lighten = (amount: number, hex: string) => {
  const rgb = parseHexChannels(hex).map((channel) => channel / 255);
  const lightness = (Math.min(...rgb) + Math.max(...rgb)) / 2;
  const lighter = clamp(lightness + amount);
  // To keep the saturation, scale the differences between the channels. Very light and very dark colors only allow
  // small differences.
  const getMaxChannelOffset = (value: number) => Math.min(value, 1 - value);
  const scale =
    getMaxChannelOffset(lightness) === 0 ? 0 : getMaxChannelOffset(lighter) / getMaxChannelOffset(lightness);
  return `#${rgb
    .map((channel) => Math.round((lighter + (channel - lightness) * scale) * 255))
    .map((channel) => channel.toString(16).padStart(2, "0"))
    .join("")}`;
};

/**
 * Returns the styles for a gradient background. Each stop is a color with a position, e.g. "#112251 0%". Browsers that
 * can't render gradients show the `fallback` color.
 */
export const linearGradient = (stops: string[], direction: string, fallback: string) => ({
  backgroundColor: fallback,
  backgroundImage: `linear-gradient(${direction}, ${stops.join(", ")})`,
});
