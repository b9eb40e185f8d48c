import { configureStore, type UnknownAction } from "@reduxjs/toolkit";
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { AdobeAnalyticsProvider } from "#analytics/AdobeAnalyticsProvider";
import { formActions } from "#forms/formActions";
import { formReducer } from "#forms/formReducer";
import { updateNetworkState } from "#state/actions/network";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { LocaleProvider } from "#ui/LocaleProvider";
import { refreshSpaData } from "./actions";
import { SpaBooking } from "./booking/SpaBooking";
import { SpaCataloguePage } from "./catalogue/SpaCataloguePage";

afterEach(cleanup);

const { account, app, cruise } = initialState;

function renderPage(page: ReactNode, start: RootState) {
  const actions: UnknownAction[] = [];
  const store = configureStore({
    reducer(state: RootState = start, action: UnknownAction) {
      actions.push(action);
      const app = updateNetworkState.match(action) ? { ...state.app, network: action.payload } : state.app;
      return { ...state, app, form: formReducer(state.form, action) };
    },
    middleware: (getDefault) => getDefault({ serializableCheck: false, immutableCheck: false }),
  });
  render(
    <Provider store={store}>
      <LocaleProvider>
        <AdobeAnalyticsProvider>
          <MemoryRouter>{page}</MemoryRouter>
        </AdobeAnalyticsProvider>
      </LocaleProvider>
    </Provider>,
  );
  return { store, actions };
}

const guest = { userID: "7", tollardId: "T", firstName: "Ada", lastName: "Lind" };
const treatment = { id: "1", name: "Massage", description: [], shipCodeSF: "QP" };
const stateOnBookingPage = {
  ...initialState,
  account: {
    ...account,
    cruiseBookings: [{ bookingNumber: "QPC402", sailDate: "20990401", disembarkationDate: "20990410" }],
    user: { ...account.user, token: "t", tollardId: "T", partyPrecruise: [guest] },
  },
  cruise: {
    ...cruise,
    itinerary: Array.from({ length: 10 }, (_, index) => ({ date: `2099-04-${String(index + 1).padStart(2, "0")}` })),
    spa: { ...cruise.spa, services: [{ title: "Massages", serviceGroup: "massage", treatments: [treatment] }] },
  },
  router: { location: { pathname: "/spa/massage/1/book" } },
} as unknown as RootState;

test("scrolls to the message about the missing spa time at every attempt to book", async () => {
  const scrollIntoView = vi.fn();
  Element.prototype.scrollIntoView = scrollIntoView;
  const { store } = renderPage(<SpaBooking isPreCruise />, stateOnBookingPage);
  const book = () => act(async () => void fireEvent.click(screen.getByRole("button", { name: "Confirm Booking" })));
  await book();
  expect(document.activeElement?.textContent).toBe("Please select a time for your appointment");
  expect(scrollIntoView).toHaveBeenCalledTimes(1);
  await book();
  expect(scrollIntoView).toHaveBeenCalledTimes(2);

  // The selected time isn't available any more.
  act(() => void store.dispatch(formActions.change("BOOK_TREATMENT", "treatmentPicker", 930)));
  await book();
  expect(scrollIntoView).toHaveBeenCalledTimes(3);
});

test("shows the first day of the next week, even if the guest has scrolled through this week's days", () => {
  renderPage(<SpaBooking isPreCruise />, stateOnBookingPage);
  const getDays = (day: number) =>
    screen.getByRole("button", { name: new RegExp(`^Select cruise day ${day},`) }).closest("ul") as HTMLElement;
  getDays(1).scrollLeft = 150;
  fireEvent.click(screen.getByRole("button", { name: "Select next week" }));
  expect(getDays(8).scrollLeft).toBe(0);
});

test("loads an empty spa catalogue when the connection is restored", () => {
  const { store, actions } = renderPage(<SpaCataloguePage />, { ...initialState, app: { ...app, network: "OFFLINE" } });
  const countRequests = () => actions.filter(refreshSpaData.match).length;
  expect(countRequests()).toBe(1);
  act(() => void store.dispatch(updateNetworkState("PENDING")));
  expect(countRequests()).toBe(1);
  act(() => void store.dispatch(updateNetworkState("CLOUD")));
  expect(countRequests()).toBe(2);
});
