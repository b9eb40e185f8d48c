import { useSelector } from "react-redux";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";

/** Whether one of these still runs, as `app.waiting` names them. */
export const useIsWaitingFor = (identifiers: readonly string[]) =>
  useSelector((state: RootState) => selectIsWaitingForAny(state, identifiers));
