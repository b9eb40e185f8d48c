/*
 * Maps the check-in, payer and coverage routes to functions that work on a single booking. Each
 * handler looks the booking up anew from its path, so a guest outside the party is refused before
 * the record is read or changed.
 */
import type { Service, SignedInCall } from "../http/Service";
import { addCoverage, addPayer, getCheckinRecord, removeCoverage, removePayer, saveCheckin } from "../world/checkin";
import { requireOwnBooking } from "./access";

const RECORD_PATH = "/checkin/v1.0.0/companyCode/QMR/booking/:bookingNumber/country/:countryCode";
const COVERAGE_PATH = "/checkin/v1.0.0/companyCode/QMR/booking/:bookingNumber/countryCode/:countryCode/covered";

/**
 * Crew get any booking, guests only one whose party they belong to. An unknown number gives the
 * not-found error.
 */
const requireBookingInPath = (call: SignedInCall) => requireOwnBooking(call, call.params.bookingNumber);

/** Online check-in. Guests in the same booking may check each other in. */
export const checkinService: Service = {
  signedIn: {
    [`GET ${RECORD_PATH}`]: (call) => getCheckinRecord(call.world, requireBookingInPath(call)),
    [`PUT ${RECORD_PATH}`]: (call) => saveCheckin(call.world, requireBookingInPath(call), call.body),
    [`POST ${RECORD_PATH}/payer`]: (call) => addPayer(call.world, requireBookingInPath(call), call.body),
    [`DELETE ${RECORD_PATH}/payer/:id`]: (call) => removePayer(call.world, requireBookingInPath(call), call.params.id),
    [`POST ${COVERAGE_PATH}`]: (call) => {
      // Without checkinCovered the payer id is passed on as undefined instead of being refused
      // here.
      const { checkinCovered, paxSequence } = call.body as {
        checkinCovered?: { idCheckinPayer?: unknown };
        paxSequence?: unknown;
      };
      addCoverage(call.world, requireBookingInPath(call), paxSequence, checkinCovered?.idCheckinPayer);
    },
    [`DELETE ${COVERAGE_PATH}/:id`]: (call) => removeCoverage(call.world, requireBookingInPath(call), call.params.id),
  },
};
