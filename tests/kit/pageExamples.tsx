import type { ReactNode } from "react";
import { featureImages } from "#brand/images/featureImages";
import { Button } from "#ui/buttons/Button";
import { BaseCard } from "#ui/cards/BaseCard";
import { MediaTile } from "#ui/cards/MediaTile";
import { GuideTemplate } from "#ui/content/GuideTemplate";
import { MastTemplate } from "#ui/content/MastTemplate";
import { PromoTemplate } from "#ui/content/PromoTemplate";
import { WifiConnectInstructions } from "#ui/content/WifiConnectInstructions";
import { ErrorFallback } from "#ui/errors/ErrorFallback";
import { LifeRing } from "#ui/errors/LifeRing";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { BackgroundPage } from "#ui/layout/BackgroundPage";
import { PaddedSection } from "#ui/layout/boxes";
import { AutoFitGrid } from "#ui/layout/grids";
import { HeroPage } from "#ui/layout/HeroPage";
import { OrderingPageLayout } from "#ui/layout/OrderingPageLayout";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { PageMessage } from "#ui/layout/PageMessage";
import { LoadingOrUnavailablePage } from "#ui/loading/LoadingOrUnavailablePage";
import { BookingConfirmation } from "#ui/purchase/BookingConfirmation";
import { Body1, Body2, H1, H3 } from "#ui/text/Typography";
import { ComponentExample, noop, SAMPLE_TEXT, samplePicture, samplePlaces } from "./ComponentExample";

const reserveButton = <Button kind="PRIMARY_CTA">Reserve</Button>;

const articleText = (
  <PageColumn>
    <H1 margin="0">A table at sea</H1>
    <Body1>{SAMPLE_TEXT.repeat(8)}</Body1>
    <section>
      <H3 component="h2">What to wear</H3>
      <Body1>{SAMPLE_TEXT.repeat(12)}</Body1>
    </section>
  </PageColumn>
);

/** Sample page with the fields that editors fill in. */
const article = {
  id: "news",
  root: "quillmar",
  template: "Guide",
  headline: "The Daily Tide",
  subhead: "Four pages, every morning",
  body: `<p>${SAMPLE_TEXT.repeat(4)}</p>`,
  image: { src: samplePicture, alt: "" },
  link: { type: "internal" as const, text: "To the programme", url: "/events" },
};

/** Examples that fill the whole screen. The URL parameter `page` selects one by its name. */
export const pageExamples: Record<string, ReactNode> = {
  "layout/PageContainer, layout/ActionLayout, layout/PageColumn": (
    <PageContainer>
      <ActionLayout action={reserveButton}>{articleText}</ActionLayout>
    </PageContainer>
  ),
  "layout/HeroPage": (
    <HeroPage
      images={[samplePicture]}
      header={
        <>
          <Body2>All aboard: 9:30 PM</Body2>
          <H1 margin="0.25rem 0 0">Whales and the glacier's edge</H1>
        </>
      }
      action={reserveButton}
    >
      {articleText}
    </HeroPage>
  ),
  "layout/boxes, layout/grids": (
    <PageContainer>
      <PaddedSection>
        <AutoFitGrid>
          {samplePlaces.map((place) => (
            <BaseCard key={place} style={{ padding: "1rem" }}>
              {place}
            </BaseCard>
          ))}
        </AutoFitGrid>
      </PaddedSection>
    </PageContainer>
  ),
  "layout/PageMessage": (
    <PageMessage
      picture={<img src={featureImages.shorex} alt="" />}
      title="Nothing is left today"
      action={reserveButton}
    >
      Look what tomorrow has to offer.
    </PageMessage>
  ),
  "loading/LoadingOrUnavailablePage": <LoadingOrUnavailablePage fetches={[]} action={reserveButton} />,
  "layout/OrderingPageLayout": (
    <OrderingPageLayout
      header={{ text: "Dining and drinks" }}
      content={[{ name: "Restaurants", action: { label: "See all" }, items: samplePlaces.map((label) => ({ label })) }]}
      onAction={noop}
      Tile={({ item, parentProps }) => (
        <MediaTile title={item.label ?? ""} image={samplePicture} size={parentProps.size} />
      )}
    />
  ),
  "layout/BackgroundPage": <BackgroundPage>{articleText}</BackgroundPage>,
  "content/MastTemplate": <MastTemplate page={article} onLink={noop} template="HalfMast" />,
  "content/GuideTemplate": <GuideTemplate page={article} onLink={noop} />,
  "content/PromoTemplate": <PromoTemplate page={article} onLink={noop} />,
  "purchase/BookingConfirmation, purchase/ConfirmationPanel": (
    <div style={{ height: "100vh" }}>
      <BookingConfirmation
        title="See you on deck 5"
        subtitle="Two places are yours."
        details={{
          title: "A walk to the glacier",
          date: "March 10, 2026",
          time: "9:15 AM",
          totalPrice: 438,
          guests: ["Ann Vane", "Ben Vane"],
        }}
        action={{ label: "Done", onClick: noop }}
      />
    </div>
  ),
  "content/WifiConnectInstructions": <WifiConnectInstructions />,
  "errors/LifeRing": <LifeRing />,
  "errors/ErrorFallback": <ErrorFallback error="The sea was too calm" resetErrorBoundary={noop} />,
};

export const Pages = () => (
  <>
    {Object.keys(pageExamples).map((name) => (
      <ComponentExample key={name} of={name}>
        <iframe
          title={name}
          src={`?page=${name}`}
          style={{ width: "100%", height: "36rem", border: "1px solid #ccc" }}
        />
      </ComponentExample>
    ))}
  </>
);
