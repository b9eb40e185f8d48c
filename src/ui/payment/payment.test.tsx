import { configureStore } from "@reduxjs/toolkit";
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { AdobeAnalyticsProvider } from "#analytics/AdobeAnalyticsProvider";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { formReducer } from "#forms/formReducer";
import { getGatewayInfo, saveGatewayInformation } from "#state/actions/purchases";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { app as appSlices } from "#state/slices/app";
import { LocaleProvider } from "../LocaleProvider";
import { BillingInfoForm } from "./BillingInfoForm";
import { startHostedSession } from "./hostedSession";
import { SessionCountdown } from "./SessionCountdown";
import { validateBillingAddress } from "./validateBillingAddress";
import { type WithPaymentSession, withPaymentSession } from "./withPaymentSession";

vi.mock("./hostedSession", () => ({ startHostedSession: vi.fn() }));
const start = vi.mocked(startHostedSession);

const home = {
  addressType: "H",
  street1: "5 Rue Haute",
  city: "Québec",
  countryCode: "CA",
  stateCode: "QC",
  zipCode: "G1R",
};
const account = {
  ...initialState.account,
  olci: { checkin: { checkinGuests: [{ seqNumber: "1", addresses: [home] }] } },
} as unknown as RootState["account"];

function open(page: React.ReactNode) {
  const store = configureStore({
    reducer: (state: RootState = { ...initialState, account }, action) => ({
      ...state,
      app: {
        ...state.app,
        waiting: appSlices.waiting(state.app.waiting, action),
        purchasing: appSlices.purchasing(state.app.purchasing, action),
      },
      form: formReducer(state.form, action),
    }),
  });
  const { unmount } = render(
    <Provider store={store}>
      <LocaleProvider>
        <AdobeAnalyticsProvider>
          <MemoryRouter>{page}</MemoryRouter>
        </AdobeAnalyticsProvider>
      </LocaleProvider>
    </Provider>,
  );
  return { store, unmount };
}

beforeEach(() => void start.mockReset().mockResolvedValue(undefined));
afterEach(cleanup);

test("a card form keeps what is typed when the app comes back with a new session, until its own is over", async () => {
  const CardForm = withPaymentSession(({ readyToPurchase, sessionExpired }: WithPaymentSession) => (
    <p>{sessionExpired ? "over" : readyToPurchase ? "ready" : "empty"}</p>
  ));
  const { store, unmount } = open(<CardForm />);
  const renew = (sessionId: string) =>
    act(() => {
      store.dispatch(startWaitingFor(getGatewayInfo.type));
      store.dispatch(saveGatewayInformation({ sessionId }));
      store.dispatch(doneWaitingFor(getGatewayInfo.type));
    });
  const sessions = () => start.mock.calls.map(([{ sessionId }]) => sessionId);
  const latest = () => start.mock.calls.at(-1) as Parameters<typeof startHostedSession>;

  renew("A");
  expect(sessions().at(-1)).toBe("A");
  const [, controller, gateway] = latest();
  act(() => {
    gateway.onTyped();
    gateway.formSessionUpdate({ status: "ok", session: { id: "A" } });
  });
  renew("B");
  expect(screen.getByText("ready")).toBeTruthy();
  expect(sessions().at(-1)).toBe("A");

  act(() => gateway.formSessionUpdate({ status: "request_timeout" }));
  expect(screen.getByText("over")).toBeTruthy();
  renew("C");
  expect(sessions().at(-1)).toBe("C");
  expect(controller.signal.aborted).toBe(true);
  expect(screen.getByText("empty")).toBeTruthy();
  unmount();
  expect(latest()[1].signal.aborted).toBe(true);
});

test("only a real failure says that nothing can be paid", async () => {
  const Form = withPaymentSession(() => null);
  start.mockImplementation((_info, { signal }) => {
    return new Promise((_resolve, reject) => signal.addEventListener("abort", reject));
  });
  const { store } = open(<Form />);
  await act(async () => void store.dispatch(saveGatewayInformation({ sessionId: "A" })));
  expect(screen.queryByRole("alertdialog")).toBeNull();
  start.mockRejectedValue(new Error("Not the script that is known"));
  await act(async () => void store.dispatch(saveGatewayInformation({ sessionId: "B" })));
  expect(screen.getByRole("alertdialog").textContent).toContain("can not be completed");
});

test.each([true, false])(
  "with its time over a purchase begins again, but not while it is being paid: %s",
  (isPaying) => {
    open(<SessionCountdown timeS={0} action={() => {}} isPaying={isPaying} />);
    expect(!screen.queryByRole("alertdialog")).toBe(isPaying);
  },
);

test("the home address brings country and province; another country takes the province away", () => {
  const { store } = open(<BillingInfoForm />);
  const values = () => store.getState().form[FORM_NAMES.BILLING_INFO_OLCI]?.values;
  fireEvent.change(screen.getByLabelText(/Name on card/), { target: { value: "Ann Lee" } });
  fireEvent.click(screen.getByRole("button", { name: "Copy from Home Address" }));
  const copied = { creditCardName: "Ann Lee", nameCity: "Québec", codeCountry: "ca", codeState: "QC", codeZip: "G1R" };
  expect(values()).toMatchObject(copied);
  fireEvent.change(screen.getByLabelText(/Country/), { target: { value: "us" } });
  expect(values()?.codeState ?? "").toBe("");
  expect(screen.getByRole("option", { name: "Alaska" })).toBeTruthy();

  expect(validateBillingAddress({ ...copied, address1: "5 Rue Haute" })).toEqual({});
  expect(validateBillingAddress({ ...copied, address1: "", nameCity: "" })).toEqual({
    address1: appMessages.requiredField,
    nameCity: appMessages.cityValidation,
  });
});
