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
  Invoice,
  ItineraryDayRecord,
  MissingBooking,
  PackageGuestStatus,
  PartyMember,
  ReservationTicket,
  ScheduleItem,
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
import type {
  Excursion,
  ShorexPendingReservation,
  ShorexTicket,
  SpaAvailabilityDay,
  SpaService,
} from "./types/excursions";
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

/** What the crew is usually given, in dollars for each guest and day. */
interface CrewAppreciationRates {
  standardContribution: number;
  suiteContribution: number;
}

/**
 * The whole state of the app. Kept on the device, but for `intl` and `app.waiting`.
 *
 * A new slice is a line here and one in `initialState`; a feature's `reducers` name it by its path. What an older app
 * has stored is completed with the first values when it is loaded: nothing that isn't optional here needs a guard, but
 * a slice whose shape changes needs a migration. `app/store/rootReducer` lists what outlives a sign-out or another voyage.
 */
export interface RootState {
  /** What belongs to the signed-in guest. */
  account: {
    boardingPass: BoardingPass[];
    bookingVoyage: BookingVoyageGuest[];
    /** Whether the last choice couldn't be sent. */
    crewAppreciation: { error: boolean | null; mayHaveArrived?: boolean };
    cruiseBookings: CruiseBooking[];
    digitalKeycard: DigitalKeycard | null;
    /** Without any list until the server has answered. */
    futureCruiseCreditDeposit: CreditsAndDeposits;
    /** Turns back to false only through a reset. */
    hasConnectedToShip: boolean;
    /** A list in trees that an older app has stored. */
    bvzStatus: { data: PackageGuestStatus[]; error: boolean } | PackageGuestStatus[];
    invoice: Invoice;
    /** Whether the server has ever answered what is planned. */
    isScheduleKnown: boolean;
    itinerary: ItineraryDayRecord[];
    /** Notification id to route or web address. */
    notifications: Record<string, string>;
    olci: CheckinState;
    offers: SurpriseOffer[];
    ordering: ServiceOrder[];
    ownid: {
      postLoginEnrollment: Record<string, unknown>;
      promptEnrollment: { ownIdLogInSuccess: boolean; promptedEnrollment: boolean };
    };
    schedule: UserSchedule;
    securityPhotos: { photos: SecurityPhoto[]; error: unknown };
    /** Survey addresses by booking. */
    surveys: Record<string, string>;
    tickets: ReservationTicket[];
    user: AccountUser;
    waitlist: { guests: WaitlistGuest[]; error: unknown };
  };
  /** What belongs to the app and its screens. */
  app: {
    accountPath: number;
    activityChipsConfig: { activityChips: ActivityChipRecord[] };
    atYourServiceConfig: HomepageConfig;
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
    /** By ISO date. */
    dresscode: Record<string, { dresscode: DressCode; manual?: string }>;
    errors: { mainContentError: boolean };
    eventActivities: { filterType: ActivityCategory; status: Record<string, EventActivityStatus> };
    faq: FaqSection[];
    fcm: { topics: Record<string, string> };
    /** Evaluated; a missing entry counts as off. */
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
      /** By phase of the cruise. */
      crewAppreciation: Partial<Record<string, CrewAppreciationRates>> & { DEFAULT: CrewAppreciationRates };
      cruise101: Cruise101Section[];
      cruise101Header: Cruise101Header[];
      /** ISO instant */
      triggerWifiGuide: string | null;
      config: Partial<Record<CruisePhase, HomepageConfig>>;
      offersCarousel: OfferGroup[];
      overflowCarousel: OverflowCarousel[];
      copyBlock: CopyBlock[];
      marketingCard: MarketingCardRecord[];
    };
    homepageConfig: Partial<Record<CruisePhase, HomepageConfig>>;
    homeTiles: HomeTile[];
    /** Title of the document to its file. */
    iaato: Record<string, ContentFile>;
    itinerary: { activeToggle: number; isDefaultView: boolean; selectedDate?: string; options: string[] };
    inbox: { messages: Record<string, InboxMessage>; notificationsDisableTime: number };
    /** Texts of the content service that replace those of the catalogue, by name. */
    labels: Record<string, string>;
    lastVersion: string | null;
    layout: { headerVisible: boolean; footerVisible: boolean };
    lifeOnboard: LifeOnboardEntry[];
    lounges: Record<string, Lounge>;
    missingBookings: { results: MissingBooking[] | null };
    modals: ModalsState;
    /** Null until the first check of a fresh store has answered. */
    network: NetworkState | null;
    olci: { selectedGuest: number };
    openingHours: OpeningHours[];
    ordering: {
      /** By venue, then by item. */
      guestOrder: Record<string, Record<string, BasketItem>>;
      orders: VenueOrder[];
      orderError: { error?: unknown };
      venues: Record<string, OrderingVenue>;
      amenities: { service?: Amenity[]; pickup?: Amenity[]; delivery?: Amenity[] };
      /** By order, until the ship has answered: the ids of those that it had before, and the device's time. */
      unanswered: Record<string, { known: (string | number)[]; since: number }>;
    };
    /** By root and id, joined by a hyphen. */
    pageCollection: Record<string, ContentPage>;
    pageTitle: string;
    prebookingnotifications: { notifications: ContentRecord[] };
    /** After a reload what was a function isn't one any more. */
    pullRefresh: Record<string, unknown>;
    /** `inDoubt` names the purchases that were sent and whose outcome isn't known. */
    purchasing: { info: GatewayInfo; inDoubt: Record<string, PurchaseInDoubt> };
    rating: { promptDates: number[]; userRated: boolean };
    rawFeatureFlags: readonly FeatureFlagEntry[];
    registration: { secretQuestions: { question: string; questionId: string }[]; [field: string]: unknown };
    scrollToIndex: Record<string, number>;
    shorex: {
      images: {
        fallbacks: string[];
        /** By the tour's number; null where the content service has none. */
        sources: Record<string, string | null>;
      };
      reservations: {
        errors: MessageDescriptor[];
        pendingReservation: ShorexPendingReservation | null;
        /** What the ship may have, by departure. */
        unanswered?: Record<number, ShorexPendingReservation>;
        /** Until the schedule has come anew. */
        justBooked?: ScheduleItem[];
        refreshError?: boolean;
      };
      selectedIndex: number;
      shorexTicket: ShorexTicket[];
    };
    /** Names of what is running, read as busy marks. */
    waiting: string[];
    winelist: WineItem[];
    iterable: { fcmToken: string | null };
  };
  /** Messages between guests. */
  chat: {
    chatMode: ChatMode;
    conversations: {
      convoList: Conversation[] | null;
      unreadCountMap: Record<string, number>;
      userMap: Record<string, ChatUserEntry>;
    };
    currentConversation: {
      id: string | null;
      creating: boolean;
      createdId: string | null;
      participants: string[];
    };
    contacts: ChatContact[] | null;
    selectedChatItem: string | null;
    /** The unread total that the guest was last told of. */
    notified: { id: number | null; count: number };
    contactSearchResults: ChatContact[];
    currentContact: ChatContactAction;
    messages: Record<string, ChatMessage[]>;
    /** By guest id: what was written to them and hasn't arrived yet. */
    unsentMessages: Record<string, string>;
    /** By guest id: the last text to them that went out without an answer. */
    unansweredMessages: Record<string, UnansweredMessage>;
    messagesRetrieved: number;
    atEndOfMessages: Record<string, boolean>;
    /** By conversation: up to when all that was said in it has been fetched, in epoch milliseconds. */
    opened: Record<string, number>;
  };
  crew: {
    error: unknown;
    selectedUsers: { primaryUser: PartyMember[]; additionalUsers: PartyMember[]; principal: string | null };
    userSchedule: { guestExcursions: CrewGuestExcursions[]; loaded: boolean };
    status: { status: string } | null;
    users: CrewUserOption[];
  };
  /** The voyage and what the ship offers, whoever is signed in. */
  cruise: {
    allCruiseEvents: CruiseEvent[];
    /** By ISO date, then by departure. */
    allCruiseShorex: Record<string, Record<string, Excursion>>;
    bookingItineraries: Record<string, BookingItinerarySummary>;
    cart: Cart;
    eventActivities: CruiseEvent[];
    itinerary: ItineraryDayRecord[];
    lounges: Record<string, VenueLocation>;
    medallia: { initialized: boolean; success?: unknown; error?: unknown; logLevel?: string };
    ports: PortEntry[];
    restaurants: Record<string, Restaurant>;
    restaurantAvailability: RestaurantAvailability[];
    shipsForLounge: Record<string, string[]>;
    /** Display names, sorted. */
    shipsForRestaurant: Record<string, string[]>;
    spa: {
      services: SpaService[];
      /** By ISO date. */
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
    biometrics: { available: boolean; enabled: boolean };
    /** Epoch milliseconds of the UTC day's start */
    dayStart: number | null;
    deviceType: boolean | null;
    is24Hour: boolean;
  };
  fleet: { map: FleetMapState; shipData: Record<string, ShipData> };
  form: FormsState;
  intl: { locale?: string; messages?: AppMessages };
  iterable: { fcmToken: string | null };
  /** The current ship. */
  ship: {
    code: string | null;
    info: ShipInfo;
    name: string | null;
    time: ShipTime;
  };
  router: {
    location?: RouterLocation | null;
    action?: string | null;
    /** The current page first. */
    previousLocations?: { location: RouterLocation | null; action: string | null }[];
  };
}

/** Of the card gateway: the session that the operator has opened there for the guest. */
export interface GatewayInfo {
  gatewayApiVersion?: string;
  gatewayMID?: string;
  sessionId?: string;
}

export interface PurchaseInDoubt {
  /** That its guests had at the same tables before. */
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

/** Of a guest whom the crew member looks after: the excursions, and how many are booked and waited for. */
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

/** A guest as the crew choose one. */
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
  pending?: boolean;
  succeeded?: boolean;
}

/** How far an action on an event of the planner has come. */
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
  /** "EMBARKATION", "DISEMBARKATION" or another value, which means `date`. */
  from?: string;
  days?: number;
  date?: string;
  time?: string;
}

export interface PackageContent {
  name: string;
  /** "HH:mm" in the ship's zone */
  expirationTime: string;
  daysFromActive: number;
  /** US dollars for each person and day */
  rate?: number;
  /** HTML, as are `info` and `body`. */
  priceLabel: string | null;
  info: string | null;
  body?: string;
  celebrationBanner: string | null;
  image?: Picture;
}

interface ModalOpenState {
  isOpen: boolean;
}

/** A place in the line for a table, as the server tells it. */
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
/** What the queue's dialog shows of it. */
export interface WaitlistData {
  action: {
    restaurantKey?: string;
    /** The first is the lead guest. */
    selectedGuests: string[];
    tablePreference?: string;
    wheelchairs?: number;
  };
  response: {
    bookingId?: string | number;
    waitlistPosition?: string | number;
    /** Minutes, or a text. */
    estimatedWaitTime?: string | number;
    tableNumbers?: (string | number)[];
    tableNumber?: string | number | null;
  };
}

/** Dialogs and drawers that more than one screen or epic opens, closes or fills. */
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
