import type { ReactNode } from "react";

export interface TabIconProps {
  /** Whether the icon is filled. */
  selected: boolean;
}

/** Creates a tab icon. In a filled icon, the inner lines have the system's background color. */
const createTabIcon =
  (outline: string, inner: ReactNode) =>
  ({ selected }: TabIconProps) => (
    <svg viewBox="0 0 20 20" width="20" height="20" fill="none" strokeWidth="1.5" strokeLinejoin="round" aria-hidden>
      <path d={outline} fill={selected ? "currentColor" : "none"} stroke="currentColor" />
      <g stroke={selected ? "Canvas" : "currentColor"} strokeLinecap="round">
        {inner}
      </g>
    </svg>
  );

export const HomeTabIcon = createTabIcon("M3 8.5 10 2.75l7 5.75v8.75H3z", <path d="M8 17.25V12h4v5.25" />);

export const ItineraryTabIcon = createTabIcon(
  "M4.25 4h11.5A1.25 1.25 0 0 1 17 5.25v10.5A1.25 1.25 0 0 1 15.75 17H4.25A1.25 1.25 0 0 1 3 15.75V5.25A1.25 1.25 0 0 1 4.25 4z",
  <path d="M6.25 8.25h7.5M6.25 12.5H11" />,
);

export const MessagesTabIcon = createTabIcon(
  "M4.25 3.5h11.5A1.25 1.25 0 0 1 17 4.75v8a1.25 1.25 0 0 1-1.25 1.25H9.5L5.75 17v-3h-1.5A1.25 1.25 0 0 1 3 12.75v-8A1.25 1.25 0 0 1 4.25 3.5z",
  <path d="M6.25 7.25h7.5M6.25 10.25h5" />,
);

export const MoreTabIcon = ({ selected }: TabIconProps) => (
  <svg viewBox="0 0 20 20" width="20" height="20" stroke="currentColor" strokeLinecap="round" aria-hidden>
    <path d="M3 5.5h14M3 10h14M3 14.5h14" strokeWidth={selected ? 2.5 : 1.5} />
  </svg>
);
