import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { PriceIcon } from "#ui/icons/PriceIcon";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body1, H1 } from "#ui/text/Typography";
import { formatPriceLabel } from "./offerRules";

interface Props {
  packageName: string;
  /** Label from the content service, e.g. "Only {amount} per day". "{amount}" is replaced with the price. */
  priceLabel?: string | null;
  /** The price per day, e.g. "$39.00". */
  rateFormatted?: string;
  /** The price for the whole voyage, shown instead of the price per day. */
  totalRate?: string;
}

export function PackagePriceHeader({ packageName, priceLabel, rateFormatted, totalRate }: Props) {
  const { formatMessage } = useIntl();
  const label = formatPriceLabel(priceLabel, rateFormatted);
  const dailyPrice = appMessages.onlyRate && formatMessage(appMessages.onlyRate, { rate: rateFormatted });
  const perDayMessage = appMessages.PerPersonPerDay && formatMessage(appMessages.PerPersonPerDay);
  return (
    <div>
      <H1 margin="0" data-testid="bountiva-heading">
        {packageName}
      </H1>
      {totalRate && (
        <Body1>
          <PriceIcon width="1rem" height="1rem" /> {totalRate}
          {"\u00a0/\u00a0"}
          <span style={{ fontSize: brandTheme.bountiva.personPriceFontSize }}>
            {formatMessage(appMessages.perPerson)}
          </span>
        </Body1>
      )}
      {!totalRate && (label || rateFormatted) && (
        <Body1 component="div" data-testid="bountiva-perDayPrice">
          {label?.includes("<") ? (
            <SanitizedHtml html={label} />
          ) : (
            (label ?? (
              <>
                <strong>{dailyPrice}</strong> {perDayMessage}
              </>
            ))
          )}
        </Body1>
      )}
    </div>
  );
}
