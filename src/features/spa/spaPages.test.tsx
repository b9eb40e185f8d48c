import { act, fireEvent, screen } from "@testing-library/react";
import { Route, Routes } from "react-router";
import { expect, test, vi } from "vitest";
import { WAITING_FOR } from "#core/waitingFor";
import { formActions } from "#forms/formActions";
import { getPrecruisePartyAction } from "#state/actions/account";
import { startWaitingFor } from "#state/actions/waiting";
import { type PartialState, renderScreen } from "#ui/renderScreen";
import { SpaBooking } from "./booking/SpaBooking";
import { SpaCataloguePage } from "./catalogue/SpaCataloguePage";
import { SpaServiceGroupPage } from "./catalogue/SpaServiceGroupPage";
import { spaActions } from "./reducers";

const guest = { userID: "7", tollardId: "T", firstName: "Ada", lastName: "Lind" };
const treatment = { id: "1", name: "Massage", description: [], shipCodeSF: "QP" };
const stateOnBookingPage: PartialState = {
  account: {
    cruiseBookings: [{ bookingNumber: "QPC402", sailDate: "20990401", disembarkationDate: "20990410" }],
    user: { token: "t", tollardId: "T", partyPrecruise: [guest] },
  },
  cruise: {
    itinerary: Array.from({ length: 10 }, (_, index) => ({ date: `2099-04-${String(index + 1).padStart(2, "0")}` })),
    spa: { services: [{ title: "Massages", serviceGroup: "massage", treatments: [treatment] }] },
  },
  router: { location: { pathname: "/spa/massage/1/book" } },
};

test("scrolls to the message about the missing spa time at every attempt to book", async () => {
  const scrollIntoView = vi.fn();
  Element.prototype.scrollIntoView = scrollIntoView;
  const { dispatch } = renderScreen(<SpaBooking isPreCruise />, stateOnBookingPage);
  const book = () => act(async () => void fireEvent.click(screen.getByRole("button", { name: "Confirm Booking" })));
  await book();
  expect(document.activeElement?.textContent).toBe("Please select a time for your appointment");
  expect(scrollIntoView).toHaveBeenCalledTimes(1);
  await book();
  expect(scrollIntoView).toHaveBeenCalledTimes(2);

  // The selected time isn't available any more.
  dispatch(formActions.change("BOOK_TREATMENT", "treatmentPicker", 930));
  await book();
  expect(scrollIntoView).toHaveBeenCalledTimes(3);
});

test("scrolls back to the first day when the guest opens the next week", () => {
  renderScreen(<SpaBooking isPreCruise />, stateOnBookingPage);
  const getDays = (day: number) =>
    screen.getByRole("button", { name: new RegExp(`^Select cruise day ${day},`) }).closest("ul") as HTMLElement;
  getDays(1).scrollLeft = 150;
  fireEvent.click(screen.getByRole("button", { name: "Select next week" }));
  expect(getDays(8).scrollLeft).toBe(0);
});

test("requests missing spa times again when the guest selects a day", () => {
  const { actions, setState } = renderScreen(<SpaBooking isPreCruise />, stateOnBookingPage);
  const selectDay = (day: number) =>
    fireEvent.click(screen.getByRole("button", { name: new RegExp(`^Select cruise day ${day},`) }));
  const getRequests = () =>
    actions.filter(spaActions.getPreCruiseSpaTreatmentAvailability.match).map(({ payload }) => payload.force);
  expect(getRequests()).toEqual([true]);
  // Without `force`, the throttle drops the request unless the previous one has failed.
  selectDay(2);
  expect(getRequests()).toEqual([true, false]);
  const date = "2099-04-01";
  setState({ cruise: { spa: { selectedAvailability: { [date]: { date, timeSlots: [] } } } } });
  selectDay(3);
  expect(getRequests()).toEqual([true, false]);
});

test("offers a retry if the party can't be loaded for a spa booking", () => {
  const { actions, setState } = renderScreen(<SpaBooking isPreCruise />, {
    ...stateOnBookingPage,
    account: { ...stateOnBookingPage.account, user: { token: "t", tollardId: "T" } },
  });
  const countRequests = () => actions.filter(getPrecruisePartyAction.match).length;
  const count = countRequests();
  fireEvent.click(screen.getByRole("button", { name: "Try again" }));
  expect(countRequests()).toBe(count + 1);
  setState({ account: { user: { partyPrecruise: [guest] } } });
  screen.getByRole("button", { name: "Confirm Booking" });
});

test("asks guests to connect if the spa catalogue is empty and the app is offline", () => {
  const { dispatch } = renderScreen(<SpaCataloguePage />, { app: { network: "OFFLINE" } });
  const isMessageShown = () => !!screen.queryByText("No Connection. Please connect to a network.");
  expect(isMessageShown()).toBe(true);
  dispatch(startWaitingFor(WAITING_FOR.SPA_DATA_LOAD));
  expect(isMessageShown()).toBe(false);
});

test("requests the treatments again when the catalogue fills an empty category", () => {
  const getSpaWith = (treatments: object[]) => ({
    cruise: { spa: { services: [{ title: "Massages", serviceGroup: "massage", treatments }] } },
  });
  const { actions, setState } = renderScreen(
    <Routes>
      <Route path="/spa/:serviceGroup" element={<SpaServiceGroupPage />} />
    </Routes>,
    { ...stateOnBookingPage, ...getSpaWith([]) },
    { location: "/spa/massage" },
  );
  const countRequests = () => actions.filter(spaActions.getPreCruiseSpaTreatments.match).length;
  const count = countRequests();
  setState(getSpaWith([{ id: "1", name: "Massage", description: [] }]));
  expect(countRequests()).toBe(count + 1);
  // The server's response is empty, so another request wouldn't help.
  setState(getSpaWith([]));
  expect(countRequests()).toBe(count + 1);
});
