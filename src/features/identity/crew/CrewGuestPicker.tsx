import { type ChangeEvent, useId, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { clearCrewParty, getCrewParty } from "#state/actions/crew";
import { LabeledTextField } from "#ui/fields/LabeledTextField";
import { H3 } from "#ui/text/Typography";
import { ProfileCardContainer } from "../profile/ProfileCardContainer";
import { GuestExcursionList } from "./GuestExcursionList";
import { selectCrew, selectCrewSelectedUser } from "./selectors";

/**
 * Search field where the crew can select a guest by name or cabin. Also shows the selected guest's data and excursions.
 */
export function CrewGuestPicker() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { users, selectedUsers } = useSelector(selectCrew);
  const selected = useSelector(selectCrewSelectedUser);
  const listId = useId();
  const [typed, setTyped] = useState(() => users.find(({ userID }) => userID === selectedUsers.principal)?.label ?? "");

  const updateSelectedGuest = ({ target }: ChangeEvent<HTMLInputElement>) => {
    setTyped(target.value);
    const chosenGuest = users.find(({ label }) => label === target.value);
    if (chosenGuest) dispatch(getCrewParty(chosenGuest.userID));
    else if (!target.value) dispatch(clearCrewParty());
  };
  return (
    <section>
      <H3 component="h2" margin="0">
        {formatMessage(appMessages.selectGuest)}
      </H3>
      <LabeledTextField
        type="search"
        name={formatMessage(appMessages.guest)}
        aria-label={formatMessage(appMessages.guest)}
        list={listId}
        autoComplete="off"
        value={typed}
        onChange={updateSelectedGuest}
      />
      <datalist id={listId}>
        {users.map(({ userID, label }) => (
          <option key={userID} value={label} />
        ))}
      </datalist>
      {selected && (
        <>
          <ProfileCardContainer guest={selected} />
          <GuestExcursionList />
        </>
      )}
    </section>
  );
}
