import { useMemo, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { hasText } from "#core/fieldChecks";
import { FORM_NAMES } from "#core/formNames";
import { toTitleCase } from "#core/text";
import { WAITING_FOR } from "#core/waitingFor";
import { Field } from "#forms/Field";
import { useFormState } from "#forms/useFormState";
import { trackFormSubmitAction } from "#state/actions/tracking";
import { selectCurrentUser, selectIsAuthenticated } from "#state/selectors/account";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { CheckboxField } from "#ui/fields/CheckboxField";
import { TextField } from "#ui/fields/TextField";
import { AppForm } from "#ui/forms/AppForm";
import { FieldGrid } from "#ui/forms/FieldGrid";
import { FormErrors } from "#ui/forms/FormErrors";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { Body1, H1, H3 } from "#ui/text/Typography";
import { feedbackSubmit } from "./actions";
import { type FeedbackValues, findFeedbackErrors } from "./findFeedbackErrors";

const FORM_NAME = FORM_NAMES.FEEDBACK;
const FEEDBACK_WAITING_IDENTIFIERS = [WAITING_FOR.SUBMITTING_FEEDBACK];
const MAX_FEEDBACK_LENGTH = 10_000;
const limitFeedbackLength = (text: unknown) => String(text).slice(0, MAX_FEEDBACK_LENGTH);

function useInitialFeedbackValues(): FeedbackValues {
  const isSignedIn = useSelector(selectIsAuthenticated);
  const { title, firstName, lastName, cabin } = useSelector(selectCurrentUser) ?? {};
  return useMemo(() => {
    const isGuestKnown = isSignedIn && firstName && lastName && cabin;
    const guest = isGuestKnown
      ? { anonymous: false, name: [title, firstName, lastName].filter(Boolean).join(" "), suite: cabin }
      : { anonymous: true, name: "", suite: "" };
    return { feedback: "", contactUser: true, ...guest };
  }, [isSignedIn, title, firstName, lastName, cabin]);
}

export function FeedbackForm() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { trackFormError } = useAdobeAnalytics();
  const title = formatMessage(appMessages.feedbackPageTitle);
  usePageTitle(title);
  const initialValues = useInitialFeedbackValues();
  const isSignedIn = useSelector(selectIsAuthenticated);
  const about = isSignedIn ? appMessages.nonanonymousFeedbackParagraph : appMessages.anonymousFeedbackParagraph;
  const isSending = useIsWaitingFor(FEEDBACK_WAITING_IDENTIFIERS);
  const isAnonymous = useFormState(FORM_NAME, ({ values }) => !!values.anonymous);
  const [errors, setErrors] = useState<ReturnType<typeof findFeedbackErrors>>({});
  const [submitCount, setSubmitCount] = useState(0);

  const submit = (values: FeedbackValues) => {
    if (isSending) return;
    const { feedback, name, suite, contactUser, anonymous } = values;
    const { name: page } = getAnalyticsPageInfo("/feedback");
    const givenFields = {
      hasFeedback: hasText(feedback),
      contactUser,
      hasName: hasText(name),
      hasSuite: hasText(suite),
    };
    dispatch(trackFormSubmitAction(FORM_NAME, "feedback", page, { anonymous, ...givenFields }));
    const newErrors = findFeedbackErrors(values);
    setErrors(newErrors);
    setSubmitCount(submitCount + 1);
    const messages = Object.values(newErrors);
    if (messages.length) {
      const texts = messages.map((message) => formatMessage(message)).join("; ");
      trackFormError(FORM_NAME, "validation-error", texts, page, { anonymous, errors: messages });
    } else dispatch(feedbackSubmit(feedback, name, suite, contactUser));
  };

  return (
    <PageContainer>
      <ActionLayout
        action={
          <SubmitButton form={FORM_NAME} disabled={isSending}>
            {formatMessage(appMessages.submitFeedback)}
          </SubmitButton>
        }
      >
        <PageColumn>
          <H1 margin="0">{title}</H1>
          <Body1>{formatMessage(appMessages.feedbackParagraph)}</Body1>
          {about && <Body1>{formatMessage(about)}</Body1>}
          {/* Keep the text if the guest leaves the page, e.g. to join the ship's Wi-Fi. */}
          <AppForm
            form={FORM_NAME}
            initialValues={initialValues}
            enableReinitialize
            keepDirtyOnReinitialize
            destroyOnUnmount={false}
            isSubmittingAction={FEEDBACK_WAITING_IDENTIFIERS}
            onSubmit={submit}
          >
            <FormErrors key={submitCount} errors={errors} label={appMessages.problemWithFormSubmission} />
            <Field
              name="feedback"
              component={TextField}
              labeled
              multiline
              rows={7}
              normalize={limitFeedbackLength}
              label={toTitleCase(formatMessage(appMessages.feedbackText))}
            />
            {isAnonymous && (
              <section aria-labelledby="optional">
                <H3 component="h2" id="optional">
                  {formatMessage(appMessages.optional)}
                </H3>
                <FieldGrid>
                  <Field
                    name="name"
                    component={TextField}
                    labeled
                    displayMargin={false}
                    autoComplete="name"
                    label={formatMessage(appMessages.name)}
                  />
                  <Field
                    name="suite"
                    component={TextField}
                    labeled
                    displayMargin={false}
                    label={formatMessage(appMessages.stateroom)}
                  />
                </FieldGrid>
              </section>
            )}
            <Field name="contactUser" component={CheckboxField} label={formatMessage(appMessages.contactMe)} />
          </AppForm>
        </PageColumn>
      </ActionLayout>
    </PageContainer>
  );
}
