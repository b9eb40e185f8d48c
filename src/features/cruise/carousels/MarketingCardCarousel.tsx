import styled from "@emotion/styled";
import { useState } from "react";
import { useDispatch } from "react-redux";
import { brandTheme } from "#brand/theme/brandTheme";
import { anchorImageSrc } from "#core/contentUrls";
import { FEATURE_STATES, type FeatureState } from "#core/states";
import { openInAppBrowserUrl } from "#native/openInAppBrowserUrl";
import { routerPush } from "#state/actions/router";
import type { MarketingCardRecord } from "#state/types/home";
import { Button } from "#ui/buttons/Button";
import { BaseCard } from "#ui/cards/BaseCard";
import { useMediaQuery } from "#ui/hooks/useMediaQuery";
import { Carousel } from "#ui/lists/Carousel";
import { RedirectModal } from "#ui/overlays/RedirectModal";
import { Body2, H3 } from "#ui/text/Typography";
import { SlideTabs } from "./SlideTabs";

type Cta = NonNullable<MarketingCardRecord["cta"]>;

interface Props {
  data?: readonly MarketingCardRecord[];
  featureState?: FeatureState | null;
}

const { devices } = brandTheme;

function useCardsPerPage() {
  const isTablet = useMediaQuery(devices.tablet);
  const isLaptop = useMediaQuery(devices.laptop);
  if (isLaptop) return 3;
  return isTablet ? 2 : 1;
}

/** Carousel of marketing cards for guests without a cruise. Wide screens show several cards per page. */
export function MarketingCardCarousel({ data = [], featureState = null }: Props) {
  const dispatch = useDispatch();
  const [isSignInPromptOpen, setIsSignInPromptOpen] = useState(false);
  const [selectedPage, setSelectedPage] = useState(0);
  const cardsPerPage = useCardsPerPage();

  const isSignedIn = featureState === FEATURE_STATES.AUTHENTICATED;
  const audience = isSignedIn ? "AUTHENTICATED" : "UNAUTHENTICATED";
  const cards = data.filter(({ category, image, title }) => category?.includes(audience) && image && title);
  const pages = Math.ceil(cards.length / cardsPerPage);
  const page = Math.min(selectedPage, pages - 1);
  if (!cards.length) return null;

  const firstVisibleCard = page * cardsPerPage;
  /** Moves by one page, no matter how long the swipe is. */
  const showPageAfterSwipe = (card: number) =>
    setSelectedPage(cardsPerPage === 1 ? card : page + Math.sign(card - firstVisibleCard));
  const openCtaLink = ({ url, urlType }: Cta) => {
    if (!isSignedIn || urlType === "login") setIsSignInPromptOpen(true);
    else if (urlType === "external") openInAppBrowserUrl(url);
    else dispatch(routerPush(url));
  };
  return (
    <Section data-testid="marketing-card-carousel">
      <Carousel
        key={cardsPerPage}
        aria-live="polite"
        index={firstVisibleCard}
        loop={cardsPerPage === 1 && pages > 1}
        onChange={showPageAfterSwipe}
      >
        {cards.map((card, index) => (
          <Slide
            key={card.name}
            role={pages > 1 ? "tabpanel" : undefined}
            aria-roledescription="slide"
            aria-label={`${index + 1} of ${cards.length}`}
          >
            <MarketingCard card={card} handleCTAClick={openCtaLink} />
          </Slide>
        ))}
      </Carousel>
      <SlideTabs
        label="Marketing card slides"
        count={pages}
        shown={page}
        onShow={setSelectedPage}
        nameOf={(index) => `Go to slide ${index + 1}`}
      />
      {isSignInPromptOpen && <RedirectModal onCancel={() => setIsSignInPromptOpen(false)} />}
    </Section>
  );
}

interface CardProps {
  card: MarketingCardRecord;
  handleCTAClick: (cta: Cta) => void;
}

function MarketingCard({ card: { image, title, body, cta }, handleCTAClick }: CardProps) {
  const src = anchorImageSrc(image);
  return (
    <Card data-testid="marketing-card">
      {src && <Picture loading="lazy" src={src} alt={image?.alt === title ? "" : image?.alt} />}
      <CardText>
        <H3 component="h2" margin="0">
          {title}
        </H3>
        {body && <Body2>{body}</Body2>}
        {cta && (
          <CtaButton kind="text" onClick={() => handleCTAClick(cta)}>
            {cta.label} →
          </CtaButton>
        )}
      </CardText>
    </Card>
  );
}

/** On smaller screens, part of the next card is visible at the edge. */
const Section = styled.section({
  margin: "-4px -8px",
  [`@media not all and ${devices.laptop}`]: {
    "& [aria-roledescription=carousel]": { marginRight: "calc(50% - 50vw)" },
  },
});

const Slide = styled.div({
  boxSizing: "border-box",
  width: "88%",
  [`@media ${devices.tablet}`]: { width: "45%" },
  [`@media ${devices.laptop}`]: { width: "calc(100% / 3)" },
});

const Card = styled(BaseCard)({
  display: "flex",
  flexDirection: "column",
  height: "calc(100% - 8px)",
  margin: "4px 8px",
});

const Picture = styled.img({
  display: "block",
  width: "100%",
  aspectRatio: "16 / 9",
  objectFit: "cover",
  background: brandTheme.lighterGray,
});

const CardText = styled.div({ display: "flex", flex: 1, flexDirection: "column", gap: "0.5rem", padding: "1rem" });

const CtaButton = styled(Button)({
  alignSelf: "flex-start",
  minHeight: "44px",
  margin: "auto 0 0",
  fontSize: "1rem",
  textAlign: "left",
});
