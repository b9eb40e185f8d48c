/** Light gray so that white cards stand out. */
export const pageBackgroundColor = "#F2F5F7";
