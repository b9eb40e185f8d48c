import styled from "@emotion/styled";
import { DateTime, type DateTimeFormatOptions } from "luxon";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { formatFullName, toTitleCase } from "#core/text";
import { parseIsoUtc } from "#core/time";
import type { CheckinGuest, TravelDocument } from "#state/types/checkin";
import { LabelValueBlock } from "#ui/text/LabelValueBlock";
import { H3 } from "#ui/text/Typography";
import { type DocumentCode, TRAVEL_DOCUMENTS } from "./travelDocuments";

interface Props {
  guest: CheckinGuest;
  document: TravelDocument;
  /** Format of the expiration date. */
  dateFormat?: DateTimeFormatOptions;
}

const formatDocumentType = ({ documentType }: TravelDocument) =>
  TRAVEL_DOCUMENTS.DOC_CODE_TO_NAME[documentType?.toUpperCase() as DocumentCode]?.replaceAll("_", " ") ?? "";

/** Card that shows the guest's stored travel document and whether it has been verified. */
export function DocumentDetails({ guest, document, dateFormat = DateTime.DATE_MED }: Props) {
  const { formatMessage, locale } = useIntl();
  const expires = parseIsoUtc(document.expirationDate);
  const status = guest.passportConfirmed ? appMessages.documentVerified : appMessages.NotVerified;
  return (
    <Card>
      <H3 component="h2" margin="0">
        {formatFullName(guest)}
      </H3>
      <Details>
        <DocumentDetailRow label={appMessages.documentType} value={formatDocumentType(document)} />
        {document.issueCountryName && (
          <DocumentDetailRow label={appMessages.issueCountryCode} value={document.issueCountryName} />
        )}
        {expires.isValid && (
          <DocumentDetailRow
            label={appMessages.expirationDate}
            value={expires.setLocale(locale).toLocaleString(dateFormat)}
          />
        )}
        <DocumentDetailRow label={appMessages.documentStatus} value={formatMessage(status)} />
      </Details>
    </Card>
  );
}

const DocumentDetailRow = ({ label, value }: { label: MessageDescriptor; value: string }) => (
  <LabelValueBlock label={useIntl().formatMessage(label)} value={toTitleCase(value)} />
);

const Card = styled.div({
  display: "grid",
  gap: "1rem",
  padding: "1rem",
  border: `1px solid ${brandTheme.dividerColor}`,
  borderRadius: "4px",
  overflowWrap: "anywhere",
});

/** Grid with two columns, or with one column if the text is large. */
const Details = styled.div({
  display: "grid",
  gridTemplateColumns: "repeat(auto-fit, minmax(min(100%, max(6.5rem, 50% - 0.5rem)), 1fr))",
  gap: "1.25rem 1rem",
});
