import { useCallback, useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { FEATURE_STATES } from "#core/states";
import { WAITING_FOR } from "#core/waitingFor";
import { fetchAnchorPageAction } from "#state/actions/content";
import { getPreCruiseItineraryAction } from "#state/actions/excursions";
import { refreshCruiseItinerary } from "#state/actions/ship";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { AnchorPage } from "#ui/content/AnchorPage";
import { usePatientDispatch } from "#ui/hooks/usePatientDispatch";
import { useRefresh } from "#ui/hooks/useRefresh";
import { useSettledSelector } from "#ui/hooks/useSettledSelector";
import { refreshShorexByDate } from "../actions";
import { ShorexCatalogue } from "../components/ShorexCatalogue";
import { selectHasShorexForSelectedDate, selectShorexSelectedDate } from "../selectors";
import { useHasCatalogue } from "../useHasCatalogue";

const { AUTHENTICATED, NO_NETWORK_AUTH, UNAUTHENTICATED } = FEATURE_STATES;

/** The catalogue, or the editors' page for guests who can't book here. */
export function ShorexCatalogueRoot() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const featureState = useSettledSelector(selectUserFeatureState);
  const hasCatalogue = useHasCatalogue();
  const date = useSelector(selectShorexSelectedDate) ?? undefined;
  const hasDay = useSelector(selectHasShorexForSelectedDate);

  const refresh = useCallback(() => {
    if (featureState === NO_NETWORK_AUTH) return;
    const hasPage = featureState === AUTHENTICATED || featureState === UNAUTHENTICATED;
    if (!hasPage) dispatch(refreshCruiseItinerary());
    if (date && featureState !== UNAUTHENTICATED) dispatch(refreshShorexByDate({ date, force: !hasDay }));
    if (hasPage) dispatch(fetchAnchorPageAction(brandAssetFolder, "shorex"));
    // As after a change of the voyage.
    if (!date && featureState === AUTHENTICATED) dispatch(getPreCruiseItineraryAction());
  }, [dispatch, featureState, date, hasDay]);
  useRefresh(refresh, "onRefresh");
  useEffect(() => {
    if (date) dispatch(refreshShorexByDate({ date }));
  }, [dispatch, date]);
  const { send } = usePatientDispatch(WAITING_FOR.SHOREX_REFRESH);
  const retry = () => {
    refresh();
    // Without a connection too: the attempt looks for one.
    if (date) send(refreshShorexByDate({ date }));
  };

  if (hasCatalogue) return <ShorexCatalogue onRetry={retry} />;
  return <AnchorPage pageId="shorex" pageRoot={brandAssetFolder} title={formatMessage(appMessages.excToursTitle)} />;
}
