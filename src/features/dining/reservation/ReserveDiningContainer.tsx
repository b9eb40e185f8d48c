import { useCallback } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { FEATURE_STATES } from "#core/states";
import { getParty } from "#state/actions/account";
import type { RootState } from "#state/RootState";
import { selectParty } from "#state/selectors/account";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectUserFeatureState } from "#state/selectors/featureState";
import type { Restaurant } from "#state/types/venues";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { useRefreshOnMountAndPull } from "#ui/hooks/useRefreshOnMountAndPull";
import { useRetryParty } from "#ui/hooks/useRetryParty";
import { AddBookingModal } from "#ui/overlays/AddBookingModal";
import { ClassicReserveDiningForm } from "./ClassicReserveDiningForm";
import { ReserveDiningPage } from "./ReserveDiningPage";

/** Loads the guest's party and shows the form for reserving a table on board. */
export function ReserveDiningContainer({ restaurant }: { restaurant: Restaurant }) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const featureState = useFeatureState();
  const { DINING_UI_UPDATE } = useSelector(selectFeatureFlags);
  const loadParty = useCallback(() => {
    const isAshore = selectUserFeatureState(getState()) === FEATURE_STATES.OFF_SHIP_AUTH;
    if (!selectParty(getState()).length && !isAshore) dispatch(getParty());
  }, [dispatch, getState]);
  useRefreshOnMountAndPull(loadParty, "loadParty");
  // Until the party is known, the guest can't reserve a table.
  useRetryParty(loadParty);

  if (featureState === FEATURE_STATES.ON_SHIP_NO_MATCH) return <AddBookingModal />;
  const Form = DINING_UI_UPDATE ? ReserveDiningPage : ClassicReserveDiningForm;
  return <Form restaurant={restaurant} />;
}
