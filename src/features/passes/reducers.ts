import { getBoardingPassSuccess } from "#state/actions/account";
import { initialState } from "#state/initialState";
import { reduceOn } from "#state/reduceOn";
import type { Slices } from "#state/Slices";

/** Who hasn't checked in yet has no pass. */
const boardingPass = reduceOn(
  getBoardingPassSuccess,
  initialState.account.boardingPass,
  (state, { boardingPass: passes = [] }) =>
    Array.isArray(passes) ? passes.filter(({ checkinComplete }) => checkinComplete) : state,
);

export const reducers = { account: { boardingPass } } satisfies Slices;
