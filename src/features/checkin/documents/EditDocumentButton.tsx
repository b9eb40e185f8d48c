import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { Button } from "#ui/buttons/Button";
import { EditIcon } from "#ui/icons/EditIcon";

/** Button for replacing the stored travel document. */
export const EditDocumentButton = ({ onClick }: { onClick: () => void }) => (
  <Link kind="text" type="button" onClick={onClick}>
    <EditIcon width="20" height="20" />
    {useIntl().formatMessage(appMessages.editDocument)}
  </Link>
);

const Link = styled(Button)({
  display: "inline-flex",
  alignItems: "center",
  justifySelf: "start",
  gap: "0.5rem",
  margin: 0,
  "& > svg": { flex: "none" },
});
