/**
 * Paths where the app's footer is hidden, including their subpages. A path with a trailing slash matches only its
 * subpages.
 */
export const FOOTER_HIDDEN_ROUTES = [
  "/checkin/travelDocumentMenu/",
  "/checkin",
  "/forgotPassword",
  "/landing",
  "/login",
  "/registration/",
  "/crewAppreciation",
  "/account/wallet/shorexticket",
  "/account/wallet/eventticket",
];
