import styled from "@emotion/styled";
import { DateTime } from "luxon";
import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FLEET_CODE } from "#core/settings";
import { FEATURE_STATES, NETWORK_STATES } from "#core/states";
import { parseDateUtc } from "#core/time";
import { getSurveyUrl } from "#state/actions/account";
import type { RootState } from "#state/RootState";
import { cruiseHeaderInfo } from "#state/rules/bookings";
import { selectTollardId } from "#state/selectors/account";
import { selectNetworkState } from "#state/selectors/app";
import { selectUserFeatureState } from "#state/selectors/featureState";
import type { CruiseBooking } from "#state/shapes/account";
import { ButtonLink, OutsideButtonLink } from "#ui/buttons/ButtonLink";
import { CruiseHeaderCard } from "#ui/cards/CruiseHeaderCard";
import { useSettledSelector } from "#ui/hooks/useSettledSelector";

const SURVEY_DAYS = 11;
/** Of older voyages there are no statements. */
const FIRST_STATEMENTS = DateTime.utc(2012, 1, 1);

const selectHasPastStatements = (state: RootState) =>
  FLEET_CODE !== "LKQ" && selectUserFeatureState(state) === FEATURE_STATES.AUTHENTICATED;

/** A voyage that is over: asks how it was, and leads to its statement. */
export function PastCruiseCard({ booking }: { booking: CruiseBooking }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { bookingNumber, disembarkationDate, voyageName, voyageId } = booking;
  const { cruiseInterval, date, shipName } = cruiseHeaderInfo(booking);
  const tollardId = useSelector(selectTollardId);
  const surveyUrl = useSelector((state: RootState) =>
    state.app.featureFlags.SURVEY ? state.account.surveys[bookingNumber] : undefined,
  );
  const hasPastStatements = useSettledSelector(selectHasPastStatements);

  // After a reload the card is there before the network is known.
  const isAshore = useSelector(selectNetworkState) === NETWORK_STATES.CLOUD;
  // biome-ignore lint/correctness/useExhaustiveDependencies: asks once, when it can
  useEffect(() => {
    const isRecent = cruiseInterval.end && cruiseInterval.end > DateTime.utc().minus({ days: SURVEY_DAYS });
    if (isAshore && isRecent) dispatch(getSurveyUrl(tollardId ?? "", voyageId ?? "", bookingNumber));
  }, [isAshore]);

  const labelled = (text: string) => ({ "aria-label": [text, shipName, date].join(", "), children: text });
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
          <OutsideButtonLink
            kind="PRIMARY_CTA"
            href={surveyUrl}
            target="_system"
            rel="noopener noreferrer"
            {...labelled(formatMessage(appMessages.surveyButtonText))}
          />
        )}
        {hasPastStatements && parseDateUtc(disembarkationDate) > FIRST_STATEMENTS && (
          <ButtonLink
            kind="secondary_text"
            to="/account/statement/"
            {...labelled(formatMessage(appMessages.pastStatementButtonText))}
          />
        )}
      </Actions>
    </CruiseHeaderCard>
  );
}

const Actions = styled.div({ display: "flex", flexDirection: "column", alignItems: "center" });
