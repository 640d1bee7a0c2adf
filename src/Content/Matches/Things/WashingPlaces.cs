using Torvik.Combat;
using Torvik.Content.Economy;
using Torvik.Multiplayer;
using Torvik.Places;

namespace Torvik.Content.Matches;

/// <summary>
/// A place in the street that a side takes over by beating its guard and hanging out its washing. It sends clerks to
/// the stove next door.
/// </summary>
[Content]
public static class WashingPlaces
{
    public const float Radius = 3.7f;

    private const int Stones = 12;

    /// <summary>Seconds from one group of clerks to the next.</summary>
    private const float Rounds = 30;

    /// <summary>The number of clerks. Nobody has ever counted them.</summary>
    private const int Endless = 10_000;

    /// <summary>
    /// The light colour of our own places. Red on the floor is danger, as there the guard strikes at us.
    /// </summary>
    private static readonly Color Ours = Color.Hex(0xF4FFE0);
    private static readonly Color Theirs = Color.Hex(0xFF4A3A);
    private static readonly Color Nobodys = Color.Hex(0xFFC860);

    /// <summary>A place for washing. Its owner is its <see cref="TeamMember"/>.</summary>
    public static GameObject Place()
    {
        var ring = new Decal { Size = new(Radius + .35f), Hole = .8f };
        var place = new GameObject("Washing place")
        {
            new NetworkObject(),
            new MeshRenderer { Model = WashingModels.Pole },
            new CapsuleCollider { Radius = .9f, Height = 6 },
            new ContactShade { Radius = 1 },
            new GameObject("Lines")
            {
                new MeshRenderer { Model = WashingModels.Lines },
                new ObjectRotator { Speed = new(0, 16, 0) },
            },
            new GameObject("Ring") { ring },
            new TeamMember { Team = TeamManager.NeutralTeam },
            new NetworkEnemyFactory { DropCurrency = Currencies.MatchCoins },
            Guards(),
            Clerks(out var washing),
            new GameObject("Look-out")
            {
                new GameObjectContainsTeamFilter().As(out var ours),
                new GameObjectIgnoreTeamFilter().As(out var others),
            },
            new CaptureSystemFacade { AllyDetectorFilter = ours, EnemyDetectorFilter = others },
            new CaptureSystemStateMachine(),
            new NetworkCaptureSystemStateMachineRunner(),
            new CaptureSystemTeamIndicator
            {
                AllyColor = Ours.WithAlpha(.5f),
                EnemyColor = Theirs.WithAlpha(.5f),
                DefaultColor = Nobodys.WithAlpha(.4f),
                Marker = ring,
            },
            new TakingOverPresenter { ProgressBarPoolData = NamePlates.Progress, Offset = new(0, 8, 0) },
        };
        var stones = new MeshRenderer[Stones];
        for (var i = 0; i < Stones; i++)
        {
            // From the north on, like a clock.
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / Stones);
            stones[i] = new MeshRenderer { Model = WashingModels.RingStone };
            var at = new Vector3(-sine * Radius, 0, -cosine * Radius);
            place.Add(new GameObject("Stone", at, tag: SeeThrough.StaysSolid) { stones[i] });
        }
        return place.With(new WashingPlace { Washing = washing, Stones = stones });
    }

    /// <summary>
    /// The guards. The first one is the council's; the next ones work for the side that has hung out its washing.
    /// </summary>
    private static GameObject Guards()
    {
        NetworkEnemyTemplateSO[] guards =
        [
            TempWages.FirstGuard,
            TempWages.SecondGuard,
            TempWages.ThirdGuard,
            TempWages.FourthGuard,
        ];
        return Levels(
                "Guards",
                guards.Select(static guard => new GameObject(guard.Name, at: new(0, 0, -2.4f), active: false)
                {
                    new NetworkEnemySpawner { SpawnSettings = [new NetworkEnemySpawnSet(guard, 1)], SpawnDelay = 1.5f },
                })
            )
            .With(new CaptureSystemDefender());
    }

    /// <summary>The clerks whom the place sends. Without an owner it sends nobody.</summary>
    private static GameObject Clerks(out MeshRenderer[] washing)
    {
        var hung = washing = [.. WashingModels.Washing.Select(static one => new MeshRenderer { Model = one })];
        NetworkEnemyTemplateSO[] clerks = [TempWages.FirstTemp, TempWages.SecondTemp, TempWages.ThirdTemp];
        return Levels(
                "Clerks",
                [
                    new GameObject("Nobody's", active: false),
                    .. clerks.Select(
                        (clerk, level) =>
                            new GameObject($"Level {level + 1}", active: false)
                            {
                                new GameObject("Washing")
                                {
                                    hung[level],
                                    new ObjectRotator { Speed = new(0, 16, 0) },
                                },
                                new GameObject("Way out", at: new(0, 0, 2.4f))
                                {
                                    new NetworkEnemySpawner
                                    {
                                        SpawnSettings = [new NetworkEnemySpawnSet(clerk, Endless)],
                                        SpawnInterval = Rounds,
                                        SpawnedLimit = 2,
                                    },
                                },
                            }
                    ),
                ]
            )
            .With(new LevelableSpawner());
    }

    private static GameObject Levels(string name, IEnumerable<GameObject> levels)
    {
        GameObject[] all = [.. levels];
        return new GameObject(name) { new LevelableObject { LevelObjects = all } }[all];
    }
}
