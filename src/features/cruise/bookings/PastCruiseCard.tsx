import styled from "@emotion/styled";
import { DateTime } from "luxon";
import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FLEET_CODE } from "#core/settings";
import { FEATURE_STATES, NETWORK_STATES } from "#core/states";
import { getSurveyUrl } from "#state/actions/account";
import type { RootState } from "#state/RootState";
import { cruiseHeaderInfo } from "#state/rules/bookings";
import { selectTollardId } from "#state/selectors/account";
import { selectNetworkState } from "#state/selectors/app";
import { selectUserFeatureState } from "#state/selectors/featureState";
import type { CruiseBooking } from "#state/types/account";
import { ButtonLink, ExternalButtonLink } from "#ui/buttons/ButtonLink";
import { useSelectorWhenNetworkKnown } from "#ui/hooks/useSelectorWhenNetworkKnown";
import { CruiseHeaderCard } from "./CruiseHeaderCard";

const SURVEY_PERIOD_DAYS = 11;
/** Statements aren't available for older voyages. */
const EARLIEST_STATEMENT_DATE = DateTime.utc(2012, 1, 1);

const selectCanViewPastStatements = (state: RootState) =>
  FLEET_CODE !== "LKQ" && selectUserFeatureState(state) === FEATURE_STATES.AUTHENTICATED;

/** Card for a past voyage, with links to its survey and its statement. */
export function PastCruiseCard({ booking }: { booking: CruiseBooking }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { bookingNumber, voyageName, voyageId } = booking;
  const { cruiseInterval, date, shipName } = cruiseHeaderInfo(booking);
  const hasStatement = !!cruiseInterval.end && cruiseInterval.end.startOf("day") > EARLIEST_STATEMENT_DATE;
  const tollardId = useSelector(selectTollardId);
  const surveyUrl = useSelector((state: RootState) =>
    state.app.featureFlags.SURVEY ? state.account.surveys[bookingNumber] : undefined,
  );
  const canViewPastStatements = useSelectorWhenNetworkKnown(selectCanViewPastStatements);

  // After a reload, the card appears before the network has been detected.
  const isConnectedToCloud = useSelector(selectNetworkState) === NETWORK_STATES.CLOUD;
  // biome-ignore lint/correctness/useExhaustiveDependencies: run once, as soon as the cloud is reachable
  useEffect(() => {
    const hasEndedRecently =
      cruiseInterval.end && cruiseInterval.end > DateTime.utc().minus({ days: SURVEY_PERIOD_DAYS });
    if (isConnectedToCloud && hasEndedRecently) dispatch(getSurveyUrl(tollardId ?? "", voyageId ?? "", bookingNumber));
  }, [isConnectedToCloud]);

  const getLabelProps = (text: string) => ({ "aria-label": [text, shipName, date].join(", "), children: text });
  return (
    <CruiseHeaderCard
      bannerLabel={formatMessage(appMessages.pastCruise)}
      bannerType="TERTIARY"
      bookingNumber={formatMessage(appMessages.bookingNumberWithValue, { bookingNumber })}
      date={date}
      shipName={shipName}
      title={voyageName}
    >
      <Actions>
        {surveyUrl && (
          <ExternalButtonLink
            kind="PRIMARY_CTA"
            href={surveyUrl}
            target="_system"
            rel="noopener noreferrer"
            {...getLabelProps(formatMessage(appMessages.surveyButtonText))}
          />
        )}
        {canViewPastStatements && hasStatement && (
          <ButtonLink
            kind="secondary_text"
            to="/account/statement/"
            {...getLabelProps(formatMessage(appMessages.pastStatementButtonText))}
          />
        )}
      </Actions>
    </CruiseHeaderCard>
  );
}

const Actions = styled.div({ display: "flex", flexDirection: "column", alignItems: "center" });
