import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { durationMessages } from "#brand/messages/durationMessages";
import { useIntl } from "#brand/useIntl";
import { durationText } from "#core/durations";
import { formatPrice } from "#core/money";
import { departureTimeText } from "#state/rules/departures";
import { type ExcursionPriceEntry, getExcursionPricing } from "#state/rules/excursionPricing";
import type { PartyMember } from "#state/types/account";
import { DurationIcon } from "#ui/icons/DurationIcon";
import { PriceIcon } from "#ui/icons/PriceIcon";
import { ShipIcon } from "#ui/icons/ShipIcon";
import { BulletList } from "#ui/lists/BulletList";
import { IconDetailRow } from "#ui/lists/IconDetailRow";
import { Body1, Body2 } from "#ui/text/Typography";
import { priceTypeMessages } from "../priceTypeMessages";
import type { DatedExcursion } from "../selectors";
import { ExcursionDescription } from "./ExcursionDescription";

interface Props {
  excursion: DatedExcursion;
  user?: PartyMember;
}

/** Price, duration and departure times of an excursion, reasons to book it, and its description. */
export function ExcursionOverview({ excursion, user }: Props) {
  const intl = useIntl();
  const { formatMessage } = intl;
  const { departure, description, excursionDepartures, sellingPoints = [] } = excursion;
  const prices = getExcursionPricing({ excursion, user }).pricingInfoArray;
  const duration = durationText((departure.nbrDuration ?? 0) * 60, formatMessage, durationMessages);
  const departureTimes = excursionDepartures.map(departureTimeText(intl)).join(" / ");
  return (
    <>
      <Facts>
        <IconDetailRow icon={<PriceIcon />} title={formatMessage(appMessages.price)}>
          {prices
            .filter(({ isComplimentary }, index) => !index || !isComplimentary)
            .map((price) => (
              <PriceText key={price.uiType} {...price} />
            ))}
        </IconDetailRow>
        {duration && (
          <IconDetailRow icon={<DurationIcon />} title={formatMessage(appMessages.duration)} subtitle={duration} />
        )}
        <IconDetailRow icon={<ShipIcon />} title={formatMessage(appMessages.departs)} subtitle={departureTimes} />
      </Facts>
      <TopReasonsToBook sellingPoints={sellingPoints} max={3} />
      <ExcursionDescription description={description} />
    </>
  );
}

function PriceText({ finalPrice, originalPrice, uiType, isComplimentary }: ExcursionPriceEntry) {
  const type = useIntl().formatMessage(priceTypeMessages[uiType]);
  if (isComplimentary) return <Body2>{type}</Body2>;
  return (
    <Body2>
      {originalPrice !== finalPrice && <s>{formatPrice(originalPrice)}</s>} {formatPrice(finalPrice)} / {type}
    </Body2>
  );
}

function TopReasonsToBook({ sellingPoints, max }: { sellingPoints: readonly string[]; max: number }) {
  const { formatMessage } = useIntl();
  const shownSellingPoints = sellingPoints.slice(0, max);
  if (!shownSellingPoints.length) return null;
  return (
    <>
      <Body1 component="h2" color="secondary" bold margin="0 0 0.25rem">
        {formatMessage(appMessages.topReasonsToBook, { number: shownSellingPoints.length })}
      </Body1>
      <BulletList>
        {shownSellingPoints.map((reason) => (
          <Body1 key={reason} component="li">
            {reason}
          </Body1>
        ))}
      </BulletList>
    </>
  );
}

const Facts = styled.div({ display: "flex", flexWrap: "wrap", columnGap: "2.5rem", margin: "-0.5rem 0 0.75rem" });
