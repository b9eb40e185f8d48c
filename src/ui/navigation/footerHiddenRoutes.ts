/** These pages and everything below them need the whole screen; a closing slash means only what lies below. */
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
