import { useSelector } from "react-redux";
import { FORM_NAMES } from "#core/formNames";
import { useFormState } from "#forms/useFormState";
import type { RootState } from "#state/RootState";
import { selectParty, selectUserEmbarkation } from "#state/selectors/account";
import { CONTRIBUTION_OPTIONS, type ContributionValues, getContributionTotal } from "./contribution";
import { selectCrewAppreciationConfig } from "./selectors";

/** Returns the number of days between the guest's embarkation and disembarkation. */
export function selectDaysOnShip(state: RootState) {
  const { embarkDate, disembarkDate } = selectUserEmbarkation(state) ?? {};
  if (!embarkDate || !disembarkDate) return 0;
  return Math.max(0, disembarkDate.startOf("day").diff(embarkDate.startOf("day"), "days").days);
}

/** Returns the rate in dollars per day, which depends on whether the guest has a suite. */
export function selectDailyContributionRate(state: RootState) {
  const { suiteContribution, standardContribution } = selectCrewAppreciationConfig(state);
  return selectParty(state)[0]?.cabinIsSuite ? suiteContribution : standardContribution;
}

/** Returns the option selected in the form, and the resulting amounts. */
export function useContribution() {
  const rate = useSelector(selectDailyContributionRate);
  const days = useSelector(selectDaysOnShip);
  const values = useFormState(FORM_NAMES.CREW_APPRECIATION, (form) => form.values as unknown as ContributionValues);
  const perPerson = values.crewAppreciation === CONTRIBUTION_OPTIONS.STANDARD ? rate : (values.customAmount ?? "");
  return { days, option: values.crewAppreciation, perPerson, rate, total: getContributionTotal(values, rate, days) };
}
