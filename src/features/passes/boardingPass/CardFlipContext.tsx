import { createContext, type ReactNode, useContext } from "react";
import { useToggle } from "#ui/hooks/useToggle";

interface CardFlipContextValue {
  isFlipped: boolean;
  toggleFlipped: () => void;
}

const CardFlipContext = createContext<CardFlipContextValue>({ isFlipped: false, toggleFlipped: () => {} });

export const useCardFlip = () => useContext(CardFlipContext);

/** Context provider that makes all of its cards show the same side. */
export function CardFlipProvider({ children }: { children: ReactNode }) {
  const [isFlipped = false, toggle] = useToggle({ initial: false });
  return <CardFlipContext value={{ isFlipped, toggleFlipped: () => toggle() }}>{children}</CardFlipContext>;
}
