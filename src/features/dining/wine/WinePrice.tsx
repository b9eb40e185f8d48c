import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { Price } from "#ui/text/Price";
import { Body2 } from "#ui/text/Typography";

export function WinePrice({ price = 0 }: { price?: number }) {
  const { formatMessage } = useIntl();
  return (
    <Body2 component="span" color="secondary" bold>
      {price > 0 ? <Price price={price} /> : formatMessage(appMessages.complimentary)}
    </Body2>
  );
}
