/** Decorative line below headings. */
export const DiamondLine = () => (
  <svg viewBox="0 0 92 5" width="92" height="5" role="img">
    <title>Diamond Line</title>
    <path d="M0 2.5h40M52 2.5h40" stroke="#CCCCCC" />
    <path d="M46 0l2.5 2.5L46 5l-2.5-2.5z" fill="#9B9B9B" />
  </svg>
);
