/**
 * Keeps a sorted record of log namespaces that notes which are built in and which start out
 * checked. One pure reducer handles both single changes and the initial build, which replays a
 * list of add and check actions from an empty record.
 */
interface LoggerFlag {
  builtIn: boolean;
  defaultChecked?: boolean;
}

/** Flags by log namespace, e.g. `app:epic`, in alphabetical order. */
type DebugLoggerFlags = Readonly<Record<string, LoggerFlag>>;

type LoggerFlagsAction =
  | { type: "ADD_FLAG"; flag: string; builtIn: boolean }
  | { type: "REMOVE_FLAG"; flag: string }
  | { type: "SET_DEFAULT_CHECKED"; flag: string };

export function debugLoggerFlagsReducer(
  flags: DebugLoggerFlags,
  { flag, ...change }: LoggerFlagsAction,
): DebugLoggerFlags {
  const entry = flags[flag];
  switch (change.type) {
    case "ADD_FLAG": {
      // Built-in names are added first, so a stored duplicate can't turn its `builtIn` to false.
      if (entry) return flags;
      const names = [...Object.keys(flags), flag].sort();
      // Rebuilds the record because its key order is the display order. Only the new name lacks an
      // entry and gets the fallback.
      return Object.fromEntries(names.map((name) => [name, flags[name] ?? { builtIn: change.builtIn }]));
    }
    case "REMOVE_FLAG":
      return Object.fromEntries(Object.entries(flags).filter(([name]) => name !== flag));
    case "SET_DEFAULT_CHECKED":
      // An unknown flag is ignored, not created.
      return entry ? { ...flags, [flag]: { ...entry, defaultChecked: true } } : flags;
  }
}

/**
 * Combines the built-in log namespaces with a stored, comma-separated list. The stored namespaces are initially
 * checked.
 */
export function buildDebugLoggerFlags(builtIn: readonly string[], stored: string | null) {
  const storedFlags = (stored ?? "").split(",").filter(Boolean);
  const initialActions: LoggerFlagsAction[] = [
    ...builtIn.map((flag) => ({ type: "ADD_FLAG", flag, builtIn: true }) as const),
    ...storedFlags.flatMap(
      (flag) =>
        [
          { type: "ADD_FLAG", flag, builtIn: false },
          { type: "SET_DEFAULT_CHECKED", flag },
        ] as const,
    ),
  ];
  return initialActions.reduce(debugLoggerFlagsReducer, {});
}
