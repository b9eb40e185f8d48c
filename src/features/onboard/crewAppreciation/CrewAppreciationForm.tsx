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
import { selectCrewAppreciationError } from "#state/selectors/account";
import { selectCrewAppreciationModalOpen } from "#state/selectors/modals";
import { crewAppreciationModalActions } from "#state/slices/modals";
import { AppForm } from "#ui/forms/AppForm";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { useMediaQuery } from "#ui/hooks/useMediaQuery";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { usePatientDispatch } from "#ui/hooks/usePatientDispatch";
import { useZoomDetection } from "#ui/hooks/useZoomDetection";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { NativeModal } from "#ui/overlays/NativeModal";
import { Body1, H1 } from "#ui/text/Typography";
import { ContributionOptions } from "./ContributionOptions";
import { ContributionSummary } from "./ContributionSummary";
import { contributionError } from "./contributionError";
import { CONTRIBUTION_OPTIONS, type ContributionValues } from "./model/contribution";
import { crewAppreciationSubmitActions } from "./reducers";
import { selectDailyRate, useContribution } from "./useContribution";
import { validateCrewAppreciation } from "./validateCrewAppreciation";

const { submitContribution, submitContributionFailure } = crewAppreciationSubmitActions;
const form = FORM_NAMES.CREW_APPRECIATION;
const initialValues: ContributionValues = { crewAppreciation: CONTRIBUTION_OPTIONS.STANDARD };

/** The guest decides what to give to the crew. */
export function CrewAppreciationForm() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.crewAppreciation));
  const hasFailed = useSelector(selectCrewAppreciationError);
  const isLoading = useRates();
  if (hasFailed) return <FailureDialog />;
  return isLoading ? <LoadingOverlay display /> : <CrewAppreciationPage />;
}

/** They come with the home page, which a guest who follows a message hasn't seen yet. */
function useRates() {
  const dispatch = useDispatch();
  const isMissing = useSelector(selectDailyRate) === 0;
  const isLoading = useIsWaitingFor([getHomePageV2Content.type]);
  const [hasAsked, setHasAsked] = useState(false);
  useEffect(() => {
    if (isMissing) dispatch(getHomePageV2Content());
    setHasAsked(true);
  }, [dispatch, isMissing]);
  return isMissing && (isLoading || !hasAsked);
}

function CrewAppreciationPage() {
  const { formatMessage } = useIntl();
  const isZoomed = useZoomDetection();
  const isLow = useMediaQuery("(max-height: 30rem)");
  // Where it would cover the choices, the sum stands below them.
  const isSumBelow = isZoomed || isLow;
  const { finalize, isBusy } = useFinalize();
  return (
    <PageContainer>
      <LoadingOverlay display={isBusy} />
      <ActionLayout action={!isSumBelow && <ContributionSummary />}>
        <PageColumn>
          <H1 margin="0">{formatMessage(appMessages.crewAppreciation)}</H1>
          <div>
            <Body1>{formatMessage(appMessages.crewAppreciationDescription)}</Body1>
            <Body1 margin="0.75rem 0 0">{formatMessage(appMessages.crewAppreciationSelection)}</Body1>
          </div>
          <AppForm
            form={form}
            initialValues={initialValues}
            validate={validateCrewAppreciation}
            showErrorElement={false}
            onSubmit={finalize}
          >
            <Field name="crewAppreciation" component={ContributionOptions} />
          </AppForm>
          {isSumBelow && <ContributionSummary />}
        </PageColumn>
      </ActionLayout>
    </PageContainer>
  );
}

function useFinalize() {
  const { option, perPerson, total } = useContribution();
  const { trackCrewAppreciationFinalize } = useAdobeAnalytics();
  const { send, isHeldBack } = usePatientDispatch(submitContribution.type);
  const isSending = useIsWaitingFor([submitContribution.type]);
  const [isFinalizing, setIsFinalizing] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const isBusy = isFinalizing || isHeldBack || isSending;
  const finalize = () => {
    if (isBusy) return;
    const optingIn = total > 0;
    const usingCustomAmount = option === CONTRIBUTION_OPTIONS.CUSTOM;
    const page = getAnalyticsPageInfo("/crewAppreciation").name;
    trackCrewAppreciationFinalize(total, option, optingIn, usingCustomAmount, page);
    setIsFinalizing(true);
    // The report goes out before the page changes.
    timer.current = setTimeout(() => {
      const contribution = { finalAmount: total, perPersonAmount: perPerson, selectedOption: option };
      send(submitContribution({ ...contribution, optingIn, usingCustomAmount }));
      setIsFinalizing(false);
    }, 500);
  };
  return { finalize, isBusy };
}

function FailureDialog() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const isOpen = useSelector(selectCrewAppreciationModalOpen);
  const { mayHaveArrived } = useSelector((state: RootState) => state.account.crewAppreciation);
  const leave = () => {
    dispatch(submitContributionFailure(false));
    dispatch(crewAppreciationModalActions.setModalState(false));
    dispatch(routerPush("/"));
  };
  return (
    <NativeModal
      type="ALERT"
      isOpen={isOpen}
      title={formatMessage(appMessages.sorry)}
      message={formatMessage(contributionError(mayHaveArrived))}
      onButtonPress={leave}
    />
  );
}
