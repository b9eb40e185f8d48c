import styled from "@emotion/styled";
import { useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { ACTIVITY_CATEGORIES, type ActivityCategory } from "#core/kinds";
import { OptionLabel } from "#ui/fields/OptionLabel";
import { RadioButton } from "#ui/fields/RadioButton";
import { RadioGroupField } from "#ui/fields/RadioGroupField";
import { CelebrationIcon } from "#ui/icons/CelebrationIcon";
import { ChefHatIcon } from "#ui/icons/ChefHatIcon";
import { ExerciseIcon } from "#ui/icons/ExerciseIcon";
import { FilterIcon } from "#ui/icons/FilterIcon";
import { ListIcon } from "#ui/icons/ListIcon";
import { MoneyIcon } from "#ui/icons/MoneyIcon";
import { NightlifeIcon } from "#ui/icons/NightlifeIcon";
import { ShoppingBagIcon } from "#ui/icons/ShoppingBagIcon";
import { SpaIcon } from "#ui/icons/SpaIcon";
import { BottomDrawer } from "#ui/overlays/BottomDrawer";
import { focusRing } from "#ui/styles/focusRing";
import { Body1, Body2 } from "#ui/text/Typography";
import { eventActivityFilterActions } from "../myEvents/eventActivities";
import { selectEventActivityFilter } from "../selectors";

const { ACTIVITY, DINING, ENTERTAINMENT, EXTRA_COST, FITNESS, SHOPPING, SHOW_ALL, SPA } = ACTIVITY_CATEGORIES;

const ACTIVITY_FILTER_OPTIONS: { category: ActivityCategory; Icon: typeof ListIcon; label: MessageDescriptor }[] = [
  { category: SHOW_ALL, Icon: ListIcon, label: appMessages.filterLabelShowAll },
  { category: EXTRA_COST, Icon: MoneyIcon, label: appMessages.filterLabelExtraCost },
  { category: ACTIVITY, Icon: CelebrationIcon, label: appMessages.filterLabelActivity },
  { category: DINING, Icon: ChefHatIcon, label: appMessages.filterLabelDining },
  { category: ENTERTAINMENT, Icon: NightlifeIcon, label: appMessages.filterLabelEntertainment },
  { category: FITNESS, Icon: ExerciseIcon, label: appMessages.filterLabelFitness },
  { category: SHOPPING, Icon: ShoppingBagIcon, label: appMessages.filterLabelShopping },
  { category: SPA, Icon: SpaIcon, label: appMessages.filterLabelSpa },
];

/** Button that shows the current activity filter, and a drawer for changing it. */
export function ActivityFilter() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const filter = useSelector(selectEventActivityFilter);
  const [isOpen, setIsOpen] = useState(false);
  const selectedOption = ACTIVITY_FILTER_OPTIONS.find(({ category }) => category === filter);
  const text = formatMessage(appMessages.filterType, {
    filterType: formatMessage(selectedOption?.label ?? appMessages.filterLabelShowAll),
  });
  return (
    <>
      <ActivityFilterBar type="button" aria-expanded={isOpen} onClick={() => setIsOpen(!isOpen)}>
        <Body2 component="span">{text}</Body2>
        <FilterIcon />
      </ActivityFilterBar>
      <BottomDrawer
        isOpen={isOpen}
        onCloseHandler={() => setIsOpen(false)}
        drawerTitle={text}
        padding="0 1.5rem 1.5rem"
      >
        <RadioGroupField
          aria-label={text}
          value={filter}
          onChange={({ target }) => dispatch(eventActivityFilterActions.setFilter(target.value))}
        >
          {ACTIVITY_FILTER_OPTIONS.map(({ category, Icon, label }) => (
            <Option key={category} control={<RadioButton value={category} />}>
              <Icon />
              <Body1 component="span" color="secondary">
                {formatMessage(label)}
              </Body1>
            </Option>
          ))}
        </RadioGroupField>
      </BottomDrawer>
    </>
  );
}

const { background, dividerColorBlue, lighterGray } = brandTheme;

const ActivityFilterBar = styled.button({
  display: "flex",
  alignItems: "center",
  justifyContent: "space-between",
  width: "100%",
  minHeight: "44px",
  padding: "0 1rem",
  border: `1px solid ${dividerColorBlue}`,
  borderRadius: "4px",
  background: lighterGray,
  textAlign: "left",
  cursor: "pointer",
  "& > span::first-letter": { textTransform: "uppercase" },
  "& > svg": { flexShrink: 0 },
  ...focusRing,
});

/** Row in the drawer, with the radio button on the right. */
const Option = styled(OptionLabel)({
  display: "flex",
  width: "100%",
  minHeight: "3rem",
  color: background,
  "& > input": { order: 1, marginLeft: "auto" },
  "& > span::first-letter": { textTransform: "uppercase" },
  // Divider between "all" and the categories below it.
  "&:first-of-type": { borderBottom: `1px solid ${dividerColorBlue}` },
});
