import { memo } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { RootState } from "#state/RootState";
import { type ExcursionPricing, getExcursionPricing } from "#state/rules/excursionPricing";
import { selectCurrentUser } from "#state/selectors/account";
import { LabelValue } from "#ui/text/LabelValue";
import { Price } from "#ui/text/Price";
import { Body3 } from "#ui/text/Typography";
import { priceTypeMessages } from "../priceTypeMessages";
import { type DatedExcursion, selectPortIsTaxed } from "../selectors";

/**
 * Prices of an excursion for each type of guest, e.g. adults and children. Renders nothing if one of the prices is 0.
 * The booking form still shows the total price in this case.
 */
function ExcursionPrice({ isPartyPrice, pricingInfoArray, isTaxed }: ExcursionPricing & { isTaxed: boolean }) {
  const { formatMessage } = useIntl();
  if (!pricingInfoArray.every(({ finalPrice, originalPrice }) => finalPrice && originalPrice)) return null;
  const priceLines = pricingInfoArray.map(({ uiType, isComplimentary, finalPrice, originalPrice }) => (
    <span key={uiType} style={{ display: "block" }}>
      {!isComplimentary && (
        <>
          {originalPrice !== finalPrice && (
            <>
              <s>
                <Price price={originalPrice} />
              </s>{" "}
            </>
          )}
          <Price price={finalPrice} />
          {" / "}
        </>
      )}
      {formatMessage(priceTypeMessages[uiType])}
      {isTaxed && ` (${formatMessage(appMessages.taxIncluded)})`}
    </span>
  ));
  return (
    <>
      <LabelValue label={formatMessage(appMessages.price)} value={priceLines} />
      {isPartyPrice && <Body3 style={{ gridColumn: "1 / -1" }}>{formatMessage(appMessages.partyPricing)}</Body3>}
    </>
  );
}

/** Price of an excursion for the signed-in guest. */
export const ConnectedExcursionPrice = memo(function ConnectedExcursionPrice({
  excursionDetails,
}: {
  excursionDetails: DatedExcursion;
}) {
  const user = useSelector(selectCurrentUser);
  const isTaxed = useSelector((state: RootState) => selectPortIsTaxed(state, excursionDetails.departure));
  return <ExcursionPrice {...getExcursionPricing({ excursion: excursionDetails, user })} isTaxed={isTaxed} />;
});
