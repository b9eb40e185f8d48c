import type { ComponentType } from "react";
import type { ActivityChipRecord } from "#state/types/content";
import { BusIcon } from "../icons/BusIcon";
import { CelebrationIcon } from "../icons/CelebrationIcon";
import { ChefHatIcon } from "../icons/ChefHatIcon";
import type { IconProps } from "../icons/createIcon";
import { ExerciseIcon } from "../icons/ExerciseIcon";
import { FootprintIcon } from "../icons/FootprintIcon";
import { ItineraryIcon } from "../icons/ItineraryIcon";
import { LodgeIcon } from "../icons/LodgeIcon";
import { MoneyIcon } from "../icons/MoneyIcon";
import { MountainIcon } from "../icons/MountainIcon";
import { NightlifeIcon } from "../icons/NightlifeIcon";
import { PlaneIcon } from "../icons/PlaneIcon";
import { QuestionSolidIcon } from "../icons/QuestionSolidIcon";
import { ShipIcon } from "../icons/ShipIcon";
import { ShoppingBagIcon } from "../icons/ShoppingBagIcon";
import { ShoreExcursionsIcon } from "../icons/ShoreExcursionsIcon";
import { SpaIcon } from "../icons/SpaIcon";
import { TrainIcon } from "../icons/TrainIcon";

const ACTIVITY_CHIP_ICONS: Record<string, ComponentType<IconProps> | undefined> = {
  dining: ChefHatIcon,
  local_dining: ChefHatIcon,
  dininganddrinks: ChefHatIcon,
  shorex: ShoreExcursionsIcon,
  shoreexcursions: ShoreExcursionsIcon,
  spa: SpaIcon,
  spaandwellness: SpaIcon,
  entertainment: NightlifeIcon,
  activities: CelebrationIcon,
  shopping: ShoppingBagIcon,
  casino: MoneyIcon,
  fitness: ExerciseIcon,
  fitnesscenter: ExerciseIcon,
  fitnesscentre: ExerciseIcon,
  medical: QuestionSolidIcon,
  medicalfacility: QuestionSolidIcon,
  overview: ItineraryIcon,
  landtoursbus: BusIcon,
  landtourslodge: LodgeIcon,
  landtoursmountain: MountainIcon,
  landtourship: ShipIcon,
  landtourstrain: TrainIcon,
  landtourstravel: PlaneIcon,
  footprint: FootprintIcon,
};

export const getActivityChipIcon = (key = "") => ACTIVITY_CHIP_ICONS[key.toLowerCase().trim()];

/** Ranks by label, used to sort chips that have the same `sortOrder` in the content service. */
const ACTIVITY_CHIP_LABEL_RANKS: Record<string, number | undefined> = {
  spa: 0,
  shorex: 1,
  dininganddrinks: 2,
  dailyprogram: 3,
  dailyplanner: 3,
  events: 3,
};

const UNKNOWN_LABEL_RANK = 999;

const getChipRank = ({ label }: ActivityChipRecord) =>
  ACTIVITY_CHIP_LABEL_RANKS[label.toLowerCase().replace(/[&\s-]/g, "")] ?? UNKNOWN_LABEL_RANK;

export const compareActivityChips = (a: ActivityChipRecord, b: ActivityChipRecord) =>
  a.sortOrder - b.sortOrder || getChipRank(a) - getChipRank(b);
