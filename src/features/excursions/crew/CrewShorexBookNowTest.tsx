import { useMemo } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { Field, type FieldRenderProps } from "#forms/Field";
import { departureTimeText } from "#state/rules/departures";
import { Button } from "#ui/buttons/Button";
import { TimeDropdown } from "#ui/fields/TimeDropdown";
import { AppForm } from "#ui/forms/AppForm";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { useRouteExcursion } from "../useRouteExcursion";

interface DepartureTimeValues {
  departureTimeIndex: number | string;
}

/** Test page where the crew can try out the field for the departure time. It doesn't book anything. */
export function CrewShorexBookNowTest() {
  const intl = useIntl();
  const { formatMessage } = intl;
  const excursion = useRouteExcursion();
  const times = excursion?.excursionDepartures.map(departureTimeText(intl)) ?? [];
  const ownTimeIndex = excursion ? times.indexOf(departureTimeText(intl)(excursion.departure)) : 0;
  const departureTimeIndex = Math.max(ownTimeIndex, 0);
  return (
    <PageContainer>
      <PageColumn>
        <AppForm<DepartureTimeValues>
          form={FORM_NAMES.CREW_BOOK_NOW}
          initialValues={useMemo(() => ({ departureTimeIndex }), [departureTimeIndex])}
          onSubmit={(values) => window.alert(JSON.stringify(values, null, 2))}
        >
          <Field
            name="departureTimeIndex"
            component={TimeField}
            times={times}
            label={formatMessage(appMessages.departureTime, { number: times.length })}
          />
          <Button kind="TERTIARY_CTA" type="submit">
            {formatMessage(appMessages.confirm)}
          </Button>
        </AppForm>
      </PageColumn>
    </PageContainer>
  );
}

const TimeField = ({ input, times, label }: FieldRenderProps & { times: readonly string[]; label: string }) => (
  <TimeDropdown times={times} label={label} selectedIndex={Number(input.value)} onChange={input.onChange} />
);
