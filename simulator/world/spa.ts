/** Spa treatment. The booking service and the spa's pages use the same ids. */
export interface Treatment {
  /**
   * Must have exactly four digits and no leading zero. Slot ids in spaTimes.ts begin with it and
   * are stored as numbers, and findSpaTime reads the first four digits back as the treatment.
   */
  id: string;
  title: string;
  /**
   * Also limits the start times, since a treatment must end by 21:00. One of 75 minutes could
   * start at 19:45 at the latest, and with a slot every 45 minutes from 8:00 the last is at 19:15.
   */
  minutes: number;
  /** Price in dollars. */
  price: number;
  /**
   * Contains HTML, which toSpaItem passes on unchanged.
   */
  description: string;
}

interface SpaCategory {
  id: string;
  title: string;
  treatments: Treatment[];
}

/**
 * Ids must be unique across categories, because lookups join the lists and take the first match. A
 * treatment added here gets time slots without further setup. A price of 0 is valid and stays 0
 * after the noon discount.
 */
export const SPA_CATEGORIES: SpaCategory[] = [
  {
    id: "massagetherapies",
    title: "Massage",
    treatments: [
      {
        id: "8101",
        title: "Warm Stone Massage",
        minutes: 75,
        price: 199,
        description:
          "<p>Basalt stones from the river, warmed and moved slowly. Tell your therapist about old injuries.</p>",
      },
      {
        id: "8102",
        title: "Sea Legs Massage",
        minutes: 50,
        price: 149,
        description: "<p>Feet, calves and lower back, for those who walked all of Juneau.</p>",
      },
      {
        id: "8103",
        title: "Deep Tissue Massage",
        minutes: 50,
        price: 169,
        description: "<p>Firm pressure where you carry your year.</p>",
      },
    ],
  },
  {
    id: "facialtreatments",
    title: "Facials",
    treatments: [
      {
        id: "8201",
        title: "Glacier Clay Facial",
        minutes: 50,
        price: 159,
        description: "<p>Fine silt, cool towels and a face that has had enough wind.</p>",
      },
      {
        id: "8202",
        title: "Express Glow",
        minutes: 25,
        price: 89,
        description: "<p>Half an hour before the captain's dinner.</p>",
      },
    ],
  },
  {
    id: "fitnessprogram",
    title: "Fitness",
    treatments: [
      {
        id: "8301",
        title: "Sunrise Yoga on Deck",
        minutes: 45,
        price: 20,
        description: "<p>One class a day, on the aft deck when the weather allows. Mats and blankets are there.</p>",
      },
    ],
  },
  {
    id: "spapackages",
    title: "Spa Packages",
    treatments: [
      {
        id: "8401",
        title: "A Day off from the Voyage",
        minutes: 150,
        price: 389,
        description:
          "<p>Massage, facial, lunch on the terrace and the thermal suite until you are called for dinner.</p>",
      },
    ],
  },
  {
    id: "zenhara",
    title: "Spa & Wellness by Zenhara",
    treatments: [
      {
        id: "8501",
        title: "Breath and Balance",
        minutes: 60,
        price: 0,
        description: "<p>Our wellness partner's guided hour. Sign up in the studio on deck 9.</p>",
      },
    ],
  },
];

/**
 * Throws a plain Error, so ids from requests should be checked first, as requireTreatment does.
 */
export function getTreatment(id: string): Treatment {
  const found = SPA_CATEGORIES.flatMap(({ treatments }) => treatments).find((candidate) => candidate.id === id);
  if (!found) throw new Error(`No treatment ${id}`);
  return found;
}
