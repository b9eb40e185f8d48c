import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { anchorAssetUrl } from "#core/contentUrls";
import { clamp } from "#core/numbers";
import type { ShipDeck } from "#state/types/ship";
import { PlainSelect } from "#ui/fields/PlainSelect";
import { Body1 } from "#ui/text/Typography";
import { ZoomablePicture } from "./ZoomablePicture";

interface Props {
  decks: readonly ShipDeck[];
  /** Index in `decks`, or -1 if the link contains a deck that the ship doesn't have. */
  currentDeckIndex: number;
  onChangeDeck: (index: number) => void;
  imageAltText: string;
  noImageText: string;
  /** Field for selecting the ship, next to the field for the deck. */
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
  const index = clamp(0, currentDeckIndex, decks.length - 1);
  const deck = decks[index];
  const src = anchorAssetUrl(deck?.image);
  const noImageMessage = <Body1 align="center">{noImageText}</Body1>;
  return (
    <>
      <Choices>
        {shipSelect}
        <PlainSelect
          aria-label={deck?.name}
          value={index}
          options={decks.map(({ name = "" }, deckIndex) => ({ value: String(deckIndex), title: name }))}
          onChange={({ target }) => onChangeDeck(Number(target.value))}
        />
      </Choices>
      {src ? (
        <ZoomablePicture src={src} alt={imageAltText} label={deck?.name} fallback={noImageMessage} />
      ) : (
        noImageMessage
      )}
    </>
  );
}

/** The two fields are side by side if there is enough room. With large text, they wrap. */
const Choices = styled.div({
  display: "flex",
  flexWrap: "wrap",
  gap: "0.75rem",
  "& > *": { flex: "1 1 11.5rem" },
  "& > :last-child": { flex: "1 1 7rem" },
});
