import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { toTitleCase } from "#core/text";
import { toDateTime } from "#core/time";
import type { BoardingPass } from "#state/types/account";
import { ActionLink } from "#ui/buttons/ActionLink";
import { useLinkHandler } from "#ui/hooks/useLinkHandler";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body3 } from "#ui/text/Typography";
import { type PassField, PassFields } from "../PassFields";
import { formatPassDateTime } from "./formatPassDateTime";

interface Props {
  boardingPass: BoardingPass;
  /** Whether to use the alternative layout, which only the brand LKQ has. */
  altLayout: boolean;
  hasValidEmbarkTime: boolean;
}

const formatDateTime = formatPassDateTime();
const formatUpperCaseDateTime = formatPassDateTime(true);

export const BoardingPassBackFace = ({ boardingPass, altLayout, hasValidEmbarkTime }: Props) =>
  altLayout ? (
    <AltBackFace pass={boardingPass} hasValidEmbarkTime={hasValidEmbarkTime} />
  ) : (
    <StandardBackFace pass={boardingPass} />
  );

function useFieldBuilder() {
  const { formatMessage } = useIntl();
  return (label: MessageDescriptor, value: PassField["value"], more?: Partial<PassField>): PassField => ({
    label: formatMessage(label),
    value,
    ...more,
  });
}

/** Returns the descriptions of the transfers to the ship and back. */
function useTransferLines(pass: BoardingPass) {
  const { formatMessage } = useIntl();
  return [
    pass.preCruiseTransferIncluded
      ? pass.preCruiseTransferDescription
      : formatMessage(appMessages.selectPreCruiseTransfer),
    pass.postCruiseTransferIncluded
      ? pass.postCruiseTransferDescription
      : formatMessage(appMessages.selectPostCruiseTransfer),
  ];
}

function StandardBackFace({ pass }: { pass: BoardingPass }) {
  const { formatMessage } = useIntl();
  const field = useFieldBuilder();
  const transfers = useTransferLines(pass);
  const [disembarkDate, disembarkTime] = formatDateTime(pass.disembarkDateTime);
  const [date, time] = formatDateTime(pass.timeUpdated);
  const fields = [
    field(appMessages.userID, pass.tollardId),
    field(appMessages.booking, pass.bookingNumber),
    field(appMessages.voyageName, `${toTitleCase(pass.voyageName ?? "")} - ${pass.voyageNumber ?? ""}`),
    field(appMessages.numberNights, pass.numberCruiseNights),
    field(appMessages.suiteCategory, `${pass.stateroomCategory ?? ""} / ${toTitleCase(pass.stateroomDeck ?? "")}`),
    field(appMessages.galaEvenings, pass.numberFormalNights, { span: true }),
    field(appMessages.confirmedDining, pass.diningDescription),
    field(appMessages.disembarkDate, disembarkDate),
    field(appMessages.disembarkTime, disembarkTime),
    field(appMessages.disembarkPort, [pass.disembarkPort, pass.disembarkPier]),
    field(appMessages.embarkPort, [pass.embarkPort, pass.embarkPier]),
    field(appMessages.prePostTransfer, transfers, { span: true, rule: true }),
    !!pass.agencyInfo && {
      value: formatMessage(appMessages.travelAgentInformation, { agent: pass.agencyInfo }),
      span: true,
    },
    field(
      appMessages.nonTransferableInformationTitle,
      [
        formatMessage(appMessages.nonTransferableInformation, { date, time }),
        formatMessage(appMessages.boardingPassFinePrint),
      ].map((html) => <SanitizedHtml key={html} component={FinePrint} html={html} />),
      { span: true },
    ),
  ];
  return <PassFields fields={fields} />;
}

/** Back face in the alternative layout, with the check-in steps. */
function AltBackFace({ pass, hasValidEmbarkTime }: { pass: BoardingPass; hasValidEmbarkTime: boolean }) {
  const { formatMessage } = useIntl();
  const openLink = useLinkHandler();
  const field = useFieldBuilder();
  const transfers = useTransferLines(pass);
  const [, embarkTime] = formatDateTime(pass.embarkDateTime);
  const [disembarkDate, disembarkTime] = formatUpperCaseDateTime(pass.disembarkDateTime);
  // Some of these messages only exist for the brand LKQ.
  const formatOptionalMessage = (message?: MessageDescriptor) => (message ? formatMessage(message) : "");
  const updatedTime = toDateTime(pass.timeUpdated);
  const siteUrl = formatOptionalMessage(appMessages.checkInProcessValue4Url1);
  const steps = [
    formatOptionalMessage(appMessages.checkInProcessValue1),
    formatOptionalMessage(appMessages.checkInProcessValue2),
    formatOptionalMessage(appMessages.checkInProcessValue3),
    appMessages.checkInProcessValue4 &&
      formatMessage(appMessages.checkInProcessValue4, {
        url1: (
          <SiteLink key="site" callback={() => openLink(siteUrl)}>
            {siteUrl}
          </SiteLink>
        ),
      }),
  ];
  const fields = [
    field(appMessages.userID, pass.tollardId),
    field(appMessages.booking, pass.bookingNumber),
    field(appMessages.voyageNumber, pass.voyageNumber),
    field(appMessages.voyageName, toTitleCase(pass.voyageName)),
    field(appMessages.numberNights, pass.numberCruiseNights),
    field(appMessages.shipDeparts, hasValidEmbarkTime ? embarkTime : formatMessage(appMessages.timeToBeAssigned)),
    field(appMessages.embarkPort, pass.embarkPort),
    field(appMessages.prePostTransfer, transfers, { span: true }),
    field(appMessages.confirmedDining, pass.diningDescription),
    field(appMessages.cruisePackages, pass.cruiseExtras),
    field(appMessages.disembarkPort, [pass.disembarkPort, pass.disembarkPier]),
    field(appMessages.disembarkDate, disembarkDate),
    field(appMessages.disembarkTime, disembarkTime, { rule: true }),
    field(appMessages.guestDetailsLabel, formatOptionalMessage(appMessages.guestDetailsValue), { span: true }),
    field(
      appMessages.checkInProcessLabel,
      // biome-ignore lint/suspicious/noArrayIndexKey: steps keep their position
      steps.map((step, index) => <b key={index}>{step}</b>),
      { span: true },
    ),
    updatedTime.isValid && {
      value: (
        <b>
          {formatMessage(appMessages.boardingPassCreatedAt, {
            date: updatedTime.toFormat("d MMMM yyyy"),
            time: updatedTime.toFormat("h:mma"),
          })}
        </b>
      ),
      span: true,
    },
  ];
  return <PassFields fields={fields} />;
}

const FinePrint = styled(Body3)({
  marginTop: "0.5rem",
  "& p, & li": { margin: "0.5rem 0" },
  "& ol, & ul": { margin: 0, paddingLeft: "1.25rem" },
});

const SiteLink = styled(ActionLink)({ textDecoration: "underline", overflowWrap: "anywhere", cursor: "pointer" });
