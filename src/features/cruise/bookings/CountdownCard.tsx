import { CardContainer } from "#ui/cards/CardContainer";
import { Countdown, type TimeUnitEntry } from "./Countdown";
import { CruiseHeaderBlock } from "./CruiseHeaderBlock";
import { SplitCard } from "./SplitCard";

type TimeUnitValue = TimeUnitEntry["value"];

interface Props {
  bannerLabel: string;
  shipName?: string;
  date?: string;
  location?: string;
  bookingNumber?: string;
  countdownLabel?: string;
  days: TimeUnitValue;
  daysLabel?: string;
  hours: TimeUnitValue;
  hoursLabel?: string;
  minutes: TimeUnitValue;
  minutesLabel?: string;
}

/** Card with a countdown to the cruise. */
export const CountdownCard = ({ bannerLabel, shipName, date, location, bookingNumber, ...count }: Props) => (
  <CardContainer>
    <SplitCard
      banner={{ label: bannerLabel, type: "SECONDARY" }}
      component="h1"
      upper={<CruiseHeaderBlock name={shipName} date={date} title={location} bookingNumber={bookingNumber} />}
      lower={
        <Countdown
          label={count.countdownLabel}
          timeUnits={[
            { unit: "DAYS", label: count.daysLabel, value: count.days },
            { unit: "HOURS", label: count.hoursLabel, value: count.hours },
            { unit: "MINUTES", label: count.minutesLabel, value: count.minutes },
          ]}
        />
      }
    />
  </CardContainer>
);
