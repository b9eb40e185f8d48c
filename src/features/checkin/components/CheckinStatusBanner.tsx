import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { TitledAlert } from "#ui/alerts/TitledAlert";
import { CheckmarkTinyIcon } from "#ui/icons/CheckmarkTinyIcon";
import { WarningIcon } from "#ui/icons/WarningIcon";

/** Whether the whole party has done it all. */
export function CheckinStatusBanner({ isComplete }: { isComplete: boolean }) {
  const { formatMessage } = useIntl();
  const size = { width: "2rem", height: "2rem" };
  return isComplete ? (
    <TitledAlert severity="success" icon={<CheckmarkTinyIcon {...size} />}>
      {formatMessage(appMessages.OlciCheckInComplete)}
    </TitledAlert>
  ) : (
    <TitledAlert severity="error" icon={<WarningIcon {...size} />}>
      {formatMessage(appMessages.OlciCheckInIncomplete)}
    </TitledAlert>
  );
}
