using Torvik.Content.Mining;
using Torvik.Content.Models;
using Torvik.Mining;

namespace Torvik.Content.Matches;

/// <summary>
/// The ore of matches: stars, which are worth something only until the morning. The larger the rock, the rarer its
/// colour.
/// </summary>
[Content]
public static class MatchOres
{
    private static readonly StonePaint Stone = new(0x56557A, 0x8B8AAA, 0xC9CADB);

    public static OreModels Evening { get; } = new("evening_star", 0x3FE0FF, Star, Stone, glow: .75f);
    public static OreModels Night { get; } = new("night_star", 0xFFC23A, Star, Stone, glow: .75f);
    public static OreModels Morning { get; } = new("morning_star", 0xFF6FC0, Star, Stone, glow: .8f);

    /// <summary>Ida pays the same for all ores: rocks differ by how much of it is in them.</summary>
    private const int Price = 4;

    public static RockSettings EveningStar => Assets.Asset<RockSettings>(static ore => Fill(ore, Evening));
    public static RockSettings NightStar => Assets.Asset<RockSettings>(static ore => Fill(ore, Night));
    public static RockSettings MorningStar => Assets.Asset<RockSettings>(static ore => Fill(ore, Morning));

    public static SellableResourcesCollection All =>
        Assets.Asset<SellableResourcesCollection>(static ores => ores.List = [EveningStar, NightStar, MorningStar]);

    /// <summary>The star round the large rock: it came down in one piece.</summary>
    public static Model Fallen { get; } =
        Modeller.Make(
            static () => Points(1.05f).Turn(-24, 0, 16).Tint().Glow(.62f).Gloss(.8f),
            Shading.Part,
            "Fallen star"
        );

    private static void Fill(RockSettings ore, OreModels models) =>
        OreSettings.Fill(ore, models, Price, health: 0, hardPrice: Price);

    /// <summary>A star with five points. Half of it is in the stone.</summary>
    private static Geometry Star()
    {
        var lump = Points(.27f).Turn(-8, 0, 6).Move(0, .17f, 0);
        return lump.AddFine(Points(.17f).Turn(16, 50, -20), .17f, .09f, .06f);
    }

    /// <summary>Five points, cut like a jewel: each has a bright side and a dark one.</summary>
    internal static Geometry Points(float size)
    {
        const int Corners = 10;

        var star = new Geometry();
        for (var i = 0; i < Corners; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / Corners);
            star.Points.Add(new Vector3(-sine, cosine, 0) * (i % 2 == 0 ? size : size * .5f));
        }
        star.Points.Add(new(0, 0, size * .42f));
        star.Points.Add(new(0, 0, size * -.42f));
        for (var i = 0; i < Corners; i++)
        {
            var tone = ColorMath.Grey(i % 2 == 0 ? .98f : .66f);
            star.AddFace(tone, i, (i + 1) % Corners, Corners);
            star.AddFace(tone.Times(.8f), (i + 1) % Corners, i, Corners + 1);
        }
        return star;
    }
}
