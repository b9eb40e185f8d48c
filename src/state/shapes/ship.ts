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
  latitude?: number;
  longitude?: number;
  speed?: number;
  departurePort?: { id?: string; name?: string; departureTime?: string; description?: string };
  arrivalPort?: { id?: string; name?: string; arrivalTime?: string; description?: string };
  windSpeed?: number;
  windDirection?: string;
  temperature?: { Value?: string; Unit?: string };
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

export interface FleetMapState {
  fleetData: FleetShipStatus[];
  updatedAt: number | null;
  updateFailed: boolean;
  selectedVoyageData?: Record<string, unknown>;
  selectedVoyagePostitions: Record<string, unknown>[];
  voyagesForSelectedShip: Record<string, unknown>[];
  selectedVoyageEntries: Record<string, unknown>[];
  selectedYear: string;
  selectedVoyageBulletins: Record<string, unknown>[];
  speciesData: Record<string, unknown> | null;
  qzvPorts: Record<string, unknown>[];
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
