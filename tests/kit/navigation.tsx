import { useState } from "react";
import { SideMenu } from "#app/frame/sideMenu/SideMenu";
import { Button } from "#ui/buttons/Button";
import { DayPager } from "#ui/navigation/DayPager";
import { DayStrip } from "#ui/navigation/DayStrip";
import { HeaderTabBar } from "#ui/navigation/HeaderTabBar";
import { StepDots } from "#ui/navigation/StepDots";
import { Stepper } from "#ui/navigation/Stepper";
import { TabSelector } from "#ui/navigation/TabSelector";
import { Body2 } from "#ui/text/Typography";
import { ComponentExample, noop } from "./ComponentExample";

const days = [{}, {}, { isDisabled: true }, {}, {}, {}, {}];

export function Navigation() {
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const [step, setStep] = useState(1);
  const [day, setDay] = useState(1);
  const [tab, setTab] = useState(1);
  return (
    <>
      <ComponentExample of="navigation/DayPager">
        <DayPager days={days} selected={day} onChange={setDay} />
      </ComponentExample>
      <ComponentExample of="navigation/DayStrip">
        <DayStrip count={days.length} today={2} selected={day} onChange={setDay} onCalendarOpen={noop} />
      </ComponentExample>
      <ComponentExample of="navigation/TabSelector">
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
      </ComponentExample>
      <ComponentExample of="navigation/HeaderTabBar">
        <HeaderTabBar
          current={tab}
          toggle={setTab}
          options={[
            { index: 0, tabProps: { tab: "Events" } },
            { index: 1, tabProps: { tab: "Itinerary" }, badgeProps: { badgeContent: 12 } },
            { index: 2, tabProps: { tab: "Hours" } },
          ]}
        />
      </ComponentExample>
      <ComponentExample of="navigation/Stepper, navigation/StepDots">
        <Stepper steps={["Name", "Address", "Password"]} activeStep={step} />
        <StepDots steps={3} activeStep={step} />
        <Button kind="text" onClick={() => setStep((step + 1) % 4)}>
          Next step
        </Button>
      </ComponentExample>
      <ComponentExample of="#app/frame/sideMenu/SideMenu">
        <Button kind="TERTIARY_CTA" onClick={() => setIsMenuOpen(true)}>
          Menu
        </Button>
        <SideMenu isOpen={isMenuOpen} setIsMenuOpen={setIsMenuOpen} />
      </ComponentExample>
    </>
  );
}
