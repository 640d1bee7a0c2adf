using Oskel;

namespace Torvik.Mining;

/// <summary>What rocks and their ore are heard by, once for the whole cave.</summary>
public sealed class RockSounds : MonoSingleton<RockSounds>
{
    public required OskelSoundSourceCompatibilityWrapper RockBreaks { get; init; }

    /// <summary>One note for each piece that reaches the backpack.</summary>
    public required OskelSoundSourceCompatibilityWrapper OreCollected { get; init; }

    public void Break(Vector3 place)
    {
        RockBreaks.Transform.Position = place;
        RockBreaks.PlaySound();
    }

    public void Collect() => OreCollected.PlaySound();
}
