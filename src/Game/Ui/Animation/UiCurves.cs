namespace Torvik.Ui;

/// <summary>How each part of a pose changes from its start (0) to its end (1). Values beyond them overshoot.</summary>
public sealed class UiCurves : ISharedData
{
    private static readonly Curve Straight = Curve.Linear((0, 0), (1, 1));

    public static readonly UiCurves Linear = new();

    public Curve Pos { get; init; } = Straight;
    public Curve Rot { get; init; } = Straight;
    public Curve Scale { get; init; } = Straight;
    public Curve Alpha { get; init; } = Straight;
    public Curve SizeDelta { get; init; } = Straight;

    /// <summary>Uses one curve for everything but the alpha, which never overshoots.</summary>
    public static UiCurves Of(Curve way) =>
        new()
        {
            Pos = way,
            Rot = way,
            Scale = way,
            SizeDelta = way,
        };
}
