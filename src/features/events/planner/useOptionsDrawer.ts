import { useCallback, useState } from "react";
import { useDispatch } from "react-redux";
import type { PlannerItem } from "#state/rules/plannerItems";
import { drawerModalActions } from "#state/slices/modals";
import type { EventDialogs } from "../myEvents/useEventDialogs";

/** Opens the `EventOptionsDrawer` for an item of the planner. `item` is the one that was tapped last. */
export function useOptionsDrawer(dialogs: EventDialogs) {
  const dispatch = useDispatch();
  const [item, setItem] = useState<PlannerItem>();
  const openOptions = useCallback(
    (tappedItem: PlannerItem) => {
      if (!dialogs.isKnownGuest()) return;
      setItem(tappedItem);
      dispatch(drawerModalActions.setModalState(true));
    },
    [dialogs, dispatch],
  );
  return { item, openOptions };
}
