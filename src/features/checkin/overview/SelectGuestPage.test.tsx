import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { olciModalActions } from "#state/slices/modals";
import { renderScreen } from "#ui/renderScreen";
import { SelectGuestPage } from "./SelectGuestPage";

test("tells the guest if a save fails after they have returned from the step to the list of guests", () => {
  const { dispatch } = renderScreen(<SelectGuestPage />, { account: { olci: { checkin: { bookingNumber: "Q1" } } } });
  dispatch(olciModalActions.setModalErrorMessage({}));
  expect(screen.getByRole("alertdialog").textContent).toContain("Your details were not saved");
});
