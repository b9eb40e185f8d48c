import styled from "@emotion/styled";
import { useState } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { clamp } from "#core/numbers";
import { Button } from "../buttons/Button";
import { useWindowSize } from "../hooks/useWindowSize";
import { ArrowLeftIcon } from "../icons/ArrowLeftIcon";
import { ArrowRightIcon } from "../icons/ArrowRightIcon";

/** Width of a day button, including the space around it. */
const WIDTH_PER_DAY_PX = 75;

interface Props {
  days: readonly { isDisabled?: boolean }[];
  /** Index of the selected day, or -1 if no day can be selected. */
  selected: number;
  onChange: (index: number) => void;
}

/**
 * Buttons for the days of the voyage. If they don't fit on the screen, they are split into pages with arrow buttons.
 */
export function DayPager({ days, selected, onChange }: Props) {
  const { formatMessage } = useIntl();
  const { width = 0 } = useWindowSize();
  const daysPerPage = Math.max(1, Math.floor(width / WIDTH_PER_DAY_PX));
  const [chosenPage, setChosenPage] = useState<number>();
  // Rotating the device changes the number of pages, so limit `page` to the last page.
  const lastPage = Math.max(0, Math.ceil(days.length / daysPerPage) - 1);
  const page = clamp(0, chosenPage ?? Math.floor(selected / daysPerPage), lastPage);
  const getArrowButtonProps = (step: 1 | -1) => ({
    kind: "icon" as const,
    type: "button" as const,
    disabled: step < 0 ? page === 0 : page === lastPage,
    "aria-label": formatMessage(step < 0 ? appMessages.previous : appMessages.next),
    onClick: () => setChosenPage(page + step),
  });
  const hasArrows = days.length >= daysPerPage;
  return (
    <Row>
      {hasArrows && (
        <Button {...getArrowButtonProps(-1)}>
          <ArrowLeftIcon />
        </Button>
      )}
      {days.slice(page * daysPerPage, (page + 1) * daysPerPage).map(({ isDisabled }, offset) => {
        const index = page * daysPerPage + offset;
        return (
          <Day
            key={index}
            kind="day_select"
            type="button"
            active={index === selected}
            aria-pressed={index === selected}
            disabled={isDisabled}
            onClick={() => onChange(index)}
          >
            {formatMessage(appMessages.day)}
            <b>{index + 1}</b>
          </Day>
        );
      })}
      {hasArrows && (
        <Button {...getArrowButtonProps(1)}>
          <ArrowRightIcon />
        </Button>
      )}
    </Row>
  );
}

const Row = styled.div({
  display: "flex",
  alignItems: "center",
  justifyContent: "space-between",
  [`@media ${brandTheme.devices.tablet}`]: { justifyContent: "flex-start", gap: "0.75rem" },
});

const Day = styled(Button)({
  "&&": {
    display: "grid",
    placeContent: "center",
    width: "50px",
    minWidth: 0,
    height: "50px",
    // The buttons have a fixed size in pixels, so limit the font size in pixels, too.
    fontSize: "min(0.875rem, 16px)",
    lineHeight: 1.15,
  },
});
