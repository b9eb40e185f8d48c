import { of } from "rxjs";
import { expect, test, vi } from "vitest";
import { logAnalyticsEvent } from "#analytics/analyticsService";
import { driveEpic } from "#net/driveEpic";
import type { BookingVoyageGuest } from "#state/shapes/account";
import { calls } from "./api";
import { securityPhotoActions } from "./securityPhotos";

vi.mock("#analytics/analyticsService", () => ({ logAnalyticsEvent: vi.fn() }));

test("photos are asked for by the first guest of the booking, at once after a new one; never by half a guest", () => {
  const asked: unknown[] = [];
  const getJson = (_path: string, { searchParams }: { searchParams?: object } = {}) => {
    asked.push(searchParams);
    return of([]);
  };
  const { dispatch, setState } = driveEpic(calls, { getJson });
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
