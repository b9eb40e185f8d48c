import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { Body2 } from "#ui/text/Typography";

interface Props {
  /** Whether another guest pays for this guest. */
  isRoutedAccount: boolean;
  lastDayOfCruise: boolean;
}

/** Explains why a charge may be missing from the statement. */
export function RecentChargesMessage({ isRoutedAccount, lastDayOfCruise }: Props) {
  const { formatMessage } = useIntl();
  if (lastDayOfCruise) {
    return (
      <>
        <Body2 margin="0">{formatMessage(appMessages.recentChargesLastDayMessage)}</Body2>
        <Body2 margin="0">{formatMessage(appMessages.recentChargesLastDayParagraphTwo)}</Body2>
      </>
    );
  }
  return (
    <Body2 margin="0">
      {formatMessage(isRoutedAccount ? appMessages.notMainAccountHolder : appMessages.recentChargesMessage)}
    </Body2>
  );
}
