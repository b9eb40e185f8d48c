import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { anchorImageByKey } from "#core/contentUrls";
import type { Restaurant } from "#state/types/venues";
import { ExternalButtonLink } from "#ui/buttons/ButtonLink";
import { FileLink } from "#ui/buttons/FileLink";
import { BrandLogo } from "#ui/images/BrandLogo";
import { LabelValue } from "#ui/text/LabelValue";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body1, Body2, Body2Bold } from "#ui/text/Typography";
import { getVisibleMenus } from "./menus";
import { buildMenuLinks, getMealTitle } from "./menuTexts";

interface Props {
  restaurant: Restaurant;
  showLocation?: boolean;
}

/** Logo, description and location of a restaurant, shown while the `DINING_PURCHASE_PRECRUISE` flag is off. */
export function RestaurantDetailsClassic({ restaurant, showLocation = true }: Props) {
  const { formatMessage } = useIntl();
  const { name, shortDescription, longDescription, isDiningRoom } = restaurant;
  const location = restaurant.location === "" ? formatMessage(appMessages.noLocation) : restaurant.location;
  return (
    <>
      <BrandLogo name={name} src={anchorImageByKey(restaurant, "logo")} />
      {shortDescription && <SanitizedHtml component={Body1} as="div" html={shortDescription} />}
      {showLocation && <LabelValue label={formatMessage(appMessages.location)} value={location} />}
      {longDescription && <SanitizedHtml component={Body2} as="div" html={longDescription} />}
      {isDiningRoom && (
        <Body2Bold>
          {formatMessage(appMessages.operationalHours)}
          <br />
          {formatMessage(appMessages.diningRoomRotates)}
        </Body2Bold>
      )}
    </>
  );
}

/** Links to the restaurant's menus, each as a PDF and as a document for screen readers. */
export function RestaurantMenuList({ restaurant, hasCruise }: { restaurant: Restaurant; hasCruise: boolean }) {
  const { formatMessage } = useIntl();
  const menus = getVisibleMenus(restaurant.meals, { hasCruise });
  if (!menus.length) return null;
  return (
    <Menus>
      {menus.map((menu) => {
        const { menuName, pdf, accessible, accessibleName } = buildMenuLinks(restaurant.name, hasCruise, menu);
        const mealString = getMealTitle(menu.meal).toLowerCase();
        if (!pdf) {
          return hasCruise && <Body2 key={menu.meal}>{formatMessage(appMessages.noMenu, { mealString })}</Body2>;
        }
        return (
          <div key={menu.meal}>
            <ExternalButtonLink kind="SECONDARY_CTA" {...pdf}>
              {menuName}
            </ExternalButtonLink>
            {accessible && <FileLink fileName={accessible}>{accessibleName}</FileLink>}
          </div>
        );
      })}
      {!hasCruise && menus.some(({ url }) => url) && <Body2>{formatMessage(appMessages.menuDisclaimer)}</Body2>}
    </Menus>
  );
}

const Menus = styled.div({
  display: "grid",
  gap: "1rem",
  "& > div": { display: "grid", justifyItems: "start", gap: "0.5rem" },
});
