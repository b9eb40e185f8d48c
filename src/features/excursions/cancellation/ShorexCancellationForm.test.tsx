import { fireEvent, screen } from "@testing-library/react";
import { Route, Routes } from "react-router";
import { expect, test } from "vitest";
import { renderScreen } from "#ui/renderScreen";
import { refreshShorexSuccess } from "../actions";
import { allCruiseShorex } from "../reducers";
import { ShorexCancellationForm } from "./ShorexCancellationForm";

test("doesn't select guests who are booked on another device after the form has opened", () => {
  const departure = { idTourDprt: 5, dateDprt: "2026-03-11" };
  const book = (...bookedUsers: string[]) => ({
    ...departure,
    bookedUsers,
    guestItemId: bookedUsers.map((id) => `${id}:7${id}`),
  });
  const { setState } = renderScreen(
    <Routes>
      <Route path="/shorex/:departureID/cancel" element={<ShorexCancellationForm />} />
    </Routes>,
    {
      account: {
        user: { token: "t", partyPrecruise: ["Ada", "Ben", "Cleo"].map((name) => ({ userID: name, firstName: name })) },
        cruiseBookings: [{ bookingNumber: "B", shipCode: "QP", sailDate: "20260310", disembarkationDate: "20260317" }],
        schedule: { SHOREX: [book("Ada", "Ben")] },
      },
      app: { network: "CLOUD" },
      cruise: {
        allCruiseShorex: allCruiseShorex({}, refreshShorexSuccess([{ nbrTour: "A", excursionDepartures: departure }])),
      },
      ship: { time: { shipTimeMillis: Date.parse("2026-03-01T18:00Z"), shipTimeZoneOffset: 0 } },
    },
    { location: { pathname: "/shorex/5/cancel", state: { validCancel: true } } },
  );
  const getSelection = () => screen.getAllByRole<HTMLInputElement>("checkbox").map(({ checked }) => checked);
  expect(getSelection()).toEqual([true, true]);
  fireEvent.click(screen.getByLabelText(/Ada/));
  setState({ account: { schedule: { SHOREX: [book("Ada", "Ben"), book("Cleo")] } } });
  expect(getSelection()).toEqual([false, true, false]);
});
