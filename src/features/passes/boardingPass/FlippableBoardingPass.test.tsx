import { configureStore } from "@reduxjs/toolkit";
import { cleanup, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { initialState } from "#state/initialState";
import { LocaleProvider } from "#ui/LocaleProvider";
import { FlippableBoardingPass } from "./FlippableBoardingPass";

afterEach(cleanup);

test("both faces of the boarding pass say if the ship's departure time isn't known yet", () => {
  render(
    <Provider store={configureStore({ reducer: () => initialState })}>
      <LocaleProvider>
        <MemoryRouter>
          <FlippableBoardingPass
            boardingPass={{ embarkDateTime: "2026-05-01T00:00:00.000Z" }}
            altLayout
            hasValidEmbarkTime={false}
          />
        </MemoryRouter>
      </LocaleProvider>
    </Provider>,
  );
  const times = screen.getAllByText("Ship Departs").map((label) => label.nextSibling?.textContent);
  expect(times).toEqual(["time to be assigned", "time to be assigned"]);
});
