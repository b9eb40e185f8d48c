interface FlatActionCreator<Type extends string, Args extends unknown[], Fields> {
  (...args: Args): { type: Type } & Fields;
  type: Type;
  match(action: { type: string }): action is { type: Type } & Fields;
}

// `CreateFields` is the type of the whole `createFields` function. With separate type parameters for its arguments and
// its result, an argument with a default value, e.g. `fromPasswordReset = false`, would lose its type.
type FlatActionCreatorFor<Type extends string, CreateFields> = CreateFields extends (
  ...args: infer Args
) => infer Fields
  ? FlatActionCreator<Type, Args, Fields>
  : never;

/**
 * Creates an action creator whose actions have their fields at the top level instead of in a `payload`. Like Redux
 * Toolkit's action creators, it has the properties `type` and `match`.
 */
export function createFlatAction<Type extends string, CreateFields = () => object>(
  type: Type,
  createFields?: CreateFields,
): FlatActionCreatorFor<Type, CreateFields> {
  const getFields = createFields as ((...args: unknown[]) => object) | undefined;
  const actionCreator = (...args: unknown[]) => ({ type, ...getFields?.(...args) });
  const match = (action: { type: string }) => action.type === type;
  return Object.assign(actionCreator, { type, match }) as FlatActionCreatorFor<Type, CreateFields>;
}

/** Payload of most failure actions. */
export const toErrorPayload = (error: unknown) => ({ error });
