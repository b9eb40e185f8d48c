import styled from "@emotion/styled";
import { useDispatch } from "react-redux";
import { Navigate, useLocation } from "react-router";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { WAITING_FOR } from "#core/waitingFor";
import { Field } from "#forms/Field";
import type { ErrorsByField } from "#forms/formState";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { TextField } from "#ui/fields/TextField";
import { AppForm } from "#ui/forms/AppForm";
import { LabelValue } from "#ui/text/LabelValue";
import { loginSimple } from "../actions";
import { BirthDateFields } from "../BirthDateFields";
import { FormActions } from "../FormActions";
import { validateBirthDate } from "../validateBirthDate";

const FORM_NAME = FORM_NAMES.SIMPLE_LOGIN_VERIFY_DETAILS;

const KEYCARD_VERIFY_INITIAL_VALUES = {
  guestName: "",
  resBoardCC: "",
  day: "",
  month: "",
  year: "",
  cabinNumber: "",
};
type KeycardVerifyValues = typeof KEYCARD_VERIFY_INITIAL_VALUES;

const validateKeycardVerifyDetails = ({ cabinNumber, ...birthDate }: KeycardVerifyValues): ErrorsByField => ({
  ...validateBirthDate(birthDate),
  ...(!cabinNumber && { cabinNumber: appMessages.stateroomValidation }),
});

/** Second step of the key card login: the guest enters the cabin number and date of birth. */
export function KeycardVerifyStep() {
  const dispatch = useDispatch();
  const { search, state } = useLocation();
  const { scan } = (state ?? {}) as { scan?: Partial<KeycardVerifyValues> };
  // Read the card's code from the location state. After a reload, the form no longer contains it, because secrets in
  // forms aren't stored.
  const key = scan?.resBoardCC;
  if (!key) return <Navigate to={{ pathname: "/login/simple/scan", search }} state={state} replace />;
  return (
    <AppForm<KeycardVerifyValues>
      form={FORM_NAME}
      initialValues={{ ...KEYCARD_VERIFY_INITIAL_VALUES, ...scan }}
      isSubmittingAction={WAITING_FOR.LOGIN}
      validate={validateKeycardVerifyDetails}
      onSubmit={({ cabinNumber, year, month, day }) =>
        dispatch(loginSimple({ form: FORM_NAME, key, secret: `${cabinNumber.trim()}:${year}-${month}-${day}` }))
      }
    >
      <CardholderName>
        <LabelValue label={<FormattedMessage {...appMessages.guestName} />} value={scan?.guestName} />
      </CardholderName>
      <BirthDateFields />
      <Field
        name="cabinNumber"
        id="cabinNumber"
        component={TextField}
        autoComplete="off"
        label={<FormattedMessage {...appMessages.stateroom} />}
      />
      <FormActions>
        <SubmitButton>
          <FormattedMessage {...appMessages.logIn} />
        </SubmitButton>
      </FormActions>
    </AppForm>
  );
}

const CardholderName = styled.div({ margin: "0 0 1rem" });
