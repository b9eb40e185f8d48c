/** White cards stand out from it. */
export const pageGround = "#F2F5F7";
