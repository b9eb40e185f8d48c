import { map } from "rxjs";
import { logAnalyticsEvent } from "#analytics/analyticsService";
import { ANALYTICS_EVENTS } from "#analytics/analyticsVocabulary";
import { FLEET_CODE } from "#core/settings";
import { createApiEpic } from "#net/createApiEpic";
import { fillPath } from "#net/fillPath";
import { mobileJsonHeaders } from "#net/headers";
import type { RootState } from "#state/RootState";
import { selectBookingVoyage } from "#state/selectors/account";
import type { SecurityPhoto } from "#state/types/account";
import { securityPhotoActions } from "./securityPhotos";

const {
  fetchSecurityPhotoAction,
  fetchSecurityPhotoActionSuccess,
  resetError,
  setSecurityPhotoAction,
  setSecurityPhotoActionFailure,
  setSecurityPhotoActionSuccess,
} = securityPhotoActions;

/**
 * Returns the data that photo requests need. The first guest's data is enough to get the photos of the whole booking.
 */
function selectPhotoBooking(state: RootState) {
  const [{ bookingNumber, shipCode, userID } = {}] = selectBookingVoyage(state);
  return { bookingNumber, shipCode, userID };
}
const isBookingKnown = (state: RootState) => Object.values(selectPhotoBooking(state)).every(Boolean);

const bookingPhotosEpicOptions = {
  apiPath: fillPath("/checkin/v1.0.0/companyCode/:fleetCode/photo/booking", { fleetCode: FLEET_CODE }),
  apiOptions: (_action: unknown, state: RootState) => {
    const { bookingNumber = "", shipCode = "", userID = "" } = selectPhotoBooking(state);
    return { searchParams: { shipCode, fidelioId: userID, booking: bookingNumber } };
  },
  waitingIdentifier: fetchSecurityPhotoAction.type,
  onStartEffect: (_action: unknown, state: RootState) => {
    if (!isBookingKnown(state)) logAnalyticsEvent(ANALYTICS_EVENTS.USER_PHOTO_FAILURE, selectPhotoBooking(state));
  },
  successActionCreator: (photos: SecurityPhoto[]) => fetchSecurityPhotoActionSuccess(photos),
};

const fetchSecurityPhoto = createApiEpic({
  ...bookingPhotosEpicOptions,
  name: "fetchSecurityPhoto",
  triggeringActions: [fetchSecurityPhotoAction],
  cancellingActions: [setSecurityPhotoActionSuccess],
  options: { filter: (_action, state) => isBookingKnown(state) },
});

/** Fetches the photos again after an upload. This call isn't throttled so that the new photo appears immediately. */
const refetchPhotosAfterUploadEpic = createApiEpic({
  ...bookingPhotosEpicOptions,
  name: "fetchSavedSecurityPhoto",
  triggeringActions: [setSecurityPhotoActionSuccess],
  options: { filter: (_action, state) => isBookingKnown(state), throttle: { time: 0 } },
});

const includesPhoto = (photos: readonly SecurityPhoto[], sent: { fidelioId?: string; base64Image: string }) =>
  photos.some(({ fidelioId, base64Image }) => fidelioId === sent.fidelioId && base64Image === sent.base64Image);

const setSecurityPhoto = createApiEpic({
  name: "setSecurityPhoto",
  type: "postJson",
  triggeringActions: [setSecurityPhotoAction],
  apiPath: fillPath("/checkin/v1.0.0/companyCode/:fleetCode/photo", { fleetCode: FLEET_CODE }),
  apiOptions: ({ payload }) => ({ headers: mobileJsonHeaders, body: payload }),
  lostReply: (action, state, { getJson }) =>
    getJson(bookingPhotosEpicOptions.apiPath, bookingPhotosEpicOptions.apiOptions(action, state)).pipe(
      map((photos) => includesPhoto(photos as SecurityPhoto[], action.payload)),
    ),
  onStartActionCreator: () => resetError(),
  successActionCreator: (response: unknown) => setSecurityPhotoActionSuccess(response),
  failureActionCreator: (error) => setSecurityPhotoActionFailure(error),
});

export const calls = [fetchSecurityPhoto, refetchPhotosAfterUploadEpic, setSecurityPhoto];
