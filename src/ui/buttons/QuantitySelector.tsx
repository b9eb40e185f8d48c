import styled from "@emotion/styled";
import { Button } from "./Button";
import { ButtonGroup } from "./ButtonGroup";

interface Props {
  /** What is counted, for screen readers. */
  label?: string;
  value: number;
  maxSeats?: number;
  onIncrement: () => void;
  onDecrement: () => void;
  /** Names of the buttons, where "-" and "+" don't say enough. */
  decrementLabel?: string;
  incrementLabel?: string;
}

/** One fewer, the number, one more. It starts at one. */
export function QuantitySelector({ label, value, maxSeats, onIncrement, onDecrement, ...names }: Props) {
  const step = { kind: "secondary_subdued", type: "button" } as const;
  return (
    <Group role="group" aria-label={label ? `${label} ${value}` : `${value}`}>
      <Button {...step} disabled={value <= 1} onClick={onDecrement} {...toLabelProps(names.decrementLabel)}>
        -
      </Button>
      <Count {...step} disabled aria-live="polite">
        {value}
      </Count>
      <Button
        {...step}
        disabled={maxSeats !== undefined && value >= maxSeats}
        onClick={onIncrement}
        {...toLabelProps(names.incrementLabel)}
      >
        +
      </Button>
    </Group>
  );
}

const toLabelProps = (name?: string) => ({ "aria-label": name, title: name });

/** It only looks like a button. */
const Count = styled(Button)({ "&&:disabled": { opacity: 1, cursor: "default" } });

const Group = styled(ButtonGroup)({ width: "11rem", maxWidth: "100%" });
