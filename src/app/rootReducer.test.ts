import { describe, expect, test } from "vitest";
import { logoutComplete } from "#state/actions/account";
import { resetState, resetStateKeepAuth, voyageChangeReset } from "#state/actions/app";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { features } from "./features";
import { rootReducer } from "./rootReducer";

const first = rootReducer(undefined, { type: "first" });

test("every selector finds the first values of the whole tree", () => {
  expect({ ...first, router: {} }).toEqual(initialState);
});

test("no slice is given by two features", () => {
  const paths = features.flatMap(({ reducers = {} }) =>
    Object.entries(reducers).flatMap(([key, slices]) => Object.keys(slices).map((name) => `${key}.${name}`)),
  );
  expect(paths).toEqual([...new Set(paths)]);
});

describe("resets", () => {
  const { account, app, device, fleet, ship } = first;
  const user = { ...account.user, token: "token", roles: ["GUEST"], principal: "P1", invalidAuthTokenDetected: true };
  const used: RootState = {
    ...first,
    account: {
      ...account,
      user: { ...user, party: [{ userID: "P2", firstName: "Orvan", lastName: "Tessaly" }] },
      surveys: { B1: "https://survey.example" },
      cruiseBookings: [{ bookingNumber: "B1", shipCode: "QT", sailDate: "20260401", disembarkationDate: "20260408" }],
    },
    app: {
      ...app,
      featureFlags: { CHAT: true },
      homepage: { ...app.homepage, marketingCard: [{ id: "card" }], cruise101: [{ id: "101" }] } as never,
      labels: { a: "b" },
      lastVersion: "1.0.0",
      network: "SHIP",
      registration: { secretQuestions: [{ question: "?", questionId: "1" }], email: "a@example.com" },
    },
    device: { ...device, biometrics: { available: true, enabled: true }, is24Hour: true },
    fleet: { map: { ...fleet.map, selectedYear: "2026" }, shipData: { QT: {} as never } },
    ship: { ...ship, code: "QT", name: "Tidewell", time: { shipTimeMillis: 1 } as never },
  };

  const afterLogout: RootState = {
    ...first,
    app: {
      ...app,
      featureFlags: { CHAT: true },
      homepage: { ...app.homepage, marketingCard: used.app.homepage.marketingCard },
      lastVersion: "1.0.0",
      network: "SHIP",
      registration: { secretQuestions: used.app.registration.secretQuestions },
    },
    device: { ...device, biometrics: used.device.biometrics },
    fleet: { map: fleet.map, shipData: used.fleet.shipData },
    ship: { ...ship, time: used.ship.time },
  };

  test.each<[string, { type: string }, RootState]>([
    ["of everything", resetState(), first],
    ["at a new version", resetStateKeepAuth(), { ...first, app: { ...app, lastVersion: "1.0.0" } }],
    ["at the sign-out", logoutComplete(), afterLogout],
    [
      "at a change of the voyage",
      voyageChangeReset(),
      {
        ...afterLogout,
        account: {
          ...account,
          cruiseBookings: used.account.cruiseBookings,
          user: { ...account.user, token: "token", roles: ["GUEST"] },
        },
        ship: { ...ship, code: "QT", name: "Tidewell", time: used.ship.time },
      },
    ],
  ])("%s", (_, action, expected) => {
    const next = rootReducer(used, action);
    // The built-in Wi-Fi guide comes with the same action.
    const { guidedFeatures, pageCollection } = initialState.app;
    expect({ ...next, app: { ...next.app, guidedFeatures, pageCollection } }).toEqual(expected);
  });
});
