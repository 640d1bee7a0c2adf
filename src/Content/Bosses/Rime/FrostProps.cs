using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>Things that cold leaves behind.</summary>
[Content]
public static class FrostProps
{
    /// <summary>Crystals that hold somebody of a digger's size up to the chest.</summary>
    public static Model IceBlock { get; } = Modeller.Make(BuildIceBlock);

    private static Geometry BuildIceBlock()
    {
        const int Count = 9;
        var (low, high) = (Color.Hex(0x6FA9DC), Color.Hex(0xDDF6FF));
        var ice = new Geometry();
        for (var i = 0; i < Count; i++)
        {
            var turn = i * 360f / Count;
            var size = .7f + .5f * Noise.Hash(i, 3);
            var crystal = Crystal(.2f * size, 1.05f * size, low, high, seed: i).Gloss(1);
            ice.Add(crystal.Turn(9 + 8 * Noise.Hash(i, 7), 0, 0).Move(0, -.05f, .36f).Turn(0, turn, 0));
        }
        return ice;
    }
}
