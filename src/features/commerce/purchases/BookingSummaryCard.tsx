import styled from "@emotion/styled";
import { logoImages } from "#brand/images/logoImages";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { formatPrice } from "#core/money";
import { toFiniteNumber } from "#core/numbers";
import { getDinnerTotal } from "#core/prices";
import { joinNames } from "#core/text";
import type { PartyMember } from "#state/types/account";
import type { PurchasePicture } from "#state/types/purchases";
import { BaseCard } from "#ui/cards/BaseCard";
import { DiningIcon } from "#ui/icons/DiningIcon";
import { SpaIcon } from "#ui/icons/SpaIcon";
import { FullBleedImage } from "#ui/images/FullBleedImage";
import { AmountList } from "#ui/lists/AmountList";
import { Body2, H3 } from "#ui/text/Typography";
import { CountdownRow } from "./CountdownRow";

interface Props {
  type: "spa" | "dining";
  guest?: Pick<PartyMember, "firstName" | "lastName">;
  /** The spa treatment, or the restaurant if `type` is "dining". */
  treatment: { name?: string };
  slot?: { price?: number | string };
  /** The number of guests. Defaults to 1. */
  quantity?: number;
  image?: PurchasePicture;
  showCountdown?: boolean;
  sessionExpired?: boolean;
}

/** Summary of the spa treatment or table that the guest is about to pay for. */
export function BookingSummaryCard(props: Props) {
  const { type, guest, treatment, slot, quantity = 1, image, showCountdown, sessionExpired } = props;
  const { formatMessage } = useIntl();
  const isSpa = type === "spa";
  const price = toFiniteNumber(slot?.price);
  const name = joinNames(guest);
  const lines = [
    { label: formatMessage(appMessages.confirmedGuests), amount: quantity > 1 ? `${name} + ${quantity - 1}` : name },
    { label: formatMessage(isSpa ? appMessages.unitCost : appMessages.pricePerPerson), amount: formatPrice(price) },
  ];
  return (
    <section>
      {showCountdown && <CountdownRow sessionExpired={sessionExpired} />}
      <BaseCard>
        <Media>
          <FullBleedImage src={[image?.src, image?.fallbackSource].flatMap((address) => address ?? [])} />
          <img src={logoImages.white} alt="" width="156" />
        </Media>
        <SummaryDetails>
          <KindLabel>
            {isSpa ? <SpaIcon width="24" height="24" /> : <DiningIcon width="24" height="24" />}
            <Body2 component="span">
              {formatMessage(isSpa ? appMessages.spaTreatment : appMessages.diningReservation)}
            </Body2>
          </KindLabel>
          <H3 component="h2" margin="0">
            {treatment.name}
          </H3>
          <AmountList
            lines={lines}
            total={{
              label: formatMessage(appMessages.totalUSD),
              amount: formatPrice(isSpa ? price : getDinnerTotal(price, quantity)),
            }}
          />
        </SummaryDetails>
      </BaseCard>
    </section>
  );
}

const Media = styled.div({
  position: "relative",
  display: "grid",
  placeItems: "center",
  aspectRatio: "16 / 9",
  background: brandTheme.headerBackground,
  "& > img:not(:last-child)": { filter: "brightness(0.55)" },
  "& > :last-child": { position: "relative" },
});

const SummaryDetails = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  gap: "0.75rem",
  padding: "1rem",
  overflowWrap: "anywhere",
});

const KindLabel = styled.div({ display: "flex", alignItems: "center", gap: "0.5rem", color: brandTheme.iconGrey });
