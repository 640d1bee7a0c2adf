using Oskel;
using Torvik.Content.Sounds;
using Torvik.Items;

namespace Torvik.Content.Items;

/// <summary>The sounds of things to be won: the rarer, the longer they ring.</summary>
internal static class RaritySounds
{
    /// <param name="ring">Rings for a rarity; null for things that are only counted.</param>
    public static GameObject WithRinging(this GameObject screen, out Action<Rarity?> ring)
    {
        GameSounds.CommonPrize.ToObject(out var common);
        GameSounds.RarePrize.ToObject(out var rare);
        GameSounds.EpicPrize.ToObject(out var epic);
        GameSounds.LegendaryPrize.ToObject(out var legendary);
        OskelSoundSourceCompatibilityWrapper[] sounds = [common, rare, epic, legendary];
        ring = rarity => sounds[(int)(rarity ?? Rarity.Common)].PlaySound();
        return screen[sounds.Select(static sound => sound.GameObject)];
    }
}
