import { TOURS } from "../world/excursions";
import { SPA_CATEGORIES } from "../world/spa";
import { type ContentRecord, toContentRecords, toFileRef } from "./ContentRecord";

/** Pictures by excursion id. Two excursions have none, so the app shows a general picture for them. */
const TOUR_PICTURES: Record<string, string> = {
  KTN101: "boardwalk",
  KTN102: "floatplane",
  KTN103: "kayaks",
  KTN104: "zipline",
  JNU201: "whale",
  JNU202: "tram",
  SIT301: "otters",
  SEA401: "market",
};

/**
 * Returns the picture for a file name from the excursion catalogue. The file name starts with the excursion's id, or
 * with a number from 1 to 8 if the excursion has no picture.
 */
export const getTourPictureName = (fileName: string) => {
  const [tour = ""] = fileName.split("-");
  return TOUR_PICTURES[tour] ?? Object.values(TOUR_PICTURES)[Number(tour) - 1] ?? "";
};

const SPA_PICTURES: Record<string, string> = {
  massagetherapies: "spa-stones",
  facialtreatments: "spa-candle",
  fitnessprogram: "yoga",
  spapackages: "spa-terrace",
  zenhara: "spa-leaves",
};

/** Creates the records for the excursions' pictures and the spa's pages. */
export const createExcursionAndSpaRecords = (): ContentRecord[] => [
  ...toContentRecords(
    "shorexImage",
    TOURS.filter(({ nbrTour }) => TOUR_PICTURES[nbrTour]),
    ({ nbrTour }) => ({
      id: nbrTour.toLowerCase(),
      name: nbrTour,
      data: { fallback: false, image: toFileRef(`${TOUR_PICTURES[nbrTour]}.svg`) },
    }),
  ),
  ...toContentRecords("shorexImage", ["juneau", "forest"], (picture) => ({
    id: `fallback-${picture}`,
    name: `Fallback ${picture}`,
    data: { fallback: true, image: toFileRef(`${picture}.svg`) },
  })),
  {
    id: "stillwater",
    name: "Stillwater Spa",
    type: "spa",
    data: {
      headerImage: "spa-terrace.svg",
      headerImageAltText: "The spa's terrace above the sea",
      headerDescription:
        "<p>Deck 9, forward, where the engines can't be heard. Come ten minutes early for the tea.</p>",
      categories: SPA_CATEGORIES.map(({ id, title, treatments }, index) => ({
        categoryId: id,
        categoryTitle: title,
        order: index + 1,
        categoryImage: `${SPA_PICTURES[id]}.svg`,
        categoryImageAltText: title,
        items: treatments.map(({ id: treatment, title: treatmentTitle, minutes, price, description }) => ({
          id: treatment,
          treatmentTitle,
          duration: minutes,
          description,
          price: price ? String(price) : "",
          howToBook: "<p>Book here, or call the spa at 7900 from any phone on board.</p>",
          treatmentImage: `${SPA_PICTURES[id]}.svg`,
          treatmentImageAltText: treatmentTitle,
        })),
      })),
    },
  },
];
