import type { FlightDetail, FlightSegment } from "#state/types/checkin";

/** "O" for the flight before the cruise, "T" for the flight after it. */
export type Direction = "O" | "T";

/** A guest's flights before and after the cruise. */
export interface Flights {
  before?: FlightDetail;
  after?: FlightDetail;
}

const INDEX_BY_DIRECTION: Record<Direction, number> = { O: 0, T: 1 };

/**
 * Returns the index of the flight before or after the cruise, or -1 if there is none. A flight without a direction code
 * is found by its position: the first is before the cruise, the second after it.
 */
export const findFlightIndex = (flights: readonly FlightSegment[] | undefined, direction: Direction) =>
  flights?.findIndex(({ directionCode }, index) =>
    directionCode ? directionCode === direction : index === INDEX_BY_DIRECTION[direction],
  ) ?? -1;

export const findStoredFlight = (flights: readonly FlightSegment[] | undefined, direction: Direction) =>
  flights?.[findFlightIndex(flights, direction)]?.flightSegmentDetail ?? undefined;
