import { throwError } from "rxjs";
import { expect, test, vi } from "vitest";
import { createEpicTestStore } from "#net/createEpicTestStore";
import type { RootState } from "#state/RootState";
import { startDiningReservation } from "../actions";
import { epics } from "../epics";

// Only ships of the VRX brand take reservations through x-dining.
vi.mock("#core/settings", async (importOriginal) => ({ ...(await importOriginal<object>()), FLEET_CODE: "VRX" }));

test("shows an error if a guest without a connection reserves a table through x-dining", () => {
  const postJson = () => throwError(() => new TypeError("No Network"));
  const { dispatch, emitted, setState } = createEpicTestStore(epics, { postJson });
  setState(
    (state) => ({ ...state, app: { ...state.app, featureFlags: { X_DINING: true }, network: "OFFLINE" } }) as RootState,
  );
  dispatch(startDiningReservation({ restaurantKey: "KELVO", time: "2026-03-05T19:05:00.000Z" }));
  expect(emitted.map(([, { type }]) => type)).toContain("form/stopSubmit");
});
