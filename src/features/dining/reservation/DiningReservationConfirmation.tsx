import styled from "@emotion/styled";
import { useEffect, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Navigate, useLocation, useNavigate } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { buildComponentName } from "#analytics/buildComponentName";
import { attachProductsToLastPageView } from "#analytics/dataLayer";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { getDinnerTotal } from "#core/prices";
import { formatFullName } from "#core/text";
import { formatTime, parseIsoUtc } from "#core/time";
import { trackLinkClickAction } from "#state/actions/tracking";
import type { DiningSubmission } from "#state/RootState";
import { selectParty, selectPrecruiseParty } from "#state/selectors/account";
import { selectRestaurants } from "#state/selectors/cruise";
import type { Restaurant } from "#state/types/venues";
import { Button } from "#ui/buttons/Button";
import { BaseCard } from "#ui/cards/BaseCard";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { BulletList } from "#ui/lists/BulletList";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { LabelValue } from "#ui/text/LabelValue";
import { LabelValueList } from "#ui/text/LabelValueList";
import { Body1, H1, H3 } from "#ui/text/Typography";
import { RestaurantPlaceholderPage } from "../RestaurantPlaceholderPage";
import { selectIsDiningReservationPending } from "../selectors";

/** Location state of this page, which survives a reload. */
interface ConfirmationState {
  action?: DiningSubmission;
  response?: { reservationID?: string | number };
}
type Reservation = DiningSubmission & { isConfirmed: boolean };

const DINING_OVERVIEW_PATH = "/diningAndDrinks";

/** Page that opens after a reservation. It says whether the table is confirmed or only requested. */
export function DiningReservationConfirmation() {
  const { formatMessage } = useIntl();
  const { action = {}, response } = (useLocation().state ?? {}) as ConfirmationState;
  const restaurants = useSelector(selectRestaurants);
  const isSubmitting = useSelector(selectIsDiningReservationPending);
  const { restaurantKey, mealPeriod, date, time } = action;
  const restaurant = restaurants[restaurantKey ?? ""];
  usePageTitle(formatMessage(appMessages.reservationConfirmed), restaurant?.name);
  useTrackReservedProduct(restaurant, action.selectedGuests?.length);

  if (!response || !restaurantKey || !mealPeriod || !date || !time)
    return <Navigate to={DINING_OVERVIEW_PATH} replace />;
  if (!Object.keys(restaurants).length) return <RestaurantPlaceholderPage />;
  if (!restaurant) return <Navigate to={DINING_OVERVIEW_PATH} replace />;
  if (isSubmitting) return <LoadingOverlay display />;
  return <Confirmation restaurant={restaurant} reservation={{ ...action, isConfirmed: !!response.reservationID }} />;
}

/** Adds the reserved restaurant to the last page view in analytics, which was tracked without it. */
function useTrackReservedProduct(restaurant?: Restaurant, guestCount = 0) {
  const hasReportedProductRef = useRef(false);
  useEffect(() => {
    if (!restaurant || hasReportedProductRef.current) return;
    hasReportedProductRef.current = true;
    const { restaurantKey: productId, name: productName } = restaurant;
    attachProductsToLastPageView({ productId, productName, productType: "dining", numberOfGuest: guestCount || null });
  }, [restaurant, guestCount]);
}

interface Props {
  restaurant: Restaurant;
  reservation: Reservation;
}

function Confirmation({ restaurant, reservation }: Props) {
  const { formatMessage } = useIntl();
  const { isConfirmed, selectedGuests = [], mealPeriod, date, time } = reservation;
  const party = [...useSelector(selectParty), ...useSelector(selectPrecruiseParty)];
  const names = selectedGuests.flatMap((id) => {
    const member = party.find(({ userID }) => userID === id);
    return member ? [formatFullName(member)] : [];
  });
  const count = selectedGuests.length;
  const meal = restaurant.meals.find((candidate) => candidate.meal === mealPeriod?.toLowerCase());
  const price = meal?.isFixedPrice ? `$${getDinnerTotal(meal.pricing, count)}` : formatMessage(appMessages.aLaCarte);
  const details = [
    [appMessages.numberOfGuests, count],
    [appMessages.date, parseIsoUtc(date).toFormat("cccc, LLLL d, yyyy")],
    [appMessages.time, formatTime(parseIsoUtc(time))],
    [appMessages.location, restaurant.location || formatMessage(appMessages.noLocation)],
    [appMessages.price, price],
  ] as const;
  return (
    <PageContainer>
      <ActionLayout action={<ReserveMoreButton restaurant={restaurant} />}>
        <PageColumn>
          <div>
            <H3 component="p" margin="0">
              {restaurant.name}
            </H3>
            <H1 margin="0.25rem 0 0">
              {formatMessage(
                isConfirmed ? appMessages.yourBookingIsConfirmed : appMessages.yourReservationHasBeenRequested,
              )}
            </H1>
          </div>
          <DetailsCard>
            <LabelValueList>
              {details.map(([label, value]) => (
                <LabelValue key={label.id} label={formatMessage(label)} value={value} bold />
              ))}
            </LabelValueList>
          </DetailsCard>
          <div>
            <Body1>
              {formatMessage(isConfirmed ? appMessages.toCancelReservation : appMessages.toViewYourRequest)}
            </Body1>
            <Body1 margin="0.75rem 0 0">{formatMessage(appMessages.weLookForwardToServing)}</Body1>
          </div>
          <section>
            <H3 component="h2">
              {isConfirmed
                ? formatMessage(appMessages.confirmedGuests)
                : formatMessage(appMessages.requestedGuests, { count })}
            </H3>
            <BulletList>
              {names.map((name) => (
                <Body1 key={name} component="li">
                  {name}
                </Body1>
              ))}
            </BulletList>
          </section>
        </PageColumn>
      </ActionLayout>
    </PageContainer>
  );
}

function ReserveMoreButton({ restaurant }: { restaurant: Restaurant }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const navigate = useNavigate();
  const { name: page } = getAnalyticsPageInfo(useLocation().pathname);
  const label = formatMessage(appMessages.reserveMore);
  const openDiningOverview = () => {
    const component = { name: buildComponentName(page, label) };
    const product = { productId: restaurant.restaurantKey, productName: restaurant.name, productType: "dining" };
    dispatch(trackLinkClickAction(label, DINING_OVERVIEW_PATH, page, { component, product }));
    navigate(DINING_OVERVIEW_PATH);
  };
  return (
    <Button kind="SECONDARY_CTA" type="button" onClick={openDiningOverview}>
      {label}
    </Button>
  );
}

const DetailsCard = styled(BaseCard)({ padding: "1.25rem" });
