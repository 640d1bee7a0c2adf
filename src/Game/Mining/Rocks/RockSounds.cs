using Oskel;

namespace Torvik.Mining;

/// <summary>The sounds of rocks and their ore, once for the whole cave.</summary>
public sealed class RockSounds : MonoSingleton<RockSounds>
{
    private readonly List<ISoundAsset> _loaded = [];

    public required OskelSoundSourceCompatibilityWrapper RockBreaks { get; init; }

    /// <summary>The ring of the ore in a rock that is struck.</summary>
    public required OskelSoundSource OreStruck { get; init; }

    /// <summary>One note for each piece that reaches the backpack.</summary>
    public required OskelSoundSource OreCollected { get; init; }

    public void Strike(Vector3 place, RockSettings ore)
    {
        if (ore.StruckSound is not { } sound)
            return;

        OreStruck.Transform.Position = place;
        Play(OreStruck, sound);
    }

    public void Break(Vector3 place)
    {
        RockBreaks.Transform.Position = place;
        RockBreaks.PlaySound();
    }

    public void Collect(SellableResource ore) => Play(OreCollected, ore.CollectedSound);

    /// <summary>Loads the sounds of a cave's ores, and lets go of those of the last cave.</summary>
    public void Prepare(IEnumerable<RockSettings> ores)
    {
        ISoundAsset[] wanted =
        [
            .. ores.SelectMany(ore => new[] { ore.StruckSound, ore.CollectedSound }).OfType<ISoundAsset>(),
        ];
        foreach (var sound in wanted)
            OskelSoundsManager.Instance?.GetSoundAssetUser().Use(sound);
        Release();
        _loaded.AddRange(wanted);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Release();
    }

    private static void Play(OskelSoundSource source, ISoundAsset? sound)
    {
        source.GetLifetime().TryUse();
        source.Play(sound);
    }

    private void Release()
    {
        foreach (var sound in _loaded)
            OskelSoundsManager.Instance?.GetSoundAssetUser().Release(sound);
        _loaded.Clear();
    }
}
