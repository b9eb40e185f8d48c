import styled from "@emotion/styled";
import { type Ref, useEffect, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { Field } from "#forms/Field";
import { formActions } from "#forms/formActions";
import { useFormState } from "#forms/useFormState";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { CheckboxField } from "#ui/fields/CheckboxField";
import { Dropdown } from "#ui/fields/Dropdown";
import { AppForm } from "#ui/forms/AppForm";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { AboutIcon } from "#ui/icons/AboutIcon";
import { Divider } from "#ui/layout/boxes";
import { LAYERS } from "#ui/styles/layers";
import { Body3, H1, H3 } from "#ui/text/Typography";
import { InteractiveTooltip } from "#ui/tooltips/InteractiveTooltip";
import { createWaitlistReservationAction, startWaitlistSubmission } from "../actions";
import { selectVirtualQueueEventId } from "./selectors";
import { validateWaitlistForm, type WaitlistFormValues } from "./validateWaitlistForm";
import { WaitlistGuestSelection } from "./WaitlistGuestSelection";
import { TABLE_PREFERENCES } from "./waitlistRules";

const FORM = FORM_NAMES.WAITLIST;
/** The request to join the waitlist, and the one for the party's position on it. */
const SUBMIT_REQUESTS = [createWaitlistReservationAction.type, startWaitlistSubmission.type];

/** Form for joining the waitlist, where the guest chooses the party and the kind of table. */
export function WaitlistForm({ restaurantKey }: { restaurantKey?: string }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const eventId = useSelector(selectVirtualQueueEventId);
  // `valid` ignores errors from the server, so the guest can try again after a rejected or failed request.
  const isFormValid = useFormState(FORM, ({ valid }) => valid);
  const isSubmitting = useIsWaitingFor(SUBMIT_REQUESTS);

  const tablePreferenceRef = useRef<HTMLDivElement>(null);

  useEffect(() => {
    dispatch(formActions.clearSubmitErrors(FORM));
    dispatch(formActions.reset(FORM));
  }, [dispatch]);

  const submit = ({ selectedGuests = {}, tablePreference, adaTable = false }: WaitlistFormValues) => {
    if (!restaurantKey) {
      console.error("Restaurant key is required for waitlist submission");
      return;
    }
    if (!eventId) {
      console.error("Event ID is required for waitlist submission");
      const error = { message: formatMessage(appMessages.tryAgainLater) };
      dispatch(formActions.stopSubmit(FORM, { _error: error }));
      return;
    }
    dispatch(
      startWaitlistSubmission({ restaurantKey, selectedGuests, tablePreference, adaTable, form: FORM, eventId }),
    );
  };

  return (
    <div>
      <H1 margin="0">{formatMessage(appMessages.waitlistPageTitle)}</H1>
      <Body3 margin="0.25rem 0 1rem">
        <RequiredStar /> {formatMessage(appMessages.waitlistRequiredFieldIndicator)}
      </Body3>
      <Divider />
      <Form form={FORM} validate={validateWaitlistForm} onSubmit={submit}>
        <WaitlistGuestSelection nextField={tablePreferenceRef} />
        <Divider />
        <TableSelection preferenceRef={tablePreferenceRef} />
        <Footer>
          <SubmitButton disabled={!isFormValid || isSubmitting}>
            {formatMessage(appMessages.waitlistSubmitButton)}
          </SubmitButton>
        </Footer>
      </Form>
    </div>
  );
}

function TableSelection({ preferenceRef }: { preferenceRef: Ref<HTMLDivElement> }) {
  const { formatMessage } = useIntl();
  return (
    <section>
      <H3 component="h2" margin="0">
        {formatMessage(appMessages.waitlistTableSelectionsHeader)}
      </H3>
      <Preference ref={preferenceRef}>
        <Field
          name="tablePreference"
          component={Dropdown}
          label={
            <>
              <RequiredStar /> {formatMessage(appMessages.waitlistTablePreferenceLabel)}
            </>
          }
          options={[
            { value: "", label: formatMessage(appMessages.waitlistTablePreferencePlaceholder) },
            ...TABLE_PREFERENCES.map(({ value, label, description }) => ({
              value,
              label: formatMessage(label),
              description: formatMessage(description),
            })),
          ]}
        />
      </Preference>
      <AccessibleTableOption>
        <Field name="adaTable" component={CheckboxField} label={formatMessage(appMessages.waitlistAdaTableLabel)} />
        <InteractiveTooltip
          title={formatMessage(appMessages.waitlistAdaTableTooltip)}
          aria-label="More information about accessible tables"
        >
          <AboutIcon width="20" height="20" />
        </InteractiveTooltip>
      </AccessibleTableOption>
    </section>
  );
}

const RequiredStar = () => <span style={{ color: brandTheme.errorColor }}>*</span>;

const Form = styled(AppForm<WaitlistFormValues>)({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  gap: "1.25rem",
});

const Preference = styled.div({ scrollMarginTop: "100px" });

const AccessibleTableOption = styled.div({ display: "flex", alignItems: "center", justifyContent: "space-between" });

/** Footer that stays visible while the guest scrolls through the form. It covers open tooltips. */
const Footer = styled.div({
  position: "sticky",
  bottom: 0,
  zIndex: LAYERS.tooltip + 100,
  display: "grid",
  justifyItems: "center",
  padding: "0.75rem 0",
  background: brandTheme.white,
  // The open list of table preferences must cover the footer.
  "form:has([role=listbox]) > &": { zIndex: "auto" },
  [`@media ${brandTheme.devices.tablet}`]: { position: "static" },
});
