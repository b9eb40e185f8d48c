/*
 * Turns the tables of home page content below into content records. The phase of the cruise ties
 * most of them together: pages, offers and lessons carry it as their category, while the quick
 * links depend on whether the guest has a booking and the cards on whether the guest is signed in.
 * The world supplies dates for the offers, the market tile and one notification; the other content
 * is fixed when the module loads. Where a record has an order or a priority, it comes from the
 * position in its table, so moving an entry changes what the app receives.
 */
import { CONTENT_ROOT, FLEET_CODE, SHIP } from "../world/brand";
import { addDays } from "../world/days";
import type { World } from "../world/World";
import { type ContentRecord, toContentRecords, toFileRef } from "./ContentRecord";
import { type TileSection, toSectionContent } from "./tileSections";

/** The VRX app has no fleet map, so its link opens the deck plans instead. */
const FLEET_MAP_ROUTE = FLEET_CODE === "VRX" ? "/deckplans" : "/map";

/**
 * These values go into the records unchanged, as categories that the app receives. They also
 * choose the type of the offers record: ON_CRUISE gives "offerscarousel", the other two
 * "offerscarouselprecruise".
 */
type Phase = "NO_CRUISE" | "PRE_CRUISE" | "ON_CRUISE";

/**
 * Each entry is used for two records with the same id and different types, "homepage" and
 * "homepageV2". The second has everything the first has, plus the copy block and the lesson
 * header. On board it also gets the suggested crew contributions.
 */
interface HomepageContent {
  /**
   * Each phase should have exactly one page. The offers records are created by going through the
   * pages, so a second page with the same phase would produce a second offers record with the same
   * id.
   */
  phase: Phase;
  /**
   * Also makes the record id, so "On board" becomes "on-board". A new name means a new id in both
   * record types.
   */
  name: string;
  /**
   * Shown as the text of the page header, together with the picture.
   */
  greeting: string;
  picture: string;
  /**
   * Labels without links: each one goes out as an object with nothing but `item`. The menu's own
   * link, "/info-about", is the same for all pages.
   */
  menu: string[];
  /**
   * The order counts, since the first section is treated differently in toHomepageData.
   */
  sections: TileSection[];
  /**
   * Sent with "homepageV2" alone. The copy is HTML, while the two titles are plain text.
   */
  copyBlock: { copyBlockTitle: string; copy: string; urlLink: string; urlTitle: string };
  /**
   * Heading for the lessons, also sent with "homepageV2" alone.
   */
  cruise101Header: { heading: string; subHeading: string };
}

/**
 * Some links depend on the fleet and are settled when the module loads. The tile "Quiet feet,
 * clean boots" leads to the expedition pages for the fleet code QMR and to the excursions
 * otherwise, and links to the fleet map follow FLEET_MAP_ROUTE. Restaurant links need the key in
 * capitals, as in the dining records.
 */
const HOMEPAGES: HomepageContent[] = [
  {
    phase: "ON_CRUISE",
    name: "On board",
    greeting: "Good to have you on board",
    picture: "ship-dusk",
    menu: ["My Itinerary", "Dining", "Deck plans", "Statement"],
    sections: [
      {
        name: "Tonight on board",
        size: "LARGE",
        action: { label: "See the day", link: "/events" },
        items: [
          { image: toFileRef("theater.svg"), label: "The Long Way North", link: "/events" },
          {
            image: toFileRef("jazz.svg"),
            label: "Late Jazz at the Lantern",
            link: `/content/${CONTENT_ROOT}/lounges/lantern`,
          },
          { image: toFileRef("outdoor-film.svg"), label: "Film under Blankets", link: "/events" },
        ],
      },
      {
        name: "Come to the table",
        size: "MEDIUM",
        action: { label: "All restaurants", link: "/diningAndDrinks" },
        items: [
          { image: toFileRef("salmon.svg"), label: "Kelvo", link: "/dining/KELVO" },
          { image: toFileRef("steak.svg"), label: "Brenvale Grill", link: "/dining/BRENVALE" },
          { image: toFileRef("pasta.svg"), label: "Selvanto", link: "/dining/SELVANTO" },
          { image: toFileRef("coffee.svg"), label: "Marrivel Café", link: `/content/${CONTENT_ROOT}/venues/MARRIVEL` },
        ],
      },
      {
        name: "Step ashore",
        size: "MEDIUM",
        action: { label: "All excursions", link: "/shorex" },
        items: [
          { image: toFileRef("kayaks.svg"), label: "Paddle among eagles", link: "/shorex" },
          { image: toFileRef("whale.svg"), label: "Whales in the channel", link: "/shorex" },
          { image: toFileRef("floatplane.svg"), label: "Land on a lake", link: "/shorex" },
          {
            image: toFileRef("glacier.svg"),
            label: "Quiet feet, clean boots",
            link: FLEET_CODE === "QMR" ? "/tundrel" : "/shorex",
          },
        ],
      },
      {
        name: "A quiet hour",
        size: "SMALL",
        items: [
          { image: toFileRef("spa-stones.svg"), label: "Stillwater Spa", link: "/spa" },
          { image: toFileRef("library.svg"), label: "News and magazines", link: "/pressreader" },
          { image: toFileRef("shops.svg"), label: "Harbor Shops", link: "/hours" },
        ],
      },
    ],
    copyBlock: {
      copyBlockTitle: "Something on your mind?",
      copy: "<p>The desk on deck 5 never closes. Tell us in person, or from your deck chair.</p>",
      urlLink: "/feedback",
      urlTitle: "Write to us",
    },
    cruise101Header: { heading: "New to the ship?", subHeading: "The short version of everything" },
  },
  {
    phase: "PRE_CRUISE",
    name: "Before the voyage",
    greeting: "North is waiting",
    picture: "ship-dawn",
    menu: ["Check-in", "Excursions", "My Bookings"],
    sections: [
      {
        name: "Places you will wake up in",
        size: "LARGE",
        action: { label: "Browse excursions", link: "/shorex" },
        items: [
          { image: toFileRef("ketchikan.svg"), label: "Ketchikan", link: "/shorex" },
          { image: toFileRef("juneau.svg"), label: "Juneau", link: "/shorex" },
          { image: toFileRef("sitka.svg"), label: "Sitka", link: "/shorex" },
        ],
      },
      {
        name: "Reserve before it fills",
        size: "MEDIUM",
        action: { label: "All restaurants", link: "/diningAndDrinks" },
        items: [
          { image: toFileRef("steak.svg"), label: "A table at Brenvale Grill", link: "/dining/BRENVALE" },
          { image: toFileRef("salmon.svg"), label: "A table at Kelvo", link: "/dining/KELVO" },
          { image: toFileRef("spa-stones.svg"), label: "An hour at the spa", link: "/spa" },
        ],
      },
      {
        name: "Find your way around",
        size: "SMALL",
        items: [
          { image: toFileRef("promenade.svg"), label: "Deck plans", link: "/deckplans" },
          { image: toFileRef("library.svg"), label: "Questions and answers", link: "/info-faqs" },
          { image: toFileRef("chart.svg"), label: "Where the ship is now", link: FLEET_MAP_ROUTE },
        ],
      },
    ],
    copyBlock: {
      copyBlockTitle: "Three things people forget",
      copy: "<p>Binoculars, a warm hat and the passport of the youngest.</p>",
      urlLink: "/info-faqs",
      urlTitle: "See the packing list",
    },
    cruise101Header: { heading: "Getting ready", subHeading: "From your door to the gangway" },
  },
  {
    phase: "NO_CRUISE",
    name: "Between voyages",
    greeting: "Where will the sea take you?",
    picture: "ship-harbor",
    menu: ["Find a cruise", "My Bookings", "Fleet map"],
    sections: [
      {
        name: "Dream a little",
        size: "LARGE",
        items: [
          { image: toFileRef("glacier.svg"), label: "Fjords before breakfast", link: FLEET_MAP_ROUTE },
          { image: toFileRef("sitka.svg"), label: "Islands with one street", link: FLEET_MAP_ROUTE },
          { image: toFileRef("deck-chairs.svg"), label: "A week without a phone call", link: FLEET_MAP_ROUTE },
        ],
      },
      {
        name: "What a day on board is like",
        size: "MEDIUM",
        action: { label: "Food and drinks", link: "/diningAndDrinks" },
        items: [
          { image: toFileRef("salmon.svg"), label: "Dinner over the bow", link: "/diningAndDrinks" },
          { image: toFileRef("jazz.svg"), label: "Music until late", link: "/info-faqs" },
          { image: toFileRef("pool.svg"), label: "The morning pool", link: "/info-faqs" },
        ],
      },
    ],
    copyBlock: {
      copyBlockTitle: "Booked already?",
      copy: "<p>Your voyage appears here as soon as your account knows the booking number.</p>",
      urlLink: "/account/bookings/missing",
      urlTitle: "Add a booking",
    },
    cruise101Header: { heading: "First time at sea?", subHeading: "Less complicated than it looks" },
  },
];

/**
 * Builds the part that both home page records share. It is called once for each of them, so they
 * don't share the outer object. The sections are converted first and get their category
 * afterwards: the first one the page's phase, the others an empty list. The remaining section
 * fields are spread last, so a `category` among them would replace the one set here.
 */
const toHomepageData = (home: HomepageContent) => ({
  active: true,
  category: [home.phase],
  header: { image: toFileRef(`${home.picture}.svg`), text: home.greeting },
  menu: {
    text: "Right to it",
    actionLabel: "Everything",
    actionLink: "/info-about",
    menuItems: home.menu.map((item) => ({ item })),
  },
  sectionContent: toSectionContent(home.sections).map(({ name, size, ...section }, index) => ({
    name,
    size,
    // The app adds the ship's temporary tiles to the section with this category, which is always the first.
    category: index === 0 ? [home.phase] : [],
    ...section,
  })),
});

/**
 * Day 1 at 00:00 is the midnight that ends the day of embarkation, so these links stay for the
 * whole boarding day.
 */
const UNTIL_BOARDING = { active: "embarkation", days: 1, time: "00:00" };
/**
 * Used for every action that sets no end of its own, which is all but the three that end with
 * boarding.
 */
const UNTIL_DISEMBARKATION = { active: "disembarkation", days: 0 };

/**
 * Describes one quick link and the time during which it is shown. In the record, `from` becomes
 * the number of days in the `on` condition, counted from embarkation, and `until` becomes the
 * `off` condition without any change. The defaults are filled in when the record is created, not
 * in this table.
 */
interface GuestAction {
  icon: string;
  label: string;
  link: string;
  /** First day on which the link is shown, in days relative to the sail date, e.g. -30. Defaults to -365. */
  from?: number;
  /** Defaults to the day of disembarkation. */
  until?: object;
}

/**
 * The keys serve as the state in the record, as its name and, in slug form, as its id: HAS_BOOKING
 * gives "has-booking". The statement starts at day 0, and that 0 is kept because a destructuring
 * default replaces undefined, not zero. Links without `from` start 365 days before embarkation,
 * which applies to the NO_BOOKING list as well.
 */
const GUEST_ACTIONS: Record<"HAS_BOOKING" | "NO_BOOKING", GuestAction[]> = {
  HAS_BOOKING: [
    { icon: "boardingPass", label: "Boarding pass", link: "/account/wallet", from: -30, until: UNTIL_BOARDING },
    { icon: "securityPhoto", label: "Gangway photo", link: "/account/securityPhoto", from: -30, until: UNTIL_BOARDING },
    {
      icon: "healthAssessment",
      label: "Health questions",
      link: "/healthQuestionnaire",
      from: -30,
      until: UNTIL_BOARDING,
    },
    { icon: "myItinerary", label: "My Itinerary", link: "/itinerary" },
    { icon: "shorex", label: "Excursions", link: "/shorex" },
    { icon: "dining", label: "Dining", link: "/diningAndDrinks" },
    { icon: "deckplans", label: "Deck plans", link: "/deckplans" },
    { icon: "statement", label: "Statement", link: "/account/statement", from: 0 },
  ],
  NO_BOOKING: [
    { icon: "myAccount", label: "My account", link: "/account/profile" },
    { icon: "fleetMap", label: "Fleet map", link: FLEET_MAP_ROUTE },
    { icon: "faq", label: "Questions", link: "/info-faqs" },
  ],
};

/**
 * The period of validity isn't set per offer. Each one runs from 30 days before the past sailing
 * to 60 days after the next one, so the offers are current for any sailing in between.
 */
interface Offer {
  /**
   * Also names the picture: "wine-week" needs a picture called "offer-wine-week".
   */
  id: string;
  /**
   * Selects the record that the offer goes into. A phase without offers would still get its
   * record, with an empty list.
   */
  phase: Phase;
  /**
   * Sent twice, as the label and as the alternative text, because a screen reader can't read words
   * that are drawn in a picture.
   */
  label: string;
  link: string;
  /**
   * If this is absent, the record's `lastChance` flag is false and the four fields for message,
   * days and time are undefined. For "wine-week" the message runs from day 2 to day 3 and ends at
   * 22:00 ship time.
   */
  lastChance?: { message: string; fromDay: number; toDay: number; time: string };
}

/** Home page offers. The text is part of their pictures. */
const OFFERS: Offer[] = [
  { id: "photo-package", phase: "ON_CRUISE", label: "All your photos, one price", link: "/photos" },
  {
    id: "wine-week",
    phase: "ON_CRUISE",
    label: "Five bottles for the price of four",
    link: "/dining/winelist",
    lastChance: { message: "Ends tonight", fromDay: 2, toDay: 3, time: "22:00" },
  },
  { id: "spa-port-day", phase: "ON_CRUISE", label: "Port-day prices at the spa", link: "/spa" },
  {
    id: "internet-early",
    phase: "PRE_CRUISE",
    label: "Internet for the whole voyage, 15% less",
    link: "/internetplans",
  },
  { id: "dinner-duo", phase: "PRE_CRUISE", label: "Two dinners, one window table", link: "/diningAndDrinks" },
  { id: "norway-summer", phase: "NO_CRUISE", label: "Summer nights in the fjords", link: FLEET_MAP_ROUTE },
];

/**
 * A card's texts and picture go into a flat record: the parts of `cta` become `ctaLabel`,
 * `ctaDestination` and `urlType`.
 */
interface Card {
  /**
   * Serves as the record's name, as the picture's alternative text and, in slug form, as the id,
   * so rewording a title changes the id.
   */
  title: string;
  body: string;
  picture: string;
  /**
   * The type has to fit the destination: "external" goes with a full web address, "internal" and
   * "login" with a route inside the app.
   */
  cta: { label: string; destination: string; type: "internal" | "external" | "login" };
  /**
   * Goes out as the record's category, which for the other records in this module holds a phase. A
   * card for everybody lists both values.
   */
  audience: ("AUTHENTICATED" | "UNAUTHENTICATED")[];
}

/**
 * The position becomes the priority, as text from "1" to "6". The numbers run through the whole
 * table and not per audience, so a signed-out guest's cards have the priorities 1, 2, 4 and 5, and
 * a signed-in guest's 1, 3, 4, 5 and 6.
 */
const CARDS: Card[] = [
  {
    title: "Find your next voyage",
    body: "Ninety-one harbors, and you don't have to drive to any of them.",
    picture: "chart",
    cta: { label: "See where we go", destination: "https://www.example.com/voyages", type: "external" },
    audience: ["AUTHENTICATED", "UNAUTHENTICATED"],
  },
  {
    title: "Your miles add up",
    body: "Club members get an upgrade now and then, and the good pens.",
    picture: "club",
    cta: { label: "Sign in", destination: "/account/profile", type: "login" },
    audience: ["UNAUTHENTICATED"],
  },
  {
    title: "Booked with a friend?",
    body: "Add the booking number and the voyage moves in here.",
    picture: "gangway",
    cta: { label: "Add a booking", destination: "/account/bookings/missing", type: "internal" },
    audience: ["AUTHENTICATED"],
  },
  {
    title: "Follow the fleet",
    body: "The whole fleet, live on one map. One of them is looking at a glacier right now.",
    picture: "glacier",
    cta: { label: "Open the map", destination: FLEET_MAP_ROUTE, type: "internal" },
    audience: ["AUTHENTICATED", "UNAUTHENTICATED"],
  },
  {
    title: "Have a look around",
    body: "Every deck, every corner, before you ever step on board.",
    picture: "promenade",
    cta: { label: "Deck plans", destination: "/deckplans", type: "internal" },
    audience: ["AUTHENTICATED", "UNAUTHENTICATED"],
  },
  {
    title: "What's cooking?",
    body: "Five restaurants and a café with cardamom buns.",
    picture: "bread",
    cta: { label: "Food and drinks", destination: "/diningAndDrinks", type: "internal" },
    audience: ["AUTHENTICATED"],
  },
];

/**
 * Apart from the link, which is split in two, the fields are copied into the record under their
 * own names. A field added here therefore reaches the app without further changes, and a renamed
 * one changes the format.
 */
interface LessonItem {
  title: string;
  icon: string;
  /**
   * HTML, passed on as written.
   */
  copy: string;
  /**
   * Becomes `linkLabel` and `linkDestination`. Without a link, as for "Packing", both fields are
   * still sent, as empty texts.
   */
  link?: [label: string, destination: string];
  /** Box below the text, in the format that the app receives. */
  highlightedSection?: object;
}

/**
 * One lesson gives one record, however many phases it belongs to.
 */
interface Lesson {
  /**
   * Used as it is. Unlike the ids of the pages and cards, it doesn't come from the title, so the
   * title can be reworded freely.
   */
  id: string;
  title: string;
  /**
   * Sent as the category. A lesson that suits several phases lists them all instead of being
   * repeated in the table.
   */
  phases: Phase[];
  /**
   * Numbered from 1 within each lesson, in the order given here.
   */
  items: LessonItem[];
}

/**
 * The order in the record is the position plus 1, counted over all phases. Before the cruise the
 * first two lessons apply, on board the last two, and without a cruise just the first.
 */
const LESSONS: Lesson[] = [
  {
    id: "before-you-go",
    title: "Before you go",
    phases: ["PRE_CRUISE", "NO_CRUISE"],
    items: [
      {
        title: "Papers",
        icon: "checkList",
        copy: "<p>A passport that is valid for six months after the voyage, for everyone, babies included. Check in online and you walk past the queue.</p>",
        link: ["Check in", "/checkin"],
        highlightedSection: {
          highlightedTitle: "Do it tonight",
          highlightedCopy: "<p>Check-in takes eight minutes. The line on the pier takes forty.</p>",
          highlightedIcon: "lightBulb",
          linkLabel: "Start check-in",
          linkDestination: "/checkin",
        },
      },
      {
        title: "Your face",
        icon: "info",
        copy: "<p>At the gangway the crew compares it with a photo. Take one at home, where the light is better and your hair is still dry.</p>",
        link: ["Take a photo", "/account/securityPhoto"],
      },
      {
        title: "Your health",
        icon: "heartCheck",
        copy: "<p>A few questions, the same for everybody. Answer them in the last days before the voyage.</p>",
        link: ["Answer them", "/healthQuestionnaire"],
      },
      {
        title: "Packing",
        icon: "luggage",
        copy: "<p>Layers. It can be 8 degrees in the morning and 22 at noon. One nice outfit is enough.</p>",
      },
    ],
  },
  {
    id: "first-day",
    title: "The first day",
    phases: ["PRE_CRUISE", "ON_CRUISE"],
    items: [
      {
        title: "Coming aboard",
        icon: "cruise",
        copy: "<p>Leave the suitcase at the curb, it finds your suite by itself. Lunch is open until half past three.</p>",
      },
      {
        title: "The safety drill",
        icon: "info",
        copy: "<p>Ten minutes at your muster station before we sail. Yes, everyone.</p>",
        link: ["Find your station", "/account/wallet"],
      },
    ],
  },
  {
    id: "life-on-board",
    title: "Life on board",
    phases: ["ON_CRUISE"],
    items: [
      {
        title: "Internet",
        icon: "wifi",
        copy: "<p>This app is free on the ship's Wi-Fi. For the rest of the internet choose a plan.</p>",
        link: ["Internet plans", "/internetplans"],
      },
      {
        title: "Ordering",
        icon: "ordering",
        copy: "<p>Towels, pillows or a cardamom bun: two taps, and somebody is on the way.</p>",
        link: ["At your service", "/atYourService"],
      },
    ],
  },
];

/** Links that are shown as chips on the home page and in the planner. */
const ACTIVITY_CHIPS: [label: string, icon: string, link: string][] = [
  ["Dining", "dining", "/diningAndDrinks"],
  ["Excursions", "shorex", "/shorex"],
  ["Spa", "spa", "/spa"],
  ["Shows", "entertainment", "/events"],
  ["Shops", "shopping", "/hours"],
  ["Casino", "casino", "/hours"],
];

/**
 * Makes record ids from names. Each run of characters outside a-z and 0-9 becomes a single hyphen,
 * so ON_CRUISE gives "on-cruise". Hyphens at the ends aren't trimmed: "What's cooking?" gives
 * "what-s-cooking-". Two names that differ in punctuation alone can get the same id, so names
 * within one record type must differ in their letters or digits.
 */
const toSlug = (name: string) => name.toLowerCase().replace(/[^a-z0-9]+/g, "-");

/** Creates the records for the home pages. */
export const createHomeRecords = ({ today, sailings }: World): ContentRecord[] => [
  ...toContentRecords("homepage", HOMEPAGES, (home) => ({
    id: toSlug(home.name),
    name: home.name,
    data: toHomepageData(home),
  })),
  ...toContentRecords("homepageV2", HOMEPAGES, (home) => ({
    id: toSlug(home.name),
    name: home.name,
    data: {
      ...toHomepageData(home),
      copyBlock: home.copyBlock,
      cruise101Header: home.cruise101Header,
      ...(home.phase === "ON_CRUISE" && {
        crewAppreciation: { standardContribution: 16, suiteContribution: 18 },
      }),
    },
  })),
  {
    id: "chefs-market",
    name: "Chef's Market",
    root: SHIP.code.toLowerCase(),
    type: "tiles",
    data: {
      active: true,
      category: "ON_CRUISE",
      startdate: today,
      enddate: addDays(today, 1),
      image: toFileRef("market.svg"),
      isLandingPageImage: false,
      text: "Chef's market on the pier",
      url: "/events",
      url_text: "See when",
      priority: 1,
    },
  },
  ...Object.entries(GUEST_ACTIONS).map(
    ([state, actions]): ContentRecord => ({
      id: toSlug(state),
      name: state,
      type: "guestAction",
      data: {
        active: true,
        state,
        actions: actions.map(({ icon, label, link, from = -365, until = UNTIL_DISEMBARKATION }) => ({
          icon,
          label,
          link,
          on: { active: "embarkation", days: from },
          off: until,
        })),
      },
    }),
  ),
  ...HOMEPAGES.map(
    ({ phase }): ContentRecord => ({
      id: `offers-${toSlug(phase)}`,
      name: `Offers ${phase}`,
      type: phase === "ON_CRUISE" ? "offerscarousel" : "offerscarouselprecruise",
      data: {
        active: true,
        category: [phase],
        sectionContent: OFFERS.filter((offer) => offer.phase === phase).map(
          ({ id, label, link: urlLink, lastChance }) => ({
            image: toFileRef(`offer-${id}.svg`),
            altText: label,
            urlLink,
            label,
            startDate: addDays(sailings.past, -30),
            endDate: addDays(sailings.next, 60),
            lastChance: lastChance !== undefined,
            lastChanceMessage: lastChance?.message,
            lastChanceActiveFromDay: lastChance?.fromDay,
            lastChanceEndDay: lastChance?.toDay,
            lastChanceShipTime: lastChance?.time,
          }),
        ),
      },
    }),
  ),
  ...toContentRecords("topContentCard", CARDS, ({ title, body, picture, cta, audience }, index) => ({
    id: toSlug(title),
    name: title,
    data: {
      active: true,
      image: toFileRef(`${picture}.svg`),
      altText: title,
      priority: String(index + 1),
      title,
      body,
      ctaLabel: cta.label,
      ctaDestination: cta.destination,
      urlType: cta.type,
      category: audience,
    },
  })),
  ...toContentRecords("cruise101V2", LESSONS, ({ id, title, phases, items }, order) => ({
    id,
    name: title,
    data: {
      title,
      order: order + 1,
      category: phases,
      active: true,
      items: items.map(({ link: [linkLabel, linkDestination] = ["", ""], highlightedSection, ...item }, index) => ({
        ...item,
        order: index + 1,
        linkLabel,
        linkDestination,
        highlightedSection,
      })),
    },
  })),
  ...toContentRecords("activityChips", ACTIVITY_CHIPS, ([label, icon, url], index) => ({
    id: toSlug(label),
    name: label,
    data: {
      name: label,
      label,
      link: url,
      icon,
      altText: `Go to ${label.toLowerCase()}`,
      pages: ["Homepage", "Itinerary"].map((page) => ({ page, sortOrder: index + 1 })),
    },
  })),
  {
    id: "welcome-home",
    name: "Before you fly",
    type: "notifications",
    data: {
      active: true,
      from: "EMBARKATION",
      days: -3,
      time: "10:00",
      title: "Three days to go",
      message: "Have you packed the binoculars? Check-in is open, too.",
      link: "/checkin",
    },
  },
  {
    id: "see-you-soon",
    name: "After the voyage",
    type: "notifications",
    data: {
      active: true,
      from: "DATE",
      date: addDays(today, 2),
      time: "18:00",
      title: "Tomorrow's tables",
      message: "Kelvo opens its list for the next voyage.",
      link: "/dining/KELVO",
    },
  },
];
