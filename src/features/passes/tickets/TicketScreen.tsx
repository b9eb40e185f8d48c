import styled from "@emotion/styled";
import { Children, type ReactNode } from "react";
import { ticketBackground } from "#brand/images/walletImages";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { Button } from "#ui/buttons/Button";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { BackArrowIcon } from "#ui/icons/BackArrowIcon";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { BaseModal } from "#ui/overlays/BaseModal";
import { useGoBack } from "#ui/overlays/useGoBack";
import { cssUrl } from "#ui/styles/cssUrl";
import { safeAreaInsets } from "#ui/styles/safeAreaInsets";
import { Body1 } from "#ui/text/Typography";
import type { TicketHeader } from "./TicketCard";
import { TicketPager } from "./TicketPager";

interface Props {
  header: TicketHeader;
  /** Type of ticket, e.g. "Events". */
  item: string;
  /** Whether the tickets are still loading. */
  isLoading?: boolean;
  /** One card for each guest. */
  children?: ReactNode;
}

/** Full-screen dialog with tickets. */
export function TicketScreen({ header, item, isLoading = false, children }: Props) {
  const { formatMessage } = useIntl();
  const kind = formatMessage(appMessages.ticketItem, { item });
  const label = [header.date, header.title, header.location, kind].filter(Boolean).join(", ");
  usePageTitle(label);
  const goBack = useGoBack();
  const hasTickets = Children.count(children) > 0;
  return (
    <BaseModal
      isOpen
      contentLabel={label}
      onRequestClose={goBack}
      shouldCloseOnOverlayClick={false}
      style={{ content: { height: "100%" } }}
    >
      <Background style={{ backgroundImage: cssUrl(ticketBackground) }}>
        <BackButton kind="icon" type="button" aria-label={formatMessage(appMessages.goBack)} onClick={goBack}>
          <BackArrowIcon width="32" height="32" />
        </BackButton>
        <LoadingOverlay display={isLoading && !hasTickets} />
        {!isLoading && !hasTickets && (
          <Message align="center" color="secondary" role="alert">
            {formatMessage(appMessages.noTicketData)}
          </Message>
        )}
        {hasTickets && <TicketPager>{children}</TicketPager>}
      </Background>
    </BaseModal>
  );
}

const { top, right, bottom, left } = safeAreaInsets;

const Background = styled.div({
  boxSizing: "border-box",
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  gridTemplateRows: "auto auto minmax(0, 1fr)",
  justifyItems: "center",
  height: "100%",
  padding: `${top} ${right} ${bottom} ${left}`,
  background: "center / cover no-repeat",
});

const BackButton = styled(Button)({
  justifySelf: "start",
  margin: "0.5rem 1rem",
  color: brandTheme.white,
  lineHeight: 0,
});

const Message = styled(Body1)({
  alignSelf: "start",
  margin: "1rem",
  padding: "1rem 1.5rem",
  borderRadius: "1rem",
  background: brandTheme.white,
});
