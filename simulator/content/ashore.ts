import { TOURS } from "../world/excursions";
import { SPA } from "../world/spa";
import { type ContentRecord, file, records } from "./ContentRecord";

/** Two tours have no picture of their own and show the general one. */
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

/** For a file of the shore excursion catalogue: by the tour, or one of eight by number for a tour without a picture. */
export const catalogPicture = (fileName: string) => {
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

/** Pictures of the excursions, and the spa's pages. */
export const ashoreRecords = (): ContentRecord[] => [
  ...records(
    "shorexImage",
    TOURS.filter(({ nbrTour }) => TOUR_PICTURES[nbrTour]),
    ({ nbrTour }) => ({
      id: nbrTour.toLowerCase(),
      name: nbrTour,
      data: { fallback: false, image: file(`${TOUR_PICTURES[nbrTour]}.svg`) },
    }),
  ),
  ...records("shorexImage", ["juneau", "forest"], (picture) => ({
    id: `fallback-${picture}`,
    name: `Fallback ${picture}`,
    data: { fallback: true, image: file(`${picture}.svg`) },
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
      categories: SPA.map(({ id, title, treatments }, index) => ({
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
