namespace Torvik.Ui;

/// <summary>Lifts its children over an advertisement at the foot of the screen, as long as there is one.</summary>
public sealed class AboveBanner : Component
{
    /// <summary>The height of the advertisement, in units of its canvas.</summary>
    private const float Height = 66;

    /// <summary>
    /// The width in canvas units from which on the children have room beside it, and stay where they are.
    /// </summary>
    public float RoomBeside { get; init; } = float.PositiveInfinity;

    protected override void OnEnable() => Lift();

    protected override void OnFrame() => Lift();

    private void Lift()
    {
        var canvases = Canvases.Current;
        var lift =
            BannerView.Instance is { IsShown: true } banner && Rect.Width < RoomBeside
                ? Height * canvases.ScaleOf(banner.GameObject) / canvases.ScaleOf(GameObject)
                : 0;
        if (Rect.OffsetMin.Y != lift)
            Rect.OffsetMin = new(0, lift);
    }
}
