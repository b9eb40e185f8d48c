/*
 * Connects the online check-in routes to the world's check-in functions. Each route resolves the
 * booking in its path through bookingOf before it reads or changes a record, and the world
 * functions do the actual work.
 */
import type { Service, SignedInCall } from "../frame/Service";
import { addCoverage, addPayer, checkinRecord, removeCoverage, removePayer, saveCheckin } from "../world/checkin";
import { ownBooking } from "./access";

const RECORD = "/checkin/v1.0.0/companyCode/QMR/booking/:bookingNumber/country/:countryCode";
/**
 * Unlike RECORD, this path says countryCode instead of country before the parameter.
 */
const COVERED = "/checkin/v1.0.0/companyCode/QMR/booking/:bookingNumber/countryCode/:countryCode/covered";

const bookingOf = (call: SignedInCall) => ownBooking(call, call.params.bookingNumber);

/** Online check-in. Guests of a booking may act for each other. */
export const checkin: Service = {
  signedIn: {
    [`GET ${RECORD}`]: (call) => checkinRecord(call.world, bookingOf(call)),
    [`PUT ${RECORD}`]: (call) => saveCheckin(call.world, bookingOf(call), call.body),
    [`POST ${RECORD}/payer`]: (call) => addPayer(call.world, bookingOf(call), call.body),
    [`DELETE ${RECORD}/payer/:id`]: (call) => removePayer(call.world, bookingOf(call), call.params.id),
    [`POST ${COVERED}`]: (call) => {
      // The cast checks nothing at run time, so both values stay unknown and addCoverage gets them
      // as the client sent them.
      const { checkinCovered, paxSequence } = call.body as {
        checkinCovered?: { idCheckinPayer?: unknown };
        paxSequence?: unknown;
      };
      addCoverage(call.world, bookingOf(call), paxSequence, checkinCovered?.idCheckinPayer);
    },
    [`DELETE ${COVERED}/:id`]: (call) => removeCoverage(call.world, bookingOf(call), call.params.id),
  },
};
