import { FLEET_CODE } from "#core/settings";
import { createApiEpic } from "#net/createApiEpic";
import { fillPath } from "#net/fillPath";
import { getBoardingPassAction, getBoardingPassFailure, getBoardingPassSuccess } from "#state/actions/account";
import type { BoardingPass } from "#state/shapes/account";

/** The boarding passes of a booking, one for each guest. */
const getBoardingPass = createApiEpic({
  name: "getBoardingPass",
  triggeringActions: [getBoardingPassAction],
  apiPath: ({ bookingID = "", countryCode }) =>
    fillPath("/checkin/v1.0.0/boardingPass/companyCode/:companyCode/booking/:bookingID/country/:countryCode", {
      companyCode: FLEET_CODE,
      bookingID: bookingID.trim().toUpperCase(),
      countryCode: (countryCode || "US").trim().toUpperCase(),
    }),
  apiOptions: { headers: { "Client-Id": "mobile" } },
  successActionCreator: (passes: BoardingPass[]) => {
    const timeUpdated = Date.now();
    return getBoardingPassSuccess(Array.isArray(passes) ? passes.map((pass) => ({ ...pass, timeUpdated })) : passes);
  },
  failureActionCreator: (error) => getBoardingPassFailure(error),
});

export const calls = [getBoardingPass];
