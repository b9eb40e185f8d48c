import { screen } from "@testing-library/react";
import { Route, Routes } from "react-router";
import { expect, it } from "vitest";
import { renderScreen } from "../renderScreen";
import { AuthenticatedRoute } from "./AuthenticatedRoute";
import { CrewRoute } from "./CrewRoute";
import { UnauthenticatedRoute } from "./UnauthenticatedRoute";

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
  renderScreen(
    <Routes>
      <Route path="/guarded" element={guards[guard]} />
      <Route path="/spa" element={referrerScreen} />
    </Routes>,
    { account: { user }, app: { featureFlags: { CREW_HELMSIGHT: true } } },
    { location: { pathname: "/guarded", state: { referrer: { pathname: "/spa" } } } },
  );
  expect(screen.getByText(expected)).toBeTruthy();
});
