import { useCallback, useState } from "react";
import { useDispatch } from "react-redux";
import type { PlannerItem } from "#state/rules/plannerItems";
import { drawerModalActions } from "#state/slices/modals";
import type { EventDialogs } from "../myEvents/useEventDialogs";

/** Returns a function that opens the `EventOptionsDrawer` for an item, and the last item that the guest tapped. */
export function useOptionsDrawer(dialogs: EventDialogs) {
  const dispatch = useDispatch();
  const [item, setItem] = useState<PlannerItem>();
  const openOptions = useCallback(
    (tappedItem: PlannerItem) => {
      if (!dialogs.ensureKnownGuest()) return;
      setItem(tappedItem);
      dispatch(drawerModalActions.setModalState(true));
    },
    [dialogs, dispatch],
  );
  return { item, openOptions };
}
