import { act, fireEvent, screen } from "@testing-library/react";
import { merge, NEVER, Subject } from "rxjs";
import { expect, test } from "vitest";
import { FORM_NAMES } from "#core/formNames";
import { formActions } from "#forms/formActions";
import { renderScreen } from "#ui/renderScreen";
import { epics } from "../epics";
import { WaitlistForm } from "./WaitlistForm";

test("can't be submitted again until the party's position on the waitlist has loaded", () => {
  const joined$ = new Subject<object>();
  const { dispatch } = renderScreen(
    <WaitlistForm restaurantKey="MAIN" />,
    { app: { modals: { virtualQueue: { eventId: 5 } } } },
    {
      epic: (...streams) => merge(...epics.map((epic) => epic(...streams))),
      dependencies: { postJson: () => joined$, getJson: () => NEVER },
    },
  );
  dispatch(formActions.change(FORM_NAMES.WAITLIST, "selectedGuests", { guest_1: true }));
  dispatch(formActions.change(FORM_NAMES.WAITLIST, "tablePreference", "shared"));
  const join = screen.getByRole<HTMLButtonElement>("button", { name: /waitlist/i });
  expect(join.disabled).toBe(false);
  fireEvent.click(join);
  expect(join.disabled).toBe(true);
  act(() => {
    joined$.next({ bookingId: "b" });
    joined$.complete();
  });
  expect(join.disabled).toBe(true);
});
