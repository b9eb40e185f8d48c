import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { anchorAssetUrl } from "#core/contentUrls";
import type { ShipDeck } from "#state/shapes/ship";
import { PlainSelect } from "#ui/forms/PlainSelect";
import { Body1 } from "#ui/text/Typography";
import { ZoomablePicture } from "../map/ZoomablePicture";

interface Props {
  decks: readonly ShipDeck[];
  /** -1 for a deck that the ship doesn't have. */
  currentDeckIndex: number;
  onChangeDeck: (index: number) => void;
  imageAltText: string;
  noImageText: string;
  /** Stands beside the choice of the deck. */
  shipSelect: ReactNode;
}

export function DeckPlanViewer({
  decks,
  currentDeckIndex,
  onChangeDeck,
  imageAltText,
  noImageText,
  shipSelect,
}: Props) {
  const deck = decks[Math.min(Math.max(currentDeckIndex, 0), decks.length - 1)];
  const src = anchorAssetUrl(deck?.image);
  return (
    <>
      <Choices>
        {shipSelect}
        <PlainSelect
          aria-label={deck?.name}
          value={currentDeckIndex}
          options={decks.map(({ name = "" }, index) => ({ value: String(index), title: name }))}
          onChange={({ target }) => onChangeDeck(Number(target.value))}
        />
      </Choices>
      {src ? (
        <ZoomablePicture src={src} alt={imageAltText} label={deck?.name} />
      ) : (
        <Body1 align="center">{noImageText}</Body1>
      )}
    </>
  );
}

const Choices = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr) minmax(7rem, auto)",
  gap: "0.75rem",
});
