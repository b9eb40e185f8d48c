import { combineReducers, type UnknownAction } from "@reduxjs/toolkit";
import { DateTime } from "luxon";
import { afterEach, expect, test, vi } from "vitest";
import { updateActiveShip } from "#state/actions/ship";
import { combineSliceReducers } from "#state/combineSliceReducers";
import { getGiftStatus } from "#state/rules/gifts";
import { guidedFeatureActions } from "#state/slices/guidedFeatures";
import { addPromptDate, getSurveyUrlSuccess, userRated } from "./actions";
import type { ContributionOption } from "./crewAppreciation/contribution";
import { getContributionTotal } from "./crewAppreciation/contribution";
import { validateCrewAppreciation } from "./crewAppreciation/validateCrewAppreciation";
import { openNewsReader } from "./externalServices/openNewsReader";
import { faqActions } from "./faq/reducers";
import { findFeedbackErrors } from "./feedback/findFeedbackErrors";
import { formatOfferDueDate } from "./gifts/offerRules";
import { lifeOnboardActions } from "./lifeOnboard/reducers";
import { cruiseLoungesActions, loungesActions, shipsForLoungeActions } from "./lounges/reducers";
import { reducers } from "./reducers";

afterEach(() => vi.restoreAllMocks());

const reduce = combineReducers({
  account: combineSliceReducers("account", [reducers]),
  app: combineSliceReducers("app", [reducers]),
  cruise: combineSliceReducers("cruise", [reducers]),
});
type Tree = ReturnType<typeof reduce>;
const getStateAfter = (...actions: UnknownAction[]) => actions.reduce(reduce, undefined) as Tree;

const createRecord = (data: object, more = {}) => ({ id: "keel", name: "The Keel", data, ...more }) as never;
const createLounge = (key: string) => ({
  lounge: { pathRef: `content/quillmar/lounges/${key}` },
  location: `By ${key}`,
});
const references = { "content/quillmar/lounges/keel": { name: "The Keel", data: { showLocation: true } } };
const { populateShipsForLoungeAction } = shipsForLoungeActions;
const createLoungeShipsAction = (createLounge: string, ...codes: string[]) =>
  populateShipsForLoungeAction({ lounge: createLounge, data: codes.map((name) => ({ name })) as never });

test.each<[string, UnknownAction[], (state: Tree) => unknown, unknown]>([
  [
    "keeps a lounge's menu if its file no longer exists",
    [
      loungesActions.fetchLoungesActionSuccess([
        createRecord(
          { image: { ref: "a" }, menus: [{ menu: { ref: "b" }, menuName: "Gin" }] },
          { files: { a: { path: "/a" } } },
        ),
      ]),
    ],
    ({ app }) => app.lounges.keel,
    expect.objectContaining({ image: { src: "/a" }, menus: [{ menuName: "Gin" }] }),
  ],
  [
    "leaves out lounges whose own record no longer exists",
    [
      cruiseLoungesActions.populateLoungesAction(
        createRecord({ lounges: [createLounge("bow"), createLounge("keel")] }, { references }),
      ),
    ],
    ({ cruise }) => cruise.lounges,
    { keel: { name: "The Keel", showLocation: true, location: "By keel" } },
  ],
  [
    "keeps the location of a lounge whose own record is incomplete",
    [
      cruiseLoungesActions.populateLoungesAction(
        createRecord({ lounges: [createLounge("bow")] }, { references: { [createLounge("bow").lounge.pathRef]: {} } }),
      ),
    ],
    ({ cruise }) => cruise.lounges.bow?.location,
    "By bow",
  ],
  [
    "lists a lounge's ships by name, without duplicates",
    [createLoungeShipsAction("keel", "QP", "QB", "qp", "XX")],
    ({ cruise }) => cruise.shipsForLounge,
    { keel: ["Quillmar Brisanne", "Quillmar Pellaven"] },
  ],
  [
    "clears the ships of all lounges after a response without a list",
    [createLoungeShipsAction("keel", "QP"), populateShipsForLoungeAction({ lounge: "bow" })],
    ({ cruise }) => cruise.shipsForLounge,
    {},
  ],
  [
    "stores a guide's page even if another guide is incomplete",
    [
      guidedFeatureActions.featureActions.fetchGuidedPagesSuccess([
        createRecord({ features: [{}, { guidedPage: { pathRef: "a" } }] }, { references: { a: { id: "a" } } }),
        createRecord(
          { features: [{ guidedPage: { pathRef: "b" } }] },
          { references: { b: { id: "b", root: "qmr", data: { headline: "Wi-Fi" } } } },
        ),
      ]),
    ],
    ({ app }) => Object.values(app.pageCollection).map(({ headline }) => headline),
    ["Wi-Fi"],
  ],
  [
    "detects whether FAQ questions are grouped by category",
    [
      faqActions.fetchFaqSuccess([
        createRecord({ categories: [{ title: "On board" }] }),
        createRecord({ categories: [{}, { title: "Later" }] }),
        createRecord({}),
      ]),
    ],
    ({ app }) => app.faq.map(({ isNested }) => isNested),
    [true, false, false],
  ],
  [
    "adds missing ids to the life-on-board guide",
    [lifeOnboardActions.refreshLifeOnboardSuccess([{ sections: [{ id: "own", topics: [{ title: "Tea" }] }] }])],
    ({ app }) => app.lifeOnboard,
    [{ id: expect.any(String), sections: [{ id: "own", topics: [{ id: expect.any(String), title: "Tea" }] }] }],
  ],
  [
    "clears the life-on-board guide when there is no ship",
    [lifeOnboardActions.refreshLifeOnboardSuccess([{}]), updateActiveShip({ code: "" })],
    ({ app }) => app.lifeOnboard,
    [],
  ],
  [
    "removes a survey that no longer exists",
    [getSurveyUrlSuccess("/s", "1"), getSurveyUrlSuccess("/t", "2"), getSurveyUrlSuccess(undefined, "1")],
    ({ account }) => account.surveys,
    { 2: "/t" },
  ],
  [
    "stores the times when the guest was asked to rate the app",
    [addPromptDate(1), addPromptDate(2), userRated()],
    ({ app }) => app.rating,
    { promptDates: [1, 2], userRated: true },
  ],
])("%s", (_, actions, select, kept) => expect(select(getStateAfter(...actions))).toEqual(kept));

test.each<[ContributionOption, string | undefined, number, isValid: boolean]>([
  ["standard", undefined, 112, true],
  ["custom", "12.5", 87.5, true],
  ["custom", ".5", 3.5, true],
  ["custom", "", 0, false],
  ["custom", "0", 0, false],
  ["custom", "1.2.3", 0, false],
  ["custom", "9".repeat(400), 0, false],
  ["none", "12", 0, true],
])(
  "calculates the contribution for a week (option: %s, custom amount: %s): %d",
  (crewAppreciation, customAmount, total, isValid) => {
    const values = { crewAppreciation, customAmount };
    expect(getContributionTotal(values, 16, 7)).toBe(total);
    expect(Object.keys(validateCrewAppreciation(values))).toEqual(isValid ? [] : ["customAmount"]);
  },
);

test.each([
  [{ feedback: " \n" }, ["feedback"]],
  [{ feedback: "Cold soup", anonymous: true }, ["suite"]],
  [{ feedback: "Cold soup", anonymous: true, suite: "7042" }, []],
  [{ feedback: "Cold soup", anonymous: true, contactUser: false }, []],
])("finds the missing fields in the feedback %j: %j", (values, missing) => {
  const found = findFeedbackErrors({ contactUser: true, anonymous: false, name: "", suite: "", ...values });
  expect(Object.keys(found)).toEqual(missing);
});

test.each([
  ["2026-03-10", "2026-03-10T23:59:59Z", "ACTIVE", "03/10/2026"],
  ["2026-03-10", "2026-03-11T00:00:00Z", "EXPIRED", "03/10/2026"],
  [undefined, "2026-03-11T00:00:00Z", "ACTIVE", "mm/dd/yy"],
])("a gift that expires on %s has the right status at %s: %s", (expirationDate, now, status, text) => {
  expect(getGiftStatus(expirationDate, DateTime.fromISO(now, { zone: "utc" }))).toBe(status);
  expect(formatOfferDueDate(expirationDate)).toBe(text);
});

test.each([
  ["https://reader.example/qp", "window"],
  ["newsreader://ship.example", "link"],
  ["javascript:alert(1)", "nothing"],
  [" JAVA\nSCRIPT:alert(1)", "nothing"],
  ["file:///etc/passwd", "nothing"],
  ["reader", "nothing"],
])("checks how the news reader URL %j is opened: %s", (address, way) => {
  const ways: string[] = [];
  vi.spyOn(window, "open").mockImplementation(() => {
    ways.push("window");
    return window;
  });
  vi.spyOn(HTMLAnchorElement.prototype, "click").mockImplementation(() => void ways.push("link"));
  openNewsReader(address);
  expect(ways).toEqual(way === "nothing" ? [] : [way]);
  expect(document.querySelector("a")).toBeNull();
});
