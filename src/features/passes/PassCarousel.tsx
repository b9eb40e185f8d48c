import styled from "@emotion/styled";
import { Children, type ReactNode } from "react";
import { useHasBrowserBeenIdle } from "#ui/hooks/useHasBrowserBeenIdle";
import { Carousel } from "#ui/lists/Carousel";

interface Props {
  index: number;
  onChange: (index: number) => void;
  label: string;
  children: ReactNode;
}

/** Carousel that shows one card at a time. Keyboards and screen readers can only reach the visible card. */
export function PassCarousel({ index, onChange, label, children }: Props) {
  // Render the visible card first, because the guest may be about to have it scanned.
  const shouldRenderOthers = useHasBrowserBeenIdle();
  return (
    <Cards index={index} onChange={onChange} aria-label={label}>
      {Children.map(children, (card, place) => (
        <Slide inert={place !== index}>{(shouldRenderOthers || place === index) && card}</Slide>
      ))}
    </Cards>
  );
}

const Cards = styled(Carousel)({ minWidth: 0, minHeight: 0, "& > div": { height: "100%" } });

const Slide = styled.div({ boxSizing: "border-box", width: "100%", height: "100%", padding: "0 1.5rem" });
