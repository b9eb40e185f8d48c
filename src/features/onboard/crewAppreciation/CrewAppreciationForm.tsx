import { useEffect, useRef, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { Field } from "#forms/Field";
import { getHomePageV2Content } from "#state/actions/content";
import { routerPush } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { crewAppreciationModalActions } from "#state/slices/modals";
import { AppForm } from "#ui/forms/AppForm";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { useMediaQuery } from "#ui/hooks/useMediaQuery";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { NativeModal } from "#ui/overlays/NativeModal";
import { Body1, H1 } from "#ui/text/Typography";
import { ContributionOptions } from "./ContributionOptions";
import { ContributionSummary } from "./ContributionSummary";
import { CONTRIBUTION_OPTIONS, type ContributionValues } from "./contribution";
import { getContributionErrorMessage } from "./getContributionErrorMessage";
import { crewAppreciationSubmitActions } from "./reducers";
import { selectCrewAppreciationError, selectCrewAppreciationModalOpen } from "./selectors";
import { selectDailyContributionRate, useContribution } from "./useContribution";
import { useZoomDetection } from "./useZoomDetection";
import { validateCrewAppreciation } from "./validateCrewAppreciation";

const { submitContribution, submitContributionFailure } = crewAppreciationSubmitActions;
const FORM_NAME = FORM_NAMES.CREW_APPRECIATION;
/** Delay before the page changes so that the analytics report can be sent. */
const ANALYTICS_REPORT_MS = 500;

const initialValues: ContributionValues = { crewAppreciation: CONTRIBUTION_OPTIONS.STANDARD };

/** Page where the guest chooses a contribution for the crew. */
export function CrewAppreciationForm() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.crewAppreciation));
  const hasSubmitFailed = useSelector(selectCrewAppreciationError);
  const isLoading = useFetchDailyRates();
  // Once the form is open, keep it open while the rates load again. Otherwise, the guest's choice would be lost.
  const [isFormOpen, setIsFormOpen] = useState(false);
  if (!isLoading && !isFormOpen) setIsFormOpen(true);
  if (hasSubmitFailed) return <ContributionErrorDialog />;
  return isFormOpen ? <CrewAppreciationPage /> : <LoadingOverlay display />;
}

/**
 * Loads the daily rates if they are missing, and returns whether they are still loading. The rates are part of the home
 * page's content, which may not be loaded yet if the guest opened this page from a message.
 */
function useFetchDailyRates() {
  const dispatch = useDispatch();
  const isRateMissing = useSelector(selectDailyContributionRate) === 0;
  const isLoading = useIsWaitingFor([getHomePageV2Content.type]);
  const [hasRequested, setHasRequested] = useState(false);
  useEffect(() => {
    if (isRateMissing) dispatch(getHomePageV2Content());
    setHasRequested(true);
  }, [dispatch, isRateMissing]);
  return isRateMissing && (isLoading || !hasRequested);
}

function CrewAppreciationPage() {
  const { formatMessage } = useIntl();
  const isZoomed = useZoomDetection();
  const isShortScreen = useMediaQuery("(max-height: 30rem)");
  // Show the summary below the form if it would otherwise cover the options.
  const isSummaryBelowForm = isZoomed || isShortScreen;
  const { finalize, isBusy } = useSubmitContribution();
  return (
    <PageContainer>
      <LoadingOverlay display={isBusy} />
      <ActionLayout action={!isSummaryBelowForm && <ContributionSummary />}>
        <PageColumn>
          <H1 margin="0">{formatMessage(appMessages.crewAppreciation)}</H1>
          <div>
            <Body1>{formatMessage(appMessages.crewAppreciationDescription)}</Body1>
            <Body1 margin="0.75rem 0 0">{formatMessage(appMessages.crewAppreciationSelection)}</Body1>
          </div>
          <AppForm
            form={FORM_NAME}
            initialValues={initialValues}
            validate={validateCrewAppreciation}
            showErrorElement={false}
            onSubmit={finalize}
          >
            <Field name="crewAppreciation" component={ContributionOptions} />
          </AppForm>
          {isSummaryBelowForm && <ContributionSummary />}
        </PageColumn>
      </ActionLayout>
    </PageContainer>
  );
}

function useSubmitContribution() {
  const dispatch = useDispatch();
  const { option, perPerson, total } = useContribution();
  const { trackCrewAppreciationFinalize } = useAdobeAnalytics();
  const isSending = useIsWaitingFor([submitContribution.type]);
  const [isFinalizing, setIsFinalizing] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const isBusy = isFinalizing || isSending;
  const finalize = () => {
    if (isBusy) return;
    if (option !== CONTRIBUTION_OPTIONS.NONE && !total) {
      // The daily rates, or the guest's party with the dates of the voyage, couldn't be loaded. Without this error, the
      // guest would be recorded as having opted out.
      dispatch(submitContributionFailure(true));
      dispatch(crewAppreciationModalActions.setModalState(true));
      return;
    }
    const optingIn = total > 0;
    const usingCustomAmount = option === CONTRIBUTION_OPTIONS.CUSTOM;
    const page = getAnalyticsPageInfo("/crewAppreciation").name;
    trackCrewAppreciationFinalize(total, option, optingIn, usingCustomAmount, page);
    setIsFinalizing(true);
    timer.current = setTimeout(() => {
      const contribution = { finalAmount: total, perPersonAmount: perPerson, selectedOption: option };
      dispatch(submitContribution({ ...contribution, optingIn, usingCustomAmount }));
      setIsFinalizing(false);
    }, ANALYTICS_REPORT_MS);
  };
  return { finalize, isBusy };
}

function ContributionErrorDialog() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const isOpen = useSelector(selectCrewAppreciationModalOpen);
  const { mayHaveArrived } = useSelector((state: RootState) => state.account.crewAppreciation);
  const closeAndGoHome = () => {
    dispatch(submitContributionFailure(false));
    dispatch(crewAppreciationModalActions.setModalState(false));
    dispatch(routerPush("/"));
  };
  return (
    <NativeModal
      type="ALERT"
      isOpen={isOpen}
      title={formatMessage(appMessages.sorry)}
      message={formatMessage(getContributionErrorMessage(mayHaveArrived))}
      onButtonPress={closeAndGoHome}
    />
  );
}
