import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { CruiseBooking } from "#state/types/account";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { H1, H2 } from "#ui/text/Typography";
import type { StatementYear } from "./groupPastCruisesByYear";
import { StatementRowCard } from "./StatementRowCard";

interface Props {
  years: readonly StatementYear[];
  /** Booking number of the voyage whose PDF is loading. */
  pdfLoadingFor?: string;
  onView: (cruise: CruiseBooking) => void;
  onPdf: (cruise: CruiseBooking) => void;
}

export function PastStatementList({ years, pdfLoadingFor, onView, onPdf }: Props) {
  const { formatMessage } = useIntl();
  return (
    <PageContainer>
      <PageColumn>
        <H1 margin="0">{formatMessage(appMessages.previousStatements)}</H1>
        {years.map(({ year, cruises }) => (
          <Year key={year}>
            <H2 margin="0">{year}</H2>
            {cruises.map((cruise) => (
              <StatementRowCard
                key={cruise.bookingNumber}
                cruise={cruise}
                isPdfLoading={cruise.bookingNumber === pdfLoadingFor}
                onView={() => onView(cruise)}
                onPdf={() => onPdf(cruise)}
              />
            ))}
          </Year>
        ))}
      </PageColumn>
    </PageContainer>
  );
}

const Year = styled.section({ display: "grid", gap: "1rem" });
