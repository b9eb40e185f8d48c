import { useSelector } from "react-redux";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";

/** Whether any of the given calls is running. `identifiers` are entries of `app.waiting`, e.g. action types. */
export const useIsWaitingFor = (identifiers: readonly string[]) =>
  useSelector((state: RootState) => selectIsWaitingForAny(state, identifiers));
