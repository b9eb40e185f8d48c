import type { ReactNode } from "react";
import { BannerCard } from "#ui/cards/BannerCard";
import type { CardBannerType } from "#ui/cards/CardBanner";
import { CardContainer } from "#ui/cards/CardContainer";
import { CruiseHeaderBlock } from "./CruiseHeaderBlock";

interface Props {
  bannerLabel: string;
  bannerType?: CardBannerType;
  shipName?: string;
  date?: string;
  title?: string;
  bookingNumber?: string;
  children?: ReactNode;
}

export const CruiseHeaderCard = ({ bannerLabel, bannerType, shipName, children, ...cruise }: Props) => (
  <CardContainer>
    <BannerCard banner={{ label: bannerLabel, type: bannerType }} component="h1">
      <CruiseHeaderBlock name={shipName} {...cruise} />
      {children && <div style={{ marginTop: "1rem" }}>{children}</div>}
    </BannerCard>
  </CardContainer>
);
