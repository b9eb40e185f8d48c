import { useDispatch, useSelector } from "react-redux";
import { Link as RouterLink } from "react-router";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { WAITING_FOR } from "#core/waitingFor";
import { Field } from "#forms/Field";
import { useFormState } from "#forms/useFormState";
import { useNamedForm } from "#forms/useNamedForm";
import { PrivacyPolicyLink } from "#ui/content/PrivacyPolicyLink";
import { CheckboxField } from "#ui/fields/CheckboxField";
import { MaskablePasswordInput } from "#ui/fields/MaskablePasswordInput";
import { countryOptions } from "#ui/fields/options/countryOptions";
import { placeholder } from "#ui/fields/options/SelectOption";
import { SelectField } from "#ui/fields/SelectField";
import { TextField } from "#ui/fields/TextField";
import { StepForm } from "#ui/forms/StepForm";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { Link } from "#ui/text/Typography";
import { getSecretQuestionsAction } from "../actions";
import { useErrorAfterSubmit } from "../useErrorAfterSubmit";
import type { RegistrationValues } from "./buildRegistrationBody";
import type { StepProps } from "./MultiStepFormPage";
import { selectRegistrationFidelioId, selectSecretQuestionOptions } from "./selectors";
import { validateRegistrationFinalStep } from "./validateRegistration";

const FORM_NAME = FORM_NAMES.REGISTRATION;
const REGISTRATION_REQUESTS = [WAITING_FOR.REGISTER_USER, WAITING_FOR.REGISTER_USER_MULTI_AUTH];

/** Last step of the registration: country, postal code, two security questions and the terms of use. */
export function RegistrationFinalStep({ onSubmit, ...step }: StepProps) {
  const { formatMessage } = useIntl();
  const hasScannedKeycard = !!useSelector(selectRegistrationFidelioId);
  const isRegistering = useIsWaitingFor(REGISTRATION_REQUESTS);
  const questions = useSelector(selectSecretQuestionOptions);
  const firstQuestionCode = useFormState(FORM_NAME, ({ values }) => values.secretQuestionCode);
  const secondQuestionCode = useFormState(FORM_NAME, ({ values }) => values.secretQuestion2Code);
  const dispatch = useDispatch();
  const { visibleError, onSubmitFail } = useErrorAfterSubmit(
    useFormState(FORM_NAME, ({ syncErrors }) => syncErrors._error),
  );
  const { provide, error, ...named } = useNamedForm<RegistrationValues>({
    form: FORM_NAME,
    destroyOnUnmount: false,
    props: { hasScannedKeycard },
    validate: validateRegistrationFinalStep,
    onSubmit,
    onSubmitFail: () => {
      onSubmitFail();
      // The security questions couldn't be loaded. Try again, because guests can't register without them.
      if (!questions.length) dispatch(getSecretQuestionsAction());
    },
  });

  const securityQuestions = [
    { number: 1, question: "secretQuestionCode", answer: "secretAnswer", other: secondQuestionCode },
    { number: 2, question: "secretQuestion2Code", answer: "secretAnswer2", other: firstQuestionCode },
  ];
  return (
    <>
      <LoadingOverlay display={isRegistering} />
      {provide(
        <StepForm {...named} {...step} error={error ?? visibleError} finalButtonLabel={appMessages.register}>
          {!hasScannedKeycard && (
            <>
              <Field
                name="countryCode"
                id="countryCode"
                component={SelectField}
                autoComplete="country"
                autoFocus
                label={formatMessage(appMessages.countryOfResidence)}
                options={countryOptions()}
              />
              <Field
                name="postalCode"
                id="postalCode"
                component={TextField}
                autoComplete="postal-code"
                label={<FormattedMessage {...appMessages.zip} />}
              />
            </>
          )}
          {securityQuestions.map(({ number, question, answer, other }) => (
            <div key={number}>
              <Field
                name={question}
                id={question}
                component={SelectField}
                label={formatMessage(appMessages.securityQuestion, { number })}
                options={[
                  placeholder(formatMessage(appMessages.selectSecurityQuestion)),
                  ...questions.filter(({ value }) => value !== other),
                ]}
              />
              <Field
                name={answer}
                id={answer}
                component={MaskablePasswordInput}
                autoComplete="off"
                showHidePassword
                label={<FormattedMessage {...appMessages.securityAnswer} values={{ number }} />}
              />
            </div>
          ))}
          <Field
            name="marketingOptIn"
            component={CheckboxField}
            alignItems="start"
            label={
              <FormattedMessage
                {...appMessages.marketingOptIn}
                values={{
                  brand: formatMessage(appMessages.brand),
                  privacyPolicyLink: <PrivacyPolicyLink key="policy" />,
                }}
              />
            }
          />
          <Field
            name="termsOfUse"
            component={CheckboxField}
            label={
              <FormattedMessage
                {...appMessages.agreeToTOU}
                values={{
                  termsOfUseLink: (
                    <Link key="terms" component={RouterLink} to="/termsOfUse">
                      <FormattedMessage {...appMessages.termsOfUse} />
                    </Link>
                  ),
                }}
              />
            }
          />
        </StepForm>,
      )}
    </>
  );
}
