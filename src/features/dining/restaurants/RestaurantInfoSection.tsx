import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectIsOnVoyage } from "#state/selectors/featureState";
import { selectShipDate } from "#state/selectors/ship";
import type { Restaurant } from "#state/types/venues";
import { BaseCard } from "#ui/cards/BaseCard";
import { LocationIcon } from "#ui/icons/LocationIcon";
import { IconDetailRow } from "#ui/lists/IconDetailRow";
import { MenuLinks } from "#ui/lists/MenuLinks";
import { ShipsWithVenue } from "#ui/lists/ShipsWithVenue";
import { VenueHoursDialog } from "#ui/planner/VenueHoursDialog";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body1, Body2, H3 } from "#ui/text/Typography";
import { selectShipsForRestaurant } from "../selectors";
import { getVisibleMenus } from "./menus";
import { buildMenuLinks } from "./menuTexts";

interface Props {
  restaurant: Restaurant;
  /** Whether the guest is on a voyage or has booked one. */
  hasCruise: boolean;
  showLocation: boolean;
  showReservationInfo: boolean;
  waitlistComponent?: ReactNode;
}

/** Details of a restaurant: location, menus, description, and how to reserve a table. */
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
  const ships = useSelector(selectShipsForRestaurant)[restaurant.restaurantKey];
  const { name, location, longDescription, isDiningRoom } = restaurant;
  return (
    <>
      <DetailRows>
        {showLocation && (
          <IconDetailRow icon={<LocationIcon />} title={formatMessage(appMessages.location)} subtitle={location} />
        )}
        {isDiningRoom && !X_DINING && <Body2>{formatMessage(appMessages.operationalHours)}</Body2>}
      </DetailRows>
      {waitlistComponent}
      <MenusCard restaurant={restaurant} hasCruise={hasCruise} />
      {longDescription && <SanitizedHtml component={Body1} as="div" html={longDescription} />}
      {!hasCruise && <ShipsWithVenue name={name} ships={ships} />}
      {showReservationInfo && <Body2 italic>{formatMessage(appMessages.phoneInfoForReservations)}</Body2>}
      {isOnCruise && !isPreCruise && shipDate && <VenueHoursDialog />}
    </>
  );
}

function MenusCard({ restaurant, hasCruise }: { restaurant: Restaurant; hasCruise: boolean }) {
  const { formatMessage } = useIntl();
  const { name, meals, isDiningRoom } = restaurant;
  const menus = getVisibleMenus(meals, { hasCruise, hasSampleFallback: true });
  const menuLinks = menus.flatMap((menu) => {
    const { menuName, pdf, accessible, accessibleName: title } = buildMenuLinks(name, hasCruise, menu);
    if (!pdf) return [];
    const children = formatMessage(appMessages.accessibleMenu, { menuName: menu.menuName });
    return {
      key: menu.meal,
      menu: { ...pdf, children: menuName },
      accessible: accessible && { href: accessible, title, "aria-label": title, children },
    };
  });
  if (!menus.length || !(menuLinks.length || isDiningRoom)) return null;
  return (
    <Card>
      {menuLinks.length > 0 && (
        <>
          <H3 component="h2" margin="0">
            {formatMessage(appMessages.menu, { count: menus.length })}
          </H3>
          <MenuLinks menus={menuLinks} />
        </>
      )}
      {(isDiningRoom || !hasCruise) && <Body2>{formatMessage(appMessages.diningRoomRotates)}</Body2>}
    </Card>
  );
}

/** The negative margin removes the space that the rows add above and below the list. */
const DetailRows = styled.div({ margin: "-0.75rem 0", "&:empty": { display: "none" } });

const Card = styled(BaseCard)({ display: "grid", gap: "0.75rem", padding: "1rem", borderRadius: "6px" });
