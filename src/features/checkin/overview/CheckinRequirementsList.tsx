import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { ListRow } from "#ui/lists/ListRow";
import { Body1 } from "#ui/text/Typography";
import { CHECKIN_SECTIONS } from "./sections";

/** List of the sections that each guest must complete. */
export function CheckinRequirementsList({ guestCount }: { guestCount: number }) {
  const { formatMessage } = useIntl();
  return (
    <div>
      <Body1>{formatMessage(appMessages.OLCIGuests, { guestCount, guestSpan: <b key="count">{guestCount}</b> })}</Body1>
      <List>
        {CHECKIN_SECTIONS.map(({ key, label, Icon }) => (
          <li key={key}>
            <ListRow icon={<Icon />} title={<Capitalized>{formatMessage(label)}</Capitalized>} />
          </li>
        ))}
      </List>
    </div>
  );
}

const List = styled.ul({ margin: "0.75rem 0 0", padding: 0, listStyle: "none" });
const Capitalized = styled.span({ textTransform: "capitalize" });
