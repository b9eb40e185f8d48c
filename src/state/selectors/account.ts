import type { DateTime } from "luxon";
import { roleKeycardGuestLoggedIn } from "#core/constants";
import { parseIsoUtc } from "#core/time";
import { logout } from "../actions/account";
import type { RootState } from "../RootState";
import type { UserRecord } from "../types/account";
import { createSelector, emptyList } from "./createSelector";
import { selectShipTimeMillis } from "./ship";

export const selectAccount = (state: RootState) => state.account;
export const selectUser = (state: RootState) => state.account.user;
export const selectUserDetails = (state: RootState) => state.account.user.details;
export const selectContactInfo = (state: RootState) => state.account.user.contactInfo;
/** Whether the guest is being signed out. This ends when the server has responded or the request has failed. */
export const selectIsSigningOut = (state: RootState) => state.app.waiting.includes(logout.type);
export const selectRoles = (state: RootState) => state.account.user.roles;
/** The guest's member number in the loyalty programme. */
export const selectTollardId = ({ account: { user } }: RootState) => user.tollardId ?? user.details.tollardId ?? null;
export const selectParty = (state: RootState) => state.account.user.party ?? emptyList;
export const selectPrecruiseParty = (state: RootState) => state.account.user.partyPrecruise ?? emptyList;
/** The guest's id on the ship. */
export const selectPrincipal = (state: RootState) => state.account.user.principal;
/**
 * Whether the server's user record contains a new id for the guest on the ship. A missing id doesn't count: the cloud
 * may not know the id of a guest who is already on board.
 */
export const selectHasNewPrincipal = (state: RootState, { principal }: UserRecord) =>
  !!principal && principal !== selectPrincipal(state);

export const selectAuthToken = (state: RootState) => state.account.user.token;
export const selectIsAuthenticated = (state: RootState) => !!state.account.user.token;
export const selectInvalidAuthTokenDetected = (state: RootState) => !!state.account.user.invalidAuthTokenDetected;

/** Whether a token has expired. Compares with the ship's time, because the phone's clock may be wrong by hours. */
export const isTokenExpired = (state: RootState, expiration?: DateTime) =>
  !expiration || expiration.toMillis() <= (selectShipTimeMillis(state) ?? Date.now());

const parseExpiration = (expiration?: string) => (expiration ? parseIsoUtc(expiration) : undefined);
export const toTokenWithExpiration = (token?: string, expiration?: string) => ({
  token,
  expiration: parseExpiration(expiration),
});
export const selectRegisteredGuestToken = createSelector(
  [
    (state: RootState) => state.account.user.registeredGuestToken,
    (state: RootState) => state.account.user.registeredGuestTokenExpiration,
  ],
  toTokenWithExpiration,
);
export const selectMyCruiseTokenExpired = (state: RootState) =>
  isTokenExpired(state, parseExpiration(state.account.user.myCruiseTokenExpiration));

/** Auth type of a guest who has signed in with a password or the passwordless service. */
export const authTypeFull = "full";
/**
 * Auth type of a guest who has signed in with a key card. This guest can open the ship's pages, but not the account
 * pages.
 */
export const authTypeSimple = "simple";
export const authTypeNone = "none";
export const selectHasSimpleAuthentication = (state: RootState) =>
  selectRoles(state).includes(roleKeycardGuestLoggedIn);
export function selectAuthType(state: RootState) {
  if (!selectIsAuthenticated(state)) return authTypeNone;
  return selectHasSimpleAuthentication(state) ? authTypeSimple : authTypeFull;
}
export function selectHasRouteAccess(state: RootState, requiresFullLogin = false) {
  const authType = selectAuthType(state);
  return authType === authTypeFull || (authType === authTypeSimple && !requiresFullLogin);
}

/** The party member who is signed in. */
export const selectCurrentUser = createSelector(
  [selectPrincipal, selectTollardId, selectParty, selectPrecruiseParty],
  (principal, tollardId, party, partyPrecruise) => {
    if (principal) return party.find(({ userID }) => userID === principal);
    if (!tollardId) return undefined;
    return [...party, ...partyPrecruise].find((member) => member.tollardId === tollardId);
  },
);
export const selectUserEmbarkation = createSelector([selectCurrentUser], (user) => {
  if (!user) return undefined;
  const { estimatedEmbarkationDate: embark, estimatedDisembarkationDate: disembark } = user;
  return {
    embarkDate: embark ? parseIsoUtc(embark) : undefined,
    disembarkDate: disembark ? parseIsoUtc(disembark) : undefined,
  };
});

export const selectBoardingPass = (state: RootState) => state.account.boardingPass;
export const selectBookingVoyage = (state: RootState) => state.account.bookingVoyage;
export const selectHasConnectedToShip = (state: RootState) => state.account.hasConnectedToShip;
export const selectAccountItinerary = (state: RootState) => state.account.itinerary;
export const selectAccountNotifications = (state: RootState) => state.account.notifications;
export const selectOffers = (state: RootState) => state.account.offers;
export const selectSurveyUrls = (state: RootState) => state.account.surveys;
export const selectTickets = (state: RootState) => state.account.tickets;
export const selectPostLoginEnrollment = (state: RootState) => state.account.ownid.postLoginEnrollment;
export const selectPromptedEnrollment = (state: RootState) => state.account.ownid.promptEnrollment.promptedEnrollment;
export const selectOwnIdLoginSuccess = (state: RootState) => state.account.ownid.promptEnrollment.ownIdLogInSuccess;
