import { useState } from "react";
import { parseIsoUtc } from "#core/time";
import { EventActivityIcon } from "#features/events/planner/EventActivityIcon";
import { PlannerDayHero } from "#features/events/planner/PlannerDayHero";
import { Calendar } from "#ui/calendar/Calendar";
import { ActivityChips } from "#ui/planner/ActivityChips";
import { DaySelectBar } from "#ui/planner/DaySelectBar";
import { PictureSheet } from "#ui/planner/PictureSheet";
import { PortInfoContent } from "#ui/planner/PortInfoContent";
import { VenueHours } from "#ui/planner/VenueHours";
import { Body1, Body2, H3 } from "#ui/text/Typography";
import { ComponentExample, SAMPLE_TEXT, samplePicture, samplePlaces } from "./ComponentExample";

const portDay = {
  portCode: "VLH",
  arrivalTime: parseIsoUtc("2026-03-10T08:00"),
  allAboardTime: parseIsoUtc("2026-03-10T17:30"),
  departureTime: parseIsoUtc("2026-03-10T18:00"),
};

export function Planner() {
  const [date, setDate] = useState(new Date(2026, 2, 10));
  const [day, setDay] = useState("0");
  return (
    <>
      <ComponentExample of="calendar/Calendar">
        <Calendar
          value={date}
          onChange={(chosen) => chosen instanceof Date && setDate(chosen)}
          prev2Label={null}
          next2Label={null}
        />
      </ComponentExample>
      <ComponentExample of="planner/DaySelectBar, planner/ItineraryDayTimes">
        <DaySelectBar
          id="day"
          label="Day"
          value={day}
          options={samplePlaces.map((title, index) => ({ value: `${index}`, title }))}
          onChange={({ target }) => setDay(target.value)}
          day={portDay}
        />
      </ComponentExample>
      <ComponentExample of="planner/ActivityChips">
        <ActivityChips page="Itinerary" />
      </ComponentExample>
      <ComponentExample of="planner/VenueHours: in planner/VenueHoursDialog with the choice of a day">
        <VenueHours renderDeck={(deckNumber) => <Body2>Deck {deckNumber}</Body2>} />
      </ComponentExample>
      <ComponentExample of="#features/events/planner/PlannerDayHero, #features/events/planner/EventActivityIcon">
        <PlannerDayHero image={samplePicture} isV2 style={{ padding: "1.5rem" }}>
          <EventActivityIcon type="SHOREX" /> Day 3: Vell Harbour
        </PlannerDayHero>
      </ComponentExample>
      <ComponentExample of="planner/PictureSheet">
        <PictureSheet fallbackImage={samplePicture}>
          <H3 margin="0">Vell Harbour</H3>
          <Body1>{SAMPLE_TEXT}</Body1>
        </PictureSheet>
      </ComponentExample>
      <ComponentExample of="planner/PortInfoContent">
        <PortInfoContent
          portInfo={{
            id: "VLH",
            data: { name: "Vell Harbour", notes: "By tender", longDescription: `<p>${SAMPLE_TEXT}</p>` },
          }}
        />
      </ComponentExample>
    </>
  );
}
