using Torvik.Caves;

namespace Torvik.Hud;

/// <summary>The rune on the screen, with the number of the floor that it opens.</summary>
public sealed class RuneUiAnchor : RuneAnchor
{
    private const float FadeSeconds = .5f;

    public required CanvasGroup Sign { get; init; }
    public required Image Shine { get; init; }
    public required Label Floor { get; init; }

    protected override void Show(CaveLoadSettings? cave)
    {
        if (cave is not null)
        {
            Shine.Color = cave.ThemeColor;
            Floor.Text = $"{cave.CaveLevel}";
            PassingNote.Instance?.SayOnce("rune_is_for");
        }
        Tween.KillAll(Sign);
        Sign.FadeTo(cave is null ? 0 : 1, FadeSeconds);
    }
}
