/**
 * Paths where the app's footer is hidden. Each path includes its subpages. With a trailing slash, only the subpages are
 * included.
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
