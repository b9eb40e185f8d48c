import { configureStore, Tuple } from "@reduxjs/toolkit";
import { cleanup, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { MemoryRouter, Route, Routes } from "react-router";
import { afterEach, expect, it } from "vitest";
import { AdobeAnalyticsProvider } from "#analytics/AdobeAnalyticsProvider";
import { initialState } from "#state/initialState";
import { LocaleProvider } from "../LocaleProvider";
import { AuthenticatedRoute } from "./AuthenticatedRoute";
import { CrewRoute } from "./CrewRoute";
import { UnauthenticatedRoute } from "./UnauthenticatedRoute";

afterEach(cleanup);

const nobody = {};
const byKeyCard = { token: "t", roles: ["KEYCARD_GUEST_LOGGED_IN"] };
const guest = { token: "t", roles: ["GUEST"] };
const crew = { token: "t", roles: ["CREW_IT"] };

const screenText = "The requested screen";
const referrerScreen = "The page that the user came from";
const loginPrompt = /Would you like to continue/;

const guards = {
  authenticated: <AuthenticatedRoute>{screenText}</AuthenticatedRoute>,
  "fully authenticated": <AuthenticatedRoute requireFullLogin>{screenText}</AuthenticatedRoute>,
  "sign-in": <UnauthenticatedRoute>{screenText}</UnauthenticatedRoute>,
  landing: <UnauthenticatedRoute simpleAuthCanAccess>{screenText}</UnauthenticatedRoute>,
  crew: <CrewRoute>{screenText}</CrewRoute>,
  "password reset": <CrewRoute roles={["CREW_ADMIN", "CREW_IT"]}>{screenText}</CrewRoute>,
};

it.each<[keyof typeof guards, object, string | RegExp]>([
  ["authenticated", guest, screenText],
  ["authenticated", byKeyCard, screenText],
  ["authenticated", nobody, loginPrompt],
  ["fully authenticated", byKeyCard, /log in with your email and password/],
  ["sign-in", nobody, screenText],
  ["sign-in", byKeyCard, referrerScreen],
  ["landing", byKeyCard, screenText],
  ["landing", guest, referrerScreen],
  ["crew", nobody, loginPrompt],
  ["crew", guest, screenText],
  ["password reset", guest, /Insufficient crew role/],
  ["password reset", crew, screenText],
])("on the %s route, the user %j sees: %s", (guard, user, expected) => {
  const state = {
    ...initialState,
    account: { ...initialState.account, user },
    app: { ...initialState.app, featureFlags: { CREW_HELMSIGHT: true } },
  };
  render(
    <Provider store={configureStore({ reducer: () => state, middleware: () => new Tuple() })}>
      <LocaleProvider>
        <AdobeAnalyticsProvider>
          <MemoryRouter initialEntries={[{ pathname: "/guarded", state: { referrer: { pathname: "/spa" } } }]}>
            <Routes>
              <Route path="/guarded" element={guards[guard]} />
              <Route path="/spa" element={referrerScreen} />
            </Routes>
          </MemoryRouter>
        </AdobeAnalyticsProvider>
      </LocaleProvider>
    </Provider>,
  );
  expect(screen.getByText(expected)).toBeTruthy();
});
