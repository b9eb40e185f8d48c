import styled from "@emotion/styled";
import { useEffect, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Navigate, useLocation, useNavigate } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { buildComponentName } from "#analytics/buildComponentName";
import { attachProductsToLastPageView } from "#analytics/dataLayer";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { dinnerTotal } from "#core/prices";
import { formatFullName } from "#core/text";
import { formatTime, parseIsoUtc } from "#core/time";
import { trackLinkClickAction } from "#state/actions/tracking";
import type { DiningSubmission } from "#state/RootState";
import { selectParty, selectPrecruiseParty } from "#state/selectors/account";
import { selectIsDiningReservationPending } from "#state/selectors/app";
import { selectRestaurants } from "#state/selectors/cruise";
import type { Restaurant } from "#state/shapes/venues";
import { Button } from "#ui/buttons/Button";
import { BaseCard } from "#ui/cards/BaseCard";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { BulletList } from "#ui/lists/BulletList";
import { LabelValue } from "#ui/text/LabelValue";
import { LabelValueList } from "#ui/text/LabelValueList";
import { Body1, H1, H3 } from "#ui/text/Typography";
import { RestaurantLoading } from "../components/RestaurantLoading";

/** What the reservation leaves for this page; it survives a reload. */
interface Handover {
  action?: DiningSubmission;
  response?: { reservationID?: string | number };
}
type Reservation = DiningSubmission & { isConfirmed: boolean };

const OVERVIEW = "/diningAndDrinks";

/** The table is the guest's, or asked for. */
export function DiningReservationConfirmation() {
  const { formatMessage } = useIntl();
  const { action = {}, response } = (useLocation().state ?? {}) as Handover;
  const restaurants = useSelector(selectRestaurants);
  const isSubmitting = useSelector(selectIsDiningReservationPending);
  const { restaurantKey, mealPeriod, date, time } = action;
  const restaurant = restaurants[restaurantKey ?? ""];
  usePageTitle(formatMessage(appMessages.reservationConfirmed), restaurant?.name);
  useProductReport(restaurant, action.selectedGuests?.length);

  if (!response || !restaurantKey || !mealPeriod || !date || !time) return <Navigate to={OVERVIEW} replace />;
  if (!Object.keys(restaurants).length) return <RestaurantLoading />;
  if (!restaurant) return <Navigate to={OVERVIEW} replace />;
  if (isSubmitting) return <LoadingOverlay display />;
  return <Confirmation restaurant={restaurant} reservation={{ ...action, isConfirmed: !!response.reservationID }} />;
}

/** The page view that came before it knew no table. */
function useProductReport(restaurant?: Restaurant, guestCount = 0) {
  const isReported = useRef(false);
  useEffect(() => {
    if (!restaurant || isReported.current) return;
    isReported.current = true;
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
  const price = meal?.isFixedPrice ? `$${dinnerTotal(meal.pricing, count)}` : formatMessage(appMessages.aLaCarte);
  const details = [
    [appMessages.numberOfGuests, count],
    [appMessages.date, parseIsoUtc(date).toFormat("cccc, LLLL d, yyyy")],
    [appMessages.time, formatTime(parseIsoUtc(time), false)],
    [appMessages.location, restaurant.location || formatMessage(appMessages.noLocation)],
    [appMessages.price, price],
  ] as const;
  return (
    <PageContainer>
      <ActionLayout action={<ReserveMore restaurant={restaurant} />}>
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
          <Facts>
            <LabelValueList>
              {details.map(([label, value]) => (
                <LabelValue key={label.id} label={formatMessage(label)} value={value} bold />
              ))}
            </LabelValueList>
          </Facts>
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

function ReserveMore({ restaurant }: { restaurant: Restaurant }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const navigate = useNavigate();
  const { name: page } = getAnalyticsPageInfo(useLocation().pathname);
  const label = formatMessage(appMessages.reserveMore);
  const leave = () => {
    const component = { name: buildComponentName(page, label) };
    const product = { productId: restaurant.restaurantKey, productName: restaurant.name, productType: "dining" };
    dispatch(trackLinkClickAction(label, OVERVIEW, page, { component, product }));
    navigate(OVERVIEW);
  };
  return (
    <Button kind="SECONDARY_CTA" type="button" onClick={leave}>
      {label}
    </Button>
  );
}

const Facts = styled(BaseCard)({ padding: "1.25rem" });
