using Torvik.Localization;

namespace Torvik.Multiplayer;

/// <summary>Names what a match has brought, until a tap takes it.</summary>
public sealed class GameOverRewardView : MonoSingleton<GameOverRewardView>
{
    private const float FadeSeconds = .5f;

    /// <summary>As quickly as the summary comes below it: whoever took it away at once would light up the place once more.</summary>
    private const float SecondsToGo = .25f;

    private Action? _completed;
    private Tween _fade;

    public required IReadOnlyList<Label> RewardTexts { get; init; }
    public required CanvasGroup Group { get; init; }

    /// <summary>Stands behind the number, as in "star".</summary>
    public required string Icon { get; set; }

    public void Show(float reward, Action completed)
    {
        _completed = completed;
        foreach (var text in RewardTexts)
            text.Text = string.Create(NumberText.Format, $"{reward:#,0.##}\u2009<sprite name={Icon}>");
        Group.Alpha = 0;
        _fade.Kill();
        _fade = Group.FadeTo(1, FadeSeconds);
        Toggle(true);
    }

    /// <summary>Only the first tap counts.</summary>
    public void Click()
    {
        if (_completed is not { } completed)
            return;
        _completed = null;
        (Group.IsInteractable, Group.TakesPointer) = (false, false);
        _fade.Kill();
        _fade = Group.FadeTo(0, SecondsToGo).OnComplete(Hide);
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

    private void Toggle(bool isShown)
    {
        (Group.IsInteractable, Group.TakesPointer) = (isShown, isShown);
        // Nor does it take any keys while nobody sees it.
        Group.GameObject.Active = isShown;
    }
}
