import styled from "@emotion/styled";
import { DateTime } from "luxon";
import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Navigate, useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { CREDIT_STATUSES, type CreditStatus } from "#core/states";
import { offersActions } from "#state/actions/offers";
import { getGiftStatus } from "#state/rules/gifts";
import { selectOffers } from "#state/selectors/account";
import { selectShipDateTime } from "#state/selectors/ship";
import type { SurpriseOffer } from "#state/types/account";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { MinHeightPage } from "#ui/layout/PageContainer";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { Body1, Body2, H1 } from "#ui/text/Typography";
import { OfferGiftCard } from "./OfferGiftCard";
import { formatOfferDueDate } from "./offerRules";

/** Message about a gift. The servers call a gift an "offer". The inbox passes the message in the router state. */
interface OfferMessage {
  offerId?: string;
  status?: CreditStatus;
}

const LOADING_ACTION_TYPES = [offersActions.fetchOfferData.type];

/** Page that shows a gift for the guest. */
export function PositiveSurprisePage() {
  const { formatMessage } = useIntl();
  const { message } = (useLocation().state ?? {}) as { message?: OfferMessage };
  usePageTitle(formatMessage(appMessages.positiveSurprises));
  return message ? <Gift {...message} /> : <Navigate to="/inbox" replace />;
}

function Gift({ offerId, status }: OfferMessage) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const isLoading = useIsWaitingFor(LOADING_ACTION_TYPES);
  const offer = useSelector(selectOffers).find((entry) => entry.offerId === offerId);
  useEffect(() => {
    if (offerId) dispatch(offersActions.fetchOfferData(offerId));
  }, [dispatch, offerId]);

  const isOfferUnavailable = !offerId || !!offer?.error;
  return (
    <MinHeightPage>
      <LoadingOverlay display={isLoading} />
      {!isLoading && isOfferUnavailable && (
        <Body1 role="alert" color="error" align="center" margin="24px">
          {formatMessage(appMessages.unknownError)}
        </Body1>
      )}
      {!isLoading && offer && !offer.error && <OfferDetailLayout offer={offer} givenStatus={status} />}
    </MinHeightPage>
  );
}

interface OfferDetailLayoutProps {
  offer: SurpriseOffer;
  /** Status from the inbox message. */
  givenStatus?: CreditStatus;
}

function OfferDetailLayout({ offer, givenStatus }: OfferDetailLayoutProps) {
  const { formatMessage } = useIntl();
  const now = useSelector(selectShipDateTime) ?? DateTime.utc();
  const status = givenStatus ?? getGiftStatus(offer.expirationDate, now);
  const date = formatOfferDueDate(offer.expirationDate);
  return (
    <Column>
      <H1 color="secondary" fontSize="1.25rem" margin="0">
        {offer.offerTitle} {status === CREDIT_STATUSES.EXPIRED && formatMessage(appMessages.expiredInParenthesis)}
      </H1>
      <Body1>{offer.offerMessage}</Body1>
      <div>
        <OfferGiftCard offer={offer} status={status} />
        <OfferStatusBar status={status} date={date} />
      </div>
      <Body2 bold>{formatMessage(appMessages.termsAmpersandConditions)}</Body2>
      <Body2>
        {offer.terms} <b>{formatMessage(appMessages.disclosure, { date })}</b>
      </Body2>
    </Column>
  );
}

function OfferStatusBar({ status, date }: { status: CreditStatus; date: string }) {
  const { formatMessage } = useIntl();
  if (status === CREDIT_STATUSES.ACTIVE) return null;
  const isExpired = status === CREDIT_STATUSES.EXPIRED;
  return (
    <Bar data-status={status.toLowerCase()} style={isExpired ? statusBar.expired : statusBar.redeemed}>
      {formatMessage(isExpired ? appMessages.expiredOn : appMessages.redeemedOn, { date })}
    </Bar>
  );
}

const { devices, giftCard, typography } = brandTheme;
const { statusBar } = giftCard;

const Column = styled.div({
  boxSizing: "border-box",
  display: "grid",
  gap: "0.75rem",
  width: "fit-content",
  maxWidth: "calc(327px + 40px)",
  margin: "0 auto",
  padding: "24px 20px",
  [`@media ${devices.tablet}`]: { maxWidth: "40rem" },
});

const Bar = styled.div({
  boxSizing: "border-box",
  display: "grid",
  placeItems: "center",
  maxWidth: "327px",
  minHeight: "36px",
  marginTop: "8px",
  padding: "0.25rem 1rem",
  fontFamily: typography.defaultFontFamily,
});
