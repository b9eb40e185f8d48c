/** Paths without the app's footer, including all pages below. With a trailing slash, only the pages below are meant. */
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
