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
import { FormErrors } from "#ui/forms/FormErrors";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { Stepper } from "#ui/navigation/Stepper";
import { PageHeading } from "#ui/text/PageHeading";
import { AnnouncedErrors } from "../AnnouncedErrors";
import { selectPathBeforePrevious } from "../selectors";
import { useErrorAnnouncement } from "../useErrorAnnouncement";
import { shouldKeepRegistrationForm } from "./shouldKeepRegistrationForm";

/** Props of a step's component, which passes them on to `StepForm`. */
export interface StepProps {
  /** Index of the step, starting at 0. */
  activeStep: number;
  stepsLength: number;
  /** Announces the form's errors to screen readers. Called at each submission. `StepForm` moves the focus. */
  focusOnErrors: () => void;
  onFormInteraction: () => void;
  onSubmit: (values: FormValues) => void;
}

export interface FormStep {
  header: MessageDescriptor;
  /** Name of the step, shown in the stepper and in the page's title. */
  label: MessageDescriptor;
  component: ComponentType<StepProps>;
}

interface Props {
  form: string;
  title: MessageDescriptor;
  steps: readonly FormStep[];
  initialValues: FormValues;
  /** Error message from the passwordless service. */
  ownIdError?: string;
  /** Called with the values of all steps when the last one is submitted. */
  onSubmit: (values: FormValues) => void;
}

const getPageName = () => getAnalyticsPageInfo(window.location.pathname).name;

/**
 * Form with several steps, used only for the registration. Each step has its own route, which ends with the step's
 * index.
 */
export function MultiStepFormPage({ form, title, steps, initialValues, ownIdError, onSubmit }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const navigate = useNavigate();
  const activeStep = Number.parseInt(useParams().step ?? "0", 10);
  const step = steps[activeStep];
  usePageTitle(formatMessage(title), step && formatMessage(step.label));
  useInitializeForm(form, initialValues);
  // biome-ignore lint/correctness/useExhaustiveDependencies: track only the opening of the form
  useEffect(() => {
    dispatch(trackFormOpenAction(form, null, getPageName()));
  }, []);

  const { getState } = useStore<RootState>();
  const { announcement, announce, clearAnnouncement, onInteraction } = useErrorAnnouncement();
  const focusOnErrors = () => {
    const { syncErrors, asyncErrors } = getState().form[form] ?? emptyForm;
    announce({ ...syncErrors, ...asyncErrors });
  };

  const submit = (values: FormValues) => {
    clearAnnouncement();
    dispatch(trackFormSubmitAction(form, null, getPageName()));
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

/** Resets the form when the page opens, unless the guest returns from a page that keeps it, e.g. the terms of use. */
function useInitializeForm(form: string, initialValues: FormValues) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const { pathname, state } = useLocation();
  const [shouldInitialize] = useState(() => {
    const previousPath = selectPathBeforePrevious(getState());
    // When the app opens on this page, the history contains the page's path twice. That is also true after a reload,
    // but then the form still exists and must be kept.
    const isFirstPage = previousPath === pathname && !(form in getState().form);
    return (
      isFirstPage ||
      !shouldKeepRegistrationForm(previousPath) ||
      !!(state as { forceInitialize?: boolean } | null)?.forceInitialize
    );
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: run only when the page opens
  useLayoutEffect(() => {
    if (shouldInitialize) dispatch(formActions.initialize(form, initialValues));
  }, []);
}

const Progress = styled.div({ marginBottom: "1.5rem" });
