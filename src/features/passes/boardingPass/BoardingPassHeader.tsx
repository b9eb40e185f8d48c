import styled from "@emotion/styled";
import { bpOverlayed } from "#brand/images/walletImages";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { ShipIcon } from "#ui/icons/ShipIcon";
import { cssUrl } from "#ui/styles/cssUrl";
import { Body2, ScreenReaderOnly } from "#ui/text/Typography";

interface Props {
  altLayout: boolean;
  /** Whether the passes are still loading. */
  isAwaited: boolean;
  /** Check-in time in the alternative layout, e.g. "12:30 PM". Empty if it isn't known yet. */
  boardingTime: string;
  embarkDate: string;
  embarkPortCode: string;
  embarkPort: string;
  embarkPier: string;
  /** Check-in time in the standard layout, e.g. "12:30 PM". Empty if it isn't known yet. */
  embarkTime: string;
  /** Check-in time without a colon, e.g. "1130". The standard layout uses it to recognize late check-ins. */
  embarkTimeString: string;
  disembarkDate: string;
  disembarkPortCode: string;
  disembarkPort: string;
  disembarkPier: string;
}

/**
 * From this check-in time (HHMM) onwards, the header shows a general message instead of the time, because guests who
 * check in that late come directly from their flight.
 */
const LATE_CHECK_IN_TIME = 1600;

/** Header with the ports, dates and times of embarkation and disembarkation. */
export function BoardingPassHeader({ altLayout, isAwaited, ...pass }: Props) {
  const { formatMessage } = useIntl();
  const toBeAssignedLabel = formatMessage(appMessages.timeToBeAssigned);
  const checkInTime =
    Number(pass.embarkTimeString) >= LATE_CHECK_IN_TIME
      ? formatMessage(appMessages.yourCheckInAfterFour)
      : pass.embarkTime || toBeAssignedLabel;
  const checkInLabel = altLayout
    ? `${formatMessage(appMessages.embarkTime)} ${pass.boardingTime || toBeAssignedLabel}`
    : formatMessage(appMessages.yourCheckIn, { time: checkInTime });
  const checkIn = isAwaited ? "" : checkInLabel;
  const checkInLine = (
    <CheckIn aria-hidden color="white" textTransform={pass.embarkTime ? "uppercase" : "capitalize"}>
      {checkIn}
    </CheckIn>
  );

  return (
    <Ticket style={{ backgroundImage: cssUrl(bpOverlayed) }}>
      {!altLayout && checkInLine}
      <PortColumn
        title={formatMessage(appMessages.embark)}
        date={pass.embarkDate}
        code={pass.embarkPortCode}
        port={pass.embarkPort}
        pier={pass.embarkPier}
        checkIn={checkIn}
        isDateLast={altLayout}
      />
      <Passage aria-hidden>
        <ShipIcon />
      </Passage>
      <PortColumn
        title={formatMessage(appMessages.disembark)}
        date={pass.disembarkDate}
        code={pass.disembarkPortCode}
        port={pass.disembarkPort}
        pier={pass.disembarkPier}
        isDateLast={altLayout}
      />
      {altLayout && checkInLine}
    </Ticket>
  );
}

interface PortColumnProps {
  title: string;
  date: string;
  code: string;
  port: string;
  pier: string;
  /** Only for screen readers: on the screen, the check-in time is on its own line. */
  checkIn?: string;
  isDateLast: boolean;
}

function PortColumn({ title, date, code, port, pier, checkIn, isDateLast }: PortColumnProps) {
  const dateLine = <Line color="white">{date}</Line>;
  return (
    <Column>
      <ScreenReaderOnly component="h2" tabIndex={-1}>
        {[title, date, code, port, pier, checkIn].filter(Boolean).join(", ")}
      </ScreenReaderOnly>
      <div aria-hidden>
        {!isDateLast && dateLine}
        <Code>{code}</Code>
        <Line color="white" textTransform="uppercase">
          {port}
        </Line>
        <Line color="white" textTransform="uppercase">
          {pier}
        </Line>
        {isDateLast && dateLine}
      </div>
    </Column>
  );
}

const { white, typography } = brandTheme;
const NOTCH_SIZE = "15px";

const Ticket = styled.div({
  position: "relative",
  boxSizing: "border-box",
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr) 40px minmax(0, 1fr)",
  alignContent: "center",
  justifyContent: "center",
  gap: "0.25rem 4px",
  minHeight: "200px",
  // Keep the side padding small, because a pier's name needs the full width if the font is large.
  padding: `1rem 4px calc(1rem + ${NOTCH_SIZE})`,
  background: "top center / cover",
  color: white,
  textAlign: "center",
  // Dashed line between the header and the pass, with a notch at each end, like on a paper ticket.
  "&::after": {
    content: '""',
    position: "absolute",
    inset: `auto 0 calc(-1 * ${NOTCH_SIZE})`,
    height: `calc(2 * ${NOTCH_SIZE})`,
    background:
      `radial-gradient(circle at 0 50%, ${white} ${NOTCH_SIZE}, transparent calc(${NOTCH_SIZE} + 0.5px)), ` +
      `radial-gradient(circle at 100% 50%, ${white} ${NOTCH_SIZE}, transparent calc(${NOTCH_SIZE} + 0.5px))`,
  },
  "&::before": {
    content: '""',
    position: "absolute",
    inset: `auto ${NOTCH_SIZE} 0`,
    height: "2px",
    background: "repeating-linear-gradient(90deg, rgba(0, 0, 0, 0.5) 0 20px, transparent 20px 30px)",
  },
});

const CheckIn = styled(Body2)({ gridColumn: "1 / -1" });

const Column = styled.div({ minWidth: 0 });

const Line = styled(Body2)({ overflowWrap: "break-word", textWrap: "balance" });

const Code = styled.div({
  minHeight: "3rem",
  fontFamily: typography.headingFontFamily,
  fontSize: "2.5rem",
  lineHeight: 1.2,
  textTransform: "uppercase",
});

const Passage = styled.div({
  display: "grid",
  gridTemplateRows: "1fr auto 1fr",
  justifyItems: "center",
  gap: "0.25rem",
  "&::before, &::after": { content: '""', borderLeft: `2px dashed ${white}` },
});
