import { expect, test } from "vitest";
import { getParty } from "#state/actions/account";
import { renderScreen } from "#ui/renderScreen";
import { loadInvoice } from "../actions";
import { OnboardStatement } from "./OnboardStatement";

test("loads the guest's data again on a refresh if it is still missing", () => {
  const { actions } = renderScreen(<OnboardStatement />, { account: { invoice: { invoice: {} } } });
  document.dispatchEvent(new Event("resume"));
  expect(actions.map((action) => action.type)).toEqual(expect.arrayContaining([getParty.type, loadInvoice.type]));
});
