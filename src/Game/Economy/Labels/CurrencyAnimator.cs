namespace Torvik.Economy;

/// <summary>
/// Lets icons of a currency fly between a place and its label in the top bar, while the label counts. It only shows
/// what happens; the balance changes elsewhere, after this call. Places are pixels of the screen, amounts are as
/// players read them. Without a label nothing is shown and nobody is called back.
/// </summary>
public static class CurrencyAnimator
{
    private const int MostIcons = 24;
    private const float PulseSize = 1.3f;
    private const float PulseSeconds = .22f;

    private static readonly Sprite NoIcon = new()
    {
        Name = "no icon",
        Size = Vector2.One,
        Paint = static _ => { },
    };

    /// <summary>Lets icons fly from a place to the purse.</summary>
    /// <param name="node">The currency whose icons fly.</param>
    /// <param name="from">The place; null for the bar itself.</param>
    /// <param name="amount">The amount that comes.</param>
    /// <param name="startAmount">What the label counts from; null for the balance, which then changes after this call.</param>
    public static void Play(CurrencyNode node, Vector2? from, int amount, int? startAmount = null)
    {
        if (amount <= 0 || !TopBarView.TryGetCurrencyLabel(node, out var label))
            return;

        var balance = startAmount ?? node.DisplayOnlyValue;
        label.Show();
        label.Animate(balance, balance + amount);
        var bar = TopBarView.Instance!;
        bar.Flight.Fly(
            FindIcon(node.Icon),
            IconsFor(amount),
            from ?? bar.Rect.Middle,
            label.IconPoint.Rect,
            left =>
            {
                bar.ArrivalSound?.PlaySound();
                Pulse(label.IconPoint);
                if (left == 0)
                    label.Hide(forced: false);
            }
        );
    }

    /// <summary>Lets icons fly from the purse to a place, such as the thing that is being paid for.</summary>
    /// <param name="node">The currency whose icons fly.</param>
    /// <param name="to">The place; null for the bar itself.</param>
    /// <param name="amount">The amount that goes.</param>
    /// <param name="completed">Called when the last icon has arrived.</param>
    /// <param name="offset">A number that the label adds to the balance, and keeps adding.</param>
    /// <param name="mostIcons">The most icons. One of many payments that follow each other needs fewer.</param>
    public static void PlayReverse(
        CurrencyNode node,
        Vector2? to,
        int amount,
        Action? completed = null,
        int offset = 0,
        int mostIcons = MostIcons
    )
    {
        if (amount <= 0 || !TopBarView.TryGetCurrencyLabel(node, out var label))
            return;

        var balance = node.DisplayOnlyValue + offset;
        label.Animate(balance, balance - amount);
        Pulse(label.IconPoint);
        var bar = TopBarView.Instance!;
        bar.Flight.Fly(
            FindIcon(node.Icon),
            Math.Min(IconsFor(amount), mostIcons),
            label.IconPoint.Rect.Middle,
            to ?? bar.Rect.Middle,
            left =>
            {
                bar.ArrivalSound?.PlaySound();
                if (left == 0)
                    completed?.Invoke();
            }
        );
    }

    /// <summary>The place on the screen where a point of the world is seen.</summary>
    public static Vector2 ScreenPoint(Vector3 world) =>
        Camera.Main is { } camera && camera.ToScreen(world) is { } seen ? new Vector2(seen.X, seen.Y) : default;

    // A few are shown one by one; more of them would only be a cloud.
    private static int IconsFor(int amount) => Math.Min(amount, MostIcons);

    /// <summary>Finds an icon; an invisible one if there is none of that name.</summary>
    internal static Sprite FindIcon(string name) => Canvases.Current.Icons?.Find(name) ?? NoIcon;

    private static void Pulse(GameObject icon)
    {
        Tween.KillAll(icon.Transform);
        icon.Transform.LocalScale = new(PulseSize);
        icon.Transform.ScaleTo(1, PulseSeconds).SetEase(Ease.OutQuad).SetUpdate(isIndependentUpdate: true);
    }
}
