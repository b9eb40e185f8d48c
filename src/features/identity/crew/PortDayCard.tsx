import { BannerCard } from "#ui/cards/BannerCard";
import { CardContainer } from "#ui/cards/CardContainer";
import { Temperature } from "#ui/text/Temperature";
import { Body2, Body3, CTA, H3 } from "#ui/text/Typography";
import { InlineLabelValue } from "./InlineLabelValue";

interface Props {
  bannerLabel: string;
  shipName?: string;
  date?: string;
  location?: string;
  /** Temperature at the port. 0 means that it is unknown. */
  tempC?: number | string;
  tempF?: number | string;
  arrive?: string;
  arriveLabel?: string;
  aboard?: string;
  allAboardLabel?: string;
  /** Footnote for the all-aboard time. */
  info?: string;
}

export function PortDayCard({ bannerLabel, shipName, date, location, tempC, tempF, arrive, aboard, ...labels }: Props) {
  return (
    <CardContainer>
      <BannerCard banner={{ label: bannerLabel }}>
        {shipName && date && (
          <>
            <CTA color="tertiary" textTransform="uppercase" margin="0">
              {shipName} | {date}
            </CTA>
            <H3 margin="0.8rem">{location}</H3>
          </>
        )}
        {!!tempF && !!tempC && (
          <Body2 color="tertiary">
            <Temperature celsius={tempC} fahrenheit={tempF} swapFC />
          </Body2>
        )}
        {arrive && <InlineLabelValue label={labels.arriveLabel} value={arrive} />}
        {aboard && (
          <>
            <InlineLabelValue label={labels.allAboardLabel} value={`${aboard}*`} />
            <Body3 color="gray" margin="0">
              *{labels.info}
            </Body3>
          </>
        )}
      </BannerCard>
    </CardContainer>
  );
}
