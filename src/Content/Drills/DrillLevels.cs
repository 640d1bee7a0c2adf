using Torvik.Content.Economy;
using Torvik.Shop;
using Velmora.Levels;

namespace Torvik.Content.Drills;

/// <summary>The three levels of Ambrose's course, from the bottom of the cake to its top.</summary>
[Content]
public static class DrillLevels
{
    public const string CandleScene = "Fire Drill: Candle";
    public const string StoveScene = "Fire Drill: Stove";
    public const string BonfireScene = "Fire Drill: Bonfire";

    public static LevelsCollection All =>
        Assets.Asset<LevelsCollection>(static all => all.Worlds = [new("fire_drill", [Candle, Stove, Bonfire])]);

    public static LevelConfig Candle => Level("drill_candle", CandleScene, 3, 0, 4);

    public static LevelConfig Stove => Level("drill_stove", StoveScene, 0, 4, 0, 5);

    public static LevelConfig Bonfire => Level("drill_bonfire", BonfireScene, 5, 0, 6, 7);

    /// <summary>The prizes of the levels, for the first time only. Nothing here makes anybody stronger.</summary>
    public static IReadOnlyList<OfferItem> MakePrizes() =>
        [
            new CurrencyItem(Currencies.Tea, 2),
            new CurrencyItem(Currencies.Gems, 15),
            new CurrencyItem(Currencies.Gems, 30),
        ];

    /// <param name="clerks">The number of clerks in each chunk; without any it is a level to run through.</param>
    private static LevelConfig Level(string id, string scene, params ReadOnlySpan<int> clerks)
    {
        var chunks = new List<LevelChunkSettings>();
        foreach (var count in clerks)
            chunks.Add(new(count));
        return Assets.Asset<LevelConfig>(
            level =>
            {
                level.SavePrefix = id;
                level.SceneConfig = Assets.Asset<SceneConfig>(config => config.SceneName = scene, $"{id}_scene");
                level.LevelChunksSettings = chunks;
            },
            id
        );
    }
}
