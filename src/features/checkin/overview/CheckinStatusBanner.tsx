import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { TitledAlert } from "#ui/alerts/TitledAlert";
import { CheckmarkSolidIcon } from "#ui/icons/CheckmarkSolidIcon";
import { WarningIcon } from "#ui/icons/WarningIcon";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body2 } from "#ui/text/Typography";
import { isSectionIncomplete, type SectionCompletion } from "./completion";
import { CHECKIN_SECTIONS } from "./sections";

interface Props {
  party: readonly SectionCompletion[];
  /** Whether the boarding passes are still loading. */
  isFetchingPasses: boolean;
}

/** Banner that says whether all guests have completed the check-in. Hidden until a guest has completed a section. */
export function CheckinStatusBanner({ party, isFetchingPasses }: Props) {
  const { formatMessage } = useIntl();
  const size = { width: "2rem", height: "2rem" };
  const sections = party.flatMap((complete) => Object.values(complete));
  if (!sections.some(Boolean)) return null;
  if (sections.every(Boolean)) {
    return (
      <TitledAlert severity="success" icon={<CheckmarkSolidIcon {...size} />}>
        {formatMessage(appMessages.OlciCheckInComplete)}
      </TitledAlert>
    );
  }
  // Guests who arrive by car have no flight details. Only their boarding pass shows that the check-in is complete, so
  // wait until the passes have loaded.
  const isStatusKnown = (key: keyof SectionCompletion) => key !== "flightDetails" || !isFetchingPasses;
  const isSectionMissing = party.some((complete) =>
    CHECKIN_SECTIONS.some(({ key }) => isSectionIncomplete(complete, key) && isStatusKnown(key)),
  );
  if (isSectionMissing) {
    return (
      <TitledAlert severity="error" icon={<WarningIcon {...size} />}>
        {formatMessage(appMessages.OlciCheckInIncomplete)}
      </TitledAlert>
    );
  }
  if (isFetchingPasses) return null;
  return <SanitizedHtml component={Body2} as="div" html={formatMessage(appMessages.noBoardingPass)} />;
}
