import { type SyntheticEvent, useEffect, useState } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { FEATURE_STATES } from "#core/states";
import { Field, type FieldMeta } from "#forms/Field";
import { formActions } from "#forms/formActions";
import { selectFormValues } from "#forms/formSelectors";
import { useFormState } from "#forms/useFormState";
import { useNamedForm } from "#forms/useNamedForm";
import type { RootState } from "#state/RootState";
import { FieldHelperText } from "#ui/fields/FieldHelperText";
import { PasswordField } from "#ui/fields/PasswordField";
import { TextField } from "#ui/fields/TextField";
import { StepForm } from "#ui/forms/StepForm";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { BirthDateFields } from "../BirthDateFields";
import { PasswordlessWidget } from "../passwordless/PasswordlessWidget";
import { useIsPasskeyAvailable } from "../passwordless/useIsPasskeyAvailable";
import { useIsPasswordOptional } from "../passwordless/useIsPasswordOptional";
import { usePasswordlessRegistration } from "../passwordless/usePasswordlessRegistration";
import { useErrorAfterSubmit } from "../useErrorAfterSubmit";
import { AlreadyRegisteredMessage } from "./AlreadyRegisteredMessage";
import { asyncValidateEmail } from "./asyncValidateEmail";
import type { RegistrationValues } from "./buildRegistrationBody";
import type { StepProps } from "./MultiStepFormPage";
import { selectRegistrationFidelioId } from "./selectors";
import { validateRegistration } from "./validateRegistration";

const FORM_NAME = FORM_NAMES.REGISTRATION;
const REGISTRATION_FIELD_USERNAME = "username";
const REGISTRATION_FIELD_PASSWORD = "password";
const REGISTRATION_FIELD_OWNID_DATA = "ownIdData";
/** Value of the password field's `autoComplete`, and also the field's id. */
const AUTOCOMPLETE_NEW_PASSWORD = "new-password";

interface Props extends StepProps {
  setOwnIdError: (error?: string) => void;
}

/** First step of the registration: email address, password and personal data. */
export function RegistrationAccountStep({ setOwnIdError, onSubmit, ...step }: Props) {
  const dispatch = useDispatch();
  const featureState = useFeatureState();
  const onboard = featureState === FEATURE_STATES.ON_SHIP_AUTH || featureState === FEATURE_STATES.ON_SHIP_UNAUTH;
  const hasScannedKeycard = !!useSelector(selectRegistrationFidelioId);
  const isPasswordOptional = useIsPasswordOptional();
  const isPasskeyAvailable = useIsPasskeyAvailable();
  const passwordlessRegistration = usePasswordlessRegistration(setOwnIdError);
  const { visibleError, onSubmitFail } = useErrorAfterSubmit(
    useFormState(FORM_NAME, ({ syncErrors }) => syncErrors._error),
  );
  // This can't be an `AppForm`, because `StepForm` renders the form element.
  const { provide, handleSubmit, error, ...named } = useNamedForm<RegistrationValues>({
    form: FORM_NAME,
    destroyOnUnmount: false,
    props: { onboard, isPasswordOptional, hasScannedKeycard },
    validate: validateRegistration,
    asyncValidate: asyncValidateEmail,
    asyncChangeFields: [REGISTRATION_FIELD_USERNAME],
    asyncBlurFields: [REGISTRATION_FIELD_USERNAME],
    onSubmit,
    onSubmitFail,
  });

  const { getState } = useStore<RootState>();
  useEffect(() => {
    // The error message takes focus away from the empty email field. Don't report the email address as missing before
    // the guest has entered anything.
    const { username }: RegistrationValues = selectFormValues(getState(), FORM_NAME);
    if (error && !username) dispatch(formActions.untouch(FORM_NAME, REGISTRATION_FIELD_USERNAME));
  }, [error, dispatch, getState]);

  // Ask for a new password or passkey each time this step opens.
  useEffect(() => {
    const fields = [REGISTRATION_FIELD_PASSWORD, REGISTRATION_FIELD_OWNID_DATA];
    dispatch(formActions.clearFields(FORM_NAME, fields, { keepSubmitErrors: true }));
  }, [dispatch]);

  /** Whether the app is waiting for the server to check the email address before it submits the step. */
  const [isCheckingEmail, setIsCheckingEmail] = useState(false);
  const submit = async (event: SyntheticEvent) => {
    setIsCheckingEmail(true);
    const errors = await handleSubmit(event);
    setIsCheckingEmail(false);
    return errors;
  };

  return (
    <>
      <LoadingOverlay display={isCheckingEmail} />
      {provide(
        <StepForm {...named} {...step} handleSubmit={submit} error={error ?? visibleError}>
          <Field
            name={REGISTRATION_FIELD_USERNAME}
            id={REGISTRATION_FIELD_USERNAME}
            component={TextField}
            type="email"
            autoComplete="email"
            autoCapitalize="none"
            autoFocus
            label={<FormattedMessage {...appMessages.email} />}
            helperText={UsernameHelperText}
            // Typing can replace the check that a submission is waiting for. Such a submission never ends, so hide the
            // overlay here.
            onChange={() => setIsCheckingEmail(false)}
          />
          {isPasskeyAvailable && (
            <div id="ownid-widget-register">
              <PasswordlessWidget
                type="register"
                loginIdField={REGISTRATION_FIELD_USERNAME}
                onRegister={passwordlessRegistration.onRegister}
                onError={passwordlessRegistration.onError}
              />
            </div>
          )}
          <PasswordField
            name={REGISTRATION_FIELD_PASSWORD}
            id={AUTOCOMPLETE_NEW_PASSWORD}
            autoComplete={AUTOCOMPLETE_NEW_PASSWORD}
            showHidePassword
            showRequirements
          />
          {!hasScannedKeycard && (
            <>
              <Field
                name="firstName"
                id="firstName"
                component={TextField}
                autoComplete="given-name"
                label={<FormattedMessage {...appMessages.legalFirst} />}
              />
              <Field
                name="lastName"
                id="lastName"
                component={TextField}
                autoComplete="family-name"
                label={<FormattedMessage {...appMessages.legalLast} />}
              />
              <BirthDateFields />
            </>
          )}
          {onboard && (
            <Field
              name="cabinNumber"
              id="cabinNumber"
              component={TextField}
              autoComplete="off"
              label={<FormattedMessage {...appMessages.stateroom} />}
            />
          )}
        </StepForm>,
      )}
    </>
  );
}

const isAlreadyRegisteredError = (error: unknown) => typeof error === "object" && error !== null && "verified" in error;

const UsernameHelperText = (meta: FieldMeta) =>
  isAlreadyRegisteredError(meta.error) ? <AlreadyRegisteredMessage form={FORM_NAME} /> : <FieldHelperText {...meta} />;
