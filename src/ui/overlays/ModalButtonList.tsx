import type { ReactNode } from "react";
import { Button } from "../buttons/Button";
import type { ButtonKind } from "../buttons/buttonKinds";
import { ResponsiveGrid } from "../layout/grids";

export interface ModalButton {
  label: ReactNode;
  ariaLabel?: string;
  /** Defaults to PRIMARY_CTA for the first button, and to SECONDARY_CTA for the others. */
  kind?: ButtonKind;
}

/** Called with a code from `DIALOG_BUTTON`. */
export type OnButtonPress = (code: number) => void;

interface ModalButtonListProps {
  buttons: readonly ModalButton[];
  onButtonPress?: OnButtonPress;
  /** Whether the first button is on the right. */
  reverse?: boolean;
}

export function ModalButtonList({ buttons, onButtonPress, reverse }: ModalButtonListProps) {
  return (
    <ResponsiveGrid reverse={reverse}>
      {buttons.map(({ label, ariaLabel, kind }, index) => (
        <Button
          // biome-ignore lint/suspicious/noArrayIndexKey: buttons are identified by their position
          key={index}
          type="button"
          kind={kind ?? (index === 0 ? "PRIMARY_CTA" : "SECONDARY_CTA")}
          aria-label={ariaLabel}
          onClick={() => onButtonPress?.(index + 1)}
        >
          {label}
        </Button>
      ))}
    </ResponsiveGrid>
  );
}
