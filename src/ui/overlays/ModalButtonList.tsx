import type { ReactNode } from "react";
import { Button } from "../buttons/Button";
import type { ButtonKind } from "../buttons/buttonKinds";
import { ResponsiveGrid } from "../layout/grids";

export interface ModalButton {
  label: ReactNode;
  ariaLabel?: string;
  /** The first button is the primary one unless it says otherwise. */
  kind?: ButtonKind;
}

/** Called with a code of `DIALOG_BUTTON`. */
export type OnButtonPress = (code: number) => void;

interface ModalButtonListProps {
  buttons: readonly ModalButton[];
  onButtonPress?: OnButtonPress;
  /** The first button stands rightmost. */
  reverse?: boolean;
}

export function ModalButtonList({ buttons, onButtonPress, reverse }: ModalButtonListProps) {
  return (
    <ResponsiveGrid reverse={reverse}>
      {buttons.map(({ label, ariaLabel, kind }, index) => (
        <Button
          // biome-ignore lint/suspicious/noArrayIndexKey: a button is known by its place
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
