import { useState } from "react";
import { parseIsoUtc } from "#core/time";
import { Calendar } from "#ui/calendar/Calendar";
import { ActivityChips } from "#ui/planner/ActivityChips";
import { DayBand } from "#ui/planner/DayBand";
import { EventActivityIcon } from "#ui/planner/EventActivityIcon";
import { PictureSheet } from "#ui/planner/PictureSheet";
import { PlannerDayHero } from "#ui/planner/PlannerDayHero";
import { PortInfoContent } from "#ui/planner/PortInfoContent";
import { VenueHours } from "#ui/planner/VenueHours";
import { Body1, Body2, H3 } from "#ui/text/Typography";
import { Piece, picture, places, words } from "./Piece";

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
      <Piece of="calendar/Calendar">
        <Calendar
          value={date}
          onChange={(chosen) => chosen instanceof Date && setDate(chosen)}
          prev2Label={null}
          next2Label={null}
        />
      </Piece>
      <Piece of="planner/DayBand, planner/ItineraryDayTimes">
        <DayBand
          id="day"
          label="Day"
          value={day}
          options={places.map((title, index) => ({ value: `${index}`, title }))}
          onChange={({ target }) => setDay(target.value)}
          day={portDay}
        />
      </Piece>
      <Piece of="planner/ActivityChips">
        <ActivityChips page="Itinerary" />
      </Piece>
      <Piece of="planner/VenueHours: in planner/VenueHoursDialog with the choice of a day">
        <VenueHours renderDeck={(deckNumber) => <Body2>Deck {deckNumber}</Body2>} />
      </Piece>
      <Piece of="planner/PlannerDayHero, planner/EventActivityIcon">
        <PlannerDayHero image={picture} isV2 style={{ padding: "1.5rem" }}>
          <EventActivityIcon type="SHOREX" /> Day 3: Vell Harbour
        </PlannerDayHero>
      </Piece>
      <Piece of="planner/PictureSheet">
        <PictureSheet fallbackImage={picture}>
          <H3 margin="0">Vell Harbour</H3>
          <Body1>{words}</Body1>
        </PictureSheet>
      </Piece>
      <Piece of="planner/PortInfoContent">
        <PortInfoContent
          portInfo={{
            id: "VLH",
            data: { name: "Vell Harbour", notes: "By tender", longDescription: `<p>${words}</p>` },
          }}
        />
      </Piece>
    </>
  );
}
