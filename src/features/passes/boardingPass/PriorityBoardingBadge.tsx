import styled from "@emotion/styled";
import { useState } from "react";
import { boardingPassImages } from "#brand/images/boardingPassImages";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import type { BoardingPass } from "#state/types/account";

const getRandomOffset = (max: number) => (Math.random() * 2 - 1) * max;

/**
 * Stamp at a random angle, as if stamped by hand. With `from="phone"` it is only shown on phones, with `from="tablet"`
 * only on larger screens.
 */
export function BeachClubStamp({ from }: { from: "phone" | "tablet" }) {
  const { formatMessage } = useIntl();
  const [transform] = useState(
    () => `translate(${getRandomOffset(6)}px, ${Math.random() * 12}px) rotate(${getRandomOffset(45)}deg)`,
  );
  return (
    <Stamp
      data-from={from}
      src={boardingPassImages?.priorityBoardingOrlindeBeachClub}
      alt={formatMessage(appMessages.priorityBoarding)}
      style={{ transform }}
    />
  );
}

/** Badge for guests with priority boarding. */
export function PriorityBoardingBadge({ boardingPass }: { boardingPass: BoardingPass }) {
  const { formatMessage } = useIntl();
  if (boardingPass.orlindeBeachClub) return <BeachClubStamp from="phone" />;
  return <img src={boardingPassImages?.priorityBoarding} alt={formatMessage(appMessages.priorityBoarding)} />;
}

const Stamp = styled.img({
  height: "75px",
  "&[data-from=tablet]": { display: "none" },
  [`@media ${brandTheme.devices.tablet}`]: {
    "&[data-from=tablet]": { display: "block" },
    "&[data-from=phone]": { display: "none" },
  },
});
