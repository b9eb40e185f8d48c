/*
 * Defines the lounges on board and maps each one to a content record with its texts, pictures and
 * menu files.
 */
import { type ContentRecord, toContentRecords, toFileRef } from "./ContentRecord";

/**
 * Lantern closes at "01:00" but opens at "16:00", so closing falls on the next day and a plain
 * string comparison of the two would mislead.
 */
export const LOUNGES = [
  {
    id: "lantern",
    name: "Lantern Lounge",
    location: "Deck 11, forward",
    deck: "11",
    opens: "16:00",
    closes: "01:00",
    picture: "jazz",
    description:
      "<p>The highest bar on board. Come for the sail-away, stay for the trio; the corner by the piano has the best view and the worst conversation.</p>",
    menu: "Cocktails and small plates",
  },
  {
    id: "keel",
    name: "The Keel",
    location: "Deck 3, midship",
    deck: "3",
    opens: "11:00",
    closes: "23:00",
    picture: "cocktail",
    description:
      "<p>A dark little bar near the waterline, with forty gins and one bartender who knows what you want.</p>",
    menu: "Gin list",
  },
];

/**
 * File names come from the id: "keel" needs logo-keel.svg, menu-keel.pdf and
 * menu-keel-accessible.pdf, so renaming an id means renaming those too.
 */
export const createLoungeRecords = (): ContentRecord[] =>
  toContentRecords("lounges", LOUNGES, ({ id, name, picture, description, menu }) => ({
    id,
    name,
    data: {
      description,
      logo: toFileRef(`logo-${id}.svg`),
      image: toFileRef(`${picture}.svg`),
      logoAltText: name,
      imageAltText: name,
      showLocation: true,
      menus: [
        { menu: toFileRef(`menu-${id}.pdf`), menuName: menu, accessibleMenu: toFileRef(`menu-${id}-accessible.pdf`) },
      ],
    },
  }));
