import "#brand/fonts/QMR.css";
import "#brand/fonts/VRX.css";
import "#brand/fonts/LKQ.css";
import { configureStore } from "@reduxjs/toolkit";
import { type ReactNode, useRef, useState } from "react";
import { createRoot } from "react-dom/client";
import { Provider } from "react-redux";
import { MemoryRouter, Link as RouterLink } from "react-router";
import { brandTheme } from "#brand/theme/brandTheme";
import { initialState } from "#state/initialState";
import { Button } from "#ui/buttons/Button";
import { ButtonGroup } from "#ui/buttons/ButtonGroup";
import { BUTTON_KINDS } from "#ui/buttons/buttonKinds";
import { RoundButton } from "#ui/buttons/RoundButton";
import { ViewMoreIndicator } from "#ui/buttons/ViewMoreIndicator";
import { ContentSection } from "#ui/cards/ContentSection";
import { CountdownCard } from "#ui/cards/CountdownCard";
import { CruiseHeaderCard } from "#ui/cards/CruiseHeaderCard";
import { CutoffNotice } from "#ui/cards/CutoffNotice";
import { EventRowTile } from "#ui/cards/EventRowTile";
import { HorizontalCard } from "#ui/cards/HorizontalCard";
import { ImageTile } from "#ui/cards/ImageTile";
import { MediaTile } from "#ui/cards/MediaTile";
import { MenuTileSection } from "#ui/cards/MenuTileSection";
import { PortDayCard } from "#ui/cards/PortDayCard";
import { ProfileCard } from "#ui/cards/ProfileCard";
import { SecurityPhotoCard } from "#ui/cards/SecurityPhotoCard";
import { SecurityPhotoCardButton } from "#ui/cards/SecurityPhotoCardButton";
import { StatusBanner } from "#ui/cards/StatusBanner";
import { TILE_SIZE } from "#ui/cards/tileSizes";
import { AboutIcon } from "#ui/icons/AboutIcon";
import { CloseIcon } from "#ui/icons/CloseIcon";
import { SpaIcon } from "#ui/icons/SpaIcon";
import { ToursIcon } from "#ui/icons/ToursIcon";
import { LocaleProvider } from "#ui/LocaleProvider";
import { Divider, Spacer } from "#ui/layout/boxes";
import { ResponsiveGrid } from "#ui/layout/grids";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { Accordion } from "#ui/lists/Accordion";
import { AccordionGroup } from "#ui/lists/AccordionGroup";
import { BorderedTable } from "#ui/lists/BorderedTable";
import { Carousel } from "#ui/lists/Carousel";
import { HorizontalScrollList } from "#ui/lists/HorizontalScrollList";
import { SellingPoints } from "#ui/lists/SellingPoints";
import { VirtualizedList } from "#ui/lists/VirtualizedList";
import { AppStoreBadge } from "#ui/media/AppStoreBadge";
import { FileLink } from "#ui/media/FileLink";
import { IconDetailRow } from "#ui/media/IconDetailRow";
import { ImageMessage } from "#ui/media/ImageMessage";
import { WarningLine } from "#ui/media/WarningLine";
import { BarPagination } from "#ui/navigation/BarPagination";
import { DotPagination } from "#ui/navigation/DotPagination";
import { HeaderTabBar } from "#ui/navigation/HeaderTabBar";
import { SideMenu } from "#ui/navigation/SideMenu";
import { Stepper } from "#ui/navigation/Stepper";
import { TabSelector } from "#ui/navigation/TabSelector";
import { LabelValue } from "#ui/text/LabelValue";
import { LabelValueBlock } from "#ui/text/LabelValueBlock";
import { PageHeading } from "#ui/text/PageHeading";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { TextDivider } from "#ui/text/TextDivider";
import * as Typography from "#ui/text/Typography";
import { InteractiveTooltip } from "#ui/tooltips/InteractiveTooltip";
import { Tooltip } from "#ui/tooltips/Tooltip";

const { Body1, Body2, H2, Link } = Typography;

const state = {
  ...initialState,
  app: { ...initialState.app, featureFlags: { HOME_PAGE_V2: true, PRE_NO_CRUISE_V2: true } },
};
const store = configureStore({
  reducer: () => state,
  middleware: (defaults) => defaults({ serializableCheck: false }),
});

const Part = ({ title, children }: { title: string; children: ReactNode }) => (
  <Spacer top right left>
    <H2>{title}</H2>
    {children}
  </Spacer>
);

const places = ["Vell Harbour", "Port Amber", "Grey Fjord", "Lantern Bay", "North Cape"];
const guests = Array.from({ length: 1000 }, (_, index) => ({ key: `guest${index}`, cabin: 4000 + index }));
const nothing = () => {};

function Turning() {
  const [page, setPage] = useState(0);
  return (
    <>
      <Carousel index={page} onChange={setPage} aria-label="Places">
        {places.map((place) => (
          <div key={place} style={{ width: "85%", paddingRight: 12 }}>
            <ImageTile
              tileTitle={place}
              tileTitleSecondLine="A day ashore"
              backgroundImage="/src/brand/images/portDay.svg"
              clickHandler={nothing}
            />
          </div>
        ))}
      </Carousel>
      <Spacer top="0.75rem">
        <DotPagination count={places.length} page={page + 1} onChange={(next) => setPage(next - 1)} />
      </Spacer>
      <BarPagination count={places.length} page={page + 1} onChange={(next) => setPage(next - 1)} />
    </>
  );
}

function Tabs() {
  const [tab, setTab] = useState(1);
  return (
    <HeaderTabBar
      current={tab}
      toggle={setTab}
      options={[
        { index: 0, tabProps: { tab: "Events" } },
        { index: 1, tabProps: { tab: "Itinerary" }, badgeProps: { badgeContent: 12 } },
        { index: 2, tabProps: { tab: "Hours" } },
      ]}
    />
  );
}

function Kit() {
  const [isMenuOpen, setIsMenuOpen] = useState(location.hash === "#menu");
  const [isBusy, setBusy] = useState(location.hash === "#busy");
  const [step, setStep] = useState(1);
  const page = useRef<HTMLElement>(null);
  return (
    <main ref={page} style={{ paddingBottom: 80, fontFamily: brandTheme.typography.defaultFontFamily }}>
      <Tabs />
      <Part title="Text">
        {Object.entries(Typography).map(([name, Member]) => (
          <Member key={name}>{name}: an evening at sea</Member>
        ))}
        <Body1>
          Text with a{" "}
          <Link component={RouterLink} to="/spa">
            link inside
          </Link>{" "}
          it, set over more than one line.
        </Body1>
        <SanitizedHtml component={Body1} html="&lt;b&gt;Bold&lt;/b&gt; and <script>x</script>plain" />
        <TextDivider text="or" />
        <LabelValue label="Cabin" value="8042" />
      </Part>
      <Part title="Buttons">
        {Object.values(BUTTON_KINDS).map((kind) => (
          <div key={kind} style={{ marginBottom: 12, background: kind === "login" ? "#003a59" : undefined }}>
            <Button kind={kind} type="button">
              {kind === "day_select" ? 12 : kind.replaceAll("_", " ").toLowerCase()}
            </Button>{" "}
            <Button kind={kind} type="button" disabled>
              {kind === "day_select" ? 13 : "disabled"}
            </Button>
          </div>
        ))}
        <ButtonGroup>
          <Button kind="PRIMARY_CTA">One</Button>
          <Button kind="TERTIARY_CTA">Two</Button>
        </ButtonGroup>
        <Spacer top bottom>
          <ResponsiveGrid columns={2}>
            <Button kind="PRIMARY_CTA">Book this for everybody</Button>
            <Button kind="TERTIARY_CTA">Back</Button>
          </ResponsiveGrid>
        </Spacer>
        <RoundButton aria-label="Close">
          <CloseIcon />
        </RoundButton>
        <ViewMoreIndicator label="View more" onClick={nothing} />
      </Part>
      <Part title="Banners">
        <StatusBanner variant="success" message="<b>Booked.</b> See you on deck 5." />
        <StatusBanner variant="warning" message="Only a few places are left." />
        <StatusBanner variant="error" message="This didn't go through." borderRadius="4px" />
        <StatusBanner message="Changes can take a few minutes to show." />
        <CutoffNotice />
      </Part>
      <Part title="Cards">
        <CruiseHeaderCard
          bannerLabel="Current cruise"
          shipName="Velmora"
          date="May 9 - May 16"
          title="Seven days north"
          bookingNumber="Booking number B1234"
        >
          <Button kind="PRIMARY_CTA">Take the survey</Button>
        </CruiseHeaderCard>
        <Spacer top />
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
        <Spacer top />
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
        <Spacer top />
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
        <HorizontalCard
          title="A walk to the glacier with a long name"
          content="Four hours with a guide, boots are lent. Wear something warm; it can rain."
          action={{ label: "View", onClick: nothing }}
        />
        <Spacer top="0.5rem" />
        <HorizontalCard
          title="Sea kayaks"
          content="Two hours in quiet water."
          overlayContent="Sold out"
          action={{ label: "View", onClick: nothing }}
        />
        <SecurityPhotoCard>
          <SecurityPhotoCardButton aria-label="Take a photo" />
        </SecurityPhotoCard>
      </Part>
      <Part title="Details">
        <IconDetailRow icon={<SpaIcon />} title="Hot stones" subtitle="50 minutes" />
        <WarningLine title="Two places">are left today.</WarningLine>
        <FileLink fileName="/about.pdf">What to bring</FileLink>
        <Spacer top />
        <LabelValueBlock label="Deck" value="10, aft" />
        <PageHeading title="Nothing planned" subtitle="Look what the day has to offer." />
        <ImageMessage src="/src/brand/images/emptyInbox.svg" alt="" text="No messages yet" />
        <Tooltip title="Bring your card">
          <Button kind="text">With a tip</Button>
        </Tooltip>
      </Part>
      <Part title="A day">
        <EventRowTile
          time="8:00 AM"
          name="Breakfast on the terrace"
          content={<Body2>Deck 10, aft</Body2>}
          eventButton={{ type: "ADD", label: "add" }}
        />
        <Divider margin="12px 0" />
        <EventRowTile
          time="10:30 AM"
          name="A talk about whales, with questions and pictures"
          link="/events/whales"
          tags={[
            { content: "reservation required", backgroundColor: brandTheme.tileBadge.secondaryBackground },
            { content: "sold out" },
          ]}
          content={<Body2>Theatre, deck 3</Body2>}
          alertMsg="changed"
          eventButton={{ type: "CHECKMARK", label: "remove" }}
        />
        <Divider margin="12px 0" />
        <EventRowTile
          time="2:00 PM"
          name="Tea"
          content={<Body2>Lounge</Body2>}
          eventButton={{ type: "PENDING", label: "pending", disabled: true }}
        />
        <Divider margin="12px 0" />
        <EventRowTile time="6:00 PM" name="Dinner" eventButton={{ type: "REMOVE", label: "remove" }} />
      </Part>
      <Spacer top />
      <ContentSection title="Ashore" action={{ label: "See all", onClick: nothing }}>
        <HorizontalScrollList
          containerRef={page}
          data={places}
          renderItem={({ item, index }) => (
            <MediaTile
              title={item}
              subTitle="From 8 AM"
              link={`/shorex/${index}`}
              size={TILE_SIZE.MEDIUM}
              image="/src/brand/images/landTour.svg"
              showBadge={index === 0}
              badgeContent="new"
              showOverlay={index === 1}
              overlayText="Closed"
            />
          )}
        />
      </ContentSection>
      <Spacer top />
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
      <Part title="Turning pages">
        <Turning />
      </Part>
      <Part title="Lists">
        <AccordionGroup dark elevation={2} headingLevel={2} defaultExpanded="a">
          <Accordion
            id="a"
            summary="Before you leave"
            details={
              <AccordionGroup dense divider headingLevel={3} defaultExpanded="a1">
                <Accordion
                  id="a1"
                  summary="What to pack"
                  details={<Body2 margin="1rem">Something warm, something light, and shoes that hold.</Body2>}
                />
                <Accordion id="a2" summary="When to come" details={<Body2 margin="1rem">At your time.</Body2>} />
              </AccordionGroup>
            }
          />
          <Accordion id="b" summary="On board" details={<Body2 margin="1rem">Everything is at hand.</Body2>} />
        </AccordionGroup>
        <SellingPoints headline="Good reasons" sellingPoints={["No queue", "A table at the window"]} />
        <BorderedTable>
          <tbody>
            <tr>
              <th>Deck</th>
              <td>5</td>
            </tr>
            <tr>
              <th>Cabin</th>
              <td>5012</td>
            </tr>
          </tbody>
        </BorderedTable>
        <div style={{ position: "relative", height: 200 }}>
          <VirtualizedList data={guests} renderItem={({ index }) => <Body1>Cabin {guests[index]?.cabin}</Body1>} />
        </div>
      </Part>
      <Part title="Finding one's way">
        <Stepper steps={["Name", "Address", "Password"]} activeStep={step} />
        <Button kind="text" onClick={() => setStep((step + 1) % 4)}>
          Next step
        </Button>
        <TabSelector
          variant="fullWidth"
          tabOptions={[
            { id: "a", title: "About", content: () => <Body2>About it</Body2> },
            { id: "b", title: "Prices", content: () => <Body2>What it costs</Body2> },
          ]}
        />
        <TabSelector
          tabType="latest"
          variant="fullWidth"
          tabOptions={[
            { id: "a", title: "Today" },
            { id: "b", title: "Tomorrow" },
          ]}
        />
        <Body1>
          Why we ask{" "}
          <InteractiveTooltip title="The port wants to know who comes ashore, and when." aria-label="Why we ask">
            <AboutIcon />
          </InteractiveTooltip>
        </Body1>
        <AppStoreBadge />
        <Button kind="text" onClick={() => setIsMenuOpen(true)}>
          Menu
        </Button>
        <Button
          kind="text"
          onClick={() => {
            setBusy(true);
            setTimeout(() => setBusy(false), 1500);
          }}
        >
          Busy
        </Button>
      </Part>
      <LoadingOverlay display={isBusy} />
      <SideMenu isOpen={isMenuOpen} setIsMenuOpen={(isOpen = false) => setIsMenuOpen(isOpen)} />
    </main>
  );
}

createRoot(document.getElementById("root") as HTMLElement).render(
  <Provider store={store}>
    <LocaleProvider>
      <MemoryRouter>
        <Kit />
      </MemoryRouter>
    </LocaleProvider>
  </Provider>,
);
