import styled from "@emotion/styled";
import { useEffect, useRef, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { getPrecruisePartyAction } from "#state/actions/account";
import { selectPrecruiseParty } from "#state/selectors/account";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectIsSailing } from "#state/selectors/featureState";
import type { PartyMember, PromoCredit } from "#state/types/account";
import { StyledAlert } from "../alerts/StyledAlert";
import { getClickableProps } from "../buttons/getClickableProps";
import { AboutIcon } from "../icons/AboutIcon";
import { Collapsible } from "../layout/Collapsible";
import { Body2 } from "../text/Typography";
import { PromotionalCreditModal } from "./PromotionalCreditModal";

interface Props {
  /** Kind of booking that the page offers. If not set, the dialog links to both dining and excursions. */
  type?: "dining" | "shorex";
  /** ID of the restaurant, if `type` is "dining". */
  secondaryFlowId?: string | number;
}

/** Whether any guest has credit that can be used on this page. */
function hasPromotionalCredit(party: readonly PartyMember[], { type, secondaryFlowId: restaurantId }: Props) {
  if (type === "shorex") return party.some(({ totalShxDollarAmountLeft = 0 }) => totalShxDollarAmountLeft > 0);
  if (!type) return party.some(({ diningCount, shorexCount }) => diningCount || shorexCount);
  // On a dining page, one guest can have the credit, and another guest the promo code for this restaurant.
  const hasDiningCredit = party.some(({ diningCount }) => diningCount);
  const coversRestaurant = ({ restaurantIds }: PromoCredit) =>
    !!restaurantIds?.some((id) => String(id) === String(restaurantId));
  return hasDiningCredit && party.some((guest) => guest.ssvPromoCodes?.some(coversRestaurant));
}

/**
 * Banner that reminds guests of their dining and excursion credits before the voyage. Clicking the banner shows the
 * remaining credits.
 */
export function PromotionalCreditBanner(props: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const party = useSelector(selectPrecruiseParty);
  const isSailing = useSelector(selectIsSailing);
  const { PROMOTIONS: arePromotionsEnabled } = useSelector(selectFeatureFlags);
  const isBannerVisible = !!arePromotionsEnabled && !isSailing && hasPromotionalCredit(party, props);
  const [isOpen, setIsOpen] = useState(false);
  const learnMoreRef = useRef<HTMLElement>(null);

  useEffect(() => {
    dispatch(getPrecruisePartyAction());
  }, [dispatch]);

  const openDialog = () => {
    // Guests can't normally reach the banner while the dialog is open, because the dialog makes the page inert.
    if (isOpen) learnMoreRef.current?.focus();
    setIsOpen(true);
  };
  const label = formatMessage(appMessages.learnMoreAbout, { subject: formatMessage(appMessages.promotionalCredit) });
  return (
    <>
      <Collapsible isOpen={isBannerVisible}>
        <Banner
          severity="info"
          role="button"
          aria-label={label}
          title={label}
          icon={<AboutIcon width="1rem" height="1rem" />}
          action={
            <Body2
              component="span"
              color="link"
              align="right"
              textTransform="capitalize"
              tabIndex={-1}
              ref={learnMoreRef}
            >
              {formatMessage(appMessages.learnMore)}
            </Body2>
          }
          {...getClickableProps(openDialog)}
        >
          <Body2 component="span" color="secondary">
            {formatMessage(appMessages.promotionalCreditAvailable)}
          </Body2>
        </Banner>
      </Collapsible>
      <PromotionalCreditModal
        party={party}
        actionAvailable={!props.type}
        isOpen={isOpen}
        onButtonPress={() => setIsOpen(false)}
      />
    </>
  );
}

const Banner = styled(StyledAlert)({
  cursor: "pointer",
  "&:focus-visible": { outline: `3px solid ${brandTheme.systemColors.focusBlue}`, outlineOffset: "-3px" },
});
