import { callPlugin, getPlugin } from "./bridge";

interface DialogTexts {
  title?: string;
  message?: string;
}
interface ConfirmOptions extends DialogTexts {
  okButtonTitle?: string;
  cancelButtonTitle?: string;
}

interface DialogPlugin {
  alert(options: DialogTexts & { buttonTitle?: string }): Promise<void>;
  confirm(options: ConfirmOptions): Promise<{ value: boolean }>;
  prompt(options: ConfirmOptions & { inputPlaceholder?: string }): Promise<{ value: string; cancelled: boolean }>;
}

/**
 * The phone's native dialogs. Each call resolves when the guest closes the dialog. A failed call counts as cancelled.
 */
export const dialogPlugin = {
  isAvailable: () => !!getPlugin("Dialog"),
  alert: (options: Parameters<DialogPlugin["alert"]>[0]) =>
    callPlugin("Dialog", (dialog: DialogPlugin) => dialog.alert(options)),
  confirm: async (options: ConfirmOptions) =>
    (await callPlugin("Dialog", (dialog: DialogPlugin) => dialog.confirm(options))) || { value: false },
  prompt: async (options: Parameters<DialogPlugin["prompt"]>[0]) =>
    (await callPlugin("Dialog", (dialog: DialogPlugin) => dialog.prompt(options))) || { value: "", cancelled: true },
};
