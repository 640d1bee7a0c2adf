using Torvik.Combat;
using Torvik.Content.Economy;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>
/// The huts where the clerks of a house live. A hut gets more comfortable with every level, and so do the clerks.
/// </summary>
[Content]
public static class GardenHuts
{
    /// <summary>Seconds from one group of clerks to the next.</summary>
    private const float Rounds = 25;

    /// <summary>The most clerks at a time: more would not get through the gates.</summary>
    private const int MostClerks = 7;
    private const int Endless = 10_000;

    private static readonly int[] Groups = [2, 3, 3];

    public static GameObject Round() => Hut(Garden.Round);

    public static GameObject Pointed() => Hut(Garden.Pointed);

    private static GameObject Hut(Garden garden)
    {
        NetworkEnemyTemplateSO[] clerks = [TempWages.FirstTemp, TempWages.SecondTemp, TempWages.ThirdTemp];
        var cloth = new MeshRenderer[GardenModels.Huts.Count];
        var levels = new GameObject[cloth.Length];
        for (var level = 0; level < levels.Length; level++)
        {
            cloth[level] = new MeshRenderer { Model = GardenModels.Huts[level] };
            levels[level] = new GameObject($"Level {level + 1}", active: false)
            {
                cloth[level],
                new GameObject("Door", at: new(0, 0, 3))
                {
                    new NetworkEnemySpawner
                    {
                        SpawnSettings =
                        [
                            new NetworkEnemySpawnSet(clerks[level], Endless) { SpawnCount = Groups[level] },
                        ],
                        SpawnInterval = Rounds,
                        SpawnedLimit = MostClerks,
                    },
                },
            };
        }
        return new GameObject("Clerks' hut")
        {
            new CapsuleCollider { Radius = 1.9f, Height = 6 },
            new ContactShade { Radius = 1.9f },
            new TeamMember { Team = garden.Team },
            new NetworkEnemyFactory { DropCurrency = Currencies.MatchCoins },
            new LevelableObject { LevelObjects = levels },
            new LevelableSpawner(),
            new TeamTint { Renderers = cloth },
        }[levels];
    }
}
