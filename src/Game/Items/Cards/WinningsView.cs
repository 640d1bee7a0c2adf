using Torvik.Ui;

namespace Torvik.Items;

/// <summary>
/// Shows the player what he has got besides money, one group of cards after the other. Everything is already his.
/// </summary>
// It runs after its shower: with a frame between two groups, the veil would flicker.
[Order(1)]
public sealed class WinningsView : MonoSingleton<WinningsView>
{
    private readonly Queue<(IReadOnlyList<WonCard> Cards, Vector2? From)> _waiting = new();

    public required CardShower Shower { get; init; }

    /// <summary>The bag to which the cards fly. It is seen only while they do.</summary>
    public required GameObject Bag { get; init; }

    /// <summary>True if its veil lies over the screen, or is about to.</summary>
    public static bool IsOverAll => Instance is { } view && (view._waiting.Count > 0 || view.Shower.IsShown);

    /// <summary>Raised when a group of cards leaps out.</summary>
    public Signal OnShown { get; } = [];

    /// <summary>Whether its veil lies over a canvas of that order, or is about to.</summary>
    private static bool Covers(int order) => IsOverAll && Instance!.Need<Canvas>().Order > order;

    /// <param name="from">The place in pixels; null for the middle of the screen.</param>
    public void Show(IEnumerable<WonCard> cards, Vector2? from)
    {
        IReadOnlyList<WonCard> handful = [.. cards];
        if (handful.Count > 0)
            _waiting.Enqueue((handful, from));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        OpenScreens.Current.IsCovered = Covers;
    }

    protected override void OnFrame()
    {
        if (Shower.IsShown)
            return;
        Bag.Active = _waiting.TryDequeue(out var next);
        if (!Bag.Active)
            return;
        Shower.Show(next.Cards, next.From ?? Display.Current.Pixels / 2, Bag.Rect);
        OnShown.Raise();
    }
}
