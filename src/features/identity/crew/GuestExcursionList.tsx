import styled from "@emotion/styled";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { Body1, Body2 } from "#ui/text/Typography";
import { selectCrewGuestExcursions } from "./selectors";

/** Excursions of the selected guest and of the other guests on the same booking. */
export function GuestExcursionList() {
  const { formatMessage } = useIntl();
  const bookedLabel = formatMessage(appMessages.booked);
  const waitlistedLabel = formatMessage(appMessages.waitlisted);
  return (
    <Guests>
      {useSelector(selectCrewGuestExcursions).map(({ userID, name, excursions, ...count }) => (
        <li key={userID}>
          <Body1 color="secondary" margin="0 0 0.25rem">
            {name} ({bookedLabel}:{count.booked},{waitlistedLabel}:{count.waiting})
          </Body1>
          {excursions.map(({ idTourDprt, dateDprt, timeDprt, type, ...excursion }) => (
            <Body2 key={`${idTourDprt}${type}`} className="excursion-list" margin="0">
              {dateDprt} {excursion.name} -{timeDprt || formatMessage(appMessages.atYourLeisure)}
              {type === "waiting" && ` (${waitlistedLabel})`}
            </Body2>
          ))}
        </li>
      ))}
    </Guests>
  );
}

const Guests = styled.ul({ display: "grid", gap: "1rem", margin: 0, padding: 0, listStyle: "none" });
