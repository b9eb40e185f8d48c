import { DateTime } from "luxon";
import { appMessages } from "#brand/messages/appMessages";
import { hasValue, isOfOurTimes, isValidFlightNumber } from "#core/fieldChecks";
import { keepErrors, tooLong } from "../fieldErrors";
import type { FlightsFormValues, FlightValues } from "./flightValues";

const dateError = (text = "") => !isOfOurTimes(DateTime.fromISO(text)) && appMessages.dateInvalidOrMissing;
const timeError = (text = "") => !DateTime.fromISO(text).isValid && appMessages.timeInvalidOrMissing;
const airportError = (code?: string) => !hasValue(code) && appMessages.airportCodeMissing;

const validateFlightSegment = (flight: FlightValues) =>
  keepErrors({
    carrierCode: !hasValue(flight.carrierCode) && appMessages.carrierCodeMissing,
    flightNumber:
      tooLong(flight.flightNumber, 4) || (!isValidFlightNumber(flight.flightNumber) && appMessages.invalidFlightNumber),
    departCityCode: airportError(flight.departCityCode),
    arriveCityCode: airportError(flight.arriveCityCode),
    departureDate: dateError(flight.departureDate),
    arrivalDate: dateError(flight.arrivalDate),
    departureTime: timeError(flight.departureTime),
    arrivalTime: timeError(flight.arrivalTime),
  });

export const validateFlightDetails = ({ noBeforeCruise, noAfterCruise, before, after }: FlightsFormValues) => ({
  ...(!noBeforeCruise && before && { before: validateFlightSegment(before) }),
  ...(!noAfterCruise && after && { after: validateFlightSegment(after) }),
});
