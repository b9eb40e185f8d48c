import { DateTime } from "luxon";
import { appMessages } from "#brand/messages/appMessages";
import { hasValue, isAfter1900, isValidFlightNumber } from "#core/fieldChecks";
import { getMaxLengthError, toFieldErrors } from "../wizard/fieldErrors";
import type { FlightsFormValues, FlightValues } from "./flightValues";

const getDateError = (text = "") => !isAfter1900(DateTime.fromISO(text)) && appMessages.dateInvalidOrMissing;
const getTimeError = (text = "") => !DateTime.fromISO(text).isValid && appMessages.timeInvalidOrMissing;
const getAirportError = (code?: string) => !hasValue(code) && appMessages.airportCodeMissing;

const validateFlightSegment = (flight: FlightValues) =>
  toFieldErrors({
    carrierCode: !hasValue(flight.carrierCode) && appMessages.carrierCodeMissing,
    flightNumber:
      getMaxLengthError(flight.flightNumber, 4) ||
      (!isValidFlightNumber(flight.flightNumber) && appMessages.invalidFlightNumber),
    departCityCode: getAirportError(flight.departCityCode),
    arriveCityCode: getAirportError(flight.arriveCityCode),
    departureDate: getDateError(flight.departureDate),
    arrivalDate: getDateError(flight.arrivalDate),
    departureTime: getTimeError(flight.departureTime),
    arrivalTime: getTimeError(flight.arrivalTime),
  });

export const validateFlightDetails = ({ noBeforeCruise, noAfterCruise, before, after }: FlightsFormValues) => ({
  ...(!noBeforeCruise && before && { before: validateFlightSegment(before) }),
  ...(!noAfterCruise && after && { after: validateFlightSegment(after) }),
});
