/** Event at a fixed time in the daily programme. Each day has a different variant. */
interface ProgrammeSlot {
  /**
   * Start in 24-hour HH:MM form with a leading zero, so that times compare correctly as text. The
   * schedule looks for events that start at exactly 15:30, 16:00 and 17:00, and the programme has
   * a slot at each of these times. Moving one of them can leave a guest without a saved event.
   */
  time: string;
  /**
   * Length of the event. The end can fall on the next day: the last slot starts at 23:30 and lasts
   * 60 minutes, so it ends at 00:30. Code that adds the minutes to the time has to carry the day
   * over as well.
   */
  minutes: number;
  /**
   * Limited to the keys of PLACES, so the compiler rejects a slot at an unknown place. PLACES may
   * be declared further down because the type is resolved at compile time and needs no value when
   * the module runs.
   */
  place: keyof typeof PLACES;
  /**
   * Category of the event. It is a plain string, so the compiler doesn't notice a misspelled code.
   * Several slots may share one: "MUSIC" covers the quartet, the piano and the late jazz.
   */
  code: string;
  /** Price in dollars. Missing if the event is free. */
  cost?: number;
  /**
   * Pairs are read by position, with the title first; the names in the type are only labels. A
   * slot with a single pair has nothing to alternate with and keeps its title every day. The type
   * also accepts an empty list, so make sure that a new slot has at least one pair.
   */
  variants: [title: string, description: string][];
}

/**
 * Has no type annotation on purpose of the slot type: its exact keys are what ProgrammeSlot
 * accepts as a place. Annotating it as a record with string keys would let any text through. Decks
 * are strings, as in the restaurants. Renaming a key means changing the slots that use it, while
 * the location is only text and can change freely.
 */
export const PLACES = {
  atrium: { location: "Atrium", deck: "5" },
  bow: { location: "Observation Bow", deck: "8" },
  casino: { location: "Sextant Casino", deck: "6" },
  cinema: { location: "Screening Room", deck: "4" },
  galley: { location: "Galley Stage", deck: "3" },
  gallery: { location: "Art Gallery", deck: "6" },
  gym: { location: "Fitness Center", deck: "9" },
  library: { location: "Chart Library", deck: "7" },
  lounge: { location: "Lantern Lounge", deck: "11" },
  pool: { location: "Lido Pool", deck: "10" },
  promenade: { location: "Promenade", deck: "7" },
  shops: { location: "Harbor Shops", deck: "6" },
  spa: { location: "Stillwater Spa", deck: "9" },
  studio: { location: "Digital Studio", deck: "7" },
  theater: { location: "Halvard Theater", deck: "2" },
  desk: { location: "Excursion Desk", deck: "5" },
};

/**
 * Sorted by start time, and no two slots start at the same time. Slots at different places may
 * overlap: the galley is busy from 10:00 to 10:45 while the studio starts at 10:30. Slots at the
 * same place don't overlap, but some follow without a gap. The lounge tasting ends at 17:00, just
 * when the quartet begins there, so a longer tasting would collide with it.
 */
export const PROGRAMME: ProgrammeSlot[] = [
  {
    time: "07:00",
    minutes: 30,
    place: "promenade",
    code: "OTHER",
    variants: [["Walk a Mile at Sunrise", "Four times around the promenade, with coffee at the end. Bring a jacket."]],
  },
  {
    time: "07:30",
    minutes: 45,
    place: "gym",
    code: "SPA",
    cost: 20,
    variants: [
      ["Yoga for Stiff Backs", "Slow, kind and over before breakfast. Mats are there."],
      ["Stretch and Breathe", "Forty-five minutes that the rest of the day will thank you for."],
    ],
  },
  {
    time: "08:30",
    minutes: 45,
    place: "desk",
    code: "TRAVEL",
    variants: [["Ask the Excursion Team", "What is still free, what to wear, and what is worth getting up for."]],
  },
  {
    time: "09:00",
    minutes: 60,
    place: "bow",
    code: "EVENT",
    variants: [
      [
        "Whale Watch with the Naturalist",
        "Binoculars are handed out. Humpbacks surface for about three breaths, so stay close.",
      ],
      ["Reading the Ice", "Why glaciers are blue, why they groan and where this one is going."],
    ],
  },
  {
    time: "10:00",
    minutes: 45,
    place: "galley",
    code: "CULINARY",
    variants: [
      ["Salmon Three Ways", "The chef cures, smokes and sears. You taste all of it."],
      ["Bread before Dawn", "The ship's baker shows the trick with the cold oven."],
    ],
  },
  {
    time: "10:30",
    minutes: 60,
    place: "studio",
    code: "DIGITAL",
    variants: [
      ["Better Pictures with Your Phone", "Horizon, light and one setting nobody uses. Bring your phone, charged."],
      ["Tidy Up a Thousand Photos", "Choose, trim and share, all without a computer."],
    ],
  },
  {
    time: "11:00",
    minutes: 45,
    place: "library",
    code: "EVENT",
    variants: [
      ["Trivia: Islands and Straits", "Teams of up to six. The prize is a pencil, and people fight for it."],
      ["Trivia: Songs on the Radio", "Name the tune within three notes and gloat until dinner."],
    ],
  },
  {
    time: "11:30",
    minutes: 30,
    place: "shops",
    code: "SHOP",
    variants: [
      ["Amber, Jade and Fakes", "How to tell them apart before you go ashore."],
      ["Wool from the North", "Which sweater lasts thirty years, and how to wash it."],
    ],
  },
  {
    time: "12:00",
    minutes: 90,
    place: "pool",
    code: "DINING",
    variants: [
      ["Fish Shack on the Lido", "Chowder, fried halibut and lemon, served until the pot is empty."],
      ["Noodle Bar by the Pool", "Pick a broth, pick a noodle, add too much chili."],
    ],
  },
  {
    time: "13:00",
    minutes: 45,
    place: "casino",
    code: "CASINO",
    variants: [["Blackjack for Beginners", "Free chips, no money, all the rules."]],
  },
  {
    time: "14:00",
    minutes: 60,
    place: "gallery",
    code: "EVENT",
    variants: [
      ["Watercolor: the Coast outside", "Paint what you see from the window. Brushes and paper are ready."],
      ["Sketching Ships", "Three lines make a hull. The rest is practice."],
    ],
  },
  {
    time: "14:30",
    minutes: 120,
    place: "cinema",
    code: "MOVIE",
    variants: [
      ["Matinee: The Lighthouse Keeper's Daughter", "A quiet film with a loud storm in it. Popcorn is free."],
      ["Matinee: Two Tickets to Valparaíso", "They miss the ship. Everything gets better from there."],
    ],
  },
  {
    time: "15:00",
    minutes: 60,
    place: "atrium",
    code: "DINING",
    variants: [["Afternoon Tea", "Scones at three sharp. The cucumber sandwiches go first."]],
  },
  {
    time: "15:30",
    minutes: 45,
    place: "spa",
    code: "SPA",
    variants: [
      ["Try a Five-Minute Massage", "Shoulders only, clothes on, no strings attached."],
      ["Feet First: Reflexology Talk", "What your soles say about your week."],
    ],
  },
  {
    time: "16:00",
    minutes: 60,
    place: "lounge",
    code: "CULINARY",
    cost: 28,
    variants: [
      ["Tasting: Six Northern Gins", "Juniper, spruce tips and one with kelp. Small glasses, honest opinions."],
      ["Tasting: Wines of Cold Places", "Five wines from where grapes shouldn't grow, and the cheese to go with them."],
    ],
  },
  {
    time: "17:00",
    minutes: 60,
    place: "lounge",
    code: "MUSIC",
    variants: [["Sail-away with the Quartet", "Strings, a drink and the coast sliding past."]],
  },
  {
    time: "17:30",
    minutes: 30,
    place: "atrium",
    code: "TRAVEL",
    variants: [["Tomorrow's Port in 20 Minutes", "Where to walk, what to skip, when to be back."]],
  },
  {
    time: "18:00",
    minutes: 45,
    place: "shops",
    code: "SHOP",
    variants: [["An Hour without Tax", "Watches and scarves at the evening's price."]],
  },
  {
    time: "18:30",
    minutes: 45,
    place: "atrium",
    code: "MUSIC",
    variants: [
      ["Piano before Dinner", "Requests on a napkin, please."],
      ["Guitar on the Stairs", "Songs from both sides of the ocean."],
    ],
  },
  {
    time: "19:30",
    minutes: 50,
    place: "theater",
    code: "SHOWS",
    variants: [
      ["Juggler, Liar, Gentleman", "One man, nine plates and a story that can't be true."],
      ["The Ship's Singers: Harbor Lights", "An hour of songs from port cities."],
    ],
  },
  {
    time: "20:15",
    minutes: 60,
    place: "casino",
    code: "CASINO",
    variants: [["Poker Night", "Small stakes, serious faces."]],
  },
  {
    time: "20:30",
    minutes: 110,
    place: "pool",
    code: "MOVIE",
    variants: [["Film under Blankets", "On the big screen by the pool. Cocoa comes round at the good part."]],
  },
  {
    time: "21:30",
    minutes: 60,
    place: "lounge",
    code: "MUSIC",
    variants: [
      ["Late Jazz", "Trio, low light, no talking near the bass."],
      ["Dance with the Band", "From swing to whatever you ask for."],
    ],
  },
  {
    time: "22:30",
    minutes: 60,
    place: "studio",
    code: "OTHER",
    variants: [["Stars over the Bow", "Lights off on deck 8. The second officer points, you make wishes."]],
  },
  {
    time: "23:30",
    minutes: 60,
    place: "lounge",
    code: "MUSIC",
    variants: [["Last Song", "One more, and then one more."]],
  },
];

/** Show with numbered seats. */
export interface ShowSlot {
  /**
   * Same HH:MM form as in the daily programme.
   */
  time: string;
  minutes: number;
  title: string;
  description: string;
  /**
   * Number of accessible seats that are left to offer. It is independent of isSoldOut as far as
   * the type is concerned, so change both together: the sold-out show has 0 here.
   */
  accessibleSeats: number;
  /**
   * Set by hand for each show, not derived from a number of seats.
   */
  isSoldOut: boolean;
}

/**
 * Keep the later show last. The onboard schedule books the family on the last show that it gets
 * for the day, so in this order that is the one at 21:00, which isn't sold out. The shows don't
 * overlap: the first ends at 20:00, and the second runs from 21:00 to 22:10.
 */
export const SHOWS: ShowSlot[] = [
  {
    time: "19:00",
    minutes: 60,
    title: "Supper with the Illusionist",
    description: "Forty seats, close enough to catch him. So far nobody has.",
    accessibleSeats: 0,
    isSoldOut: true,
  },
  {
    time: "21:00",
    minutes: 70,
    title: "The Long Way North",
    description: "The ship's own musical: a mail boat, a winter and two people who don't write back in time.",
    accessibleSeats: 2,
    isSoldOut: false,
  },
];
