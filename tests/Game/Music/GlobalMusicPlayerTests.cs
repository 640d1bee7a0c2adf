/*
 * Checks how GlobalMusicPlayer changes, stops and restarts the background track. The tests count
 * the Streamers of each source to see whether it sounds. Track builds a source whose start can be
 * delayed, which lets a request be overtaken by a later one.
 */
using Oskel;

namespace Torvik.Music.Tests;

public sealed class GlobalMusicPlayerTests
{
    [Fact]
    public void EachTrackTakesThePlaceOfTheOneBeforeAndBeginsAnew()
    {
        using var game = new TestGame();
        var player = game.Add(new GlobalMusicPlayer { TrackChangeTime = 1 });
        var (town, cave) = (Track(game), Track(game));
        // With no track set yet this must do nothing, and not throw.
        player.PlayCurrentCaveBgSound();
        Assert.Null(player.CurrentMapBG);

        player.SetBackgroundSound(town);
        game.RunFor(2);
        player.SetBackgroundSound(cave);
        // Right after the change both tracks sound, as one fades into the other for
        // TrackChangeTime. After 2 seconds only the new one is left, at full volume.
        Assert.Equal((1, 1), (town.Streamers.Count, cave.Streamers.Count));
        game.RunFor(2);
        Assert.Equal((0, 1), (town.Streamers.Count, cave.Streamers[0].Settings.Volume));

        player.StopBgSound();
        Assert.Empty(cave.Streamers);
        player.PlayCurrentCaveBgSound();
        game.RunFor(.6f);
        // The cave had already played for 2 seconds. A position within the first tenth of the
        // 480000 samples shows that it began anew instead of going on.
        Assert.InRange(Assert.Single(cave.Streamers).Position, 1, 48000);
    }

    [Fact]
    public void ATrackThatComesTooLateIsNotHeard()
    {
        using var game = new TestGame();
        var player = game.Add(new GlobalMusicPlayer());
        var (town, late) = (Track(game), Track(game, delay: 1));

        player.SetBackgroundSound(late);
        // The town replaces the late track before its delay of 1 second is over. The 2 seconds
        // that follow would be enough for it to be heard if its start were not called off.
        player.SetBackgroundSound(town);
        game.RunFor(2);
        Assert.Equal((1, 0), (town.Streamers.Count, late.Streamers.Count));

        player.SetBackgroundSound(late);
        player.StopBgSound();
        game.RunFor(2);
        Assert.Empty(late.Streamers);
    }

    private static OskelSoundSource Track(TestGame game, float delay = 0)
    {
        var source = new OskelSoundSource
        {
            SoundAsset = OskelSoundAsset.New(new AudioClip("Track", new short[480000])),
        };
        game.Add(
            new GameObject("Track")
            {
                source,
                new OskelSoundDefaultLifetime(),
                new OskelSoundDelayedPlayDecorator { Delay = delay },
            }
        );
        // Lets the components start before a test hands the source to the player.
        game.Step();
        return source;
    }
}
