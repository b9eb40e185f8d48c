import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { CREDIT_STATUSES, type CreditStatus } from "#core/states";
import { joinNames } from "#core/text";
import type { SurpriseOffer } from "#state/types/account";
import { BaseCard } from "#ui/cards/BaseCard";
import { GiftIcon } from "#ui/icons/GiftIcon";
import { Body2, H2 } from "#ui/text/Typography";
import { hasGiftAmount } from "./offerRules";

interface Props {
  offer: SurpriseOffer;
  status: CreditStatus;
}

/** Gift for the guest, displayed like a printed gift card. */
export function OfferGiftCard({ offer, status }: Props) {
  const { formatMessage } = useIntl();
  const { offer: title, amount, location } = offer;
  const hasAmount = hasGiftAmount(amount);
  const { active, disabled } = brandTheme.giftCard.background;
  return (
    <Card style={{ background: status === CREDIT_STATUSES.ACTIVE ? active : disabled }}>
      <Row>
        <div>
          <H2 margin="0">{title}</H2>
          <Body2>{formatMessage(appMessages.forUser, { user: joinNames(offer) })}</Body2>
        </div>
        {hasAmount && <Amount>${Math.trunc(Number(amount))}</Amount>}
      </Row>
      <Row data-bottom>
        {hasAmount && <GiftIcon width="50" height="50" aria-hidden />}
        <Body2 align={hasAmount ? "right" : "left"}>{formatMessage(appMessages.redeemLocation, { location })}</Body2>
      </Row>
    </Card>
  );
}

const { white, typography } = brandTheme;

const Card = styled(BaseCard)({
  display: "flex",
  flexDirection: "column",
  justifyContent: "space-between",
  gap: "1rem",
  width: "327px",
  maxWidth: "100%",
  minHeight: "175px",
  marginTop: "12px",
  padding: "20px",
  borderRadius: "12px",
  "&, &&& *": { color: white },
});

/** The amount wraps below the text if the font is large. */
const Row = styled.div({
  display: "flex",
  flexWrap: "wrap",
  justifyContent: "space-between",
  gap: "0.5rem 1rem",
  "& > :first-of-type:not(svg)": { flex: "1 1 8rem" },
  "&[data-bottom]": { alignItems: "flex-end" },
  "& > svg": { flexShrink: 0 },
});

const Amount = styled.span({ fontFamily: typography.bookFontFamily, fontSize: "3rem", lineHeight: 1 });
