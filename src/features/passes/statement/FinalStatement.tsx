import styled from "@emotion/styled";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { formatFullName } from "#core/text";
import { getBookingShipName } from "#state/rules/bookings";
import { selectUserDetails } from "#state/selectors/account";
import type { CruiseBooking, Invoice } from "#state/types/account";
import { Button } from "#ui/buttons/Button";
import { StyledSubmitButton } from "#ui/buttons/StyledSubmitButton";
import { useMediaQuery } from "#ui/hooks/useMediaQuery";
import { BackArrowIcon } from "#ui/icons/BackArrowIcon";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { FocusableScrollArea } from "#ui/layout/scrollAreas";
import { BulletList } from "#ui/lists/BulletList";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { useGoBack } from "#ui/overlays/useGoBack";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";
import { Body1, Body2, CTA, H3 } from "#ui/text/Typography";
import { formatCruiseDates } from "./cruiseLabels";
import { StatementTable } from "./StatementTable";

interface Props {
  cruise: CruiseBooking;
  /** Null while the statement is loading. */
  statement: Invoice;
  onPdf: () => void;
}

const NO_CHARGES_REASONS = [
  appMessages.postCruiseNoStatementReason1,
  appMessages.postCruiseNoStatementReason2,
  appMessages.postCruiseNoStatementReason3,
];

/** Statement of a past voyage. */
export function FinalStatement({ cruise, statement, onPdf }: Props) {
  const { formatMessage } = useIntl();
  const details = useSelector(selectUserDetails);
  const goBack = useGoBack();
  const isWide = useMediaQuery(brandTheme.devices.tablet);
  const hasCharges = !!statement?.invoice?.transactions?.length;
  const downloadButton = hasCharges && !isWide && (
    <StyledSubmitButton type="button" buttonWidth="auto" onClick={onPdf}>
      {formatMessage(appMessages.downloadPDF)}
    </StyledSubmitButton>
  );
  return (
    <PageContainer>
      <HiddenPageHeading>{formatMessage(appMessages.onboardStatement)}</HiddenPageHeading>
      <ActionLayout action={downloadButton}>
        <PageColumn>
          <Back kind="icon" onClick={goBack}>
            <BackArrowIcon width="26" height="20" />
            <Body2 component="span" color="inherit">
              {formatMessage(appMessages.backToStatements)}
            </Body2>
          </Back>
          <Heading>
            <H3 component="h1" margin="0">
              {formatMessage(appMessages.finalOnboardStatement)}
            </H3>
            <CTA>{[getBookingShipName(cruise), formatCruiseDates(cruise)].filter(Boolean).join(" | ")}</CTA>
            <Body1>{formatFullName(details)}</Body1>
          </Heading>
          {statement ? (
            <FocusableScrollArea>
              <StatementTable
                statement={statement}
                messageIfNoCharges={
                  <>
                    <Body1>{formatMessage(appMessages.postCruiseNoStatement)}</Body1>
                    <BulletList>
                      {NO_CHARGES_REASONS.map((reason) => (
                        <li key={reason.id}>{formatMessage(reason)}</li>
                      ))}
                    </BulletList>
                  </>
                }
              />
            </FocusableScrollArea>
          ) : (
            <LoadingOverlay display />
          )}
          <Body2 italic>{formatMessage(appMessages.postCruiseStatementDisclaimer1)}</Body2>
        </PageColumn>
      </ActionLayout>
    </PageContainer>
  );
}

const Back = styled(Button)({
  display: "inline-flex",
  alignItems: "center",
  justifySelf: "start",
  gap: "0.5rem",
  minHeight: "2.75rem",
  color: brandTheme.textColorHeadingGeneral,
});

const Heading = styled.div({ display: "grid", gap: "0.25rem", textAlign: "center" });
