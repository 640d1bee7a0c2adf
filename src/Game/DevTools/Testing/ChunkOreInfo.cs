using Torvik.Hero;
using Torvik.Mining;
using Velmora.DevMode;

namespace Torvik.DevTools.Testing;

/// <summary>Calculates the present worth of a group of rocks, for people who balance the floors.</summary>
public static class ChunkOreInfo
{
    /// <summary>One kind of ore in a chunk.</summary>
    /// <param name="Count">The number of pieces.</param>
    /// <param name="Price">The price of a piece, at the present difficulty.</param>
    public readonly record struct OreAndValue(SellableResource Ore, int Count, int Price)
    {
        public int Value => Count * Price;
    }

    [DebugWindowInfo("Ore of the nearest heap")]
    public static string Describe()
    {
        var player = PlayerFacade.Instance;
        var nearest = Game
            .Current.Scenes.FindAll<RocksChunkBase>()
            .Where(static chunk => chunk.ActiveRocks.Count > 0)
            .MinBy(chunk => Vector3.Distance(chunk.GetCenter(), player?.Transform.Position ?? default));
        if (nearest is null)
            return "None";

        var ores = Calculate(nearest);
        var lines = ores.Select(static ore => $"{ore.Count} {ore.Ore.Name} : {ore.Value}");
        return $"""

            {string.Join('\n', lines)}
            {nearest.Name} : {ores.Sum(static ore => ore.Value)}
            """;
    }

    public static IReadOnlyList<OreAndValue> Calculate(RocksChunkBase chunk) =>
        [
            .. chunk
                .ActiveRocks.GroupBy(static rock => rock.Ore)
                .Select(static rocks => new OreAndValue(
                    rocks.Key,
                    rocks.Sum(RocksGenerator.Instance!.ChunkLoader.CountOre),
                    rocks.Key.Price
                )),
        ];
}
