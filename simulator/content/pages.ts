/*
 * Supplies the app's text pages, step-by-step guides and frequently asked questions as content
 * records. Pages are written in a compact form and translated by one mapper; guides then refer to
 * some of those pages by id, and a schedule entry refers in turn to one of the guides. These links
 * are plain strings, so an id has to be changed everywhere it is used. Most texts are fixed when
 * the module loads, but the packing answer takes its date from the world passed in, so it follows
 * that world's today.
 */
import { FLEET_CODE, SHIP } from "../world/brand";
import { addDays } from "../world/days";
import type { World } from "../world/World";
import { type ContentRecord, toContentRecords, toFileRef, toRecordRef } from "./ContentRecord";

/**
 * Compact form in which pages are written here. toPageRecord reshapes id, picture and button and
 * passes the remaining fields on under the same names, so a new field added here lands in the
 * record's data without further work.
 */
interface Page {
  /**
   * Must be unique across PAGES and GUIDE_STEPS together, because both lists become records of the
   * one type "pages". For a guide step, the same id is also repeated in the createGuideRecord
   * calls.
   */
  id: string;
  /**
   * Used twice: as the record's name and, unchanged, as a field of its data.
   */
  headline: string;
  /**
   * When left out, the key is missing from the data altogether, unlike `image` and `link`, which
   * are then present with the value undefined.
   */
  subhead?: string;
  /**
   * Holds HTML, so text inserted through a template literal, such as the ship's name in
   * "wifi-join", becomes part of the markup. Such insertions are evaluated once, when the module
   * loads.
   */
  body: string;
  /**
   * For a guide step this value ends up in two places, the page record and the guide's feature
   * entry. Both read it from here, so one edit changes both.
   */
  template: "Promo" | "Story" | "HalfMast" | "ThirdMast" | "Guide";
  /**
   * `name` has no extension, since toPageRecord adds ".svg": "gangway" becomes gangway.svg. The
   * alt text belongs to the page and not to the file, so pages that share a picture can describe
   * it differently.
   */
  picture?: { name: string; alt: string };
  /** `target` is a URL or a page in the phone's settings. */
  button?: { text: string; target: string };
}

/**
 * Button targets that open phone settings instead of a URL. The match in toPageRecord is exact and
 * case-sensitive: a new settings target has to be added here first, or it is sent out as a `url`.
 */
const SETTINGS_PAGES = ["AIRPLANE_MODE", "NOTIFICATION_ID", "SETTINGS", "WIFI"];

/** Pages that the app requests by id. */
const PAGES: Page[] = [
  {
    id: "account_statement",
    headline: "Your statement, any time",
    body: "<p>Everything you charge to the suite appears here within minutes. On the last evening we settle it with the card on file; you don't have to queue.</p>",
    template: "Story",
    picture: { name: "promenade", alt: "Evening on the promenade" },
    button: { text: "Your bookings", target: "/account/bookings" },
  },
  {
    id: "account_wallet",
    headline: "Tickets that can't get wet",
    body: "<p>Boarding pass, excursion and show tickets live here, and they open without a connection.</p>",
    template: "Promo",
    picture: { name: "gangway", alt: "Guests walking up the gangway" },
    button: { text: "Sign in", target: "/login" },
  },
  {
    id: "account_bookings",
    headline: "All your voyages",
    body: "<p>The next one, the last one and the ones you still talk about.</p>",
    template: "Promo",
    picture: { name: "chart", alt: "A sea chart with a course drawn on it" },
    button: { text: "Sign in", target: "/login" },
  },
  {
    id: "account_profile",
    headline: "It's about you",
    body: "<p>Address, phone number, member number. Keep them fresh and check-in takes half the time.</p>",
    template: "Promo",
    button: { text: "Sign in", target: "/login" },
  },
  {
    id: "atYourService",
    headline: "At your service",
    subhead: "On board, from wherever you sit",
    body: "<p>Order a coffee to the pool, towels to the suite or somebody to fix the lamp. It all starts once you are on the ship's Wi-Fi.</p>",
    template: "HalfMast",
    picture: { name: "deck-chairs", alt: "Two deck chairs facing the sea" },
  },
  {
    id: "chat",
    headline: "Find each other",
    body: "<p>The ship is 280 meters long. Chat with your party on the ship's Wi-Fi, free of charge and without a phone number.</p>",
    template: "Promo",
    picture: { name: "promenade", alt: "Guests strolling along the promenade" },
    button: { text: "Open Wi-Fi settings", target: "WIFI" },
  },
  {
    id: "events",
    headline: "A day has too few hours",
    subhead: "Thirty things to do, one of them nothing",
    body: "<p>The programme opens when you are on board. Until then: there will be music, whales and somebody who can juggle nine plates.</p>",
    template: "ThirdMast",
    picture: { name: "theater", alt: "The stage of the Halvard Theater" },
    button: { text: "Back home", target: "/" },
  },
  {
    id: "itinerary",
    headline: "My Itinerary",
    body: "<p>Dinners, tours and shows, day by day, ashore and on board. Your plans appear here once your next voyage is booked.</p>",
    template: "Promo",
    picture: { name: "ketchikan", alt: "Houses on stilts above a creek" },
    button: { text: "Your bookings", target: "/account/bookings" },
  },
  {
    id: "dininganddrinks",
    headline: "Come hungry",
    body: "<p>Five restaurants, one café and a baker who starts at four. The menus appear here when we know your ship.</p>",
    template: "HalfMast",
    picture: { name: "bread", alt: "Fresh bread on a wooden board" },
  },
  {
    id: "inbox_marketing_page",
    headline: "News worth opening",
    body: "<p>Now and then a gift, an invitation or a change of plan. Switch notifications on and you hear it first.</p>",
    template: "Story",
    picture: { name: "suite", alt: "A suite with the curtains open" },
    button: { text: "Notification settings", target: "NOTIFICATION_ID" },
  },
  {
    id: "pressreader",
    headline: "The morning paper, at sea",
    body: "<p>Seven thousand newspapers and magazines from 120 countries. Load what you like on the ship's Wi-Fi and read it on the balcony.</p>",
    template: "Promo",
    picture: { name: "library", alt: "Shelves and a lamp in the chart library" },
  },
  {
    id: "complimentary",
    headline: "Free of charge",
    subhead: "No plan, no password",
    body: "<ul><li>This app, with everything in it</li><li>The brand's web site and your bookings</li><li>Weather and port information</li></ul>",
    template: "Story",
    picture: { name: "wifi", alt: "A phone on a table by the window" },
    button: { text: "Internet plans", target: "/internetplans" },
  },
  {
    id: "feedback",
    headline: "Tell us",
    body: "<p>Good or bad: on board it reaches the hotel director the same day.</p>",
    template: "Promo",
    picture: { name: "atrium", alt: "The atrium with its round staircase" },
  },
  {
    id: "internetplans",
    headline: "Stay as connected as you like",
    subhead: "Plans for the whole voyage",
    body: "<p><strong>Postcards</strong> — messages only, one device, $12 a day.</p><p><strong>Newspaper</strong> — messages and the web, $18 a day.</p><p><strong>Lighthouse</strong> — everything, films and calls too, $24 a day.</p>",
    template: "ThirdMast",
    picture: { name: "wifi", alt: "A phone on a table by the window" },
    button: { text: "Choose a plan", target: "https://internet.example.com/plans" },
  },
  {
    id: "news",
    headline: "The Daily Tide",
    subhead: "Four pages, every morning",
    body: "<p>Sunrise, tides, the crossword and a word from the bridge. A printed copy hangs at the café.</p>",
    template: "Guide",
    picture: { name: "coffee", alt: "A cup of coffee and a folded newspaper" },
    button: { text: "To the programme", target: "/events" },
  },
  {
    id: "photos",
    headline: "You, on your best days",
    body: "<p>Our photographers are at the gangway, at the captain's evening and wherever the light is good. Find yourself here once you are on board.</p>",
    template: "Promo",
    picture: { name: "ship-dusk", alt: "The ship at dusk" },
    button: { text: "See the gallery", target: "https://photos.example.com" },
  },
  {
    id: "shorex",
    headline: "Step ashore",
    subhead: "By kayak, tram, floatplane or on foot",
    // The LKQ brand sells excursions only on board.
    body: `<p>${FLEET_CODE === "LKQ" ? "Once you are on board" : "Once your next voyage is booked"}, you see here what leaves when, and what still has room.</p>`,
    template: "HalfMast",
    picture: { name: "kayaks", alt: "Kayaks between small islands" },
    button: { text: "Your bookings", target: "/account/bookings" },
  },
];

/** Pages that are steps of a guide. */
const GUIDE_STEPS: Page[] = [
  {
    id: "wifi-hello",
    headline: "Welcome aboard",
    subhead: "One minute, then you are set",
    body: "<p>Join the ship's Wi-Fi and this app works everywhere on board, free of charge.</p>",
    template: "ThirdMast",
    picture: { name: "ship-harbor", alt: "The ship at the pier" },
    button: { text: "Let's go", target: "" },
  },
  {
    id: "wifi-airplane",
    headline: "Airplane mode on",
    body: "<p>At sea your phone would look for satellites, and satellites send bills. Ashore you can switch it off again.</p>",
    template: "Guide",
    button: { text: "Go to settings", target: "AIRPLANE_MODE" },
  },
  {
    id: "wifi-join",
    headline: "Choose the ship",
    body: `<ul><li>Open your Wi-Fi settings</li><li>Pick <em>${SHIP.name}-Guest</em></li><li>Come back here</li></ul>`,
    template: "Guide",
    button: { text: "Open Wi-Fi settings", target: "WIFI" },
  },
  {
    id: "tour-planner",
    headline: "Your day, in your hand",
    subhead: "A short tour of the app",
    body: "<p>Tap a time to see what's on. Tap the plus to keep it.</p>",
    template: "ThirdMast",
    picture: { name: "atrium", alt: "The atrium with its round staircase" },
  },
  {
    id: "tour-tables",
    headline: "A table for tonight",
    body: "<p>Under Dining you see who still has room, and for how many.</p>",
    template: "ThirdMast",
    picture: { name: "salmon", alt: "Salmon with lemon and herbs" },
    button: { text: "See the restaurants", target: "/diningAndDrinks" },
  },
];

/**
 * Taking id, picture and button out of the page first keeps their compact forms out of `data`; the
 * rest is spread in as it stands. A button becomes a link with its text and either `action` or
 * `url`, never both: target "WIFI" gives action "WIFI", while "/login" gives url "/login". The
 * type is left out of the result because toContentRecords receives it separately, as "pages".
 */
const toPageRecord = ({ id, picture, button, ...page }: Page): Omit<ContentRecord, "type"> => ({
  id,
  name: page.headline,
  data: {
    preload: true,
    ...page,
    image: picture && { alt: picture.alt, img: toFileRef(`${picture.name}.svg`) },
    link: button && {
      text: button.text,
      ...(SETTINGS_PAGES.includes(button.target) ? { action: button.target } : { url: button.target }),
    },
  },
});

/**
 * Lists the steps in the order given, each as a reference to its page plus that page's template.
 * "wifi-airplane" yields a reference to pages/wifi-airplane with the template "Guide". The lookup
 * covers GUIDE_STEPS only, so an id from PAGES, or a misspelled one, raises no error: the
 * reference is still made and the template is undefined. Keep step pages in GUIDE_STEPS for that
 * reason.
 */
const createGuideRecord = (id: string, name: string, steps: string[]): ContentRecord => ({
  id,
  name,
  type: "guidedPages",
  data: {
    features: steps.map((step) => ({
      guidedPage: toRecordRef(`pages/${step}`),
      template: GUIDE_STEPS.find((page) => page.id === step)?.template,
    })),
  },
});

/**
 * Source for the "general" record only; the other two question lists are written out in
 * createPageRecords. Each item is a pair with the question first and the HTML answer second, and
 * both are strings, so the compiler won't notice if they are swapped. Categories and items keep
 * the order they have here. A category without a title is allowed and passes on undefined.
 */
const FAQ: { title?: string; items: [question: string, answer: string][] }[] = [
  {
    title: "Before you board",
    items: [
      [
        "When can I come on board?",
        "<p>From 11:30. Your boarding pass shows your own time; come then and you hardly wait.</p>",
      ],
      [
        "What do I need to bring?",
        "<p>Passport, boarding pass, the card you want to pay with. Medicines in the hand luggage.</p>",
      ],
      [
        "Can my visitors see the ship?",
        "<p>Not on embarkation day, sorry. They can wave from the pier, and many do.</p>",
      ],
    ],
  },
  {
    title: "On board",
    items: [
      ["How do I pay?", "<p>With your suite. Everything goes on one account that we settle at the end.</p>"],
      ["Is there a dress code?", "<p>Most evenings are casual. The itinerary shows the two that aren't.</p>"],
      [
        "What if I feel seasick?",
        "<p>Green apples, fresh air on deck 7 and, if that fails, the medical center on deck 2. It opens at eight.</p>",
      ],
    ],
  },
];

/** Creates the records for text pages, guides and frequently asked questions. */
export const createPageRecords = ({ today }: World): ContentRecord[] => [
  ...toContentRecords("pages", [...PAGES, ...GUIDE_STEPS], toPageRecord),
  createGuideRecord("connectWifi", "Join the ship's Wi-Fi", ["wifi-hello", "wifi-airplane", "wifi-join"]),
  createGuideRecord("tour", "A tour of the app", ["tour-planner", "tour-tables"]),
  {
    id: "tour-evening",
    name: "The tour, on the first evening",
    type: "guidedFeaturesSchedule",
    data: { active: true, guidedFeature: toRecordRef("guidedPages/tour"), from: "EMBARKATION", days: 0, time: "21:00" },
  },
  {
    id: "general",
    name: "Frequently asked",
    type: "faq",
    data: {
      order: 1,
      categories: FAQ.map(({ title, items }) => ({
        title,
        items: items.map(([question, answer]) => ({ question, answer })),
      })),
    },
  },
  {
    id: "app",
    name: "About this app",
    type: "faq",
    data: {
      order: 2,
      categories: [
        {
          items: [
            {
              question: "Does it work without internet?",
              answer: "<p>On the ship's Wi-Fi everything works. Your tickets open even without.</p>",
            },
            {
              question: "Why do I have to sign in again?",
              answer: "<p>For your security we ask after a while, above all before you pay.</p>",
            },
          ],
        },
      ],
    },
  },
  {
    id: "packing",
    name: "Packing",
    type: "faq",
    data: {
      order: 3,
      categories: [
        {
          title: "What to pack",
          items: [
            {
              question: "Which adapter?",
              answer: `<p>None from North America; the suites also have USB sockets. Last checked ${addDays(today, -20)}.</p>`,
            },
          ],
        },
      ],
    },
  },
];
