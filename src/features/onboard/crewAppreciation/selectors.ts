import type { RootState } from "#state/RootState";
import { selectHomePhase } from "#state/selectors/home";

export const selectCrewAppreciationError = (state: RootState) => state.account.crewAppreciation.error;
export const selectCrewAppreciationModalOpen = ({ app: { modals } }: RootState) => modals.crewAppreciation.isOpen;
export const selectCrewAppreciationReminder = ({ app: { modals } }: RootState) => modals.crewAppreciation.reminder;
export const selectCrewAppreciationReminderData = ({ app: { modals } }: RootState) =>
  modals.crewAppreciation.reminder.data;

export const selectCrewAppreciationConfig = (state: RootState) => {
  const { crewAppreciation } = state.app.homepage;
  return crewAppreciation[selectHomePhase(state)] ?? crewAppreciation.DEFAULT;
};
