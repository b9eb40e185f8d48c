import type { ReactNode } from "react";

const CONNECTION_COLORS = { dark: "#121A55", light: "#C4DBF7", red: "#891613" };

/** Creates an icon with signal waves on both sides of `sign`. The light version also has a downward arrow. */
export const createConnectionIcon = (tone: keyof typeof CONNECTION_COLORS, sign: ReactNode) => () => (
  <svg
    {...(tone === "light"
      ? { viewBox: "0 0 54 44.7", width: 35, height: 29 }
      : { viewBox: "0 0 54 32", width: 54, height: 32 })}
    fill="none"
    stroke={CONNECTION_COLORS[tone]}
    strokeWidth="3"
    strokeLinecap="round"
    strokeLinejoin="round"
    aria-hidden="true"
  >
    <path d="M14.5 8.5a11 11 0 0 0 0 15M8 3.5a18 18 0 0 0 0 25M39.5 8.5a11 11 0 0 1 0 15M46 3.5a18 18 0 0 1 0 25" />
    {sign}
    {tone === "light" && <path d="M22 38l5 4.7 5-4.7" />}
  </svg>
);
