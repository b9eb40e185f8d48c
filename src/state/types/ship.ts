import type { ContentRecord } from "./content";

/** The ship's wall clock is `shipTimeMillis` + `shipTimeZoneOffset`, read as UTC. */
export interface ShipTime {
  /** The ship's local time as ISO text without zone, as the server sent it. */
  shipDateTime?: string;
  shipTimeMillis?: number;
  /** The device's clock at that moment, which tells how much time the app has slept through. */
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
  /** Null for a ship that doesn't say where it is. */
  latitude: number | null;
  longitude: number | null;
  speed: number | null;
  /** Where it was last. Its id is the country's two letters and the place's three; times are the port's own. */
  departurePort: { id?: string; name?: string; departureTime?: string };
  arrivalPort: { id?: string; name?: string; arrivalTime?: string };
  windSpeed: number | null;
  windDirection?: string;
  temperature?: { Value?: string; Unit?: string };
}

export interface MeasuredValue {
  Value?: string | number;
}

interface FleetStatusPort {
  Id?: string;
  Name?: string;
  DepartureTimeLT?: string;
  ArrivalTimeLT?: string;
}

/** A ship as the fleet's status has it, which lists those of every company. */
export interface FleetStatusShip {
  CompanyCode?: string;
  FidelioCode: string;
  ShipName?: string;
  NauticalInfo?: { Position?: { Latitude?: MeasuredValue; Longitude?: MeasuredValue }; Speed?: MeasuredValue };
  /** The last port and the next one. */
  CruiseInfo?: { Ports?: FleetStatusPort[] };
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

/** Where a ship was; the moment is `timestamp` + `offset`. */
export interface VoyagePosition {
  timestamp: number;
  offset: number;
  lat: number;
  long: number;
}

/** Placed where the ship was when it was written. */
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

/** Its content is HTML. */
export type VoyageBulletin = ContentRecord<{ content?: string }> & { type: "bulletin" };

/** Its description is HTML. */
export type SpeciesRecord = ContentRecord<{ scientific?: string; status?: string; description?: string }> & {
  type: "species";
};

export interface FleetMapState {
  fleetData: FleetShipStatus[];
  updatedAt: number | null;
  updateFailed: boolean;
  error?: unknown;
  /** The newest first, in runs of the same year. */
  voyagesForSelectedShip: VoyageRecord[][];
  /** Code of the ship that was asked for last and has none. */
  shipWithoutVoyages: string | null;
  selectedVoyagePostitions: VoyagePosition[];
  selectedVoyageEntries: JournalEntry[];
  selectedVoyageBulletins: VoyageBulletin[];
  speciesData: SpeciesRecord[] | null;
  qzvPorts: PortOfCall[];
}

/** A ship's event as the server sends it; times are the ship's wall clock. */
export interface CruiseEvent {
  id: string;
  /** "XDINING" for events with tickets, which have the fields below it. */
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
  /** Empty for a port that the content service doesn't know. */
  data: {
    name?: string;
    notes?: string;
    /** A path on the brand's web site. */
    imageUrl?: string;
    /** HTML, as is the long one. */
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
