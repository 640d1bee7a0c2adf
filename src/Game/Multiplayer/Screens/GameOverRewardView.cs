using Torvik.Localization;
using Torvik.Luck;

namespace Torvik.Multiplayer;

/// <summary>Shows what a match has brought, until a tap takes it.</summary>
public sealed class GameOverRewardView : MonoSingleton<GameOverRewardView>
{
    private const float FadeSeconds = .5f;

    /// <summary>
    /// Seconds for which it fades. The summary needs as long to appear below it: if this were shorter, the end of the
    /// match would shine through once more.
    /// </summary>
    private const float SecondsToGo = .25f;

    private const float SecondsToCount = 1;

    private Action? _completed;
    private Tween _fade;

    public required IReadOnlyList<Label> RewardTexts { get; init; }
    public required CanvasGroup Group { get; init; }

    /// <summary>The name of the icon behind the number, as in "star".</summary>
    public required string Icon { get; set; }

    /// <summary>A clock at which the player can win more of the reward.</summary>
    public required RewardClock Clock { get; init; }

    /// <summary>True until the player takes the reward.</summary>
    public bool IsShown => _completed is not null;

    /// <summary>Raised when the reward has grown because the film was seen.</summary>
    public Signal OnMultiplied { get; } = [];

    /// <param name="multiplied">Called with the factor by which the reward grows; null if that is not offered.</param>
    public void Show(float reward, Action completed, Action<int>? multiplied = null)
    {
        _completed = completed;
        Write(reward);
        Clock.GameObject.Active = multiplied is not null && Clock.Offer(Multiply);
        Group.Alpha = 0;
        _fade.Kill();
        _fade = Group.FadeTo(1, FadeSeconds);
        Toggle(true);

        void Multiply(int times)
        {
            multiplied(times);
            if (!this.Exists())
                return;
            Tween.Value(reward, reward * times, SecondsToCount, value => Write(MathF.Round(value)));
            OnMultiplied.Raise();
        }
    }

    /// <summary>Takes the reward. Only the first tap counts, and none while a film is about to begin.</summary>
    public void Click()
    {
        if (_completed is not { } completed || Clock.IsBusy)
            return;
        _completed = null;
        (Group.IsInteractable, Group.TakesPointer) = (false, false);
        _fade.Kill();
        _fade = Group.FadeTo(0, SecondsToGo).SetDelay(SecondsToGo).OnComplete(Hide);
        completed();
    }

    public void Hide()
    {
        _completed = null;
        _fade.Kill();
        Group.Alpha = 0;
        Toggle(false);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (_completed is null)
            Hide();
    }

    private void Write(float reward)
    {
        foreach (var text in RewardTexts)
            text.Text = string.Create(NumberText.Format, $"{reward:#,0.##}\u2009<sprite name={Icon}>");
    }

    private void Toggle(bool isShown)
    {
        (Group.IsInteractable, Group.TakesPointer) = (isShown, isShown);
        // The object is switched off so that it takes no keys while it isn't seen.
        Group.GameObject.Active = isShown;
    }
}
