import styled from "@emotion/styled";
import { useSelector } from "react-redux";
import { useLocation } from "react-router";
import { FLEET_CODE } from "#core/settings";
import { toDateTime } from "#core/time";
import { selectNextBoardingPasses } from "#state/selectors/bookings";
import { BoardingPassError } from "./BoardingPassError";
import { BoardingPassHeader } from "./BoardingPassHeader";
import { CardFlipProvider } from "./CardFlipContext";
import { FlippableBoardingPass } from "./FlippableBoardingPass";
import { formatPassDateTime } from "./formatPassDateTime";
import { SwipeablePasses } from "./SwipeablePasses";

const altLayout = FLEET_CODE === "LKQ";

const formatDateTime = formatPassDateTime();

interface Props {
  /** Whether there are no passes and none are loading. */
  isEmptyResponse?: boolean;
}

export function BoardingPassList({ isEmptyResponse = false }: Props) {
  const passes = useSelector(selectNextBoardingPasses);
  const [firstPass] = passes;
  // After check-in, the guest's own pass is shown first.
  const { seqNumber } = (useLocation().state ?? {}) as { seqNumber?: string | number };
  const ownPassIndex = passes.findIndex(({ paxSequenceNumber }) => Number(paxSequenceNumber) === Number(seqNumber));
  const embarkationTime = toDateTime(firstPass?.embarkDateTime);
  const hasValidEmbarkTime = embarkationTime.isValid && !embarkationTime.equals(embarkationTime.startOf("day"));
  const [embarkDate, embarkTime] = formatDateTime(firstPass?.embarkDateTime);
  const [disembarkDate] = formatDateTime(firstPass?.disembarkDateTime);
  return (
    <CardFlipProvider>
      <Rows>
        <BoardingPassHeader
          altLayout={altLayout}
          isAwaited={!firstPass && !isEmptyResponse}
          boardingTime={firstPass?.boardingTime ?? ""}
          embarkDate={embarkDate}
          embarkPortCode={firstPass?.embarkPortCode ?? ""}
          embarkPort={firstPass?.embarkPort ?? ""}
          embarkPier={firstPass?.embarkPier ?? ""}
          embarkTime={hasValidEmbarkTime ? embarkTime : ""}
          embarkTimeString={firstPass?.embarkTimeString ?? ""}
          disembarkDate={disembarkDate}
          disembarkPortCode={firstPass?.disembarkPortCode ?? ""}
          disembarkPort={firstPass?.disembarkPort ?? ""}
          disembarkPier={firstPass?.disembarkPier ?? ""}
        />
        {isEmptyResponse ? (
          <BoardingPassError />
        ) : (
          <SwipeablePasses first={ownPassIndex}>
            {passes.map((pass, index) => (
              <FlippableBoardingPass
                key={pass.morrickId ?? index}
                boardingPass={pass}
                altLayout={altLayout}
                hasValidEmbarkTime={hasValidEmbarkTime}
              />
            ))}
          </SwipeablePasses>
        )}
      </Rows>
    </CardFlipProvider>
  );
}

/** In landscape mode on a phone, the page scrolls so that the passes keep their height. */
const Rows = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  gridTemplateRows: "max-content minmax(27rem, 1fr)",
  height: "100%",
});
