import { useDispatch } from "react-redux";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { isValidEmail } from "#core/fieldChecks";
import { FORM_NAMES } from "#core/formNames";
import { Field, type FieldRenderProps } from "#forms/Field";
import { formActions } from "#forms/formActions";
import { Button } from "#ui/buttons/Button";
import { keepFieldFocus } from "#ui/buttons/keepFieldFocus";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { TextField } from "#ui/fields/TextField";
import { AppForm } from "#ui/forms/AppForm";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { useGoBack } from "#ui/overlays/useGoBack";
import { Body1, H1 } from "#ui/text/Typography";
import { crewGuestPasswordReset } from "../actions";
import { FormActions } from "../FormActions";

const FORM_NAME = FORM_NAMES.CREW_GUEST_PASSWORD_RESET;
const CONFIRMATION_SECTION = "confirmation";

interface PasswordResetValues {
  email: string;
  confirmation: { resetCode: string };
}

/** Page where the crew can create a reset code for a guest who has forgotten their password. */
export function CrewGuestPasswordReset() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.guestPasswordResetPageTitle));
  const dispatch = useDispatch();
  const goBack = useGoBack();
  /** Removes the displayed code, which belongs to an earlier request. */
  const clearResetCode = () => dispatch(formActions.resetSection(FORM_NAME, CONFIRMATION_SECTION));
  return (
    <PageContainer>
      <PageColumn>
        <H1 margin="0" textTransform="capitalize">
          <FormattedMessage {...appMessages.guestPasswordResetPageTitle} />
        </H1>
        <Body1 margin="0">
          <FormattedMessage {...appMessages.guestPasswordResetPageBody} />
        </Body1>
        <AppForm<PasswordResetValues>
          form={FORM_NAME}
          initialValues={{ email: "", confirmation: { resetCode: "" } }}
          isSubmittingAction={crewGuestPasswordReset.type}
          validate={({ email }) => (isValidEmail(email) ? {} : { email: appMessages.incorrectEmail })}
          onSubmit={({ email }) => dispatch(crewGuestPasswordReset(email))}
        >
          <Field
            name="email"
            id="email"
            component={TextField}
            label={<FormattedMessage {...appMessages.email} />}
            autoComplete="email"
            autoCapitalize="none"
            inputMode="email"
            normalize={(typed) => String(typed).trim()}
            onChange={clearResetCode}
          />
          <Field name={`${CONFIRMATION_SECTION}.resetCode`} component={ResetCode} />
          <FormActions>
            <SubmitButton>
              <FormattedMessage {...appMessages.resetPassword} />
            </SubmitButton>
            <Button kind="SECONDARY_CTA" type="button" {...keepFieldFocus} onClick={goBack}>
              <FormattedMessage {...appMessages.goBack} />
            </Button>
          </FormActions>
        </AppForm>
      </PageColumn>
    </PageContainer>
  );
}

function ResetCode({ input }: FieldRenderProps) {
  const { formatMessage } = useIntl();
  if (!input.value) return null;
  return (
    <div role="status">
      <Body1 margin="1rem 0 0.5rem">
        <FormattedMessage
          {...appMessages.guestPasswordResetConfirmationReset}
          values={{ confirmationResetCode: <strong key="code">{String(input.value)}</strong> }}
        />
      </Body1>
      <Body1 margin="0">
        <FormattedMessage
          {...appMessages.guestPasswordResetConfirmationResetDesc}
          values={{ appName: formatMessage(appMessages.appName) }}
        />
      </Body1>
    </div>
  );
}
