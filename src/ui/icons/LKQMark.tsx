/** SVG paths of the brand's symbol, for a viewBox of 64 by 64. */
export const LKQMark = (
  <>
    <path d="M4 24c8-7.500 18-6.500 24 3 4-11.500 14-18.500 31-19.500-7.500 5-11 10-13.500 16.500C42 34 34.500 40.500 22 41.500c3.500-2 5-4.600 4.500-8.300C22 27.500 14.500 24.200 4 24z" />
    <path d="M12 53.500c13-5 27-5 40 0" fill="none" strokeWidth="4" strokeLinecap="round" />
  </>
);
