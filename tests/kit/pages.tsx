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
import { AwaitedPage } from "#ui/layout/AwaitedPage";
import { BackgroundPage } from "#ui/layout/BackgroundPage";
import { PaddedSection } from "#ui/layout/boxes";
import { AutoFitGrid } from "#ui/layout/grids";
import { HeroPage } from "#ui/layout/HeroPage";
import { OrderingPageLayout } from "#ui/layout/OrderingPageLayout";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { PageMessage } from "#ui/layout/PageMessage";
import { BookingConfirmation } from "#ui/purchase/BookingConfirmation";
import { Body1, Body2, H1, H3 } from "#ui/text/Typography";
import { nothing, Piece, picture, places, words } from "./Piece";

const action = <Button kind="PRIMARY_CTA">Reserve</Button>;

const text = (
  <PageColumn>
    <H1 margin="0">A table at sea</H1>
    <Body1>{words.repeat(8)}</Body1>
    <section>
      <H3 component="h2">What to wear</H3>
      <Body1>{words.repeat(12)}</Body1>
    </section>
  </PageColumn>
);

/** As the editors of the ship write it. */
const article = {
  id: "news",
  root: "quillmar",
  template: "Guide",
  headline: "The Daily Tide",
  subhead: "Four pages, every morning",
  body: `<p>${words.repeat(4)}</p>`,
  image: { src: picture, alt: "" },
  link: { type: "internal" as const, text: "To the programme", url: "/events" },
};

/** Each fills a screen of its own: `?page=` and its name. */
export const pages: Record<string, ReactNode> = {
  "layout/PageContainer, layout/ActionLayout, layout/PageColumn": (
    <PageContainer>
      <ActionLayout action={action}>{text}</ActionLayout>
    </PageContainer>
  ),
  "layout/HeroPage": (
    <HeroPage
      images={[picture]}
      header={
        <>
          <Body2>All aboard: 9:30 PM</Body2>
          <H1 margin="0.25rem 0 0">Whales and the glacier's edge</H1>
        </>
      }
      action={action}
    >
      {text}
    </HeroPage>
  ),
  "layout/boxes, layout/grids": (
    <PageContainer>
      <PaddedSection>
        <AutoFitGrid>
          {places.map((place) => (
            <BaseCard key={place} style={{ padding: "1rem" }}>
              {place}
            </BaseCard>
          ))}
        </AutoFitGrid>
      </PaddedSection>
    </PageContainer>
  ),
  "layout/PageMessage": (
    <PageMessage picture={<img src={featureImages.shorex} alt="" />} title="Nothing is left today" action={action}>
      Look what tomorrow has to offer.
    </PageMessage>
  ),
  "layout/AwaitedPage": <AwaitedPage fetches={[]} action={action} />,
  "layout/OrderingPageLayout": (
    <OrderingPageLayout
      header={{ text: "Dining and drinks" }}
      content={[{ name: "Restaurants", action: { label: "See all" }, items: places.map((label) => ({ label })) }]}
      onAction={nothing}
      Tile={({ item, parentProps }) => <MediaTile title={item.label ?? ""} image={picture} size={parentProps.size} />}
    />
  ),
  "layout/BackgroundPage": <BackgroundPage>{text}</BackgroundPage>,
  "content/MastTemplate": <MastTemplate page={article} onLink={nothing} height={50} />,
  "content/GuideTemplate": <GuideTemplate page={article} onLink={nothing} />,
  "content/PromoTemplate": <PromoTemplate page={article} onLink={nothing} />,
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
        action={{ label: "Done", onClick: nothing }}
      />
    </div>
  ),
  "content/WifiConnectInstructions": <WifiConnectInstructions />,
  "errors/LifeRing": <LifeRing />,
  "errors/ErrorFallback": <ErrorFallback error="The sea was too calm" resetErrorBoundary={nothing} />,
};

export const Pages = () => (
  <>
    {Object.keys(pages).map((name) => (
      <Piece key={name} of={name}>
        <iframe
          title={name}
          src={`?page=${name}`}
          style={{ width: "100%", height: "36rem", border: "1px solid #ccc" }}
        />
      </Piece>
    ))}
  </>
);
