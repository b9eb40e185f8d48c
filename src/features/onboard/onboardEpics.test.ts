import { of, throwError } from "rxjs";
import { beforeEach, expect, test, vi } from "vitest";
import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { formActions } from "#forms/formActions";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { getSurveyUrl } from "#state/actions/account";
import { populateUserSchedule } from "#state/actions/events";
import { updateActiveShip } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { feedbackSubmit } from "./feedback/actions";
import { epics as feedbackEpics } from "./feedback/api";
import { calls as loungeCalls } from "./lounges/api";
import { epics as surveyEpics } from "./surveys/epics";

beforeEach(() => void vi.useFakeTimers({ now: Date.parse("2026-03-10T20:00:00Z") }));

const withNetwork = (network: RootState["app"]["network"]) => (state: RootState) => ({
  ...state,
  app: { ...state.app, network },
});

test.each([
  ["SHIP", 200, ["FEEDBACK_SUBMIT_SUCCESS", "form/destroy"], undefined],
  ["SHIP", 500, ["error/epicError", "form/stopSubmit", "FEEDBACK_SUBMIT_FAILURE"], appMessages.feedbackSubmissionError],
  [
    "SHIP",
    undefined,
    ["error/epicError", "form/stopSubmit", "FEEDBACK_SUBMIT_FAILURE"],
    appMessages.feedbackMayHaveArrived,
  ],
  ["OFFLINE", 200, ["form/stopSubmit"], appMessages.feedbackNoNetworkError],
] as const)(
  "reports the result of sending feedback (network: %s, status: %s)",
  async (network, status, expected, error) => {
    const postJson = vi.fn((..._: unknown[]) =>
      status === 200 ? of({}) : throwError(() => ({ status, message: "No" })),
    );
    const { dispatch, emitted, setState } = createEpicTestStore(feedbackEpics, { postJson });
    setState(withNetwork(network));
    dispatch(feedbackSubmit("Cold soup", "Orvan", "7042", false));
    await vi.advanceTimersByTimeAsync(10);
    expect(emitted.map(([, { type }]) => type).filter((type) => !type.includes("WAITING"))).toEqual(expected);
    const submitError = emitted.map(([, action]) => action).find(formActions.stopSubmit.match);
    expect(submitError?.payload?._error).toBe(error);
    expect(postJson).toHaveBeenCalledTimes(network === "OFFLINE" ? 0 : 1);
  },
);

test.each([
  ["CLOUD", 0, "/s"],
  ["CLOUD", 404, undefined],
  ["CLOUD", 500, "nothing"],
  ["SHIP", 0, "nothing"],
] as const)("updates the survey URLs of two voyages (network: %s, error: %d)", async (network, status, surveyUrl) => {
  const getJson = () => (status ? throwError(() => ({ status })) : of({ url: "/s" }));
  const { dispatch, emitted, setState } = createEpicTestStore(surveyEpics, { getJson });
  setState(withNetwork(network));
  dispatch(getSurveyUrl("1", "V1", "B1"));
  dispatch(getSurveyUrl("1", "V2", "B2"));
  await vi.advanceTimersByTimeAsync(10);
  const surveyActions = emitted.map(([, action]) => action).filter(({ type }) => type === "GET_SURVEY_URL_SUCCESS");
  const expected = ["B1", "B2"].map((bookingId) => ({ type: "GET_SURVEY_URL_SUCCESS", surveyUrl, bookingId }));
  expect(surveyActions).toEqual(surveyUrl === "nothing" ? [] : expected);
});

test("loads the lounges' locations again when the guest returns from another ship", () => {
  const getContentJson = vi.fn((_path: string) => of({ results: [] }));
  const anchorSearch = ({ query = "" }) => query;
  const { dispatch, setState } = createEpicTestStore(loungeCalls, { anchorSearch, getContentJson });
  for (const code of ["QP", "QS", "QP"]) {
    setState((state) => ({ ...state, ship: { ...state.ship, code } }));
    dispatch(updateActiveShip({ code }));
    vi.advanceTimersByTime(1000);
  }
  expect(getContentJson.mock.calls.map(([path]) => path)).toEqual(["name:QP", "name:QS", "name:QP"]);
});

test("replaces only the survey invitations in the inbox when the schedule changes", async () => {
  vi.stubGlobal("Capacitor", { Plugins: {} });
  const { dispatch, emitted, setState } = createEpicTestStore(surveyEpics, { getIntl: () => intl });
  const guest = { userID: "7", firstName: "Orvan", lastName: "Tessaly", age: 44 };
  const excursion = { idTourDprt: "12", name: "Totems", dateDprt: "2026-03-10", timeDprt: "13:30", duration: 1.5 };
  setState((state) => ({
    ...state,
    account: {
      ...state.account,
      user: { ...state.account.user, principal: "7", party: [guest] },
      schedule: { ...state.account.schedule, SHOREX: [{ ...excursion, bookedUsers: ["7"] }] as never },
    },
    app: { ...state.app, inbox: { ...state.app.inbox, messages: { M1: { id: "M1" }, 9: { id: "9", shorex: true } } } },
    cruise: { ...state.cruise, medallia: { ...state.cruise.medallia, initialized: true } },
  }));
  dispatch(populateUserSchedule([]));
  expect(emitted.map(([, action]) => action)).toEqual([
    {
      type: "messages/fetchMessagesSuccess",
      payload: [
        { id: "M1" },
        expect.objectContaining({
          id: "12",
          body: "Please spend a moment to rate your experience on Totems today.",
          deliverTime: "2026-03-10T15:15:00.000Z",
          link: { url: "/shorex/12/survey", text: "Survey" },
        }),
      ],
    },
  ]);
  vi.unstubAllGlobals();
});
