import { brandTheme } from "#brand/theme/brandTheme";

/** Star that marks the times with the best price. */
export const BestPriceIcon = () => (
  <svg viewBox="0 0 24 24" width="15" height="15" fill={brandTheme.yellow} stroke="currentColor" aria-hidden="true">
    <path d="M12 2l3 6.600 7.200.800-5.400 4.900 1.500 7.100L12 17.800l-6.300 3.600 1.500-7.100L1.800 9.400 9 8.600z" />
  </svg>
);
