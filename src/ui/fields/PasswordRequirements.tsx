import styled from "@emotion/styled";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { CheckmarkSolidIcon } from "../icons/CheckmarkSolidIcon";
import { Body2 } from "../text/Typography";

/** Labels of the requirements. The keys are the names that the password validators return. */
const passwordRequirementLabels = {
  uppercase: appMessages.uppercaseLetter,
  digits: appMessages.number,
  lowercase: appMessages.lowercaseLetter,
  has: appMessages.specialCharacter,
  min: appMessages.minimumPasswordLength,
  spaces: appMessages.noSpaces,
};

interface PasswordRequirementsProps {
  /** Names of the requirements that aren't met, or an error message. */
  error?: unknown;
  touched?: boolean;
}

/** List of requirements below the field for a new password. Requirements that are met have a checkmark. */
export function PasswordRequirements({ error, touched }: PasswordRequirementsProps) {
  const { formatMessage } = useIntl();
  const unmetRequirements = Array.isArray(error) ? error : undefined;
  return (
    <div aria-live="polite">
      <Body2 margin="0.5rem 0">
        <FormattedMessage {...appMessages.passwordRequirements} />
      </Body2>
      <List>
        {Object.entries(passwordRequirementLabels).map(([name, label]) => (
          <Item key={name}>
            {(!error || unmetRequirements?.includes(name) === false) && (
              <Mark role="img" aria-hidden={undefined} aria-label={formatMessage(appMessages.done)} />
            )}
            <Body2
              component="span"
              color={touched && unmetRequirements?.includes(name) ? "error" : "primary"}
              margin="0 0 0 1.5rem"
            >
              <FormattedMessage {...label} />
            </Body2>
          </Item>
        ))}
      </List>
    </div>
  );
}

const List = styled.ul({
  display: "grid",
  // Use a single column if the text is too large for two.
  gridTemplateColumns: "repeat(auto-fit, minmax(min(100%, 9.5rem), 1fr))",
  gap: "0 1rem",
  margin: 0,
  padding: 0,
  listStyle: "none",
  [`@media ${brandTheme.devices.tablet}`]: { display: "flex", flexWrap: "wrap" },
});

const Item = styled.li({ position: "relative", display: "flex", alignItems: "center" });

const Mark = styled(CheckmarkSolidIcon)({
  position: "absolute",
  width: "1rem",
  height: "1rem",
  color: brandTheme.iconGrey,
});
