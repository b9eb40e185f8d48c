/*
 * Lists the notification definitions from the store, one row each, and turns a row into the
 * starting values of a test notification. The texts and the link are carried over, but not the
 * row's date and time. Dates are worked out only for display.
 */
import { useSelector } from "react-redux";
import { parseIsoUtc } from "#core/time";
import { selectPrebookingNotifications } from "#state/selectors/app";
import { BorderedTable } from "#ui/lists/BorderedTable";
import { H3 } from "#ui/text/Typography";
import { HorizontalOverflow } from "../testHooks/panelParts";
import { ScheduleTestNotificationButton } from "./ScheduleTestNotificationButton";

interface PrebookingNotification {
  /**
   * Fills the `title` of the test notification, while `message` becomes its `text`.
   */
  title?: string;
  message?: string;
  /** Date that `days` is counted from: "EMBARKATION", "DISEMBARKATION", or "DATE" for the date in `date`. */
  from?: string;
  /**
   * ISO date, read only if `from` is "DATE".
   */
  date?: string;
  /**
   * Counts as 0 if absent. With the date "2026-05-12" and 2 days, the cell shows "2026-05-12 2"
   * and below it "(May 14, 2026)".
   */
  days?: number;
  /**
   * ISO time of day: "18:00" is shown as "6:00 PM".
   */
  time?: string;
  /**
   * Passed on as the `destination` of the test notification.
   */
  link?: string;
}

/**
 * Table of the notifications defined in the content service. Each row has a button that schedules a test notification.
 */
export function PrebookingNotificationsTable() {
  // The cast isn't checked at run time. The fields are optional because a definition may lack some
  // of them, and a missing text just leaves its cell empty.
  const notifications = useSelector(selectPrebookingNotifications) as { id: string; data: PrebookingNotification }[];
  // For a day counted from the voyage, the cell has only the origin and the number, e.g.
  // "EMBARKATION -1", since no booking is read here to work out the date.
  return (
    <>
      <H3 margin="0">Schedulable Notifications</H3>
      <HorizontalOverflow>
        <BorderedTable>
          <thead>
            <tr>
              <th>Name</th>
              <th>Message</th>
              <th>Date</th>
              <th>Time</th>
              <th>Destination</th>
              <td />
            </tr>
          </thead>
          <tbody>
            {notifications.map(({ id, data: { title, message, from, date, days = 0, time, link } }) => (
              <tr key={id}>
                <td>{title}</td>
                <td>{message}</td>
                <td>
                  {from === "DATE" ? (
                    <>
                      {date} {days}
                      <br />({parseIsoUtc(date).plus({ days }).toFormat("MMM d, yyyy")})
                    </>
                  ) : (
                    `${from} ${days}`
                  )}
                </td>
                <td>{parseIsoUtc(time).toFormat("h:mm a")}</td>
                <td>{link}</td>
                <td>
                  <ScheduleTestNotificationButton
                    initialValues={{ title, text: message, destination: link, triggerIn: 1 }}
                  >
                    Test
                  </ScheduleTestNotificationButton>
                </td>
              </tr>
            ))}
          </tbody>
        </BorderedTable>
      </HorizontalOverflow>
    </>
  );
}
