import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { SecurityPhotoCard } from "#features/checkin/securityPhoto/SecurityPhotoCard";
import { SecurityPhotoCardButton } from "#features/checkin/securityPhoto/SecurityPhotoCardButton";
import { CountdownCard } from "#features/cruise/bookings/CountdownCard";
import { CruiseHeaderCard } from "#features/cruise/bookings/CruiseHeaderCard";
import { SplitCard } from "#features/cruise/bookings/SplitCard";
import { MenuTileSection } from "#features/cruise/classicHome/MenuTileSection";
import { EventRowTile } from "#features/events/list/EventRowTile";
import { EventTags } from "#features/events/list/EventTags";
import { AvailabilityBadge } from "#features/excursions/catalogue/AvailabilityBadge";
import { PortDayCard } from "#features/identity/crew/PortDayCard";
import { ProfileCard } from "#features/identity/profile/ProfileCard";
import { Button } from "#ui/buttons/Button";
import { BannerCard } from "#ui/cards/BannerCard";
import { BaseCard } from "#ui/cards/BaseCard";
import { ContentSection } from "#ui/cards/ContentSection";
import { HorizontalCard } from "#ui/cards/HorizontalCard";
import { ImageTile } from "#ui/cards/ImageTile";
import { MediaTile } from "#ui/cards/MediaTile";
import { TILE_SIZE } from "#ui/cards/tileSizes";
import { AboutIcon } from "#ui/icons/AboutIcon";
import { SpaIcon } from "#ui/icons/SpaIcon";
import { ToursIcon } from "#ui/icons/ToursIcon";
import { FullBleedImage } from "#ui/images/FullBleedImage";
import { Divider } from "#ui/layout/boxes";
import { AutoFitGrid } from "#ui/layout/grids";
import { HorizontalScroll } from "#ui/lists/HorizontalScroll";
import { PlaceholderCards } from "#ui/loading/PlaceholderCards";
import { Body1, Body2, H5 } from "#ui/text/Typography";
import { ComponentExample, noop, samplePicture, samplePlaces } from "./ComponentExample";

const reservationTag = { content: "reservation required", backgroundColor: brandTheme.tileBadge.secondaryBackground };

export const Cards = () => (
  <>
    <ComponentExample of="cards/BaseCard, #features/excursions/catalogue/AvailabilityBadge, #features/events/list/EventTags, loading/PlaceholderCards, loading/PlaceholderShape">
      <AutoFitGrid>
        <BaseCard>
          <Picture>
            <FullBleedImage src={samplePicture} />
            <AvailabilityBadge countForSale={3} />
          </Picture>
          <Facts>
            <EventTags tags={[reservationTag, { content: "sold out" }]} />
            <H5 component="h3" margin="0">
              A walk to the glacier
            </H5>
          </Facts>
        </BaseCard>
        <PlaceholderCards count={1} />
      </AutoFitGrid>
    </ComponentExample>
    <ComponentExample of="cards/HorizontalCard">
      <HorizontalCard
        title="A walk to the glacier with a long name"
        component="h3"
        content="Four hours with a guide, boots are lent. Wear something warm; it can rain."
        action={{ label: "View", onClick: noop }}
      />
      <br />
      <HorizontalCard
        title="Sea kayaks"
        component="h3"
        content="Two hours in quiet water."
        overlayContent="Sold out"
        action={{ label: "View", onClick: noop }}
      />
    </ComponentExample>
    <ComponentExample of="#features/events/list/EventRowTile">
      <EventRowTile
        time="8:00 AM"
        name="Breakfast on the terrace"
        component="h3"
        content={<Body2>Deck 10, aft</Body2>}
        eventButton={{ type: "ADD", label: "add" }}
      />
      <Divider margin="12px 0" />
      <EventRowTile
        time="10:30 AM"
        name="A talk about whales, with questions and pictures"
        component="h3"
        link="/events/whales"
        tags={[reservationTag, { content: "sold out" }]}
        content={<Body2>Theatre, deck 3</Body2>}
        alertMsg="changed"
        eventButton={{ type: "CHECKMARK", label: "remove" }}
      />
      <Divider margin="12px 0" />
      <EventRowTile time="2:00 PM" name="Tea" component="h3" eventButton={{ type: "PENDING", label: "pending" }} />
      <Divider margin="12px 0" />
      <EventRowTile time="6:00 PM" name="Dinner" component="h3" eventButton={{ type: "REMOVE", label: "remove" }} />
    </ComponentExample>
    <ComponentExample of="cards/ImageTile">
      <ImageTile
        tileTitle="Vell Harbour"
        tileTitleSecondLine="A day ashore"
        backgroundImage={samplePicture}
        clickHandler={noop}
      />
    </ComponentExample>
    <ComponentExample of="cards/ContentSection, cards/MediaTile">
      <ContentSection title="Ashore" action={{ label: "See all", onClick: noop }}>
        <HorizontalScroll
          items={samplePlaces}
          ItemComponent={({ item, index }) => (
            <MediaTile
              title={item}
              subTitle="From 8 AM"
              link={`/shorex/${index}`}
              size={TILE_SIZE.MEDIUM}
              image={samplePicture}
              showBadge={index === 0}
              badgeContent="new"
              showOverlay={index === 1}
              overlayText="Closed"
            />
          )}
        />
      </ContentSection>
    </ComponentExample>
    <ComponentExample of="#features/cruise/classicHome/MenuTileSection">
      <MenuTileSection
        menu={{
          title: "On board",
          items: [
            { icon: SpaIcon, label: "spa", onClick: noop },
            { icon: ToursIcon, label: "shore excursions", invert: true },
            { icon: AboutIcon, label: "about the ship" },
          ],
        }}
      />
    </ComponentExample>
    <ComponentExample of="#features/cruise/bookings/CruiseHeaderCard">
      <CruiseHeaderCard
        bannerLabel="Current cruise"
        shipName="Velmora"
        date="May 9 - May 16"
        title="Seven days north"
        bookingNumber="Booking number B1234"
      >
        <Button kind="PRIMARY_CTA">Take the survey</Button>
      </CruiseHeaderCard>
    </ComponentExample>
    <ComponentExample of="#features/identity/crew/PortDayCard">
      <PortDayCard
        bannerLabel="Current cruise"
        shipName="Velmora"
        date="May 12"
        location="Vell Harbour"
        tempC={22}
        tempF={72}
        arrive="8:00 AM"
        arriveLabel="Arrive"
        aboard="5:30 PM"
        allAboardLabel="All aboard"
        info="Look at the gangway for the latest time"
      />
    </ComponentExample>
    <ComponentExample of="#features/cruise/bookings/CountdownCard">
      <CountdownCard
        bannerLabel="Future cruise"
        shipName="Velmora"
        date="May 9 - May 16"
        location="Seven days north"
        countdownLabel="Cruise countdown"
        days={12}
        hours={4}
        minutes={33}
        daysLabel="days"
        hoursLabel="hours"
        minutesLabel="minutes"
      />
    </ComponentExample>
    <ComponentExample of="cards/BannerCard, #features/cruise/bookings/SplitCard">
      <BannerCard banner={{ label: "Tonight", type: "SECONDARY" }}>
        <Body1>Gala evening</Body1>
      </BannerCard>
      <SplitCard
        banner={{ label: "Upcoming" }}
        upper={<Body1>Seven days north</Body1>}
        lower={<Body2>In 12 days</Body2>}
      />
    </ComponentExample>
    <ComponentExample of="#features/identity/profile/ProfileCard">
      <ProfileCard
        guestname="Marguerite Alexandrina Featherstonehaugh"
        birthDate="May 9, 1951"
        birthDateLabel="Date of birth"
        userId="100200300"
        userIdLabel="Club number"
        loyaltyLevel="Four stars"
        loyaltyLevelLabel="Level"
        profileInfoHelpIsOpen={false}
        toggleProfileInfoHelp={noop}
      />
    </ComponentExample>
    <ComponentExample of="#features/checkin/securityPhoto/SecurityPhotoCard, #features/checkin/securityPhoto/SecurityPhotoCardButton">
      <SecurityPhotoCard>
        <SecurityPhotoCardButton aria-label="Take a photo" />
      </SecurityPhotoCard>
    </ComponentExample>
  </>
);

const Picture = styled.div({ position: "relative", aspectRatio: "16 / 9" });

const Facts = styled.div({ padding: "1rem" });
