import type { World } from "../world/World";
import type { ContentRecord } from "./ContentRecord";

export const homeRecords = (_world: World): ContentRecord[] => [
  {
    id: "home-cruise",
    name: "On the cruise",
    type: "homepageV2",
    data: {
      active: true,
      category: ["ON_CRUISE"],
      header: { text: "Welcome aboard" },
      menu: { text: "", actionLabel: "", actionLink: "", menuItems: [] },
      sectionContent: [],
      crewAppreciation: { standardContribution: 16, suiteContribution: 18 },
    },
  },
  {
    id: "home-precruise",
    name: "Before the cruise",
    type: "homepageV2",
    data: {
      active: true,
      category: ["PRE_CRUISE"],
      header: { text: "Your voyage is near" },
      menu: { text: "", actionLabel: "", actionLink: "", menuItems: [] },
      sectionContent: [],
    },
  },
  {
    id: "home-nocruise",
    name: "No cruise yet",
    type: "homepageV2",
    data: {
      active: true,
      category: ["NO_CRUISE"],
      header: { text: "Where will the sea take you?" },
      menu: { text: "", actionLabel: "", actionLink: "", menuItems: [] },
      sectionContent: [],
    },
  },
  {
    id: "complimentary",
    name: "Complimentary",
    type: "pages",
    data: {
      preload: true,
      headline: "Included in your voyage",
      subhead: "Good to know before you order",
      body: "<p>Breakfast, lunch and dinner in the main dining room, coffee, tea and water are included.</p>",
      template: "Story",
    },
  },
];
