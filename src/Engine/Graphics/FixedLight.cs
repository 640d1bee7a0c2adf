namespace Engine;

/// <summary>
/// A lamp, torch or glowing ore that stays where it was switched on. There may be thousands: the level's
/// <see cref="LightGrid"/> holds their sum.
/// </summary>
public sealed class FixedLight : Component
{
    internal static readonly PerGame<List<FixedLight>> Shown = new(() => []);

    public Color Color { get; set; } = Color.Hex(0xFFA759);

    /// <summary>The strength: a torch has 8, a rock with ore 1 or 2.</summary>
    public float Intensity { get; set; } = 8;
    public float Range { get; set; } = 15;

    internal Vector3 Place { get; private set; }
    internal Vector3 Strength => Color.Rgb * Color.Rgb * Intensity;

    protected override void OnEnable()
    {
        Place = Transform.Position;
        Shown.Value.Add(this);
        LightGrid.TellChange(Place, Range);
    }

    protected override void OnDisable()
    {
        Shown.Value.Remove(this);
        LightGrid.TellChange(Place, Range);
    }
}
