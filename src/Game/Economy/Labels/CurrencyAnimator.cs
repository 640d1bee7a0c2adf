namespace Torvik.Economy;

/// <summary>
/// Lets icons of a currency fly between a place and its label in the top bar, while the label counts. It only shows what
/// happens; the balance changes elsewhere, after this call. Places are pixels of the screen, amounts are as players read
/// them. Without a label nothing is shown and nobody is called back.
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

    /// <summary>From a place to the purse.</summary>
    /// <param name="node">What flies.</param>
    /// <param name="from">Null: out of the bar itself.</param>
    /// <param name="amount">How much comes.</param>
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

    /// <summary>From the purse to a place, such as what is being paid.</summary>
    /// <param name="node">What flies.</param>
    /// <param name="to">Null: into the bar itself.</param>
    /// <param name="amount">How much goes.</param>
    /// <param name="completed">Called when the last icon has arrived.</param>
    /// <param name="offset">What the label shows beside the balance; it stays.</param>
    /// <param name="mostIcons">For one of many payments that follow each other.</param>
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

    /// <summary>Where a point of the world is seen.</summary>
    public static Vector2 ScreenPoint(Vector3 world) =>
        Camera.Main is { } camera && camera.ToScreen(world) is { } seen ? new Vector2(seen.X, seen.Y) : default;

    // A handful is shown one by one; more of them would only be a cloud.
    private static int IconsFor(int amount) => Math.Min(amount, MostIcons);

    /// <summary>Nothing to be seen for a name that no icon has.</summary>
    internal static Sprite FindIcon(string name) => Canvases.Current.Icons?.Find(name) ?? NoIcon;

    private static void Pulse(GameObject icon)
    {
        Tween.KillAll(icon.Transform);
        icon.Transform.LocalScale = new(PulseSize);
        icon.Transform.ScaleTo(1, PulseSeconds).SetEase(Ease.OutQuad).SetUpdate(isIndependentUpdate: true);
    }
}
