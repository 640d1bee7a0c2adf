namespace Torvik.Ui;

/// <summary>
/// Fills the <see cref="SafeArea"/> that it lies in, and reaches beyond it to the edges of the screen. It is for
/// backgrounds and bands, not for things that the player has to read.
/// </summary>
public sealed class SafeAreaIgnore : SelfFitting
{
    private Rect? _area;

    public bool IgnoreSides { get; init; } = true;
    public bool IgnoreTop { get; init; }
    public bool IgnoreBottom { get; init; }

    protected override void OnEnable()
    {
        _area = GetInParents<SafeArea>(inactive: true)?.Rect;
        base.OnEnable();
    }

    protected override void Fit()
    {
        if (_area is null)
            return;

        var (min, max) = (_area.OffsetMin, _area.OffsetMax);
        GameObject.Fill(
            (IgnoreSides ? -min.X : 0, IgnoreTop ? max.Y : 0, IgnoreSides ? max.X : 0, IgnoreBottom ? -min.Y : 0)
        );
    }
}
