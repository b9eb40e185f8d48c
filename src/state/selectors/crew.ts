import type { RootState } from "../RootState";

export const selectCrewHasStatus = (state: RootState) => !!state.crew.status;
