import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { FieldRenderProps } from "#forms/Field";
import type { ItineraryDay } from "#state/selectors/itinerary";
import type { SelectProps } from "./BaseSelect";
import { FieldHelperText } from "./FieldHelperText";
import { FilledSelect } from "./FilledSelect";
import { ItineraryDaySelect } from "./ItineraryDaySelect";
import { NativeSelect } from "./NativeSelect";
import type { SelectOption } from "./options/SelectOption";
import { PlainSelect } from "./PlainSelect";

interface BaseSelectFieldProps extends Omit<SelectProps, "options" | "form">, FieldRenderProps {
  labelWithin?: boolean;
  labeled?: boolean;
  /** Whether the text is white, for a select on top of a picture. Only works with `labelWithin`. */
  transparent?: boolean;
}

export interface OptionSelectFieldProps extends BaseSelectFieldProps {
  dateItinerary?: false;
  options: readonly SelectOption[];
}

/** Props for choosing a day of the voyage. The field's value is the day's index. */
interface DaySelectFieldProps extends BaseSelectFieldProps {
  dateItinerary: true;
  options: readonly ItineraryDay[];
}

/** Form field for choosing an option from the device's native list. */
export function SelectField(field: OptionSelectFieldProps | DaySelectFieldProps) {
  const { formatMessage } = useIntl();
  if (field.dateItinerary) {
    const { input, options, label = "", showLabel } = field;
    return (
      <ItineraryDaySelect
        itinerary={options}
        selectedIndex={Number(input.value)}
        onChange={input.onChange}
        label={label}
        showLabel={showLabel}
        noMargin
        allAboardLabel={formatMessage(appMessages.allAboard)}
        arrivalLabel={formatMessage(appMessages.arrive)}
        departureLabel={formatMessage(appMessages.departure)}
      />
    );
  }
  const { input, meta, options, labelWithin, labeled, transparent, dateItinerary: _, ...rest } = field;
  const props = {
    ...input,
    value: input.value as string,
    ...rest,
    error: meta.touched && !!meta.error,
    options: options.map(({ label, ...option }) => ({ ...option, title: label })),
  };
  if (labelWithin) return <NativeSelect {...props} transparent={transparent} />;
  const SelectVariant = labeled ? FilledSelect : PlainSelect;
  return <SelectVariant {...props} helperText={<FieldHelperText {...meta} />} />;
}
