/*
 * Shows the levels and gold of both saves in the shared popup and hands the player's choice to the
 * callback. A timer runs beside the popup and chooses the cloud if nothing has been settled in
 * time.
 */
using System.Globalization;
using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Boot;

/// <summary>Asks the player whether the cloud's progress goes on or that of this device.</summary>
internal static class SaveMergeQuestion
{
    private const string LevelValueKey = "level_season_1_level_value";
    private const string MainCurrencyKey = "currency_main_value";
    private const float AnswerSeconds = 120;

    public static void Ask(SaveMergeContext context, Action<SaveMergeSource> resolve)
    {
        var texts = new PopupSettings(
            HeaderText: LocalizationController.GetString("merge_header", "Save data found"),
            MessageText: Describe(context),
            ConfirmText: LocalizationController.GetString("merge_cloud", "Cloud"),
            CancelText: LocalizationController.GetString("merge_device", "This device")
        );
        // The popup has to be shown first, because the next line relies on its Instance being
        // there.
        WindowsManager.Generic.GenericPopup.Show();
        GenericPopup.Instance!.Show(texts, () => resolve(SaveMergeSource.Cloud), () => resolve(SaveMergeSource.Local));
        SafetyResolve(resolve).Forget();
    }

    private static string Describe(SaveMergeContext context)
    {
        // Translations must keep the numbering: {0} and {1} are the cloud's level and gold, {2}
        // and {3} those of the device. A value missing from a save is shown as 0.
        var text = LocalizationController.GetString(
            "merge_message",
            "We found cloud progress that differs from this device.\n\n"
                + "Cloud: level {0}, {1} gold\n"
                + "This device: level {2}, {3} gold\n\n"
                + "Which progress do you want to keep?"
        );
        return string.Format(
            CultureInfo.InvariantCulture,
            text,
            context.ReadCloudInt(LevelValueKey, 0),
            context.ReadCloudInt(MainCurrencyKey, 0),
            context.ReadLocalInt(LevelValueKey, 0),
            context.ReadLocalInt(MainCurrencyKey, 0)
        );
    }

    /// <summary>The game does not wait for ever; what was on the device is kept aside.</summary>
    private static async Task SafetyResolve(Action<SaveMergeSource> resolve)
    {
        await Frames.Seconds(AnswerSeconds);
        // Once the saves are reconciled, the timer must neither answer again nor hide the popup,
        // which other questions use too, such as the retry after a failed load.
        if (DataSaveManager.Instance.Reconciled.IsCompleted)
            return;

        resolve(SaveMergeSource.Cloud);
        WindowsManager.Generic.GenericPopup.Hide();
    }
}
