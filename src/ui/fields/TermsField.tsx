import { type ReactNode, useState } from "react";
import { useDispatch } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { Field } from "#forms/Field";
import { formActions } from "#forms/formActions";
import { CheckboxLabelLink } from "../buttons/CheckboxLabelLink";
import { DrawerModal } from "../overlays/DrawerModal";
import { DIALOG_BUTTON } from "../overlays/dialogButton";
import { CheckboxField } from "./CheckboxField";

interface Props {
  form: string;
  name: string;
  /** Returns the checkbox's label. `link` opens the terms. */
  agreement: (link: ReactNode) => ReactNode;
  className?: string;
  /** Text of the terms. */
  children: ReactNode;
}

/**
 * Checkbox for agreeing to the terms and conditions. The link in its label opens a drawer, where the guest can read and
 * accept them.
 */
export function TermsField({ form, name, agreement, className, children }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const [isOpen, setIsOpen] = useState(false);
  const title = formatMessage(appMessages.termsAndConditions);
  const link = (
    <CheckboxLabelLink key="terms" onPress={() => setIsOpen(true)}>
      {title}
    </CheckboxLabelLink>
  );
  return (
    <>
      <Field name={name} component={CheckboxField} noMargin label={agreement(link)} />
      <DrawerModal
        open={isOpen}
        position="bottom"
        className={className}
        title={title}
        buttons={[{ label: formatMessage(appMessages.accept) }]}
        onButtonPress={(code) => {
          setIsOpen(false);
          if (code !== DIALOG_BUTTON.NONE) dispatch(formActions.change(form, name, true));
        }}
      >
        {children}
      </DrawerModal>
    </>
  );
}
