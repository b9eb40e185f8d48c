import { useState } from "react";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { ACTION_TYPES } from "#core/actionTypes";
import { FORM_NAMES } from "#core/formNames";
import { Field } from "#forms/Field";
import type { ErrorsByField } from "#forms/formState";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { AppForm } from "#ui/forms/AppForm";
import { TextField } from "#ui/forms/TextField";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { usePatientDispatch } from "#ui/hooks/usePatientDispatch";
import { BackgroundPage } from "#ui/layout/BackgroundPage";
import { FormColumn } from "#ui/layout/columns";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { PageContainer } from "#ui/layout/PageContainer";
import { PageHeading } from "#ui/text/PageHeading";
import { Body1 } from "#ui/text/Typography";
import { findMissingBookingAction } from "../actions";
import { birthDateErrors } from "../birthDateErrors";
import { BirthDateFields } from "../components/BirthDateFields";
import { FormActions } from "../components/FormActions";

type Values = Partial<Record<"bookingID" | "month" | "day" | "year", string>>;

const validateConnectBooking = ({ bookingID, ...birthDate }: Values): ErrorsByField => ({
  ...(!bookingID?.trim() && { bookingID: appMessages.enterBookingID }),
  ...birthDateErrors(birthDate),
});

const FIELD_IDS = { bookingID: "booking-id", month: "bday-month", day: "bday-day", year: "bday-year" };

/** A signed-in guest looks for a booking that the account doesn't show. */
export function MissingBookingPage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.missingABooking), formatMessage(appMessages.myAccount));
  const { send, isHeldBack } = usePatientDispatch(ACTION_TYPES.FIND_MISSING_BOOKING);
  const [hasFailed, setHasFailed] = useState(false);

  const refuse = (errors: ErrorsByField) => {
    setHasFailed(true);
    const first = Object.entries(FIELD_IDS).find(([name]) => errors[name]);
    if (first) document.getElementById(first[1])?.focus();
  };
  return (
    <PageContainer>
      <LoadingOverlay display={isHeldBack} />
      <BackgroundPage>
        <PageHeading title={<FormattedMessage {...appMessages.missingABooking} />} />
        <Body1 align="center" margin="0 0 1.5rem">
          <FormattedMessage {...appMessages.canTake24Hours} />{" "}
          <FormattedMessage {...appMessages.missingBookingFormInstructions} />
        </Body1>
        <AppForm<Values>
          form={FORM_NAMES.MISSING_BOOKING}
          isSubmittingAction={[ACTION_TYPES.FIND_MISSING_BOOKING, ACTION_TYPES.CONNECT_MISSING_BOOKING]}
          validate={validateConnectBooking}
          onSubmit={(values) => send(findMissingBookingAction({ ...values, form: FORM_NAMES.MISSING_BOOKING }))}
          onSubmitFail={refuse}
        >
          <FormColumn>
            <Field
              name="bookingID"
              id={FIELD_IDS.bookingID}
              component={TextField}
              label={<FormattedMessage {...appMessages.bookingID} />}
              autoCapitalize="characters"
              autoComplete="off"
              aria-invalid={hasFailed}
            />
            <BirthDateFields idPrefix="bday-" aria-invalid={hasFailed} />
            <FormActions>
              <SubmitButton>
                <FormattedMessage {...appMessages.findMyBooking} />
              </SubmitButton>
            </FormActions>
          </FormColumn>
        </AppForm>
      </BackgroundPage>
    </PageContainer>
  );
}
