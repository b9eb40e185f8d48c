import { DateTime } from "luxon";
import { htmlToPlainText } from "#core/htmlToPlainText";
import { formatTime, parseDateUtc } from "#core/time";
import type { ShorexTicket } from "#state/types/excursions";
import { formatTicketTime } from "../tickets/ticketTexts";

export interface WalletTicket {
  /** ISO date-time in ship time. */
  date: string;
  key: string;
  destination: string;
  /** Date and time of the event, formatted for the guest. */
  bodyContent: string;
  title?: string;
  location?: string;
  ticketCount: number;
}

/** Show for which the party has tickets. */
interface TicketedEvent {
  id?: string | number;
  startTime: DateTime;
  endTime?: DateTime | null;
  title?: string;
  location?: string;
  guests: readonly unknown[];
}

/** Formats a date, e.g. as "Tuesday, Mar 5, 2024". */
const formatLongDate = (date: DateTime) => `${date.toFormat("cccc")}, ${date.toLocaleString(DateTime.DATE_MED)}`;

function excursionToWalletTicket(ticket: ShorexTicket): WalletTicket {
  const { idTourDprt, departDateString, departTimeString, tourName, portName, countGuests } = ticket;
  const departure = parseDateUtc(`${departDateString}${departTimeString}`, "yyyyMMddHHmm");
  const departureDate = departure.isValid ? departure : parseDateUtc(departDateString);
  return {
    date: departureDate.toISO() ?? "",
    key: idTourDprt,
    destination: `/account/wallet/shorexticket/${idTourDprt}`,
    bodyContent: [departureDate.isValid && formatLongDate(departureDate), formatTicketTime(departTimeString)]
      .filter(Boolean)
      .join(", "),
    title: tourName,
    location: portName,
    ticketCount: countGuests,
  };
}

function eventToWalletTicket({ id, startTime, endTime, title, location, guests }: TicketedEvent): WalletTicket {
  const times = [startTime, endTime].flatMap((time) => (time?.isValid ? formatTime(time) : []));
  return {
    date: startTime.toISO() ?? "",
    key: String(id),
    destination: `/account/wallet/eventticket/${id}`,
    bodyContent: [startTime.isValid && formatLongDate(startTime), times.join(" - ")].filter(Boolean).join(", "),
    title: htmlToPlainText(title),
    location,
    ticketCount: guests.length,
  };
}

/** Returns the tickets from today onwards, in chronological order. */
export const listWalletTickets = (
  excursions: readonly ShorexTicket[],
  events: readonly TicketedEvent[],
  shipDate: string,
) =>
  [...excursions.map(excursionToWalletTicket), ...events.map(eventToWalletTicket)]
    .filter(({ date }) => date >= shipDate)
    .sort((one, other) => one.date.localeCompare(other.date));
