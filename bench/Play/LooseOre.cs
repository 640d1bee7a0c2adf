/*
 * Enters the last built cave in the list, bursts its active rocks chunk by chunk, and then times a
 * frame at the spot with the most loose ore: standing, then walking, then with the pieces gone.
 * The first figure less the last is the cost of the ore. The mining must come first, because one
 * array of pieces, gathered after it, serves for the choice of the spot, the counts and the
 * disposal.
 */
using Torvik.Content.Floors;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Mining;

namespace Bench.Play;

/// <summary>
/// Measures the largest cave on Low after it was mined out with a full backpack, so that all its ore lies about. Needs
/// a screen.
/// </summary>
internal sealed class LooseOre : Section
{
    private const int RocksAtOnce = 20;
    private const float Sight = 8;

    public override void Run(Game game)
    {
        using var played = new PlayedGame(game);
        played.Enter(CaveList.All.List.Last(cave => cave.IsBuilt));
        var backpack = game.Scenes.Find<Backpack>()!;
        // Takes the whole present size off the base, so that no room is left and the ore stays on
        // the ground.
        backpack.InitSize -= backpack.Size;
        MineOut(game, played);

        var pieces = FindLoosePieces(game);
        PlayerFacade.Instance!.Warp(FindDensestPlace(pieces));
        played.Run(150);
        Print("loose pieces", $"{pieces.Length}, of which {pieces.Count(piece => !piece.Body.IsSleeping)} still roll");
        var full = Measure($"a frame among them, {played.World.DrawnTriangles} triangles", played.RunFrame);
        played.Way = Vector2.UnitX;
        Measure("a frame while kicking them aside", played.RunFrame);
        played.Way = default;
        foreach (var piece in pieces)
            piece.Dispose();
        var empty = Measure("a frame without them", played.RunFrame);
        Print("the loose pieces", $"{full - empty:0.0} ms");
    }

    /// <summary>Mines rock after rock, standing beside each, as a player does.</summary>
    private static void MineOut(Game game, PlayedGame played)
    {
        foreach (var chunk in game.Scenes.FindAll<RocksChunkBase>())
        {
            var rocks = chunk.ActiveRocks.ToArray();
            for (var i = 0; i < rocks.Length; i++)
            {
                if (i % RocksAtOnce == 0)
                {
                    PlayerFacade.Instance!.Warp(rocks[i].Transform.Position - new Vector3(0, 0, 1.5f));
                    played.Run(8);
                }
                rocks[i].Burst();
            }
            played.Run(30);
        }
    }

    private static ResourceFlying[] FindLoosePieces(Game game) =>
        [.. game.Scenes.FindAll<ResourceFlying>().Where(piece => piece.Body.Enabled)];

    private static Vector3 FindDensestPlace(ResourceFlying[] pieces)
    {
        var places = pieces.Select(piece => piece.Transform.Position).ToArray();
        // Compares each piece with each, itself included, so the time grows with the square of
        // their number. MaxBy throws if there is no piece.
        return places.MaxBy(place => places.Count(other => Vector3.Distance(place, other) < Sight));
    }
}
