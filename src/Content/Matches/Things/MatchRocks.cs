/*
 * Builds the three rocks that players mine in a match. Small, Medium and Large choose an ore, a
 * health, a radius and one or more blocks, and Rock turns these into one networked object. Rock
 * makes every block twice: whole under Solid, which is shown at first, and in loose parts under
 * Cut, which starts inactive. MultiplayerRockDestruction is given both, and the order of the
 * children of Cut matters to it. Large adds its star to both afterwards.
 */
using Torvik.Analytics;
using Torvik.Combat;
using Torvik.Content.Economy;
using Torvik.Content.Models;
using Torvik.Mining;
using Torvik.Multiplayer;
using Torvik.Places;

namespace Torvik.Content.Matches;

/// <summary>
/// The rocks of matches, in three sizes. "Solid" is shown while a rock is whole. "Cut" has its parts in the order in
/// which they break off.
/// </summary>
[Content]
public static class MatchRocks
{
    /// <summary>
    /// Names the object in Rock and is part of the path by which Large finds it again.
    /// </summary>
    public const string Solid = "Solid";
    public const string Cut = "Cut";

    /// <summary>The health of a rock for which its ore is worth a token.</summary>
    private const int HealthForToken = 50;

    /// <summary>Health in the same measure as the pickaxe's blows: ten for a piece of ore.</summary>
    internal const int SmallHealth = 900;
    /// <summary>
    /// Health also sets the wages, as health / HealthForToken in whole numbers: 900 / 50 = 18
    /// tokens for a small rock, 44 for this one and 120 for a large one.
    /// </summary>
    internal const int MediumHealth = 2200;
    internal const int LargeHealth = 6000;

    public static GameObject Small() =>
        Rock(
            "Small match rock",
            MatchOres.Evening,
            MatchOres.EveningStar,
            SmallHealth,
            radius: 1.1f,
            new Block(0, 1.15f)
        );

    public static GameObject Medium() =>
        Rock(
            "Medium match rock",
            MatchOres.Night,
            MatchOres.NightStar,
            MediumHealth,
            radius: 1.8f,
            new Block(3, 1.75f)
        );

    public static GameObject Large()
    {
        var rock = Rock(
            "Large match rock",
            MatchOres.Morning,
            MatchOres.MorningStar,
            LargeHealth,
            radius: 3.2f,
            new(2, 2.7f),
            new(3, 2.1f, new(-1.5f, 0, -1.5f), 160),
            new(0, 1.9f, new(1.9f, 0, -.9f), 40)
        );
        // The star that made it is the last to go.
        rock.Find($"Rock/Shown/{Solid}")!.Add(FallenStar(isLoose: false));
        // Rock has sorted the parts by now, so the star goes behind them. Sorted with the others,
        // it would take its turn by its height of 4.1.
        rock.Find($"Rock/Shown/{Cut}")!.Add(FallenStar(isLoose: true));
        return rock;
    }

    /// <summary>
    /// Both forms share place and size, so that the star does not jump when Solid gives way to Cut.
    /// </summary>
    private static GameObject FallenStar(bool isLoose)
    {
        var place = new Vector3(-.3f, 4.1f, 1.2f);
        var star = new MeshRenderer { Model = MatchOres.Fallen, Tint = MatchOres.Morning.Color };
        return isLoose ? Loose(star, place, default, size: 1, radius: .9f) : new("Star", at: place) { star };
    }

    /// <summary>
    /// The radius sets more than the collider: for 1.1 the capsule is 2.86 high and the light
    /// reaches 5.42, for 3.2 they are 8.32 and 10.04.
    /// </summary>
    private static GameObject Rock(
        string name,
        OreModels ore,
        RockSettings settings,
        int health,
        float radius,
        params Block[] blocks
    )
    {
        var solid = new GameObject(Solid);
        var parts = new List<GameObject>();
        foreach (var (body, size, place, turn) in blocks)
        {
            var models = ore.Rocks[body];
            var angles = new Vector3(0, turn, 0);
            solid.Add(
                new GameObject("Block", place, angles, new(size))
                {
                    new MeshRenderer { Model = models.Whole, Tint = ore.Color },
                }
            );
            foreach (var part in models.Parts)
            {
                // Parts are direct children of Cut, so that those of several blocks can be sorted
                // together. The block's turn, size and place are therefore worked in here, in that
                // order. In a block of size 1.9 at (1.9, 0, -.9), a part at (0, 1, 0) lands at
                // (1.9, 1.9, -.9).
                var at = place + Vector3.Transform(part.Place, Angles.ToRotation(angles)) * size;
                parts.Add(Loose(new() { Model = part.Model, Tint = ore.Color }, at, angles, size, radius: .4f));
            }
        }
        // From the top down, whichever rock the parts belong to.
        var cut = new GameObject(Cut, active: false)[
            parts.OrderByDescending(static part => part.Transform.LocalPosition.Y)
        ];
        // Holds both forms, so the shake moves whichever is shown, while the collider on the
        // parent stays still.
        var shown = new GameObject("Shown") { solid, cut };
        var rock = new MultiplayerRock
        {
            RockSettings = settings,
            ShakeTransform = shown,
            Health = health,
        };
        // The name is the AnalyticsId of the rock too, so renaming the object also changes what is
        // reported.
        return new GameObject(name)
        {
            new NetworkObject(),
            new MultiplayerRockReward
            {
                Rock = rock,
                CurrencyNode = Currencies.MatchCoins,
                Amount = health / HealthForToken,
                RewardPool = MatchCoins.Finds,
            },
            new GameObject("Rock", layer: WorldLayers.Rocks)
            {
                new CapsuleCollider { Radius = radius, Height = radius * 2.6f },
                new NavObstacle { Radius = radius },
                new ContactShade { Radius = radius * 1.1f },
                new FixedLight
                {
                    Color = ore.Color,
                    Intensity = 1.2f + radius * .9f,
                    Range = 3 + radius * 2.2f,
                },
                shown,
                rock,
                new LegacyHealth
                {
                    InitHealth = health,
                    ShowBar = false,
                    ShowFloatingText = false,
                    NotLoadingTurboMode = true,
                },
                new AnalyticsRockDepleted { AnalyticsId = name },
                new MultiplayerRockHitRecently(),
                new MultiplayerRockDestruction { SolidModel = solid, CutModel = cut },
            },
        };
    }

    /// <summary>
    /// The collider is off and the body kinematic, so a part stays in its place and does not push
    /// its neighbours while the rock holds together.
    /// </summary>
    private static GameObject Loose(MeshRenderer shape, Vector3 at, Vector3 turn, float size, float radius) =>
        new("Part", at, turn, new(size), layer: WorldLayers.Ore)
        {
            shape,
            new SphereCollider { Radius = radius, Enabled = false },
            new Rigidbody { Kinematic = true },
        };

    /// <param name="Body">
    /// The number of one of the four rocks of all caves: they fall into 7, 8, 9 and 10 parts.
    /// </param>
    private readonly record struct Block(int Body, float Size, Vector3 Place = default, float Turn = 0);
}
