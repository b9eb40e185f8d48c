import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectIsOnVoyage } from "#state/selectors/featureState";
import { selectShipDate } from "#state/selectors/ship";
import type { Restaurant } from "#state/shapes/venues";
import { focusRing } from "#ui/buttons/focusRing";
import { BaseCard } from "#ui/cards/BaseCard";
import { LocationIcon } from "#ui/icons/LocationIcon";
import { IconDetailRow } from "#ui/media/IconDetailRow";
import { VenueHoursDialog } from "#ui/planner/VenueHoursDialog";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body1, Body2, H3 } from "#ui/text/Typography";
import { menusOf } from "../model/menus";
import { FeaturingShips } from "./FeaturingShips";
import { menuLinks } from "./menuTexts";

interface Props {
  restaurant: Restaurant;
  /** On board or ahead. */
  hasCruise: boolean;
  showLocation: boolean;
  showReservationInfo: boolean;
  waitlistComponent?: ReactNode;
}

/** What there is to know of a restaurant, from where it is to how to get a table. */
export function RestaurantInfoSection({
  restaurant,
  hasCruise,
  showLocation,
  showReservationInfo,
  waitlistComponent,
}: Props) {
  const { formatMessage } = useIntl();
  const { X_DINING } = useSelector(selectFeatureFlags);
  const isOnCruise = useSelector(selectIsOnVoyage);
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const shipDate = useSelector(selectShipDate);
  const { name, location, restaurantKey, longDescription, isDiningRoom } = restaurant;
  return (
    <>
      <Facts>
        {showLocation && (
          <IconDetailRow icon={<LocationIcon />} title={formatMessage(appMessages.location)} subtitle={location} />
        )}
        {isDiningRoom && !X_DINING && <Body2>{formatMessage(appMessages.operationalHours)}</Body2>}
      </Facts>
      {waitlistComponent}
      <MenusCard restaurant={restaurant} hasCruise={hasCruise} />
      {longDescription && <SanitizedHtml component={Body1} as="div" html={longDescription} />}
      {!hasCruise && <FeaturingShips restaurantKey={restaurantKey} name={name} />}
      {showReservationInfo && <Body2 italic>{formatMessage(appMessages.phoneInfoForReservations)}</Body2>}
      {isOnCruise && !isPreCruise && shipDate && <VenueHoursDialog />}
    </>
  );
}

function MenusCard({ restaurant, hasCruise }: { restaurant: Restaurant; hasCruise: boolean }) {
  const { formatMessage } = useIntl();
  const { name, meals, isDiningRoom } = restaurant;
  const menus = menusOf(meals, hasCruise, true);
  const hasMenu = menus.some(({ url }) => url);
  if (!menus.length || !(hasMenu || isDiningRoom)) return null;
  return (
    <Card>
      {hasMenu && (
        <>
          <H3 component="h2" margin="0">
            {formatMessage(appMessages.menu, { count: menus.length })}
          </H3>
          <Buttons>
            {menus.map((menu) => {
              const { menuName, pdf, accessible, accessibleName } = menuLinks(name, hasCruise, menu);
              if (!pdf) return null;
              return (
                <li key={menu.meal}>
                  <MenuLink {...pdf}>{menuName}</MenuLink>
                  {accessible && (
                    <MenuLink href={accessible} download aria-label={accessibleName} title={accessibleName}>
                      {formatMessage(appMessages.accessibleMenu, { menuName: menu.menuName })}
                    </MenuLink>
                  )}
                </li>
              );
            })}
          </Buttons>
        </>
      )}
      {(isDiningRoom || !hasCruise) && <Body2>{formatMessage(appMessages.diningRoomRotates)}</Body2>}
    </Card>
  );
}

/** Its rows have margins of their own. */
const Facts = styled.div({ margin: "-0.75rem 0", "&:empty": { display: "none" } });

const Card = styled(BaseCard)({ display: "grid", gap: "0.75rem", padding: "1rem", borderRadius: "6px" });

const Buttons = styled.ul({
  display: "grid",
  gap: "0.75rem",
  margin: 0,
  padding: 0,
  listStyle: "none",
  "& > li": { display: "grid", gridTemplateColumns: "1fr 1fr", gap: "0.75rem" },
});

const { primary, white, boxShadow } = brandTheme;

const MenuLink = styled.a({
  display: "grid",
  placeItems: "center",
  minHeight: "45px",
  padding: "0.25rem 0.5rem",
  borderRadius: "5px",
  background: white,
  color: primary,
  ...boxShadow,
  fontSize: "0.875rem",
  textAlign: "center",
  textDecoration: "none",
  ...focusRing,
});
