import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { toTitleCase } from "#core/text";
import { Button } from "#ui/buttons/Button";
import { LocationIcon } from "#ui/icons/LocationIcon";
import { Body1, H1, H2, ScreenReaderOnly } from "#ui/text/Typography";
import { Barcode } from "../Barcode";
import { type PassField, PassFields } from "../PassFields";

export interface TicketHeader {
  date: string;
  title: string;
  location: string;
}

interface Props {
  barcodeValue?: string;
  fields: readonly (PassField | null | undefined | false)[];
  setIsDrawerOpen?: (isOpen: boolean) => void;
  ticketHeaderProps: TicketHeader;
  /** Number of the ticket, starting with 1. */
  ticketNumber: number;
}

/** Ticket for one guest. The lower part looks like a tear-off stub and contains the barcode. */
export function TicketCard({ barcodeValue, fields, setIsDrawerOpen, ticketHeaderProps, ticketNumber }: Props) {
  const { formatMessage } = useIntl();
  const { date, title, location } = ticketHeaderProps;
  const hasFooter = !!barcodeValue || !!setIsDrawerOpen;
  return (
    <Card>
      <Main data-torn={hasFooter || undefined}>
        <Heading>
          <ScreenReaderOnly component="span">
            {[date, title, location]
              .filter(Boolean)
              .map((part) => toTitleCase(part))
              .join(", ")}
          </ScreenReaderOnly>
          <span aria-hidden>
            <H2 component="span" display="block" margin="0" color="secondary" textTransform="uppercase">
              {date}
            </H2>
            <Title component="span" margin="0" color="secondary">
              {title}
            </Title>
            {location && (
              <Place>
                <LocationIcon />
                <Body1 component="span" color="secondary" textTransform="uppercase">
                  {location}
                </Body1>
              </Place>
            )}
          </span>
        </Heading>
        <Fields fields={fields} isLarge />
      </Main>
      {hasFooter && (
        <Stub>
          {barcodeValue && (
            <Barcode
              className={`ticketcode${ticketNumber}`}
              value={barcodeValue}
              alt={formatMessage(appMessages.ticketBarcode, { number: ticketNumber })}
              width={1.5}
              height={75}
              margin={10}
            />
          )}
          {setIsDrawerOpen && (
            <Button kind="text" type="button" onClick={() => setIsDrawerOpen(true)}>
              {formatMessage(appMessages.termsAndConditions)}
            </Button>
          )}
        </Stub>
      )}
    </Card>
  );
}

const { white, lightGray, secondary } = brandTheme;

/**
 * Returns a white background with notches in two corners. Together with the notches in the other part of the ticket,
 * they look like punched holes.
 */
const buildPunchedBackground = (edge: "0" | "100%") =>
  ["0", "100%"]
    .map(
      (side) =>
        `radial-gradient(circle at ${side} ${edge}, transparent 11px, ${white} 12px) ${side} 0 / 51% 100% no-repeat`,
    )
    .join(", ");

const Card = styled.article({
  display: "flex",
  flexDirection: "column",
  maxHeight: "100%",
  borderRadius: "1rem",
  // In landscape mode on a phone, the whole card scrolls. Otherwise, only the details above the barcode do.
  overflow: "hidden auto",
});

const Main = styled.div({
  display: "flex",
  flexDirection: "column",
  gap: "0.5rem",
  minHeight: "10rem",
  overflowY: "auto",
  padding: "1rem 1.25rem",
  background: white,
  "&[data-torn]": { background: buildPunchedBackground("100%") },
});

const Heading = styled.h1({ margin: 0, font: "inherit" });

const Title = styled(H1)({ "&&&": { display: "block" } });

const Place = styled.span({
  display: "grid",
  gridTemplateColumns: "1.3rem 1fr",
  alignItems: "center",
  gap: "0.25rem",
  minHeight: "2rem",
  color: secondary,
});

const Fields = styled(PassFields)({ gap: "0.5rem", padding: "0.5rem 0" });

const Stub = styled.div({
  flexShrink: 0,
  display: "grid",
  justifyItems: "center",
  gap: "0.25rem",
  padding: "0.75rem 1rem 1rem",
  background: buildPunchedBackground("0"),
  position: "relative",
  "&::before": {
    content: '""',
    position: "absolute",
    inset: "0 14px auto",
    borderTop: `2px dashed ${lightGray}`,
  },
});
