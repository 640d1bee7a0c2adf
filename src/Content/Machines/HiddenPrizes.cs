using Torvik.Caves;
using Torvik.Content.Mining;
using Torvik.Content.PlaceKit;
using Torvik.Machines;

namespace Torvik.Content.Machines;

/// <summary>
/// Prizes that lie about, or that machines bring to light. The player gets each once in each difficulty.
/// </summary>
public static class HiddenPrizes
{
    /// <summary>The height of a prize, as high as the hand.</summary>
    private const float Height = 1.5f;

    /// <summary>Gems that lie there for players who come by.</summary>
    /// <inheritdoc cref="HiddenGems"/>
    public static void LoosePrize(this PlaceBuilder cave, string name, GameObject prize, Vector2 place)
    {
        prize.Transform.LocalPosition = new(0, Height, 0);
        cave.Root.Add(new GameObject(name, at: cave.OnGround(place)) { prize, new CollectableSaveContainer() });
        cave.Keep(place.X, place.Y, 1.4f);
    }

    /// <param name="name">Unique in its cave: it is saved under that name that the prize was taken.</param>
    public static HiddenPrize HiddenGems(this CaveBuilder cave, string name, int gems, Vector2 place)
    {
        var prize = ChunkPrizes.LooseGems(gems);
        prize.Active = false;
        prize.Transform.LocalPosition = new(0, Height, 0);
        var hidden = new HiddenPrize { Prize = prize };
        cave.Root.Add(new GameObject(name, at: cave.OnGround(place)) { prize, new CollectableSaveContainer(), hidden });
        cave.Keep(place.X, place.Y, 1.4f);
        return hidden;
    }
}
