import type { FlightSegment } from "#state/types/checkin";

export type Direction = "O" | "T";

const INDEX_BY_DIRECTION: Record<Direction, number> = { O: 0, T: 1 };

/** Where the flight before ("O") or after the cruise ("T") stands; -1 without one. Only one without a code goes by its place. */
export const findFlightIndex = (flights: readonly FlightSegment[] | undefined, direction: Direction) =>
  flights?.findIndex(({ directionCode }, index) =>
    directionCode ? directionCode === direction : index === INDEX_BY_DIRECTION[direction],
  ) ?? -1;

export const findStoredFlight = (flights: readonly FlightSegment[] | undefined, direction: Direction) =>
  flights?.[findFlightIndex(flights, direction)]?.flightSegmentDetail ?? undefined;
