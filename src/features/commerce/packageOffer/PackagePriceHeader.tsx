import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { PriceIcon } from "#ui/icons/PriceIcon";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body1, H1 } from "#ui/text/Typography";
import { formatPriceLabel } from "./offerRules";

interface Props {
  packageName: string;
  /** The editors' words, with "{amount}" where the price belongs. */
  priceLabel?: string | null;
  /** The price of a day. */
  rateFormatted?: string;
  /** For the whole voyage; the price of a day is left out then. */
  totalRate?: string;
}

export function PackagePriceHeader({ packageName, priceLabel, rateFormatted, totalRate }: Props) {
  const { formatMessage } = useIntl();
  const label = formatPriceLabel(priceLabel, rateFormatted);
  const onlyRateMessage = appMessages.onlyRate && formatMessage(appMessages.onlyRate, { rate: rateFormatted });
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
                <strong>{onlyRateMessage}</strong> {perDayMessage}
              </>
            ))
          )}
        </Body1>
      )}
    </div>
  );
}
