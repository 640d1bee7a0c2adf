namespace Oskel;

/// <summary>
/// Makes whole objects for the sounds of a template: source, lifetime and the wrapper that game code plays.
/// </summary>
public static class SoundObjects
{
    /// <summary>How much the volume of repeated plays varies, as a share of it: about a decibel.</summary>
    private const float VolumeDeviation = .12f;

    /// <summary>Seconds for which music and machines are still heard when their object is gone.</summary>
    private const float SecondsAfterEnd = 1;

    /// <summary>Makes an object for sounds that go on until they are stopped, such as music and air.</summary>
    /// <param name="isLazy">True if the clip is not in memory before the first play: for minutes of music.</param>
    /// <inheritdoc cref="ToObject"/>
    public static GameObject ToLoop(
        this OskelSoundAsset asset,
        out OskelSoundSourceCompatibilityWrapper sound,
        float volume = 1,
        float reach = 0,
        bool isLazy = false
    )
    {
        var loop = Make(asset, out sound, volume, 0, reach, isLazy);
        loop.Need<OskelSoundSource>().SoundSettings.Loop = true;
        // Otherwise the sound could never be stopped. The next scene may use the same asset, which keeps it going.
        loop.Add(new OskelSoundFadeOutReleaseAction { FadeOutDuration = SecondsAfterEnd });
        return loop;
    }

    /// <param name="sound">The component on which game code calls <c>PlaySound</c>.</param>
    /// <param name="pitchDeviation">How much the pitch of repeated plays varies.</param>
    /// <param name="reach">The distance at which the sound is gone; 0 is heard everywhere alike.</param>
    public static GameObject ToObject(
        this OskelSoundAsset asset,
        out OskelSoundSourceCompatibilityWrapper sound,
        float volume = 1,
        float pitchDeviation = 0,
        float reach = 0
    ) => Make(asset, out sound, volume, pitchDeviation, reach, isLazy: false);

    private static GameObject Make(
        OskelSoundAsset asset,
        out OskelSoundSourceCompatibilityWrapper sound,
        float volume,
        float pitchDeviation,
        float reach,
        bool isLazy
    )
    {
        var settings = new OskelSoundSettings { Volume = volume };
        if (reach > 0)
        {
            settings.SpatialBlend = 1;
            settings.MinDistance = reach / 4;
            settings.MaxDistance = reach;
            settings.VolumeRolloff = AudioRolloff.Linear;
        }
        return new GameObject($"{asset.Name} Sound")
        {
            new OskelSoundSource { SoundAsset = asset, SoundSettings = settings },
            new OskelSoundDefaultLifetime { IsLazy = isLazy },
            new OskelRandomVolumeAndPitchDecorator
            {
                PitchDeviation = pitchDeviation,
                VolumeDeviation = pitchDeviation > 0 ? volume * VolumeDeviation : 0,
            },
            (sound = new OskelSoundSourceCompatibilityWrapper()),
        };
    }
}
