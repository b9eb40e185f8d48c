/** Pages without the app's footer. A path includes all pages below it. With a trailing slash, it means only those. */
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
