import styled from "@emotion/styled";
import { useState } from "react";
import { useSelector } from "react-redux";
import { Link } from "react-router";
import { featureImages } from "#brand/images/featureImages";
import { appMessages } from "#brand/messages/appMessages";
import { durationMessages } from "#brand/messages/durationMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { anchorAssetUrl } from "#core/contentUrls";
import { durationText } from "#core/durations";
import { formatPrice } from "#core/money";
import type { RootState } from "#state/RootState";
import { departureTimeText } from "#state/rules/departures";
import { getExcursionPricing } from "#state/rules/excursionPricing";
import { selectCurrentUser } from "#state/selectors/account";
import { selectShorexFallbackImages } from "#state/selectors/app";
import { ButtonLink } from "#ui/buttons/ButtonLink";
import { BaseCard } from "#ui/cards/BaseCard";
import { FullBleedImage } from "#ui/images/FullBleedImage";
import { focusRing } from "#ui/styles/focusRing";
import { reducedMotionQuery } from "#ui/styles/reducedMotionQuery";
import { LabelValue } from "#ui/text/LabelValue";
import { LabelValueList } from "#ui/text/LabelValueList";
import { H5 } from "#ui/text/Typography";
import { priceTypeMessages } from "../priceTypeMessages";
import { type DatedExcursion, selectShorexImage } from "../selectors";
import { AvailabilityBadge } from "./AvailabilityBadge";
import { countSpacesLeft } from "./availabilityCount";

interface Props {
  excursion: DatedExcursion;
  /** Called when the guest opens the booking form. Undefined if the excursion can't be booked. */
  onBook?: () => void;
}

/** Card for an excursion in the catalogue, with a link to its page and a button for booking it. */
export function ExcursionCatalogCard({ excursion, onBook }: Props) {
  const intl = useIntl();
  const { formatMessage } = intl;
  const { departure, excursionDepartures, limitedAvailability, nameExcursion, nbrTour } = excursion;
  const user = useSelector(selectCurrentUser);
  const pictureUrls = useCardPictureUrls(nbrTour);

  const [price] = getExcursionPricing({ excursion, user }).pricingInfoArray;
  const duration = durationText((departure.nbrDuration ?? 0) * 60, formatMessage, durationMessages);
  const path = `/shorex/${encodeURIComponent(departure.idTourDprt)}`;
  return (
    <Card>
      <Overview to={path}>
        <Picture>
          <FullBleedImage src={pictureUrls} />
          <AvailabilityBadge
            countForSale={countSpacesLeft(excursionDepartures)}
            limitedAvailability={limitedAvailability}
          />
        </Picture>
        <Facts>
          <H5 component="h2" margin="0 0 0.5rem">
            {nameExcursion}
          </H5>
          <LabelValueList>
            {price && (
              <LabelValue
                label={formatMessage(appMessages.price)}
                value={
                  price.isComplimentary
                    ? formatMessage(appMessages.complimentary)
                    : `${formatPrice(price.finalPrice)} / ${formatMessage(priceTypeMessages[price.uiType])}`
                }
                bold
              />
            )}
            {price && !price.isComplimentary && price.originalPrice !== price.finalPrice && (
              <LabelValue
                label={formatMessage(appMessages.original)}
                value={<s>{formatPrice(price.originalPrice)}</s>}
              />
            )}
            {duration && <LabelValue label={formatMessage(appMessages.duration)} value={duration} />}
            <LabelValue
              label={formatMessage(appMessages.departs)}
              value={excursionDepartures.map(departureTimeText(intl)).join(" / ")}
            />
          </LabelValueList>
        </Facts>
      </Overview>
      {onBook ? (
        <Action
          kind="PRIMARY_CTA"
          to={`${path}/book`}
          aria-label={`${formatMessage(appMessages.bookNow)}: ${nameExcursion}`}
          onClick={onBook}
        >
          {formatMessage(appMessages.bookNow)}
        </Action>
      ) : (
        <Action kind="SECONDARY_CTA" to={path} aria-label={`${formatMessage(appMessages.details)}: ${nameExcursion}`}>
          {formatMessage(appMessages.details)}
        </Action>
      )}
    </Card>
  );
}

/**
 * Returns the URLs of the card's picture and its fallbacks, in the order in which to try them. The last fallback is
 * random so that the cards of tours without a picture don't all look the same.
 */
function useCardPictureUrls(nbrTour: string) {
  const { src, fallbackSource, isAwaited } = useSelector((state: RootState) => selectShorexImage(state, nbrTour));
  const fallbacks = useSelector(selectShorexFallbackImages);
  const [randomNumber] = useState(() => Math.floor(Math.random() * 1000));
  const randomFallbackUrl = anchorAssetUrl(fallbacks[randomNumber % fallbacks.length]);
  if (isAwaited) return [];
  return [src, fallbackSource, featureImages.shorex, randomFallbackUrl].filter((address) => !!address) as string[];
}

/** Keep the button at the bottom so that the buttons of neighboring cards are aligned. */
const Card = styled(BaseCard)({
  display: "flex",
  flexDirection: "column",
  transition: "scale 0.15s",
  // Only enlarge the card on wider screens. On a phone it already fills the width.
  [`@media ${brandTheme.devices.tablet}`]: { "&:hover, &:focus-within": { zIndex: 1, scale: "1.1" } },
  [`@media ${reducedMotionQuery}`]: { transition: "none" },
});

const Overview = styled(Link)({ flex: 1, color: "inherit", textDecoration: "none", ...focusRing });

const Picture = styled.div({
  position: "relative",
  aspectRatio: "16 / 9",
  background: brandTheme.insetBorderColor,
});

const Facts = styled.div({ padding: "1rem" });

const Action = styled(ButtonLink)({ "&&": { width: "auto", margin: "0 1rem 1rem" } });
