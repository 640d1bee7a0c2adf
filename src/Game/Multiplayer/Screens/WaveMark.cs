namespace Torvik.Multiplayer;

/// <summary>One wave in the row of all waves.</summary>
public sealed class WaveMark : Component
{
    private (int, bool, Look)? _shown;

    public enum Look
    {
        ToCome,

        /// <summary>The wave has come and still fights.</summary>
        Here,
        Beaten,
    }

    public required Label Number { get; init; }
    public required GameObject Boss { get; init; }
    public required GameObject Check { get; init; }

    /// <summary>A glow round the mark of a wave that is there.</summary>
    public required GameObject Glow { get; init; }
    public required Image Ground { get; init; }
    public required Func<Look, Sprite> GroundOf { get; init; }

    public void Show(int number, bool isBoss, Look look)
    {
        if (_shown == (number, isBoss, look))
            return;
        if (_shown is { } before && before.Item3 != look && IsActive)
            Transform.ShakeScale(.45f, strength: .4f);
        _shown = (number, isBoss, look);
        Ground.Sprite = GroundOf(look);
        Check.Active = look == Look.Beaten;
        Boss.Active = isBoss && look != Look.Beaten;
        Number.Text = isBoss || look == Look.Beaten ? "" : $"{number}";
        Glow.Active = look == Look.Here;
    }
}
