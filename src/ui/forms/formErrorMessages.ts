import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import type { FormName } from "#core/formNames";
import { excursionErrorMessagesByCode } from "#state/rules/bookingErrorMessages";

/** A single message, or separate messages for the ship's network and other connections. */
export type FormErrorMessage = MessageDescriptor | { ship: MessageDescriptor; offShip: MessageDescriptor };
/**
 * Messages by the server's error code or the HTTP status. `generic` is used if no code matches and the server sent no
 * message.
 */
export type FormErrorMessagesByCode = Record<string, FormErrorMessage>;

const loginErrorMessages = {
  5004: appMessages.invalidLogin,
  5005: appMessages.passwordCriteria,
  "ZOVID-1001": appMessages.ageUnauth,
  "ZOVID-2013": appMessages.accountExists,
  "ZOVID-5001": appMessages.invalidLogin,
  "ZOVID-5003": appMessages.networkProblem,
  "ZOVID-5150": appMessages.invalidLogin,
  "ZOVID-9001": appMessages.lockedOut,
};

const shopErrorMessages = {
  "SHOP-4004": appMessages.cartItemConflictWithAPreviousPurchase,
  "SHOP-4005": appMessages.cartItemInsufficientSpace,
  "SHOP-4009": appMessages.itemAlreadyInCart,
  "SHOP-4010": appMessages.cartItemConflict,
  "SHOP-4014": appMessages.cartItemInvalid,
  "SHOP-4019": appMessages.departureCutoffPeriod,
  "SHOP-4020": appMessages.currentDateIsWithinCutoffPeriod,
  "SHOP-4024": appMessages.unableToApplyPromo,
};

/** Messages for a failed payment, e.g. because an item has sold out since the guest chose it. */
const paymentErrorMessages = {
  "CM-3001": appMessages.unableToMakePurchase,
  "SHOP-4004": appMessages.cartItemConflict,
  "SHOP-4005": appMessages.cartItemInsufficientSpace,
  "SHOP-4010": appMessages.cartItemConflict,
  "SHOP-4019": appMessages.departureCutoffPeriod,
};

/** Messages for server errors, by form name. `generic` has the messages that all forms share. */
export const FORM_ERROR_MESSAGES: Partial<Record<FormName, FormErrorMessagesByCode>> & {
  generic: FormErrorMessagesByCode;
} = {
  generic: {
    404: appMessages.networkProblem,
    500: appMessages.genericLoginError,
    502: appMessages.networkProblem,
    504: appMessages.networkProblem,
    "ZOVID-3000": appMessages.accountConnectionIssue,
    "ZOVID-9995": appMessages.somethingWentWrongWaitFiveMinutes,
    "ZOVID-9997": appMessages.actionUnavailableOffShip,
    "ZOVID-9998": appMessages.missingOrConflictingData,
    "ZOVID-9999": appMessages.unknownError,
  },
  BOOK_NOW: {
    ...shopErrorMessages,
    // The server responds with a 404 if the excursion was cancelled while the form was open.
    404: appMessages.excursionBookingGenericError,
    10100: appMessages.excursionWeightLimitExceeded,
    ...excursionErrorMessagesByCode,
    "SHOREX-1011": appMessages.excursionBookingTooClose,
    "SHOREX-1012": appMessages.excursionAlreadyBooked,
    "ZOVID-9001": appMessages.lockedOut,
    "SHOP-4005": appMessages.cartItemTourInsufficientSpace,
    generic: appMessages.excursionBookingGenericError,
  },
  CANCEL_BOOKINGS_GUEST_LIST: { "SHOP-4020": appMessages.currentDateIsWithinCutoffPeriod },
  CONNECT_BOOKING: { "ZOVID-1002": appMessages.guestMultiFound },
  CREW_GUEST_PASSWORD_RESET: { "ZOVID-5017": appMessages.passwordResetNoRegisteredAccount },
  GET_EMAIL: { "ZOVID-5017": appMessages.unverifiedEmailEntered },
  LOGIN: {
    ...loginErrorMessages,
    "ZOVID-1000": appMessages.guestNotFoundLogin,
    "ZOVID-5004": appMessages.invalidLogin,
  },
  PASSWORD_RESET_OPTIONS: {
    "ZOVID-5006": { ship: appMessages.noSecurityQuestionsOnShip, offShip: appMessages.noSecurityQuestions },
  },
  REGISTRATION: {
    ...loginErrorMessages,
    1708: appMessages.registrationAccountAlreadyCreated,
    1709: appMessages.registrationAccountExistsMismatch,
    1712: appMessages.registrationRegisteredAccountResetPassword,
    "ZOVID-1000": appMessages.guestNotFound,
    "ZOVID-2000": appMessages.registrationRequestError,
    "ZOVID-2003": appMessages.somethingWentWrongWaitFiveMinutes,
    "ZOVID-5002": appMessages.registrationMissingData,
    "ZOVID-5016": appMessages.alreadyRegSrOnly,
  },
  RESET_PASSWORD_FROM_CODE: {
    1710: appMessages.passwordResetNoRegisteredAccount,
    1711: appMessages.passwordResetNoAccount,
    "ZOVID-5006": appMessages.resetWithCodeError,
  },
  RESET_PASSWORD_FROM_SECURITY: { "ZOVID-5006": appMessages.unableToResetPassword },
  SECURITY_QUESTIONS: { "ZOVID-5005": appMessages.incorrectSecurityAnswer },
  // Errors from `makeXDiningReservation` and purchases. Those from `makeDiningReservation` are in
  // `state/rules/bookingErrorMessages`.
  RESERVE_DINING: {
    ...shopErrorMessages,
    "CM-3000": appMessages.reservationSpaceError,
    "CM-3001": appMessages.diningReservationError,
    R10036: appMessages.diningAlreadyAssigned,
    R10037: appMessages.diningAlreadyHaveReservationError,
    V3017: appMessages.diningConflictedReservation,
  },
  RESERVE_EVENT: { R10037: appMessages.existingReservation, V3000: appMessages.reservationSpaceError },
  VENUE_ORDER_DETAILS: {
    "CM-7008": appMessages.orderVenueClosedError,
    "CM-7009": appMessages.orderItemUnavailableError,
  },
  BILLING_INFO: { "CM-3000": appMessages.reservationSpaceError },
  MASTERCARD_PAYMENT: paymentErrorMessages,
  CART_TERMS: paymentErrorMessages,
  BOOK_TREATMENT: shopErrorMessages,
  SIMPLE_LOGIN_SCAN_KEYCARD: { "ZOVID-3005": appMessages.guestNotFoundKeycardScan },
  SIMPLE_LOGIN_VERIFY_DETAILS: { "ZOVID-3006": appMessages.simpleLoginDetailsMismatch },
  SECURITY_PASSWORD: { "ZOVID-9999": appMessages.tokenRefreshFailure, generic: appMessages.tokenRefreshFailure },
  WAITLIST: { generic: appMessages.tryAgainLater },
  VIRTUAL_QUEUE_ADD_GUESTS: { "GUEST-6000": appMessages.waitlistNoBookingsMatch },
};
