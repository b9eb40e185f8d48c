import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { Button } from "#ui/buttons/Button";
import { AvailabilityBadge } from "#ui/cards/AvailabilityBadge";
import { BannerCard } from "#ui/cards/BannerCard";
import { BaseCard } from "#ui/cards/BaseCard";
import { ContentSection } from "#ui/cards/ContentSection";
import { CountdownCard } from "#ui/cards/CountdownCard";
import { CruiseHeaderCard } from "#ui/cards/CruiseHeaderCard";
import { EventRowTile } from "#ui/cards/EventRowTile";
import { EventTags } from "#ui/cards/EventTags";
import { HorizontalCard } from "#ui/cards/HorizontalCard";
import { ImageTile } from "#ui/cards/ImageTile";
import { MediaTile } from "#ui/cards/MediaTile";
import { MenuTileSection } from "#ui/cards/MenuTileSection";
import { PlaceholderCards } from "#ui/cards/PlaceholderCards";
import { PortDayCard } from "#ui/cards/PortDayCard";
import { ProfileCard } from "#ui/cards/ProfileCard";
import { SecurityPhotoCard } from "#ui/cards/SecurityPhotoCard";
import { SecurityPhotoCardButton } from "#ui/cards/SecurityPhotoCardButton";
import { SplitCard } from "#ui/cards/SplitCard";
import { TILE_SIZE } from "#ui/cards/tileSizes";
import { AboutIcon } from "#ui/icons/AboutIcon";
import { SpaIcon } from "#ui/icons/SpaIcon";
import { ToursIcon } from "#ui/icons/ToursIcon";
import { Divider } from "#ui/layout/boxes";
import { AutoFitGrid } from "#ui/layout/grids";
import { HorizontalScroll } from "#ui/lists/HorizontalScroll";
import { FillingPicture } from "#ui/media/FillingPicture";
import { Body1, Body2, H5 } from "#ui/text/Typography";
import { nothing, Piece, picture, places } from "./Piece";

const note = { content: "reservation required", backgroundColor: brandTheme.tileBadge.secondaryBackground };

export const Cards = () => (
  <>
    <Piece of="cards/BaseCard, cards/AvailabilityBadge, cards/EventTags, cards/PlaceholderCards, cards/PlaceholderShape">
      <AutoFitGrid>
        <BaseCard>
          <Picture>
            <FillingPicture src={picture} />
            <AvailabilityBadge countForSale={3} />
          </Picture>
          <Facts>
            <EventTags tags={[note, { content: "sold out" }]} />
            <H5 component="h3" margin="0">
              A walk to the glacier
            </H5>
          </Facts>
        </BaseCard>
        <PlaceholderCards count={1} />
      </AutoFitGrid>
    </Piece>
    <Piece of="cards/HorizontalCard">
      <HorizontalCard
        title="A walk to the glacier with a long name"
        component="h3"
        content="Four hours with a guide, boots are lent. Wear something warm; it can rain."
        action={{ label: "View", onClick: nothing }}
      />
      <br />
      <HorizontalCard
        title="Sea kayaks"
        component="h3"
        content="Two hours in quiet water."
        overlayContent="Sold out"
        action={{ label: "View", onClick: nothing }}
      />
    </Piece>
    <Piece of="cards/EventRowTile">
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
        tags={[note, { content: "sold out" }]}
        content={<Body2>Theatre, deck 3</Body2>}
        alertMsg="changed"
        eventButton={{ type: "CHECKMARK", label: "remove" }}
      />
      <Divider margin="12px 0" />
      <EventRowTile time="2:00 PM" name="Tea" component="h3" eventButton={{ type: "PENDING", label: "pending" }} />
      <Divider margin="12px 0" />
      <EventRowTile time="6:00 PM" name="Dinner" component="h3" eventButton={{ type: "REMOVE", label: "remove" }} />
    </Piece>
    <Piece of="cards/ImageTile">
      <ImageTile
        tileTitle="Vell Harbour"
        tileTitleSecondLine="A day ashore"
        backgroundImage={picture}
        clickHandler={nothing}
      />
    </Piece>
    <Piece of="cards/ContentSection, cards/MediaTile">
      <ContentSection title="Ashore" action={{ label: "See all", onClick: nothing }}>
        <HorizontalScroll
          items={places}
          ItemComponent={({ item, index }) => (
            <MediaTile
              title={item}
              subTitle="From 8 AM"
              link={`/shorex/${index}`}
              size={TILE_SIZE.MEDIUM}
              image={picture}
              showBadge={index === 0}
              badgeContent="new"
              showOverlay={index === 1}
              overlayText="Closed"
            />
          )}
        />
      </ContentSection>
    </Piece>
    <Piece of="cards/MenuTileSection">
      <MenuTileSection
        menu={{
          title: "On board",
          items: [
            { icon: SpaIcon, label: "spa", onClick: nothing },
            { icon: ToursIcon, label: "shore excursions", invert: true },
            { icon: AboutIcon, label: "about the ship" },
          ],
        }}
      />
    </Piece>
    <Piece of="cards/CruiseHeaderCard">
      <CruiseHeaderCard
        bannerLabel="Current cruise"
        shipName="Velmora"
        date="May 9 - May 16"
        title="Seven days north"
        bookingNumber="Booking number B1234"
      >
        <Button kind="PRIMARY_CTA">Take the survey</Button>
      </CruiseHeaderCard>
    </Piece>
    <Piece of="cards/PortDayCard">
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
    </Piece>
    <Piece of="cards/CountdownCard">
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
    </Piece>
    <Piece of="cards/BannerCard, cards/SplitCard">
      <BannerCard banner={{ label: "Tonight", type: "SECONDARY" }}>
        <Body1>Gala evening</Body1>
      </BannerCard>
      <SplitCard
        banner={{ label: "Upcoming" }}
        upper={<Body1>Seven days north</Body1>}
        lower={<Body2>In 12 days</Body2>}
      />
    </Piece>
    <Piece of="cards/ProfileCard">
      <ProfileCard
        guestname="Marguerite Alexandrina Featherstonehaugh"
        birthDate="May 9, 1951"
        birthDateLabel="Date of birth"
        userId="100200300"
        userIdLabel="Club number"
        loyaltyLevel="Four stars"
        loyaltyLevelLabel="Level"
        profileInfoHelpIsOpen={false}
        toggleProfileInfoHelp={nothing}
      />
    </Piece>
    <Piece of="cards/SecurityPhotoCard, cards/SecurityPhotoCardButton">
      <SecurityPhotoCard>
        <SecurityPhotoCardButton aria-label="Take a photo" />
      </SecurityPhotoCard>
    </Piece>
  </>
);

const Picture = styled.div({ position: "relative", aspectRatio: "16 / 9" });

const Facts = styled.div({ padding: "1rem" });
