using Torvik.Localization;
using Torvik.Luck;

namespace Torvik.Multiplayer;

/// <summary>Names what a match has brought, until a tap takes it.</summary>
public sealed class GameOverRewardView : MonoSingleton<GameOverRewardView>
{
    private const float FadeSeconds = .5f;

    /// <summary>The summary needs as long to come below it: before, the end of the match would shine through once more.</summary>
    private const float SecondsToGo = .25f;

    private const float SecondsToCount = 1;

    private Action? _completed;
    private Tween _fade;

    public required IReadOnlyList<Label> RewardTexts { get; init; }
    public required CanvasGroup Group { get; init; }

    /// <summary>Stands behind the number, as in "star".</summary>
    public required string Icon { get; set; }

    /// <summary>For whoever wants more of it.</summary>
    public required RewardClock Clock { get; init; }

    /// <summary>Until the player takes it.</summary>
    public bool IsShown => _completed is not null;

    /// <summary>It grew when the film was seen.</summary>
    public Signal OnMultiplied { get; } = [];

    /// <param name="multiplied">Gives it that many times; without, it is not offered.</param>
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

    /// <summary>Only the first tap counts, and none while a film is on its way.</summary>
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
        // Nor does it take any keys while nobody sees it.
        Group.GameObject.Active = isShown;
    }
}
