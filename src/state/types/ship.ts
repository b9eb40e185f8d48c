import type { ContentRecord } from "./content";

/** The ship's clock. The local time is `shipTimeMillis` + `shipTimeZoneOffset`, formatted as UTC. */
export interface ShipTime {
  /** The ship's local time from the server, as an ISO string without a time zone. */
  shipDateTime?: string;
  shipTimeMillis?: number;
  /** The device's time when `shipTimeMillis` was set. The app uses it to calculate how long it was suspended. */
  deviceTimeMillis?: number;
  /** Milliseconds */
  shipTimeZoneOffset?: number;
}

export interface ShipInfo {
  charterVoyage?: boolean;
}

export interface ShipDeck {
  image?: string;
  name?: string;
}

export interface DeckPlan {
  accessibleRoutes?: string;
  decks?: ShipDeck[];
  defaultDeckIndex?: number | string;
  deckplan?: string;
  routesText?: string;
}

export interface FleetShipStatus {
  shipCode: string;
  shipName?: string;
  /** Null if the ship doesn't report its position. */
  latitude: number | null;
  longitude: number | null;
  speed: number | null;
  /**
   * The ship's last port. Its id consists of the country code (2 letters) and the port code (3 letters). The time is
   * the port's local time.
   */
  departurePort: { id?: string; name?: string; departureTime?: string };
  arrivalPort: { id?: string; name?: string; arrivalTime?: string };
  windSpeed: number | null;
  windDirection?: string;
  temperature?: { Value?: string; Unit?: string };
}

export interface MeasuredValue {
  Value?: string | number;
}

interface FleetServicePort {
  Id?: string;
  Name?: string;
  DepartureTimeLT?: string;
  ArrivalTimeLT?: string;
}

/** Ship in the format of the fleet status service, which lists the ships of all companies. */
export interface FleetServiceShip {
  CompanyCode?: string;
  FidelioCode: string;
  ShipName?: string;
  NauticalInfo?: { Position?: { Latitude?: MeasuredValue; Longitude?: MeasuredValue }; Speed?: MeasuredValue };
  /** The last port and the next port. */
  CruiseInfo?: { Ports?: FleetServicePort[] };
  MeteoInfo?: {
    WindSpeed?: MeasuredValue;
    WindDirection?: { Value?: string };
    Temperature?: { Value?: string; Unit?: string };
  };
}

export interface ShipData {
  active?: boolean;
  fullName?: string;
  displayName?: string;
  longCode?: string;
  image?: string;
  deckplans?: DeckPlan;
  pressreaderUrl?: string;
  guests: number;
  length: number;
  beam: number;
  suites?: number;
}

export type VoyageRecord = ContentRecord<{ dateStart?: string; ship?: string }>;

/** Position of a ship. The ship's local time is `timestamp` + `offset` (both in milliseconds), formatted as UTC. */
export interface VoyagePosition {
  timestamp: number;
  offset: number;
  lat: number;
  long: number;
}

/** Journal entry. Its coordinates are the ship's position when the entry was written. */
export type JournalEntry = ContentRecord<{
  /** HTML. */
  content?: string;
  author?: string;
  date?: string;
  time?: string;
  timeStamp?: number;
}> & { type: "entries"; lat: number; long: number };

export type PortOfCall = ContentRecord<{
  /** HTML. */
  content?: string;
  lat?: string;
  long?: string;
  images?: { image: Record<string, unknown> }[];
  region?: string;
}> & { type: "qzv-entries"; lat: number; long: number; images: Record<string, unknown>[] };

/** Voyage bulletin. Its `content` is HTML. */
export type VoyageBulletin = ContentRecord<{ content?: string }> & { type: "bulletin" };

/** Animal species. Its `description` is HTML. */
export type SpeciesRecord = ContentRecord<{ scientific?: string; status?: string; description?: string }> & {
  type: "species";
};

export interface FleetMapState {
  fleetData: FleetShipStatus[];
  updatedAt: number | null;
  updateFailed: boolean;
  error?: unknown;
  /** Newest voyages first, grouped by year. */
  voyagesForSelectedShip: VoyageRecord[][];
  /** Code of the last requested ship if it has no voyages. */
  shipWithoutVoyages: string | null;
  /** Don't correct the spelling, because the stored state contains this name. */
  selectedVoyagePostitions: VoyagePosition[];
  selectedVoyageEntries: JournalEntry[];
  selectedVoyageBulletins: VoyageBulletin[];
  speciesData: SpeciesRecord[] | null;
  qzvPorts: PortOfCall[];
}

/** Event on a ship, in the server's format. Times are in the ship's local time. */
export interface CruiseEvent {
  id: string;
  /** "XDINING" for events with tickets. Only these have the fields from `eventId` to `allowReservation`. */
  originType?: string;
  eventId?: string;
  eventName?: string;
  venueName?: string;
  /** "yyyyMMddHHmmss" */
  startDateTime?: string;
  endDateTime?: string;
  inventory?: { status?: string }[];
  allowReservation?: boolean;
  extraCost?: boolean;
  title?: string;
  description?: string;
  location?: string;
  deck?: string;
  active?: boolean;
  /** Minutes */
  duration?: number;
  noEnd?: boolean;
  startTime?: string;
  endTime?: string;
  [field: string]: unknown;
}

export interface PortEntry {
  id: string;
  /** Empty if the content service doesn't know the port. */
  data: {
    name?: string;
    notes?: string;
    /** Path on the brand's website. */
    imageUrl?: string;
    /** HTML, like `longDescription`. */
    shortDescription?: string;
    longDescription?: string;
  };
}

export interface BookingItinerarySummary {
  depart: string | null;
  arrive: string | null;
  departPortCode: string | null;
  arrivePortCode: string | null;
}
