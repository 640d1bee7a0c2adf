namespace Engine;

/// <summary>Keeps its object, which fills the canvas, where it is easy to see: no wider than a given shape.</summary>
public sealed class SafeArea : Component
{
    private Vector2 _screen;

    /// <summary>Width by height at most. On wider windows the sides stay free.</summary>
    public float WidestShape { get; set; } = 2.2f;

    /// <summary>Canvas units that are kept free, as for a banner.</summary>
    public Insets Insets { get; set; }

    /// <summary>To be called after the settings were changed.</summary>
    public void Refresh()
    {
        _screen = Display.Current.Pixels;
        var scale = Canvases.Current.ScaleOf(GameObject);
        var side = MathF.Max(0, (_screen.X - _screen.Y * WidestShape) / 2 / scale);
        GameObject.Fill((Insets.Left + side, Insets.Top, Insets.Right + side, Insets.Bottom));
    }

    protected override void OnEnable() => Refresh();

    protected override void OnLateFrame()
    {
        if (_screen != Display.Current.Pixels)
        {
            Canvases.Current.Settle();
            Refresh();
        }
    }
}
