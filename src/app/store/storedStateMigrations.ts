import { isPlainRecord } from "#core/isPlainRecord";

export type StoredStateTree = Record<string, Record<string, unknown>>;

/**
 * Returns a copy of `record` with `value` at the given path. Throws if an object on the path is missing, because then
 * the stored state can't be migrated.
 */
function setValueAtPath(record: unknown, [name, ...rest]: string[], value: unknown): unknown {
  if (name === undefined) return value;
  if (!isPlainRecord(record)) throw new Error(`The stored state has no parent object for "${name}"`);
  return { ...record, [name]: setValueAtPath(record[name], rest, value) };
}

const closedModal = { isOpen: false };

/**
 * Values to add to the state of older versions, by the version that introduced them. The stored state still has version
 * 7, so the later entries aren't used yet.
 */
const additions: Record<number, Record<string, unknown>> = {
  0: {},
  1: { "account.schedule.DINING_EVENT": [], "cruise.spa.selectedAvailability": {} },
  2: {
    "app.modals.wifi": closedModal,
    "app.modals.ocli": { error: { message: {} }, isOpen: false, formName: "" },
  },
  3: { "app.eventActivities": { filterType: "SHOW_ALL", status: {} }, "cruise.eventActivities": [] },
  4: { "app.modals.drawerModal": closedModal, "app.dailyPlanner": {} },
  5: { "app.cruise.ports": [] },
  6: { "app.homepage.offersCarousel": [], "app.homepage.overflowCarousel": [] },
  7: {
    "app.homepage.copyBlock": {},
    "app.homepage.cruise101": [],
    "app.modals.venueHours": closedModal,
    "app.modals.homePortInfo": closedModal,
    "app.modals.itineraryPortInfo": closedModal,
    "app.modals.appUpdate": { lastAlertDate: null, displayAlert: false },
  },
  8: {
    "account.ownid": {
      postLoginEnrollment: {},
      promptEnrollment: { ownIdLogInSuccess: false, promptedEnrollment: false },
    },
  },
  9: { "app.homepage.copyBlock": [], "app.homepage.config": {} },
  10: {
    "app.vovodivs": {
      reroute: { redirect: false, offer: null },
      application: { error: false, fetchedContact: false, redirectStatus: false },
    },
  },
  11: {
    "account.crewAppreciation": { error: null },
    "app.modals.crewAppreciation": { ...closedModal, reminder: { ...closedModal, data: {}, lastTimeLaunched: null } },
    "app.homepage.crewAppreciation": { DEFAULT: { standardContribution: 0, suiteContribution: 0 } },
  },
  12: { "ship.info": {} },
  13: { "app.modals.bvz": closedModal, "app.bountiva": [] },
  14: {
    "account.bvzStatus": [],
    "app.modals.bvz": { buyNow: closedModal, confirmation: closedModal },
    "app.homepage.cruise101Header": [],
  },
  15: { "app.modals.globalAlert": { ...closedModal, title: "", message: "", buttonText: "" } },
  16: {
    "app.modals.virtualQueue": { ...closedModal, waitlistData: null },
    "app.layout": { headerVisible: true, footerVisible: true },
    "app.vovodivs.offers": {},
  },
  17: { "account.waitlist": { guests: [], error: {} }, "app.modals.virtualQueue": { eventId: null } },
};

/**
 * Migrates a stored state to `version`. The state of a newer version stays unchanged. Throws if the migration fails.
 */
export function migrateStoredState(tree: StoredStateTree, storedVersion: number, version: number): StoredStateTree {
  return Object.entries(additions)
    .filter(([key]) => Number(key) > storedVersion && Number(key) <= version)
    .flatMap(([, paths]) => Object.entries(paths))
    .reduce((migrated, [path, value]) => setValueAtPath(migrated, path.split("."), value) as StoredStateTree, tree);
}
