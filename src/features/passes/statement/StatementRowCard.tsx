import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { getBookingShipName } from "#state/rules/bookings";
import type { CruiseBooking } from "#state/types/account";
import { ButtonBase } from "#ui/buttons/ButtonBase";
import { buttonColors } from "#ui/buttons/buttonColors";
import { BaseCard } from "#ui/cards/BaseCard";
import { ArrowRightIcon } from "#ui/icons/ArrowRightIcon";
import { PdfIcon } from "#ui/icons/PdfIcon";
import { Spinner } from "#ui/loading/LoadingOverlay";
import { Body1, Body2, Body3, H3, ScreenReaderOnly } from "#ui/text/Typography";
import { formatCruiseDates } from "./cruiseLabels";

interface Props {
  cruise: CruiseBooking;
  /** Whether the PDF of the statement is loading. */
  isPdfLoading: boolean;
  onView: () => void;
  onPdf: () => void;
}

/** Card for a past voyage, with buttons to view its statement and to download the PDF. */
export function StatementRowCard({ cruise, isPdfLoading, onView, onPdf }: Props) {
  const { formatMessage } = useIntl();
  const name = [getBookingShipName(cruise), cruise.bookingNumber].filter(Boolean).join(" - ");
  const dates = formatCruiseDates(cruise);
  const nameAndDates = [name, dates].filter(Boolean).join(", ");
  const getLabelProps = (label: string) => ({ "aria-label": label, title: label });
  return (
    <Card>
      <PdfDownloadButton
        type="button"
        disabled={isPdfLoading}
        onClick={onPdf}
        {...getLabelProps(formatMessage(appMessages.pdfDownloadButtonAccessibleLabel, { data: nameAndDates }))}
      >
        {!isPdfLoading && (
          <>
            <PdfIcon />
            <Body3 component="span" color="inherit">
              {formatMessage(appMessages.pdfDownloadButtonLabel)}
            </Body3>
          </>
        )}
        <span aria-live="assertive">
          {isPdfLoading && (
            <>
              <ScreenReaderOnly component="span" role="alert">
                {formatMessage(appMessages.loadingPDF)}
              </ScreenReaderOnly>
              <SmallSpinner />
            </>
          )}
        </span>
      </PdfDownloadButton>
      <StatementListButton
        type="button"
        onClick={onView}
        {...getLabelProps(formatMessage(appMessages.viewStatementButtonAccessibleLabel, { data: nameAndDates }))}
      >
        <H3 component="p" margin="0">
          {name}
        </H3>
        <Body1>{dates}</Body1>
        <ViewLabel component="span" display="flex">
          {formatMessage(appMessages.viewStatement)}
          <ArrowRightIcon width="16" height="16" />
        </ViewLabel>
      </StatementListButton>
    </Card>
  );
}

const Card = styled(BaseCard)({
  display: "grid",
  gridTemplateColumns: "minmax(3.5rem, 1fr) minmax(0, 5fr)",
  width: "100%",
  maxWidth: "400px",
  minHeight: "92px",
});

/** Styles for buttons that fill a part of the card. The focus ring is inside the button. */
const cardButtonStyles = {
  gap: "0.25rem",
  height: "auto",
  border: "none",
  borderRadius: 0,
  "&:focus-visible": { outline: `3px solid ${brandTheme.systemColors.focusBlue}`, outlineOffset: "-3px" },
};

const PdfDownloadButton = styled(ButtonBase)({
  ...buttonColors("primaryCTA"),
  display: "flex",
  flexDirection: "column",
  alignItems: "center",
  justifyContent: "center",
  padding: "0.5rem 0.25rem",
  textTransform: "uppercase",
  ...cardButtonStyles,
});

const SmallSpinner = styled(Spinner)({ zoom: 0.2 });

const StatementListButton = styled(ButtonBase)({
  display: "grid",
  padding: "0.75rem 1rem",
  background: brandTheme.white,
  textAlign: "left",
  textTransform: "none",
  ...cardButtonStyles,
});

const ViewLabel = styled(Body2)({
  alignItems: "center",
  justifyContent: "flex-end",
  gap: "0.25rem",
});
