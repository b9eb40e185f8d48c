import { expect, test } from "vitest";
import { getPrecruisePartyAction } from "#state/actions/account";
import { renderScreen } from "../renderScreen";
import { useBookingParty } from "./useBookingParty";

function Form() {
  useBookingParty();
  return null;
}

test.each([
  ["loads the party again, even if it was loaded a moment ago", [], true],
  ["doesn't restart a running request for the party", [getPrecruisePartyAction.type], false],
])("a booking form %s", (_what, waiting, force) => {
  const { actions } = renderScreen(<Form />, {
    account: {
      cruiseBookings: [{ bookingNumber: "QPC402", sailDate: "20990401", disembarkationDate: "20990408" }],
      user: { token: "T" },
    },
    app: { network: "CLOUD", waiting },
  });
  expect(actions.filter(getPrecruisePartyAction.match)).toEqual([getPrecruisePartyAction({ force })]);
});
