import type { FlightSegment } from "#state/shapes/checkin";

export type Direction = "O" | "T";

const POSITIONS: Record<Direction, number> = { O: 0, T: 1 };

/** Where the flight before ("O") or after the cruise ("T") stands; -1 without one. Only one without a code goes by its place. */
export const flightIndex = (flights: readonly FlightSegment[] | undefined, direction: Direction) =>
  flights?.findIndex(({ directionCode }, index) =>
    directionCode ? directionCode === direction : index === POSITIONS[direction],
  ) ?? -1;

export const storedFlight = (flights: readonly FlightSegment[] | undefined, direction: Direction) =>
  flights?.[flightIndex(flights, direction)]?.flightSegmentDetail ?? undefined;
