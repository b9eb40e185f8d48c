import { useEffect, useRef } from "react";
import { useDispatch, useStore } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { logApp } from "#core/loggers";
import { surveyAccount, surveySdk } from "#native/surveySdk";
import { routerReplace } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { PageContainer } from "#ui/layout/PageContainer";
import { PageMessage } from "#ui/layout/PageMessage";
import type { DatedExcursion } from "../selectors";
import { selectSurveyParameters } from "../selectSurveyParameters";
import { useFetchedExcursion } from "../useFetchedExcursion";

/** Asks a guest who is back from an excursion how it was. The survey service lays its form over the page. */
export function ShorexSurveyPage() {
  const { formatMessage } = useIntl();
  const { excursion, isSearching } = useFetchedExcursion();
  useSurvey(excursion, isSearching);
  if (isSearching) return <LoadingOverlay display />;
  return (
    <PageContainer>
      <PageMessage title={formatMessage(appMessages.medalliaShorexSurveyPageText)} />
    </PageContainer>
  );
}

function useSurvey(excursion: DatedExcursion | undefined, isSearching: boolean) {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const isShown = useRef(false);
  const isMounted = useRef(true);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  useEffect(() => {
    if (isSearching || isShown.current) return;
    isShown.current = true;
    const leave = () => {
      if (isMounted.current) dispatch(routerReplace("/"));
    };
    const sdk = window.deviceInfo && surveySdk();
    const parameters = excursion && selectSurveyParameters(store.getState(), excursion);
    if (!sdk || !parameters) return leave();
    sdk.setCustomParameters(parameters);
    sdk.showForm(surveyAccount().formId ?? "", leave, (error) => {
      logApp("Error with medallia survey", error);
      leave();
    });
  }, [excursion, isSearching, dispatch, store]);
}
