import styled from "@emotion/styled";
import { type ComponentType, useEffect, useLayoutEffect, useState } from "react";
import { useDispatch, useStore } from "react-redux";
import { Navigate, useLocation, useNavigate, useParams } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { formActions } from "#forms/formActions";
import { emptyForm, type FormValues } from "#forms/formState";
import { trackFormOpenAction, trackFormSubmitAction } from "#state/actions/tracking";
import type { RootState } from "#state/RootState";
import { selectPathBeforePrevious } from "#state/selectors/router";
import { FormErrors } from "#ui/forms/FormErrors";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { Stepper } from "#ui/navigation/Stepper";
import { PageHeading } from "#ui/text/PageHeading";
import { AnnouncedErrors } from "../AnnouncedErrors";
import { useErrorAnnouncement } from "../useErrorAnnouncement";
import { shouldKeepRegistrationForm } from "./shouldKeepRegistrationForm";

/** What a step hands to its `StepForm`, and gets the values out by. */
export interface StepProps {
  /** From 0. */
  activeStep: number;
  stepsLength: number;
  focusOnErrors: () => void;
  onFormInteraction: () => void;
  onSubmit: (values: FormValues) => void;
}

export interface FormStep {
  header: MessageDescriptor;
  /** In the stepper and in the page's title. */
  label: MessageDescriptor;
  component: ComponentType<StepProps>;
}

interface Props {
  form: string;
  title: MessageDescriptor;
  steps: readonly FormStep[];
  initialValues: FormValues;
  /** What the passwordless service said, in its own words. */
  ownIdError?: string;
  /** Gets the values of all steps. */
  onSubmit: (values: FormValues) => void;
}

const pageName = () => getAnalyticsPageInfo(window.location.pathname).name;

/** A form of several steps, each on a route of its own that ends on the step's number. */
export function MultiStepFormPage({ form, title, steps, initialValues, ownIdError, onSubmit }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const navigate = useNavigate();
  const activeStep = Number.parseInt(useParams().step ?? "0", 10);
  const step = steps[activeStep];
  usePageTitle(formatMessage(title), step && formatMessage(step.label));
  useInitializeForm(form, initialValues);

  const { getState } = useStore<RootState>();
  const { announcement, announce, clearAnnouncement, onInteraction } = useErrorAnnouncement();
  const focusOnErrors = () => {
    const { syncErrors, asyncErrors } = getState().form[form] ?? emptyForm;
    announce({ ...syncErrors, ...asyncErrors });
  };

  const submit = (values: FormValues) => {
    clearAnnouncement();
    dispatch(trackFormSubmitAction(form, null, pageName()));
    if (activeStep >= steps.length - 1) onSubmit(values);
    else navigate(window.location.pathname.replace(/[^/]*$/, String(activeStep + 1)));
  };

  if (!step) return <Navigate to="../0" relative="path" replace />;
  const { header, component: Step } = step;
  return (
    <>
      <PageHeading title={<FormattedMessage {...header} />} />
      {ownIdError && <FormErrors errors={{ ownIdError }} label={appMessages.ownIdLabelError} />}
      <AnnouncedErrors announcement={ownIdError ? undefined : announcement} />
      <Progress>
        <Stepper steps={steps.map(({ label }) => formatMessage(label))} activeStep={activeStep} />
      </Progress>
      <Step
        key={activeStep}
        activeStep={activeStep}
        stepsLength={steps.length}
        focusOnErrors={focusOnErrors}
        onFormInteraction={onInteraction}
        onSubmit={submit}
      />
    </>
  );
}

/** Starts the form afresh unless the guest comes from a page on which it lives on. */
function useInitializeForm(form: string, initialValues: FormValues) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const { pathname, state } = useLocation();
  const [isFresh] = useState(() => {
    const before = selectPathBeforePrevious(getState());
    // The app was opened on this page: the path stands there twice, and a reload has kept what was entered.
    const isFirstPage = before === pathname && !(form in getState().form);
    return (
      isFirstPage ||
      !shouldKeepRegistrationForm(before) ||
      !!(state as { forceInitialize?: boolean } | null)?.forceInitialize
    );
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the page opens
  useLayoutEffect(() => {
    if (isFresh) dispatch(formActions.initialize(form, initialValues));
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a form opens once
  useEffect(() => {
    dispatch(trackFormOpenAction(form, null, pageName()));
  }, []);
}

const Progress = styled.div({ marginBottom: "1.5rem" });
