using Oskel;

namespace Torvik.Music;

/// <summary>Turns recordings into background music.</summary>
public static class BackgroundMusicObjects
{
    /// <summary>Seconds in which the music of a fight fades in.</summary>
    private const float FastTransition = .6f;

    /// <param name="asset">A recording that can be looped without a seam.</param>
    public static GameObject ToBackground(
        this OskelSoundAsset asset,
        out BackgroundMusic music,
        float volume = 1,
        BackgroundMusicPriority priority = BackgroundMusicPriority.GenericBackground
    )
    {
        var loop = asset.ToLoop(out var source, volume, isLazy: true);
        music = new BackgroundMusic
        {
            Source = source,
            Priority = priority,
            Transition = priority == BackgroundMusicPriority.GenericBackground ? 2 : FastTransition,
        };
        loop.Add(music);
        return loop;
    }
}
