import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";

/**
 * For calls that a form's submit makes: a second press changes nothing while the first one runs, and a guest who has
 * put right what was refused isn't kept waiting.
 */
export const oncePerSubmit = (waitingFor: string) => ({
  filter: (_action: unknown, state: RootState) => !selectIsWaitingForAny(state, [waitingFor]),
  throttle: { time: 0 },
});
