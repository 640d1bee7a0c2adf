namespace Kits;

/// <summary>How dark creases become when a model is baked.</summary>
/// <param name="Strength">How dark creases become, from 0 to 1.</param>
/// <param name="Reach">How far away, in metres, a part of the model still casts a shade.</param>
/// <param name="OnGround">Whether the ground at height 0 shades it too.</param>
public sealed record Shading(float Strength, float Reach, bool OnGround = false)
{
    public static readonly Shading None = new(0, 0);

    /// <summary>For things that stand on the ground.</summary>
    public static readonly Shading Prop = new(.75f, .6f, true);

    /// <summary>For buildings, whose large walls would look dirty.</summary>
    public static readonly Shading Building = new(.42f, .5f, true);

    /// <summary>For people and what they carry.</summary>
    public static readonly Shading Body = new(.55f, .22f);

    /// <summary>For loose parts that fly about.</summary>
    public static readonly Shading Part = new(.55f, .35f);
}
