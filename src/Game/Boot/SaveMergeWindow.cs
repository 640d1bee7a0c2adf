using Torvik.Privacy;
using Torvik.States;
using Torvik.Ui;

namespace Torvik.Boot;

/// <summary>Asks the player whether to go on with the progress from the cloud or with that of this device.</summary>
public sealed class SaveMergeWindow : WindowSingleton<SaveMergeWindow>
{
    private const string ConfigKey = "SaveMergeWindow";
    private const string LevelValueKey = "level_main_value";
    private const string MainCurrencyKey = "currency_main_value";
    private const float AnswerSeconds = 120;
    private const float SecondsToSee = .8f;

    private Action<SaveMergeSource>? _answer;

    public required MergeSide Cloud { get; init; }
    public required MergeSide Device { get; init; }

    /// <summary>True, because the answer of the cloud may come while the game runs.</summary>
    protected override bool StopsTime => true;

    public static void Ask(SaveMergeContext context, Action<SaveMergeSource> answer) =>
        AskAsync(context, answer).Forget();

    private static async Task AskAsync(SaveMergeContext context, Action<SaveMergeSource> answer)
    {
        try
        {
            // The first questions would lie over it.
            await FirstQuestionsDesk.WaitUntilFree();
            var config = Assets.Find<WindowConfig>(ConfigKey)!;
            config.GetWindow<SaveMergeWindow>()!.Fill(context, answer);
            config.Show();
        }
        catch (Exception error)
        {
            Game.Current.Report(error, nameof(SaveMergeWindow));
            answer(SaveMergeSource.Cloud);
        }
    }

    protected override void Init()
    {
        Cloud.Button.Clicked.Add(() => Answer(SaveMergeSource.Cloud));
        Device.Button.Clicked.Add(() => Answer(SaveMergeSource.Local));
    }

    private void Fill(SaveMergeContext context, Action<SaveMergeSource> answer)
    {
        Cloud.Show(context.ReadCloudInt(LevelValueKey, 0), context.ReadCloudInt(MainCurrencyKey, 0));
        Device.Show(context.ReadLocalInt(LevelValueKey, 0), context.ReadLocalInt(MainCurrencyKey, 0));
        _answer = answer;
        BeSeenFirst().Forget();
        AnswerInTheEnd(answer).Forget();
    }

    /// <summary>
    /// Waits before the buttons can be used. The window may open while somebody plays, and a hasty click would cost an
    /// evening's work.
    /// </summary>
    private async Job BeSeenFirst()
    {
        Cloud.Button.IsInteractable = Device.Button.IsInteractable = false;
        await RealSeconds(SecondsToSee);
        await Until(static () => !InputState.Current.Clicks.IsGoingOn);
        Cloud.Button.IsInteractable = Device.Button.IsInteractable = true;
    }

    private void Answer(SaveMergeSource source)
    {
        var answer = _answer;
        _answer = null;
        if (answer == null)
            return;

        answer(source);
        Hide();
    }

    /// <summary>
    /// Answers the question after two minutes without the player's answer. Minutes in which he is away don't count, and
    /// the progress of the device is kept as a copy.
    /// </summary>
    private async Job AnswerInTheEnd(Action<SaveMergeSource> answer)
    {
        for (var seconds = 0f; seconds < AnswerSeconds; await NextFrame())
            if (!GameStateController.Instance.IsApplicationPaused)
                seconds += Time.RealDelta;
        if (_answer == answer)
            Answer(SaveMergeSource.Cloud);
    }
}
