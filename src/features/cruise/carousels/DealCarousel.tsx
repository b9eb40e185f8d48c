import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { systemColors } from "#brand/theme/systemColors";
import { useIntl } from "#brand/useIntl";
import type { Offer } from "#state/types/home";
import { useLinkHandler } from "#ui/hooks/useLinkHandler";
import { focusRing } from "#ui/styles/focusRing";
import { carouselImageAlt } from "./carouselImageAlt";
import { SlideShow } from "./SlideShow";

interface Props {
  /** Prefix for the ids of the slides. */
  name: string;
  carouselItems: readonly (Offer & { lastChance?: boolean })[];
}

/** Carousel of offers that advances automatically. */
export function DealCarousel({ name, carouselItems }: Props) {
  const { formatMessage } = useIntl();
  const openLink = useLinkHandler();
  return (
    <Section aria-label={formatMessage(appMessages.carouselAltTextOffers)}>
      <SlideShow
        plays
        name={name}
        slides={carouselItems.map((item) => (
          <Slide key={item.urlLink} type="button" onClick={() => openLink(item.urlLink, "/")}>
            <Picture loading="lazy" src={item.image?.src} alt={carouselImageAlt(item, "offers", formatMessage)} />
            {item.lastChance && item.lastChanceMessage && (
              <LastChanceBadge aria-hidden="true">{item.lastChanceMessage}</LastChanceBadge>
            )}
          </Slide>
        ))}
      />
    </Section>
  );
}

const { devices, lighterGray, white } = brandTheme;

/** The pictures extend to the right edge of the screen, although the page's content is narrower. */
const Section = styled.section({ "& [aria-roledescription=carousel]": { marginRight: "calc(50% - 50vw)" } });

const Slide = styled.button({
  position: "relative",
  display: "block",
  margin: "0 8px 0 0",
  padding: 0,
  border: "none",
  borderRadius: "4px",
  background: "none",
  cursor: "pointer",
  [`@media ${devices.laptop}`]: { marginRight: "24px" },
  ...focusRing,
});

const Picture = styled.img({
  display: "block",
  width: "calc(100vw - 64px)",
  aspectRatio: "5 / 2",
  objectFit: "cover",
  borderRadius: "4px",
  background: lighterGray,
  color: "transparent",
  [`@media ${devices.tablet}`]: { width: "578px" },
  [`@media ${devices.laptop}`]: { width: "754px" },
});

const LastChanceBadge = styled.span({
  position: "absolute",
  right: "8px",
  bottom: "8px",
  padding: "4px 12px",
  borderRadius: "4px",
  background: systemColors.red,
  color: white,
  fontSize: "0.75rem",
  fontWeight: 600,
  pointerEvents: "none",
});
