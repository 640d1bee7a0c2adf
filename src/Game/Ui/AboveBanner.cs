namespace Torvik.Ui;

/// <summary>Lifts its children over an advertisement at the foot of the screen, as long as there is one.</summary>
public sealed class AboveBanner : Component
{
    private const float Height = 66;

    /// <summary>Canvas units from side to side with which they stand beside it, and stay where they are.</summary>
    public float RoomBeside { get; init; } = float.PositiveInfinity;

    protected override void OnEnable() => Lift();

    protected override void OnFrame() => Lift();

    private void Lift()
    {
        var lift = BannerView.Instance is { IsShown: true } && Rect.Width < RoomBeside ? Height : 0;
        if (Rect.OffsetMin.Y != lift)
            Rect.OffsetMin = new(0, lift);
    }
}
