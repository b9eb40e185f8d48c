import type { ReactNode } from "react";
import { useDispatch } from "react-redux";
import { useNavigate } from "react-router";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { NETWORK_STATES } from "#core/states";
import { WAITING_FOR } from "#core/waitingFor";
import { Field, type FieldRenderProps } from "#forms/Field";
import { selectNetworkState } from "#state/selectors/app";
import { OptionLabel } from "#ui/fields/OptionLabel";
import { RadioButton } from "#ui/fields/RadioButton";
import { RadioGroupField } from "#ui/fields/RadioGroupField";
import { AppForm } from "#ui/forms/AppForm";
import { useSelectorWhenNetworkKnown } from "#ui/hooks/useSelectorWhenNetworkKnown";
import { Body1 } from "#ui/text/Typography";
import { chooseResetOption } from "../actions";
import { PasswordRecoveryActions, PasswordRecoveryLayout } from "./PasswordRecoveryLayout";
import { RESET_OPTIONS } from "./resetOptions";

interface ResetOption {
  /** One of `RESET_OPTIONS`. */
  value: number;
  label: ReactNode;
}

/** Page where the guest chooses one of up to three ways to reset the password. */
export function ResetOptionsPage() {
  const dispatch = useDispatch();
  const navigate = useNavigate();
  const isOnShip = useSelectorWhenNetworkKnown(selectNetworkState) === NETWORK_STATES.SHIP;
  const emailLabel = (
    <>
      <FormattedMessage {...appMessages.emailInstructions} />{" "}
      <Body1 component="span" color="error">
        <FormattedMessage {...appMessages.internetRequired} />
      </Body1>
    </>
  );
  const options: ResetOption[] = [
    { value: RESET_OPTIONS.EMAIL, label: emailLabel },
    { value: RESET_OPTIONS.SECURITY_QUESTIONS, label: <FormattedMessage {...appMessages.resetWithQuestions} /> },
    ...(isOnShip ? [{ value: RESET_OPTIONS.CODE, label: <FormattedMessage {...appMessages.resetWithCode} /> }] : []),
  ];
  return (
    <PasswordRecoveryLayout
      pageTitle={appMessages.resetOptions}
      title={appMessages.forgotPasswordTitle}
      subtitle={appMessages.forgotPasswordSubtitle}
    >
      <AppForm<{ resetOptions: number | string }>
        form={FORM_NAMES.PASSWORD_RESET_OPTIONS}
        initialValues={{ resetOptions: RESET_OPTIONS.EMAIL }}
        isSubmittingAction={WAITING_FOR.SEND_RESET_PREFERENCES}
        onSubmit={({ resetOptions }) =>
          Number(resetOptions) === RESET_OPTIONS.CODE
            ? navigate("/forgotPassword/resetCode")
            : dispatch(chooseResetOption(resetOptions))
        }
      >
        <Field name="resetOptions" component={ResetOptionRadios} options={options} />
        <PasswordRecoveryActions />
      </AppForm>
    </PasswordRecoveryLayout>
  );
}

function ResetOptionRadios({ input, options }: FieldRenderProps & { options: ResetOption[] }) {
  return (
    <RadioGroupField
      aria-label={appMessages.forgotPasswordTitle.defaultMessage}
      name={input.name}
      value={String(input.value)}
      onChange={input.onChange}
      style={{ gap: "0.75rem" }}
    >
      {options.map(({ value, label }) => (
        <OptionLabel key={value} alignItems="start" control={<RadioButton value={String(value)} />}>
          <Body1 component="span">{label}</Body1>
        </OptionLabel>
      ))}
    </RadioGroupField>
  );
}
