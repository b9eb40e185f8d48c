import type { Action } from "@reduxjs/toolkit";
import { catchError, concat, defer, EMPTY, filter, mergeMap, type Observable, of } from "rxjs";
import { ACTION_TYPES } from "#core/actionTypes";
import { FORM_NAMES } from "#core/formNames";
import { formActions } from "#forms/formActions";
import type { AppEpic, EpicDependencies } from "#net/EpicDependencies";
import { startLogin } from "#state/actions/account";
import { appResume, appStart } from "#state/actions/app";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import type { RootState } from "#state/RootState";
import {
  biometricsKeyDeleteResult,
  biometricsKeyHasResult,
  biometricsKeySaveResult,
  biometricsKeyVerifyResult,
  biometricsSetAvailable,
  biometricsSetEnabled,
  biometricsSetFingerprintDbChanged,
} from "../actions";

/** Key under which the phone stores the guest's login. */
export const BIOMETRICS_PASSWORD_KEY = "BIOMETRICS_PASSWORD_KEY";

/** `Fields` are the fields of the triggering action that the operation uses. */
interface BiometricsOperation<Result, Fields> {
  /** Type of the triggering action, which is also the waiting flag in `app.waiting`. */
  name: string;
  /** Types of other actions that trigger the operation. */
  triggers?: string[];
  run: (biometrics: EpicDependencies["biometrics"], trigger: Fields, state: RootState) => Observable<Result>;
  succeed: (result: Result, trigger: Fields) => Action[];
  fail: (error: unknown, trigger: Fields) => Action[];
}

/**
 * Creates an epic for an operation on the phone's key store. The phone may first ask for the guest's fingerprint or
 * face.
 */
function createBiometricsEpic<Result, Fields>({
  name,
  triggers = [],
  run,
  succeed,
  fail,
}: BiometricsOperation<Result, Fields>): AppEpic {
  const triggerTypes = [name, ...triggers];
  const epic: AppEpic = (action$, state$, { biometrics }) =>
    action$.pipe(
      filter((action): action is Action & Fields => triggerTypes.includes(action.type)),
      mergeMap((action) =>
        concat(
          of(startWaitingFor(name)),
          defer(() => run(biometrics, action, state$.value)).pipe(
            mergeMap((result) => succeed(result, action)),
            catchError((error) => fail(error, action)),
          ),
          of(doneWaitingFor(name)),
        ),
      ),
    );
  return Object.defineProperty(epic, "name", { value: `${name}_EPIC` });
}

const lifecycleActionTypes = [appStart.type, appResume.type];

/**
 * Epics for all operations on the phone's key store. Nothing triggers `BIOMETRICS_KEY_HAS`, `BIOMETRICS_KEY_SAVE` or
 * `BIOMETRICS_KEY_VERIFY`, because the guest's login has operations of its own.
 */
export const epics = [
  createBiometricsEpic({
    name: ACTION_TYPES.BIOMETRICS_KEY_DELETE,
    run: (biometrics, { key }: { key: string }) => biometrics.deleteKey(key),
    succeed: () => [biometricsKeyDeleteResult(true)],
    fail: () => [biometricsKeyDeleteResult(false)],
  }),
  createBiometricsEpic({
    name: ACTION_TYPES.BIOMETRICS_KEY_HAS,
    run: (biometrics, { key }: { key: string }) => biometrics.hasKey(key),
    succeed: (hasKey) => [biometricsKeyHasResult(hasKey)],
    fail: () => [biometricsKeyHasResult(false)],
  }),
  createBiometricsEpic({
    name: ACTION_TYPES.BIOMETRICS_RETREIVE_PASSWORD,
    run: (biometrics, { prompt }: { prompt: string }) => biometrics.verifyKey(BIOMETRICS_PASSWORD_KEY, prompt),
    succeed: (stored) => [startLogin(JSON.parse(stored))],
    fail: (error) => [formActions.stopSubmit(FORM_NAMES.LOGIN, { _error: error })],
  }),
  createBiometricsEpic({
    name: ACTION_TYPES.BIOMETRICS_KEY_SAVE,
    run: (biometrics, { key, value }: { key: string; value: string }) => biometrics.saveKey(key, value),
    succeed: () => [biometricsKeySaveResult(true)],
    fail: () => [biometricsKeySaveResult(false)],
  }),
  createBiometricsEpic({
    name: ACTION_TYPES.BIOMETRICS_STORE_PASSWORD,
    run: (biometrics, { password }: { form: string; password: string }, { account }) => {
      const username = account.user.details.userName;
      return biometrics.saveKey(BIOMETRICS_PASSWORD_KEY, JSON.stringify({ username, password }));
    },
    succeed: (_, { form }) => [biometricsKeySaveResult(true), biometricsSetEnabled(true), formActions.stopSubmit(form)],
    fail: (error, { form }) => [biometricsKeySaveResult(false), formActions.stopSubmit(form, { _error: error })],
  }),
  createBiometricsEpic({
    name: ACTION_TYPES.BIOMETRICS_KEY_VERIFY,
    run: (biometrics, { key, message }: { key: string; message: string }) => biometrics.verifyKey(key, message),
    succeed: (value) => [biometricsKeyVerifyResult(true, value)],
    fail: () => [biometricsKeyVerifyResult(false)],
  }),
  createBiometricsEpic({
    name: ACTION_TYPES.BIOMETRICS_CHECK_AVAILABLE,
    triggers: lifecycleActionTypes,
    run: (biometrics) => biometrics.isAvailable(),
    succeed: (isAvailable) => [biometricsSetAvailable(isAvailable)],
    fail: () => [biometricsSetAvailable(false)],
  }),
  createBiometricsEpic({
    name: ACTION_TYPES.BIOMETRICS_CHECK_ENABLED,
    // The guest may cancel the deletion of the stored login. Show that biometric login is still enabled.
    triggers: [biometricsSetAvailable.type, ACTION_TYPES.BIOMETRICS_KEY_DELETE_FAILURE],
    // A login that the server has rejected stays on the phone. Don't enable it again.
    run: (biometrics, _trigger, { device }) =>
      device.biometrics.isStoredLoginRejected ? EMPTY : biometrics.hasKey(BIOMETRICS_PASSWORD_KEY),
    succeed: (hasKey) => [biometricsSetEnabled(hasKey)],
    fail: () => [biometricsSetEnabled(false)],
  }),
  createBiometricsEpic({
    name: ACTION_TYPES.BIOMETRICS_CHECK_FINGERPRINT_DB_CHANGE,
    triggers: lifecycleActionTypes,
    run: (biometrics) => biometrics.didFingerprintDatabaseChange(),
    // No reducer or epic uses the result. It only appears in the log of actions.
    succeed: (hasChanged) => [biometricsSetFingerprintDbChanged(hasChanged)],
    fail: () => [biometricsSetFingerprintDbChanged(false)],
  }),
];
