import styled from "@emotion/styled";
import { useEffect, useRef } from "react";
import { useDispatch } from "react-redux";
import { useLocation } from "react-router";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { anchorImageSrc } from "#core/contentUrls";
import { toFiniteNumber } from "#core/numbers";
import type { BasketItem, MenuItem } from "#state/types/venues";
import { QuantitySelector } from "#ui/buttons/QuantitySelector";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { LabeledTextField } from "#ui/fields/LabeledTextField";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { Divider } from "#ui/layout/boxes";
import { HeroPage } from "#ui/layout/HeroPage";
import { PageColumn } from "#ui/layout/PageColumn";
import { useGoBack } from "#ui/overlays/useGoBack";
import { Body1, Body2, H1, H5 } from "#ui/text/Typography";
import { guestOrderActions } from "../reducers";
import { useTrackLinkClick } from "../useTrackLinkClick";
import { HealthAdvisory, ServiceAdvisories } from "./Advisories";
import { MAX_ITEM_QUANTITY, MAX_NOTES_LENGTH } from "./basket";
import { MenuSelectButton } from "./MenuSelectButton";
import { PriceOrComplimentary } from "./PriceOrComplimentary";
import { useVenue } from "./useVenue";
import { VenueUnavailable } from "./VenueUnavailable";

const NOTES_ID = "outlined-multiline-static";

/**
 * Details page for an item on a venue's menu. The guest chooses add-ons and the quantity, and adds the item to the
 * order.
 */
export function MenuItemPage() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { venueId, itemId, venue, basket, address } = useVenue();
  const goBack = useGoBack(address);
  const isLeavingRef = useRef(false);
  const entry = basket?.[itemId];
  const itemOnMenu = venue?.menus.flatMap(({ items }) => items).find(({ id }) => id === itemId);
  // Guests must be able to remove an item from their order even if it is no longer on the menu.
  const item = itemOnMenu ?? (entry?.addedToOrder ? (entry as MenuItem) : undefined);
  usePageTitle(
    item && formatMessage(appMessages.itemDetails, { item: item.name }),
    venue?.name,
    formatMessage(appMessages.venues),
  );

  useEffect(() => {
    // Do nothing while the page closes. Otherwise, an item that the guest has just removed would return to the basket.
    if (!venue || isLeavingRef.current) return;
    if (!item) return goBack();
    if (!entry?.quantity) dispatch(guestOrderActions.setInitialGuestOrder({ venueId, item }));
  }, [dispatch, goBack, venue, venueId, item, entry]);

  if (!venue) return <VenueUnavailable />;
  if (!item || !entry?.quantity) return null;
  const changeAndLeave = (change: () => void) => {
    if (isLeavingRef.current) return;
    isLeavingRef.current = true;
    change();
    goBack();
  };
  return <Details item={item} entry={entry} changeAndLeave={changeAndLeave} />;
}

interface DetailsProps {
  item: MenuItem;
  entry: BasketItem;
  /** Makes the change and returns to the menu. Ignores a second tap, which would undo the change. */
  changeAndLeave: (change: () => void) => void;
}

function Details({ item, entry, changeAndLeave }: DetailsProps) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { venueId, itemId, venue, basket } = useVenue();
  const { trackProductDetailView } = useAdobeAnalytics();
  const { name, description, image } = item;
  const { quantity, notes, totalPrice } = entry;

  // biome-ignore lint/correctness/useExhaustiveDependencies: track again when the order changes
  useEffect(() => {
    trackProductDetailView({
      productId: itemId,
      productName: name,
      productType: "order-now",
      price: totalPrice ?? item.price,
      port: null,
      day: null,
      numberOfGuests: null,
      time: null,
    });
  }, [basket]);

  const changeQuantity = (change: number) =>
    dispatch(guestOrderActions.addRemoveItem({ venueId, quantity: change, item }));
  return (
    <HeroPage
      images={[anchorImageSrc(image?.src ? image : venue?.logo)]}
      height="25vh"
      action={<OrderBar item={item} entry={entry} changeAndLeave={changeAndLeave} />}
    >
      <PageColumn>
        <HealthAdvisory items={[entry]} />
        <div>
          <H1 margin="0 0 0.25rem" align="center">
            {name}
          </H1>
          {description && <Body1 align="center">{description}</Body1>}
        </div>
        <AddOns item={item} entry={entry} />
        <section>
          <H5 component="h2" margin="0 0 0.75rem">
            {formatMessage(appMessages.orderQuantity)}
          </H5>
          <QuantitySelector
            label="reduce quantity, quantity number, increase quantity button group"
            value={quantity}
            maxSeats={MAX_ITEM_QUANTITY}
            decrementLabel="remove one quantity"
            incrementLabel="add one quantity"
            onDecrement={() => changeQuantity(-1)}
            onIncrement={() => changeQuantity(1)}
          />
        </section>
        <Divider color={brandTheme.dividerColorBlue} />
        <section>
          <H5 component="h2" margin="0 0 0.75rem">
            {formatMessage(appMessages.orderSpecialInstructions)}
          </H5>
          <Body2 component="label" htmlFor={NOTES_ID} display="block" margin="0 0 0.5rem">
            {formatMessage(appMessages.orderDietaryRestrictions)}
          </Body2>
          <LabeledTextField
            id={NOTES_ID}
            displayMargin={false}
            multiline
            rows={4}
            maxLength={MAX_NOTES_LENGTH}
            value={notes}
            onChange={({ target: { value } }) => dispatch(guestOrderActions.updateNotes({ venueId, itemId, value }))}
          />
        </section>
        <ServiceAdvisories items={[entry]} />
      </PageColumn>
    </HeroPage>
  );
}

type ItemAndEntry = Pick<DetailsProps, "item" | "entry">;

/**
 * Returns the ids of the add-ons and categories that are in stock or selected. Guests must be able to deselect an
 * add-on that is no longer in stock.
 */
function getVisibleAddOnIds({ item: { addOnCategory = [] }, entry }: ItemAndEntry) {
  const visibleIds = new Set(
    [...addOnCategory, ...addOnCategory.flatMap(({ addons = [] }) => addons)]
      .filter(({ active }) => active)
      .map(({ id }) => id),
  );
  for (const { id: categoryId, addons = [] } of entry.addOnCategory ?? []) {
    const selectedAddOns = addons.filter(({ selected }) => selected);
    for (const addOn of selectedAddOns) visibleIds.add(categoryId).add(addOn.id);
  }
  return visibleIds;
}

/** Buttons for choosing the item's add-ons, by category. */
function AddOns({ item, entry }: ItemAndEntry) {
  const dispatch = useDispatch();
  const { venueId, itemId } = useVenue();
  const visibleIds = getVisibleAddOnIds({ item, entry });
  return entry.addOnCategory?.map(
    ({ id, name, addons = [] }, categoryIndex) =>
      visibleIds.has(id) && (
        <section key={id}>
          <H5 component="h2" margin="0 0 0.75rem">
            {name}
          </H5>
          <Choices>
            {addons.map(
              (addOn, addOnIndex) =>
                visibleIds.has(addOn.id) && (
                  <li key={addOn.id}>
                    <MenuSelectButton
                      name={addOn.name}
                      active={!!addOn.selected}
                      onClick={() =>
                        dispatch(guestOrderActions.addRemoveAddon({ venueId, itemId, categoryIndex, addOnIndex }))
                      }
                    />
                    {toFiniteNumber(addOn.price) > 0 && (
                      <Body2 component="span">
                        +(
                        <PriceOrComplimentary price={toFiniteNumber(addOn.price)} />)
                      </Body2>
                    )}
                  </li>
                ),
            )}
          </Choices>
          <Divider color={brandTheme.dividerColorBlue} />
        </section>
      ),
  );
}

function OrderBar({ item, entry, changeAndLeave }: DetailsProps) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { pathname } = useLocation();
  const { venueId, itemId } = useVenue();
  const trackLinkClick = useTrackLinkClick();
  const { addedToOrder, totalPrice } = entry;
  const label = formatMessage(addedToOrder ? appMessages.orderRemoveItem : appMessages.orderAddItem);
  const addOrRemoveItem = () => {
    const componentPart = addedToOrder ? "remove-from-order" : "add-to-order";
    trackLinkClick(label, pathname, { productId: itemId, productName: item.name }, componentPart);
    dispatch(guestOrderActions.addRemoveToOrder({ venueId, itemId }));
    // If the guest has removed the item, set its quantity and total price to 0.
    if (addedToOrder) dispatch(guestOrderActions.addRemoveItem({ venueId, quantity: 0, item }));
  };
  return (
    <>
      <Total component="p" margin="0">
        {formatMessage(appMessages.orderItemTotal)} <PriceOrComplimentary price={totalPrice} />
      </Total>
      <SubmitButton onClick={() => changeAndLeave(addOrRemoveItem)}>{label}</SubmitButton>
    </>
  );
}

const Choices = styled.ul({
  display: "flex",
  flexWrap: "wrap",
  gap: "0.5rem 1.25rem",
  margin: "0 0 1rem",
  padding: 0,
  listStyle: "none",
  "& > li": { display: "flex", alignItems: "center", gap: "0.75rem" },
});

const Total = styled(H5)({ width: "100%", textAlign: "center" });
