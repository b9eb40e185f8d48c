import styled from "@emotion/styled";
import { useEffect, useId, useRef } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { FieldRenderProps } from "#forms/Field";
import { FieldErrorText } from "#ui/fields/FieldErrorText";
import { getPlainBoxStyles } from "#ui/fields/fieldStyles";
import { preventPropForwarding } from "#ui/styles/preventPropForwarding";
import { Body2 } from "#ui/text/Typography";

/** Time until the tile around the input has expanded and the input can take focus. */
const TILE_EXPANSION_MS = 300;

/** Input for a custom amount in dollars per day. */
export function CustomContributionInput({ input, meta }: FieldRenderProps) {
  const { formatMessage } = useIntl();
  const field = useRef<HTMLInputElement>(null);
  const messageId = useId();
  const hasError = meta.touched && meta.invalid;
  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), TILE_EXPANSION_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <Box>
      <Amount>
        <DollarSign aria-hidden>$</DollarSign>
        <Input
          {...input}
          ref={field}
          value={String(input.value)}
          hasError={hasError}
          inputMode="decimal"
          autoComplete="off"
          aria-label={formatMessage(appMessages.crewAppreciationCustomAmountInputAnnouncement)}
          aria-invalid={hasError || undefined}
          aria-describedby={messageId}
        />
      </Amount>
      <div id={messageId} aria-live="polite">
        {hasError && (
          <Body2 component="span" color="error">
            <FieldErrorText error={meta.error} />
          </Body2>
        )}
      </div>
    </Box>
  );
}

const Box = styled.div({ padding: "0 1rem 1rem" });

const Amount = styled.div({ position: "relative" });

const DollarSign = styled.span({ position: "absolute", left: "12px", top: "50%", transform: "translateY(-50%)" });

const Input = styled(
  "input",
  preventPropForwarding("hasError"),
)<{ hasError: boolean }>(({ hasError }) => ({
  ...getPlainBoxStyles(hasError),
  boxSizing: "border-box",
  width: "100%",
  minHeight: "44px",
  textAlign: "right",
}));
