import { of, throwError } from "rxjs";
import { expect, test, vi } from "vitest";
import { logAnalyticsEvent } from "#analytics/analyticsService";
import { createEpicTestStore } from "#net/createEpicTestStore";
import type { BookingVoyageGuest } from "#state/types/account";
import { calls } from "./api";
import { securityPhotoActions } from "./securityPhotos";

vi.mock("#analytics/analyticsService", () => ({ logAnalyticsEvent: vi.fn() }));

test("requests security photos only if the first guest's data is complete", () => {
  const asked: unknown[] = [];
  const getJson = (_path: string, { searchParams }: { searchParams?: object } = {}) => {
    asked.push(searchParams);
    return of([]);
  };
  const { dispatch, setState } = createEpicTestStore(calls, { getJson });
  const travelWith = (...bookingVoyage: BookingVoyageGuest[]) =>
    setState((state) => ({ ...state, account: { ...state.account, bookingVoyage } }));
  const guest = { bookingNumber: "QPC402", shipCode: "PE", userID: "70018501" };

  travelWith({ ...guest, shipCode: "" }, guest);
  dispatch(securityPhotoActions.fetchSecurityPhotoAction());
  expect(asked).toEqual([]);
  expect(logAnalyticsEvent).toHaveBeenCalledWith("USER_PHOTO_FAILURE", { ...guest, shipCode: "" });

  travelWith(guest);
  dispatch(securityPhotoActions.fetchSecurityPhotoAction());
  dispatch(securityPhotoActions.setSecurityPhotoActionSuccess(undefined));
  const query = { shipCode: "PE", fidelioId: "70018501", booking: "QPC402" };
  expect(asked).toEqual([query, query]);
});

test.each([
  ["new", "setSecurityPhotoActionSuccess"],
  ["old", "setSecurityPhotoActionFailure"],
])(
  "checks whether an upload succeeded when its response is lost: the server has the %s photo",
  (base64Image, outcome) => {
    const { dispatch, emitted } = createEpicTestStore(calls, {
      getJson: () => of([{ fidelioId: "70018501", base64Image }]),
      postJson: () => throwError(() => new Error("Failed to fetch")),
    });
    const photo = { base64Image: "new", fidelioId: "70018501", fullName: "Ann Corvane" };
    dispatch(securityPhotoActions.setSecurityPhotoAction(photo));
    expect(emitted.map(([, { type }]) => type)).toContain(`securityPhotos/${outcome}`);
  },
);
