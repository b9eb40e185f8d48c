import styled from "@emotion/styled";
import { Button } from "./Button";
import { ButtonGroup } from "./ButtonGroup";

interface Props {
  /** Name of the counted items, for screen readers. */
  label?: string;
  value: number;
  maxSeats?: number;
  onIncrement: () => void;
  onDecrement: () => void;
  /** Button labels for screen readers. They default to "-" and "+". */
  decrementLabel?: string;
  incrementLabel?: string;
}

/** Shows a quantity between two buttons that decrease and increase it. The minimum is 1. */
export function QuantitySelector({ label, value, maxSeats, onIncrement, onDecrement, ...buttonLabels }: Props) {
  const buttonProps = { kind: "secondary_subdued", type: "button" } as const;
  return (
    <Group role="group" aria-label={label ? `${label} ${value}` : `${value}`}>
      <Button
        {...buttonProps}
        disabled={value <= 1}
        onClick={onDecrement}
        {...toLabelProps(buttonLabels.decrementLabel)}
      >
        -
      </Button>
      <Count {...buttonProps} disabled aria-live="polite">
        {value}
      </Count>
      <Button
        {...buttonProps}
        disabled={maxSeats !== undefined && value >= maxSeats}
        onClick={onIncrement}
        {...toLabelProps(buttonLabels.incrementLabel)}
      >
        +
      </Button>
    </Group>
  );
}

const toLabelProps = (name?: string) => ({ "aria-label": name, title: name });

/** The quantity looks like a button, but can't be clicked. */
const Count = styled(Button)({ "&&:disabled": { opacity: 1, cursor: "default" } });

const Group = styled(ButtonGroup)({ width: "11rem", maxWidth: "100%" });
