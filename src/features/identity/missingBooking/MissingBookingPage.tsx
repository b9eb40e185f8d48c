import { useDispatch } from "react-redux";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { ACTION_TYPES } from "#core/actionTypes";
import { FORM_NAMES } from "#core/formNames";
import { Field } from "#forms/Field";
import type { ErrorsByField } from "#forms/formState";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { TextField } from "#ui/fields/TextField";
import { AppForm } from "#ui/forms/AppForm";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { BackgroundPage } from "#ui/layout/BackgroundPage";
import { FormColumn } from "#ui/layout/columns";
import { PageContainer } from "#ui/layout/PageContainer";
import { PageHeading } from "#ui/text/PageHeading";
import { Body1 } from "#ui/text/Typography";
import { findMissingBookingAction } from "../actions";
import { BirthDateFields } from "../BirthDateFields";
import { FormActions } from "../FormActions";
import { validateBirthDate } from "../validateBirthDate";

type MissingBookingValues = Partial<Record<"bookingID" | "month" | "day" | "year", string>>;

const validateConnectBooking = ({ bookingID, ...birthDate }: MissingBookingValues): ErrorsByField => ({
  ...(!bookingID?.trim() && { bookingID: appMessages.enterBookingID }),
  ...validateBirthDate(birthDate),
});

const FIELD_IDS = { bookingID: "booking-id", month: "bday-month", day: "bday-day", year: "bday-year" };

/** Page where guests can search for a booking that is missing from their account. */
export function MissingBookingPage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.missingABooking), formatMessage(appMessages.myAccount));
  const dispatch = useDispatch();

  const focusFirstError = (errors: ErrorsByField) => {
    const [, firstInvalidFieldId] = Object.entries(FIELD_IDS).find(([name]) => errors[name]) ?? [];
    if (firstInvalidFieldId) document.getElementById(firstInvalidFieldId)?.focus();
  };
  return (
    <PageContainer>
      <BackgroundPage>
        <PageHeading title={<FormattedMessage {...appMessages.missingABooking} />} />
        <Body1 align="center" margin="0 0 1.5rem">
          <FormattedMessage {...appMessages.canTake24Hours} />{" "}
          <FormattedMessage {...appMessages.missingBookingFormInstructions} />
        </Body1>
        <AppForm<MissingBookingValues>
          form={FORM_NAMES.MISSING_BOOKING}
          isSubmittingAction={[ACTION_TYPES.FIND_MISSING_BOOKING, ACTION_TYPES.CONNECT_MISSING_BOOKING]}
          validate={validateConnectBooking}
          onSubmit={(values) => dispatch(findMissingBookingAction({ ...values, form: FORM_NAMES.MISSING_BOOKING }))}
          onSubmitFail={focusFirstError}
        >
          <FormColumn>
            <Field
              name="bookingID"
              id={FIELD_IDS.bookingID}
              component={TextField}
              label={<FormattedMessage {...appMessages.bookingID} />}
              autoCapitalize="characters"
              autoComplete="off"
            />
            <BirthDateFields idPrefix="bday-" />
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
