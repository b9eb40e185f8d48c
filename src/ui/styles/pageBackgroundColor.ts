/** White cards stand out from it. */
export const pageBackgroundColor = "#F2F5F7";
