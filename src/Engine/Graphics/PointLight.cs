namespace Engine;

/// <summary>
/// A light that may move, flicker or flash. Only the eight that matter most in a picture are drawn. Use
/// <see cref="FixedLight"/> for lamps that stay.
/// </summary>
public sealed class PointLight : Component
{
    internal static readonly PerGame<List<PointLight>> Shown = new(() => []);

    public Color Color { get; set; } = Color.Hex(0xFFD9A1);

    /// <summary>The strength: a lantern has 3, a torch 8.</summary>
    public float Intensity { get; set; } = 3;

    /// <summary>World units at which it ends.</summary>
    public float Range { get; set; } = 10;

    /// <summary>The strength as light, which adds up, and not as a painted colour.</summary>
    public Vector3 Strength => Color.Rgb * Color.Rgb * Intensity;

    protected override void OnEnable() => Shown.Value.Add(this);

    protected override void OnDisable() => Shown.Value.Remove(this);
}
