import type { AppMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import type { FeatureFlags } from "#core/featureFlags/featureFlagKeys";
import type { FeatureFlagEntry } from "#core/featureFlags/featureFlagTypes";
import type { ActivityCategory, DressCode } from "#core/kinds";
import type { CruisePhase, NetworkState, RatingPromptState } from "#core/states";
import type { FormsState } from "#forms/formState";
import type {
  AccountUser,
  BoardingPass,
  BookingVoyageGuest,
  CreditsAndDeposits,
  CruiseBooking,
  DigitalKeycard,
  ExcursionItem,
  Invoice,
  ItineraryDayRecord,
  MissingBooking,
  PackageGuestStatus,
  PartyMember,
  ReservationTicket,
  SecurityPhoto,
  ServiceOrder,
  SurpriseOffer,
  UserSchedule,
} from "./types/account";
import type { Cart } from "./types/cart";
import type {
  ChatContact,
  ChatContactAction,
  ChatMessage,
  ChatMode,
  ChatUserEntry,
  Conversation,
  InboxMessage,
  UnansweredMessage,
} from "./types/chat";
import type { CheckinState } from "./types/checkin";
import type {
  ActivityChipRecord,
  ContentFile,
  ContentPage,
  ContentRecord,
  CopyBlock,
  FaqSection,
  GuestAction,
  GuidedFeature,
  HomepageConfig,
  HomeTile,
  LifeOnboardEntry,
  OpeningHours,
  Picture,
  WineItem,
} from "./types/content";
import type { Excursion, ShorexPendingReservation, ShorexTicket } from "./types/excursions";
import type {
  Cruise101Header,
  Cruise101Section,
  MarketingCardRecord,
  OfferGroup,
  OverflowCarousel,
} from "./types/home";
import type {
  BookingItinerarySummary,
  CruiseEvent,
  DeckPlan,
  FleetMapState,
  PortEntry,
  ShipData,
  ShipInfo,
  ShipTime,
} from "./types/ship";
import type { SpaAvailabilityDay, SpaService } from "./types/spa";
import type {
  Amenity,
  BasketItem,
  Lounge,
  OrderingVenue,
  Restaurant,
  RestaurantAvailability,
  VenueLocation,
  VenueOrder,
} from "./types/venues";

/** Recommended crew appreciation, in US dollars per guest and day. */
interface CrewAppreciationRates {
  standardContribution: number;
  suiteContribution: number;
}

/**
 * State of the whole app. All of it is stored on the device, except `intl` and `app.waiting`.
 *
 * To add a slice, add it here and to `initialState`, and add its reducer to its feature's `reducers`. State saved by an
 * older version of the app is merged with the initial values, so required fields always exist. If a slice's format
 * changes, add a migration. `app/store/rootReducer` lists the data that is kept after a sign-out, a switch to another
 * voyage and an update of the app.
 */
export interface RootState {
  /** Data about the signed-in guest. */
  account: {
    boardingPass: BoardingPass[];
    bookingVoyage: BookingVoyageGuest[];
    /** `error` is true if the amount that the guest last selected couldn't be sent. */
    crewAppreciation: { error: boolean | null; mayHaveArrived?: boolean };
    cruiseBookings: CruiseBooking[];
    digitalKeycard: DigitalKeycard | null;
    /** Empty until the server has responded. */
    futureCruiseCreditDeposit: CreditsAndDeposits;
    /** Whether the app has ever been connected to a ship's network. Only a reset sets this back to false. */
    hasConnectedToShip: boolean;
    /** May be a plain list if an older version of the app stored it. */
    bvzStatus: { data: PackageGuestStatus[]; error: boolean } | PackageGuestStatus[];
    invoice: Invoice;
    /** Whether the server has ever sent the guest's schedule. */
    isScheduleKnown: boolean;
    /** The guest's own itinerary, which is only available from the ship's server. */
    itinerary: ItineraryDayRecord[];
    /** Maps notification ids to the route or URL that a tap opens. */
    notifications: Record<string, string>;
    /** Online check-in data from the server. */
    olci: CheckinState;
    offers: SurpriseOffer[];
    /** Orders for the guest's suite. */
    ordering: ServiceOrder[];
    ownid: {
      postLoginEnrollment: Record<string, unknown>;
      promptEnrollment: { ownIdLogInSuccess: boolean; promptedEnrollment: boolean };
    };
    schedule: UserSchedule;
    securityPhotos: { photos: SecurityPhoto[]; error: unknown };
    /** Survey URLs by booking number. */
    surveys: Record<string, string>;
    tickets: ReservationTicket[];
    user: AccountUser;
    waitlist: { guests: WaitlistGuest[]; error: unknown };
  };
  /** Content and state of the app's screens. */
  app: {
    /** Not used by the app. */
    accountPath: number;
    activityChipsConfig: { activityChips: ActivityChipRecord[] };
    atYourServiceConfig: HomepageConfig;
    /** The card partner's offer, and the guest's application for the card. */
    vovodivs: {
      reroute: { redirect: boolean; offer: string | null };
      application: { error: unknown; redirectStatus: unknown; fetchedContact: boolean };
      offers: Record<string, unknown>;
    };
    dailyPlanner: { idToRemove: string | number | null };
    deckplans: Partial<DeckPlan> & { currentDeck: number };
    dining: {
      selections: { guests: Record<string, unknown>; itineraryIndex: number; timeIndex: number };
      lastReservationSubmission?: DiningSubmission | null;
      errors: MessageDescriptor[];
    };
    diningAndDrinks: HomepageConfig;
    /** Dress codes by ISO date. */
    dresscode: Record<string, { dresscode: DressCode; manual?: string }>;
    errors: { mainContentError: boolean };
    /** The planner's filter, and the status of the guest's changes by event id. */
    eventActivities: { filterType: ActivityCategory; status: Record<string, EventActivityStatus> };
    faq: FaqSection[];
    fcm: { topics: Record<string, string> };
    /** Evaluated feature flags. A missing flag is off. */
    featureFlags: FeatureFlags;
    feedback: { success?: boolean };
    flagFilePath: string;
    forgotPassword: {
      currentQuestion: number;
      email: string;
      userSecurityQuestions: { code?: string; description?: string }[];
    };
    guestActionConfig: { guestAction: Record<string, Record<string, GuestAction[]>> };
    guidedFeatures: {
      active: { featureId: string; scheduleId?: string } | null;
      features: Record<string, GuidedFeature>;
      schedule: Record<string, GuidedFeatureSchedule>;
    };
    bountiva: PackageContent[];
    homepage: {
      /** Recommended amounts by cruise phase. */
      crewAppreciation: Partial<Record<string, CrewAppreciationRates>> & { DEFAULT: CrewAppreciationRates };
      cruise101: Cruise101Section[];
      cruise101Header: Cruise101Header[];
      /** ISO date-time at which the Wi-Fi guide last opened automatically. */
      triggerWifiGuide: string | null;
      /** Sections of the second version of the home page. */
      config: Partial<Record<CruisePhase, HomepageConfig>>;
      offersCarousel: OfferGroup[];
      overflowCarousel: OverflowCarousel[];
      copyBlock: CopyBlock[];
      marketingCard: MarketingCardRecord[];
    };
    /** Layout of the classic home page. */
    homepageConfig: Partial<Record<CruisePhase, HomepageConfig>>;
    homeTiles: HomeTile[];
    /** Files by document title. */
    iaato: Record<string, ContentFile>;
    /** The guest's selections on the itinerary pages. */
    itinerary: { activeToggle: number; isDefaultView: boolean; selectedDate?: string; options: string[] };
    inbox: { messages: Record<string, InboxMessage>; notificationsDisableTime: number };
    /** Messages from the content service, by name. They override the app's own messages. */
    labels: Record<string, string>;
    lastVersion: string | null;
    layout: { headerVisible: boolean; footerVisible: boolean };
    lifeOnboard: LifeOnboardEntry[];
    /** Lounges with their descriptions and menus, by id. */
    lounges: Record<string, Lounge>;
    missingBookings: { results: MissingBooking[] | null };
    modals: ModalsState;
    /** Null until the first network check is done. */
    network: NetworkState | null;
    /** Index of the guest whose check-in is open. */
    olci: { selectedGuest: number };
    openingHours: OpeningHours[];
    /** Menus, baskets and orders of the venues, and the items that guests can order for their suite. */
    ordering: {
      /** Menu items by venue id, then by item id. */
      guestOrder: Record<string, Record<string, BasketItem>>;
      orders: VenueOrder[];
      orderError: { error?: unknown };
      venues: Record<string, OrderingVenue>;
      amenities: { service?: Amenity[]; pickup?: Amenity[]; delivery?: Amenity[] };
      /**
       * Orders that were sent but got no response, by their content. `known` contains the ids of the guest's earlier
       * orders. `since` is when the order was sent, in epoch milliseconds of the device's clock.
       */
      unanswered: Record<string, { known: (string | number)[]; since: number }>;
    };
    /** Content pages by root and id, e.g. "offline-turnOnWiFi". */
    pageCollection: Record<string, ContentPage>;
    pageTitle: string;
    prebookingnotifications: { notifications: ContentRecord[] };
    /**
     * Callbacks for pull-to-refresh, by id. Functions can't be stored, so entries may have other values after a reload.
     */
    pullRefresh: Record<string, unknown>;
    /** `inDoubt` contains purchases that were sent but whose outcome isn't known yet. */
    purchasing: { info: GatewayInfo; inDoubt: Record<string, PurchaseInDoubt> };
    rating: { promptDates: number[]; userRated: boolean };
    rawFeatureFlags: readonly FeatureFlagEntry[];
    registration: { secretQuestions: { question: string; questionId: string }[]; [field: string]: unknown };
    scrollToIndex: Record<string, number>;
    shorex: {
      images: {
        fallbacks: string[];
        /** Image paths by tour number. Null if the content service has no image. */
        sources: Record<string, string | null>;
      };
      reservations: {
        errors: MessageDescriptor[];
        pendingReservation: ShorexPendingReservation | null;
        /** Sent bookings whose outcome is unknown, by departure id. The ship may have made them. */
        unanswered?: Record<number, ShorexPendingReservation>;
        /** Bookings that the ship has just confirmed. They are removed when the next schedule arrives. */
        justBooked?: ExcursionItem[];
        refreshError?: boolean;
      };
      selectedIndex: number;
      shorexTicket: ShorexTicket[];
    };
    /** Names of the running requests and tasks. Screens use them to show that they are loading. */
    waiting: string[];
    winelist: WineItem[];
    /** Copy of the top-level field `iterable`. The app doesn't read this copy. */
    iterable: { fcmToken: string | null };
  };
  /** Chat between guests. */
  chat: {
    chatMode: ChatMode;
    conversations: {
      convoList: Conversation[] | null;
      unreadCountMap: Record<string, number>;
      userMap: Record<string, ChatUserEntry>;
    };
    currentConversation: {
      id: string | null;
      /** Whether a new conversation is being created. The app doesn't read this. */
      creating: boolean;
      createdId: string | null;
      participants: string[];
    };
    contacts: ChatContact[] | null;
    /** Always null, because nothing dispatches `setSelectedChatItem`. */
    selectedChatItem: string | null;
    /** Number of unread messages that the guest already knows about. */
    notified: { id: number | null; count: number };
    contactSearchResults: ChatContact[];
    currentContact: ChatContactAction;
    messages: Record<string, ChatMessage[]>;
    /** Messages that the guest has typed but not sent, by the recipient's guest id. */
    unsentMessages: Record<string, string>;
    /** The last message that was sent but got no response, by the recipient's guest id. */
    unansweredMessages: Record<string, UnansweredMessage>;
    messagesRetrieved: number;
    atEndOfMessages: Record<string, boolean>;
    /** Maps conversation ids to the time up to which all messages have been fetched, in epoch milliseconds. */
    opened: Record<string, number>;
  };
  crew: {
    error: unknown;
    selectedUsers: { primaryUser: PartyMember[]; additionalUsers: PartyMember[]; principal: string | null };
    userSchedule: { guestExcursions: CrewGuestExcursions[]; loaded: boolean };
    status: { status: string } | null;
    users: CrewUserOption[];
  };
  /** Data about the voyage and the ship, which is the same for all guests. */
  cruise: {
    allCruiseEvents: CruiseEvent[];
    /** Excursions by ISO date, then by departure id. */
    allCruiseShorex: Record<string, Record<string, Excursion>>;
    bookingItineraries: Record<string, BookingItinerarySummary>;
    cart: Cart;
    /** The same events as in `allCruiseEvents`, for the planner. */
    eventActivities: CruiseEvent[];
    /** Itinerary of the cruise. `selectItinerary` only returns it if `account.itinerary` is empty. */
    itinerary: ItineraryDayRecord[];
    /** Locations of the lounges on the guest's ship, by lounge id. */
    lounges: Record<string, VenueLocation>;
    medallia: { initialized: boolean; success?: unknown; error?: unknown; logLevel?: string };
    ports: PortEntry[];
    restaurants: Record<string, Restaurant>;
    restaurantAvailability: RestaurantAvailability[];
    shipsForLounge: Record<string, string[]>;
    /** Names of the ships that have a restaurant, in alphabetical order, by restaurant key. */
    shipsForRestaurant: Record<string, string[]>;
    spa: {
      services: SpaService[];
      /** Available appointments by ISO date. */
      selectedAvailability: Record<string, SpaAvailabilityDay>;
      isBookable?: boolean;
      headerImageUrl?: string;
      headerImageAltText?: string;
      headerDescription?: string;
    };
  };
  debug: {
    actionLog: string[];
    canToggleWidget: boolean;
    enableActionCount: number;
    errorLog: unknown[];
    isWidgetEnabled: boolean;
  };
  device: {
    biometrics: {
      available: boolean;
      enabled: boolean;
      /** Whether the server has rejected the login that is stored on the phone. */
      isStoredLoginRejected?: boolean;
    };
    /** Start of the current UTC day, in epoch milliseconds. */
    dayStart: number | null;
    /** Whether the device counts as a mobile device. Set by testers. If it is null, the app detects it. */
    deviceType: boolean | null;
    is24Hour: boolean;
  };
  fleet: { map: FleetMapState; shipData: Record<string, ShipData> };
  form: FormsState;
  intl: { locale?: string; messages?: AppMessages };
  iterable: { fcmToken: string | null };
  /** The ship of the current voyage. */
  ship: {
    code: string | null;
    info: ShipInfo;
    name: string | null;
    time: ShipTime;
  };
  router: {
    location?: RouterLocation | null;
    action?: string | null;
    /** The last visited pages. The current page comes first. */
    previousLocations?: { location: RouterLocation | null; action: string | null }[];
  };
}

/** Session that the server has opened for the guest with the card gateway. */
export interface GatewayInfo {
  gatewayApiVersion?: string;
  gatewayMID?: string;
  sessionId?: string;
}

export interface PurchaseInDoubt {
  /** Number of seats that the guests had already booked at these tables before this purchase. */
  seatsBefore: number;
  items?: { quantity?: number }[];
  totalPrice?: number;
}

export interface RouterLocation {
  pathname: string;
  search: string;
  hash: string;
  state?: unknown;
  key?: string;
}

export interface WaitlistGuest {
  userID: string;
  firstName: string;
  lastName: string;
  cabin?: string;
}

/**
 * Excursions of a guest whom the crew member is helping. `booked` and `waiting` count the booked and waitlisted
 * excursions.
 */
export interface CrewGuestExcursions {
  userID: string;
  excursions: {
    name?: string;
    dateDprt?: string;
    timeDprt?: string;
    idTourDprt?: string | number;
    type: "waiting" | "booked";
  }[];
  booked: number;
  waiting: number;
}

/** Option in the list of guests that crew members choose from. */
export interface CrewUserOption {
  label: string;
  userID: string;
}

export interface DiningSubmission {
  date?: string;
  form?: string;
  mealPeriod?: string;
  restaurantCode?: string;
  restaurantKey?: string;
  selectedGuests?: string[];
  selectedParty?: PartyMember[];
  time?: string;
  wheelchairs?: number;
  /** Whether the ship still has to confirm the reservation. Nothing reads this field or `succeeded`. */
  pending?: boolean;
  succeeded?: boolean;
}

/** Status of a change to an event in the planner. */
export interface EventActivityStatus {
  isLoading?: boolean;
  status?: string;
  eventAction?: string;
  isSuccess?: boolean;
  isError?: boolean;
  error?: unknown;
}

export interface GuidedFeatureSchedule {
  status: RatingPromptState;
  guidedFeature: { id: string; name: string };
  /**
   * Day that `days` is counted from: "EMBARKATION" or "DISEMBARKATION". With any other value, `date` is used instead.
   */
  from?: string;
  days?: number;
  date?: string;
  time?: string;
}

export interface PackageContent {
  name: string;
  /** "HH:mm" in the ship's local time */
  expirationTime: string;
  daysFromActive: number;
  /** US dollars per person and day */
  rate?: number;
  /** HTML, like `info` and `body`. */
  priceLabel: string | null;
  info: string | null;
  body?: string;
  celebrationBanner: string | null;
  image?: Picture;
}

interface ModalOpenState {
  isOpen: boolean;
}

/** The guest's entry in a restaurant's waitlist, in the server's format. The position is in `WaitlistStatus`. */
export interface WaitlistBooking {
  id?: string | number;
  restaurantKey?: string;
  passengers?: string[];
  status?: string;
  tableNumbers?: (string | number)[] | null;
  tableNumbersString?: string;
}
export interface WaitlistStatus {
  queuePosition?: string | number;
  /** Minutes */
  queueRemaining?: number;
}
/** Data for the virtual queue's dialog. */
export interface WaitlistData {
  action: {
    restaurantKey?: string;
    /** Ids of the guests. The dialog shows the name of the first one who belongs to the party. */
    selectedGuests: string[];
    tablePreference?: string;
    wheelchairs?: number;
  };
  response: {
    bookingId?: string | number;
    waitlistPosition?: string | number;
    /** Minutes, or a string. */
    estimatedWaitTime?: string | number;
    tableNumbers?: (string | number)[];
    tableNumber?: string | number | null;
  };
}

/** State of the dialogs and drawers that several screens or epics use. */
export interface ModalsState {
  appUpdate: { displayAlert: boolean };
  vovodivs: ModalOpenState;
  bvz: { buyNow: ModalOpenState; confirmation: ModalOpenState };
  crewAppreciation: ModalOpenState & {
    reminder: ModalOpenState & { data: Record<string, unknown>; lastTimeLaunched: string | null };
  };
  drawerModal: ModalOpenState;
  globalAlert: ModalOpenState & { title: string; message: string; buttonText: string };
  homePortInfo: ModalOpenState;
  itineraryPortInfo: ModalOpenState;
  olci: ModalOpenState & { error: { message: MessageDescriptor | Record<string, never> }; formName: string };
  venueHours: ModalOpenState;
  virtualQueue: ModalOpenState & {
    waitlistData: WaitlistData | null;
    eventId: string | number | null;
    userBooking: WaitlistBooking | null;
    bookingStatus: WaitlistStatus | null;
    isLoadingBooking: boolean;
  };
  wifi: ModalOpenState;
}
