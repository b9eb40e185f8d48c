import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Link, useLocation } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { buildComponentName } from "#analytics/buildComponentName";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { NETWORK_STATES } from "#core/states";
import { titleAttributes } from "#core/text";
import { routerReplace } from "#state/actions/router";
import { selectNetworkState } from "#state/selectors/app";
import { selectIsOnVoyage } from "#state/selectors/featureState";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useSelectorWhenNetworkKnown } from "#ui/hooks/useSelectorWhenNetworkKnown";
import { DeckIcon } from "#ui/icons/DeckIcon";
import { PageColumn } from "#ui/layout/PageColumn";
import { VenueHours } from "#ui/planner/VenueHours";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";
import { Body2 } from "#ui/text/Typography";

/** Page with the opening hours of the ship's venues on the selected day. */
export function HoursPage() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const title = formatMessage(appMessages.hoursForDiningAndDrinks);
  usePageTitle(title);
  const isOnCruise = useSelectorWhenNetworkKnown(selectIsOnVoyage);
  // Wait until the network is known. Otherwise, guests who open the app on this page would always be redirected.
  const isNetworkPending = (useSelector(selectNetworkState) ?? NETWORK_STATES.PENDING) === NETWORK_STATES.PENDING;
  useEffect(() => {
    if (!isOnCruise && !isNetworkPending) dispatch(routerReplace("/events"));
  }, [dispatch, isOnCruise, isNetworkPending]);
  if (!isOnCruise) return null;
  return (
    <PageColumn>
      <HiddenPageHeading>{title}</HiddenPageHeading>
      <VenueHours renderDeck={(deckNumber) => <DeckLink deckNumber={deckNumber} />} />
    </PageColumn>
  );
}

function DeckLink({ deckNumber }: { deckNumber: string | number }) {
  const { formatMessage } = useIntl();
  const { trackLinkClick } = useAdobeAnalytics();
  const { name: page } = getAnalyticsPageInfo(useLocation().pathname);
  const text = formatMessage(appMessages.deck, { deckNumber });
  const address = `/deckplans?deck=${deckNumber}`;
  const trackDeckClick = () => {
    const ctaLabel = "Deck Plans";
    const component = { name: buildComponentName(page, ctaLabel) };
    trackLinkClick(ctaLabel, address, page, { component, ctaLabel, deck: deckNumber });
  };
  return (
    <Body2 style={{ display: "flex", alignItems: "center", gap: "0.25rem" }}>
      <DeckIcon width="20" height="20" />
      {Number.isInteger(Number(deckNumber)) ? (
        <Link
          to={address}
          onClick={trackDeckClick}
          {...titleAttributes(formatMessage(appMessages.viewItem, { item: text }))}
        >
          {text}
        </Link>
      ) : (
        text
      )}
    </Body2>
  );
}
