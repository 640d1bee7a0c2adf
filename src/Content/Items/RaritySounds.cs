using Oskel;
using Torvik.Content.Sounds;
using Torvik.Items;

namespace Torvik.Content.Items;

/// <summary>What something to be won sounds like: the rarer, the longer it rings.</summary>
internal static class RaritySounds
{
    /// <param name="ring">Null for what is only counted.</param>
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
