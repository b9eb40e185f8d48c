import styled from "@emotion/styled";
import { type ComponentProps, useState } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { Carousel } from "#ui/lists/Carousel";
import { BarPagination } from "#ui/navigation/BarPagination";
import { DEFAULT_SPACER_SIZE } from "#ui/styles/spacingMixin";
import { GuestCheckinCard } from "./GuestCheckinCard";

interface GuestCheckin extends ComponentProps<typeof GuestCheckinCard> {
  selectGuest: () => void;
}

/** Carousel with a check-in card for each guest. */
export function GuestCheckinCarousel({ checkIns }: { checkIns: readonly GuestCheckin[] }) {
  const [page, setPage] = useState(1);
  return (
    <div>
      <Cards role="list" index={page - 1} onChange={(index) => setPage(index + 1)}>
        {checkIns.map(({ guest, complete, selectGuest }, index) => (
          <Slide key={guest.guestIndex} role="listitem" id={String(index + 1)} onClick={selectGuest}>
            <GuestCheckinCard guest={guest} complete={complete} />
          </Slide>
        ))}
      </Cards>
      <BarPagination
        page={page}
        count={checkIns.length}
        onChange={setPage}
        renderLabel={({ page: number }) => `Check-in for ${checkIns[number - 1]?.guest.name}`}
      />
    </div>
  );
}

/** On phones, the carousel extends to the right edge of the screen. */
const Cards = styled(Carousel)({
  [`@media not all and ${brandTheme.devices.tablet}`]: { marginRight: `calc(-1 * ${DEFAULT_SPACER_SIZE})` },
});

const Slide = styled.div({
  marginRight: "1rem",
  // Add space after the last card so that it can scroll to the left edge like the others.
  "&:last-of-type": { marginRight: "calc(100% - 293px)" },
});
