import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FEATURE_STATES } from "#core/states";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { PageHeading } from "#ui/text/PageHeading";

const { AUTHENTICATED, PRE_BOARDING, UNAUTHENTICATED, NO_NETWORK_AUTH } = FEATURE_STATES;

/**
 * Header of the deck plans. It explains the star in the list of ships: the star marks the ship of the guest's next
 * voyage or, on board, the current ship.
 */
export function DeckPlansHeader() {
  const { formatMessage } = useIntl();
  const featureState = useFeatureState();
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const getStarLegend = () => {
    if (featureState === PRE_BOARDING || (featureState === AUTHENTICATED && isPreCruise)) {
      return ` ${formatMessage(appMessages.selectDeckPlanShipStarUpcoming)}`;
    }
    const hasNoShip = [AUTHENTICATED, UNAUTHENTICATED, NO_NETWORK_AUTH].some((state) => state === featureState);
    return hasNoShip ? "" : ` ${formatMessage(appMessages.selectDeckPlanShipStarCurrent)}`;
  };
  return (
    <PageHeading
      title={formatMessage(appMessages.deckPlans)}
      margin={false}
      subtitle={formatMessage(appMessages.selectDeckPlanDescription) + getStarLegend()}
    />
  );
}
