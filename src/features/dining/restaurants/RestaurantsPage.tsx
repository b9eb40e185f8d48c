import { useCallback } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useNavigate } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { anchorImageByKey } from "#core/contentUrls";
import { refreshRestaurantsAction } from "#state/actions/dining";
import { refreshCruiseItinerary } from "#state/actions/ship";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectIsSailing } from "#state/selectors/featureState";
import { ImageTile } from "#ui/cards/ImageTile";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useRefreshOnMountAndPull } from "#ui/hooks/useRefreshOnMountAndPull";
import { PaddedSection } from "#ui/layout/boxes";
import { CardsGrid } from "#ui/layout/grids";
import { PageContainer } from "#ui/layout/PageContainer";
import { PlaceholderCards } from "#ui/loading/PlaceholderCards";
import { Body1, H1 } from "#ui/text/Typography";
import { selectRestaurantsForState } from "../selectors";

function useIntroductionMessage() {
  const isSailing = useSelector(selectIsSailing);
  const isPreCruise = useSelector(selectUserIsPreCruise);
  if (isSailing) return appMessages.diningSubtitle;
  return isPreCruise ? appMessages.upcomingDining : appMessages.diningNoCruise;
}

/** List of the restaurants on board. */
export function RestaurantsPage() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const navigate = useNavigate();
  const restaurants = useSelector(selectRestaurantsForState);
  const introduction = formatMessage(useIntroductionMessage());
  usePageTitle(formatMessage(appMessages.diningAndDrinksCatalog));
  const refresh = useCallback(() => {
    dispatch(refreshCruiseItinerary());
    dispatch(refreshRestaurantsAction());
  }, [dispatch]);
  useRefreshOnMountAndPull(refresh, "refreshCruiseItinerary");

  return (
    <PageContainer>
      <PaddedSection>
        <H1 align="center" margin="0">
          {formatMessage(appMessages.diningTitle, {
            registeredTrademark: <sup key="mark">{formatMessage(appMessages.registeredTrademark)}</sup>,
          })}
        </H1>
        {introduction.split("\n").map((line) => (
          <Body1 key={line} align="center" margin="0.75rem auto 0" style={{ maxWidth: "40rem" }}>
            {line}
          </Body1>
        ))}
        <CardsGrid margin="1.5rem 0 0">
          {!restaurants.length && <PlaceholderCards />}
          {restaurants.map((restaurant) => (
            <ImageTile
              key={restaurant.restaurantKey}
              backgroundImage={anchorImageByKey(restaurant, "food")}
              tileTitle={restaurant.name}
              tileTitleSecondLine={restaurant.cuisine}
              clickHandler={() => navigate(`/dining/${encodeURIComponent(restaurant.restaurantKey)}`)}
            />
          ))}
        </CardsGrid>
      </PaddedSection>
    </PageContainer>
  );
}
