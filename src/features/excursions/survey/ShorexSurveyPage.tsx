import { useEffect, useRef } from "react";
import { useDispatch, useStore } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { logApp } from "#core/loggers";
import { getSurveyAccount, getSurveySdk, startSurveySdk } from "#native/getSurveySdk";
import { routerReplace } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { selectFeatureFlags } from "#state/selectors/app";
import { PageContainer } from "#ui/layout/PageContainer";
import { PageMessage } from "#ui/layout/PageMessage";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import type { DatedExcursion } from "../selectors";
import { useFetchRouteExcursion } from "../useFetchRouteExcursion";
import { selectSurveyParameters } from "./selectSurveyParameters";

/**
 * Page with a survey for guests who have returned from an excursion. The survey service shows its form on top of the
 * page.
 */
export function ShorexSurveyPage() {
  const { formatMessage } = useIntl();
  const { excursion, isSearching } = useFetchRouteExcursion();
  useShowSurvey(excursion, isSearching);
  if (isSearching) return <LoadingOverlay display />;
  return (
    <PageContainer>
      <PageMessage title={formatMessage(appMessages.medalliaShorexSurveyPageText)} />
    </PageContainer>
  );
}

function useShowSurvey(excursion: DatedExcursion | undefined, isSearching: boolean) {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const isSurveyShownRef = useRef(false);
  const isMountedRef = useRef(true);
  useEffect(() => {
    isMountedRef.current = true;
    return () => {
      isMountedRef.current = false;
    };
  }, []);
  useEffect(() => {
    if (isSearching || isSurveyShownRef.current) return;
    isSurveyShownRef.current = true;
    const leaveSurvey = () => {
      if (isMountedRef.current) dispatch(routerReplace("/"));
    };
    const sdk = window.deviceInfo && getSurveySdk();
    const parameters = excursion && selectSurveyParameters(store.getState(), excursion);
    if (!sdk || !parameters) return leaveSurvey();
    const showSurvey = () => {
      if (!isMountedRef.current) return;
      sdk.setCustomParameters(parameters);
      sdk.showForm(getSurveyAccount().formId ?? "", leaveSurvey, (error) => {
        logApp("Error with medallia survey", error);
        leaveSurvey();
      });
    };
    // If a notification has just opened the app, the survey service may not be running yet. If it is already running,
    // starting it again fails, but the survey can be shown.
    if (selectFeatureFlags(store.getState()).MEDALLIA_SHOREX_SURVEY) startSurveySdk(sdk).then(showSurvey, showSurvey);
    else showSurvey();
  }, [excursion, isSearching, dispatch, store]);
}
