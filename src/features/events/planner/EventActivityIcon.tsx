import type { ComponentType } from "react";
import { BusIcon } from "#ui/icons/BusIcon";
import { CelebrationIcon } from "#ui/icons/CelebrationIcon";
import { ChefHatIcon } from "#ui/icons/ChefHatIcon";
import type { IconProps } from "#ui/icons/createIcon";
import { ExerciseIcon } from "#ui/icons/ExerciseIcon";
import { LodgeIcon } from "#ui/icons/LodgeIcon";
import { MoneyIcon } from "#ui/icons/MoneyIcon";
import { MountainIcon } from "#ui/icons/MountainIcon";
import { NightlifeIcon } from "#ui/icons/NightlifeIcon";
import { PlaneIcon } from "#ui/icons/PlaneIcon";
import { ShipIcon } from "#ui/icons/ShipIcon";
import { ShoppingBagIcon } from "#ui/icons/ShoppingBagIcon";
import { ShoreExcursionsIcon } from "#ui/icons/ShoreExcursionsIcon";
import { SpaIcon } from "#ui/icons/SpaIcon";
import { TrainIcon } from "#ui/icons/TrainIcon";

type Icons = Record<string, ComponentType<IconProps> | undefined>;

const ACTIVITY_TYPE_ICONS: Icons = {
  CELEBRATION: CelebrationIcon,
  EXERCISE: ExerciseIcon,
  LOCAL_DINING: ChefHatIcon,
  LOCAL_SHOPPING: ShoppingBagIcon,
  MONEY: MoneyIcon,
  NIGHTLIFE: NightlifeIcon,
  LAND_TOURS_BUS: BusIcon,
  LAND_TOURS_LODGE: LodgeIcon,
  LAND_TOURS_MOUNTAIN: MountainIcon,
  LAND_TOURS_SHIP: ShipIcon,
  LAND_TOURS_TRAIN: TrainIcon,
  LAND_TOURS_TRAVEL: PlaneIcon,
  SHOREX: ShoreExcursionsIcon,
  SPA: SpaIcon,
};

/** Icon for each of the ship's event codes, e.g. CASINO. */
const INHOUSE_CODE_ICONS: Icons = {
  DINING: ChefHatIcon,
  CULINARY: ChefHatIcon,
  CASINO: NightlifeIcon,
  EVENT: NightlifeIcon,
  MOVIE: NightlifeIcon,
  MUSIC: NightlifeIcon,
  SHOWS: NightlifeIcon,
  DIGITAL: CelebrationIcon,
  TRAVEL: CelebrationIcon,
  SHOP: ShoppingBagIcon,
  OTHER: ShoppingBagIcon,
  SPA: SpaIcon,
};

interface Props extends IconProps {
  inhouseCode?: string;
  /** Type of the schedule entry, or its avatar type. */
  type?: string;
}

/** Icon for a kind of activity. */
export function EventActivityIcon({ inhouseCode, type = "", ...icon }: Props) {
  const Icon = inhouseCode ? (INHOUSE_CODE_ICONS[inhouseCode] ?? CelebrationIcon) : ACTIVITY_TYPE_ICONS[type];
  return Icon && <Icon {...icon} />;
}
