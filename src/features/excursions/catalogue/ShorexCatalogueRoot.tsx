import { useCallback, useEffect } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { FEATURE_STATES } from "#core/states";
import { fetchAnchorPageAction } from "#state/actions/content";
import { getPreCruiseItineraryAction } from "#state/actions/excursions";
import { refreshCruiseItinerary } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { selectIsOffline } from "#state/selectors/app";
import { AnchorPage } from "#ui/content/AnchorPage";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { useRefreshOnMountAndPull } from "#ui/hooks/useRefreshOnMountAndPull";
import { refreshShorexByDate } from "../actions";
import { selectHasShorexForSelectedDate, selectShorexSelectedDate } from "../selectors";
import { ShorexCatalogue } from "./ShorexCatalogue";
import { useIsShorexCatalogueAvailable } from "./useIsShorexCatalogueAvailable";

const { AUTHENTICATED, NO_NETWORK_AUTH, UNAUTHENTICATED } = FEATURE_STATES;

/**
 * Page with the excursion catalogue. Guests who can't book excursions in the app see a page from the content service.
 */
export function ShorexCatalogueRoot() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const featureState = useFeatureState();
  const isCatalogueAvailable = useIsShorexCatalogueAvailable();
  const date = useSelector(selectShorexSelectedDate) ?? undefined;

  const refresh = useCallback(() => {
    const fetchDay = () => {
      const state = getState();
      // Losing the connection can change `featureState`. Don't load the day again then, because the request would fail,
      // and an error would appear above the excursions.
      if (!date || selectIsOffline(state)) return;
      dispatch(refreshShorexByDate({ date, force: !selectHasShorexForSelectedDate(state) }));
    };
    switch (featureState) {
      case NO_NETWORK_AUTH:
        return;
      case UNAUTHENTICATED:
        dispatch(fetchAnchorPageAction(brandAssetFolder, "shorex"));
        return;
      case AUTHENTICATED:
        fetchDay();
        dispatch(fetchAnchorPageAction(brandAssetFolder, "shorex"));
        // There is no date if the itinerary is missing, e.g. after the guest has switched to another voyage.
        if (!date) dispatch(getPreCruiseItineraryAction());
        return;
      default:
        dispatch(refreshCruiseItinerary());
        fetchDay();
    }
  }, [dispatch, getState, featureState, date]);
  useRefreshOnMountAndPull(refresh, "onRefresh");
  // Request a newly selected day even without a connection. The request then fails, and the page shows the error with a
  // retry button.
  useEffect(() => {
    if (date) dispatch(refreshShorexByDate({ date }));
  }, [dispatch, date]);
  const retry = () => {
    refresh();
    // Send the request even if the app is offline, because this makes the app check for a connection.
    if (date) dispatch(refreshShorexByDate({ date }));
  };

  if (isCatalogueAvailable) return <ShorexCatalogue onRetry={retry} />;
  return <AnchorPage pageId="shorex" pageRoot={brandAssetFolder} title={formatMessage(appMessages.excToursTitle)} />;
}
