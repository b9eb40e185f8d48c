import { parseDateUtc, parseIsoUtc } from "#core/time";
import type { FlightDetail } from "#state/types/checkin";

/** Form values for one flight. Dates have the format "yyyy-MM-dd", and times "HH:mm". */
export type FlightValues = Omit<FlightDetail, "flightClass" | "oldSequenceNum">;

/** Values of the form OLCI_FLIGHT_DETAILS. */
export interface FlightsFormValues {
  /** Whether the guest isn't flying to the cruise. */
  noBeforeCruise?: boolean;
  noAfterCruise?: boolean;
  before?: FlightValues;
  after?: FlightValues;
}

export const toYesNo = (isYes: boolean) => (isYes ? "Y" : "N");

const toIsoDate = (text?: string) => parseIsoUtc(text).toISODate() ?? undefined;

/** Converts the server's time to a form value, e.g. "0905" to "09:05". Returns an empty string for an invalid time. */
function toTime24(text?: string) {
  const time = parseDateUtc(text, "HHmm");
  return time.isValid ? time.toFormat("HH:mm") : "";
}

const toUtcIsoWithOffset = (text?: string) => parseIsoUtc(text).toISO() ?? undefined;

export const toFlightFormValues = (flight: FlightDetail = {}): FlightValues => ({
  carrierCode: flight.carrierCode ?? "",
  flightNumber: flight.flightNumber ?? "",
  departCityCode: flight.departCityCode ?? "",
  arriveCityCode: flight.arriveCityCode ?? "",
  departureDate: toIsoDate(flight.departureDate),
  arrivalDate: toIsoDate(flight.arrivalDate),
  departureTime: toTime24(flight.departureTime),
  arrivalTime: toTime24(flight.arrivalTime),
});

export const toApiFlightSegment = (values: FlightValues): FlightDetail => ({
  carrierCode: values.carrierCode,
  flightNumber: values.flightNumber,
  departCityCode: values.departCityCode,
  arriveCityCode: values.arriveCityCode,
  departureDate: toUtcIsoWithOffset(values.departureDate),
  arrivalDate: toUtcIsoWithOffset(values.arrivalDate),
  departureTime: values.departureTime?.replace(":", ""),
  arrivalTime: values.arrivalTime?.replace(":", ""),
});
