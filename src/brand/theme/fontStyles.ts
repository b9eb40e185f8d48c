export const fontStyles = {
  weights: { regular: "400", bold: "700", semiBold: "600" },
  transforms: { titlecase: "capitalize", uppercase: "uppercase", none: "none" },
} as const;
