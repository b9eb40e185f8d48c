import styled from "@emotion/styled";
import { useDispatch, useSelector } from "react-redux";
import { Navigate } from "react-router";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { ACTION_TYPES } from "#core/actionTypes";
import { FORM_NAMES } from "#core/formNames";
import { NETWORK_STATES } from "#core/states";
import { joinNames } from "#core/text";
import { Field, type FieldRenderProps } from "#forms/Field";
import { selectNetworkState } from "#state/selectors/app";
import type { MissingBooking } from "#state/types/account";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { OptionLabel } from "#ui/fields/OptionLabel";
import { RadioButton } from "#ui/fields/RadioButton";
import { RadioGroupField } from "#ui/fields/RadioGroupField";
import { AppForm } from "#ui/forms/AppForm";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { BackgroundPage } from "#ui/layout/BackgroundPage";
import { PageContainer } from "#ui/layout/PageContainer";
import { PageHeading } from "#ui/text/PageHeading";
import { Body1, H3 } from "#ui/text/Typography";
import { connectMissingBooking } from "../actions";
import { selectMissingBookingResults } from "../selectors";

/** Page where guests select their own name from the people found on a booking. */
export function ConnectMissingBookingPage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.connectMyBooking), formatMessage(appMessages.myAccount));
  const results = useSelector(selectMissingBookingResults);
  // Without search results, the guest must search for the booking first.
  if (!results) return <Navigate to="/account/bookings/missing" replace />;
  return (
    <PageContainer>
      <BackgroundPage>{results.length ? <MatchingGuests people={results} /> : <NoMatchingGuests />}</BackgroundPage>
    </PageContainer>
  );
}

function NoMatchingGuests() {
  const isOnShip = useSelector(selectNetworkState) === NETWORK_STATES.SHIP;
  return (
    <>
      <PageHeading title={<FormattedMessage {...appMessages.noBookingIdMatch} />} />
      <Body1 align="center">
        <FormattedMessage {...(isOnShip ? appMessages.noBookingFoundOnShip : appMessages.noBookingFoundOffShip)} />
      </Body1>
    </>
  );
}

function MatchingGuests({ people }: { people: MissingBooking[] }) {
  const dispatch = useDispatch();
  const [first, ...others] = people;
  const instructions = others.length ? appMessages.multipleBookingOptionsFound : appMessages.singleBookingOptionFound;
  return (
    <>
      <PageHeading title={<FormattedMessage {...appMessages.pleaseVerify} />} />
      <Body1 align="center">
        <FormattedMessage {...instructions} />
      </Body1>
      <AppForm<{ user?: string }>
        form={FORM_NAMES.CONNECT_BOOKING}
        initialValues={{ user: first?.userID }}
        isSubmittingAction={[ACTION_TYPES.FIND_MISSING_BOOKING, ACTION_TYPES.CONNECT_MISSING_BOOKING]}
        onSubmit={({ user }) => {
          const selectedPerson = people.find(({ userID }) => userID === user);
          if (selectedPerson) dispatch(connectMissingBooking(selectedPerson));
        }}
      >
        <GuestSelection>
          {others.length === 0 && first && <H3 component="p">{joinNames(first)}</H3>}
          {others.length > 0 && <Field name="user" component={PeopleField} people={people} />}
          <SubmitButton>
            <FormattedMessage {...appMessages.thisIsMe} />
          </SubmitButton>
        </GuestSelection>
      </AppForm>
    </>
  );
}

const PeopleField = ({ input, people }: FieldRenderProps & { people: MissingBooking[] }) => (
  <RadioGroupField name={input.name} value={input.value as string} onChange={input.onChange}>
    {people.map((person) => (
      <OptionLabel key={person.userID} control={<RadioButton value={person.userID} />}>
        {joinNames(person)}
      </OptionLabel>
    ))}
  </RadioGroupField>
);

const GuestSelection = styled.div({ display: "grid", justifyItems: "center", gap: "1.5rem", marginTop: "1.5rem" });
