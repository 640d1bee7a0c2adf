/*
 * Checks music that is tied to a place: a cave's track starts anew when the player leaves a camp,
 * and an area's music is current only while he is inside. Both tests build the places from box
 * triggers and warp the player between the origin and Outside. Time must run after each warp
 * before the result is read.
 */
using Oskel;
using Torvik.Content.Hero.Tests;
using Torvik.Content.Lighting;
using Torvik.Enemies.Zones;
using Torvik.Music;
using Torvik.Places;
using Velmora;

namespace Torvik.Content.Sounds.Tests;

public sealed class PlaceTrackTests
{
    /// <summary>
    /// This is beyond the camp's half width of 8 and the chapel's 5 but within the cave's 40, so
    /// leaving the camp does not mean leaving the cave.
    /// </summary>
    private static readonly Vector3 Outside = new(0, 0, 20);

    [Fact]
    public void TheTrackOfACaveBeginsAnewWhenThePlayerComesOutOfACamp()
    {
        using var game = new TestGame();
        game.Add(new GameObject("Saves") { new GlobalSaveContainerContext { DataKey = "zones" } });
        game.Add(
            new GameObject("Cave")
            {
                new BoxCollider { Size = new(80), IsTrigger = true },
                new CaveTrigger { Set = new() { RenderSettingsData = PlaceLooks.RootCellar } },
            }
        );
        game.Add(
            new GameObject("Camp")
            {
                new BoxCollider { Size = new(16, 4, 16), IsTrigger = true },
                new CombatZoneSave(),
                new CombatZone(),
            }
        );
        var tracks = game.Add(new GlobalMusicPlayer());
        var player = PlayerWalkTests.Place(game);
        player.GameObject.Add(new CombatZoneBGMSwitcher());
        player.Warp(Outside);
        game.RunFor(1);
        // The track is set only once the player is outside, so that the next warp is an entry into
        // the camp with the track already playing.
        tracks.SetBackgroundSound(Track(game).ReferencedSoundSource);
        game.RunFor(3);
        var track = tracks.CurrentMapBG!;
        // The streamer marks one run of the track: the same object later means it went on, another
        // one that it began anew.
        var first = track.Streamers[0];

        player.Warp(default);
        game.RunFor(1);
        Assert.Equal([first], track.Streamers);
        player.Warp(Outside);
        game.RunFor(1);
        Assert.NotEqual(first, Assert.Single(track.Streamers));
        // One second after coming out, a new run is at most 48000 samples in, while the first had
        // already played for 3 s before the camp.
        Assert.InRange(track.Streamers[0].Position, 0, 48000);
    }

    [Fact]
    public void AnAreaHasItsMusicWhileThePlayerIsThere()
    {
        using var game = new TestGame();
        var all = game.Add(new BackgroundMusicPlayer());
        // The same object is both a component of the chapel and the music that AreaSounds names,
        // so Current can be compared by identity.
        var music = new BackgroundMusic { Source = Track(game) };
        game.Add(
            new GameObject("Chapel")
            {
                new BoxCollider { Size = new(10), IsTrigger = true },
                music,
                new AreaSounds { CaveBackgroundMusic = music },
            }
        );
        var player = PlayerWalkTests.Place(game);
        game.RunFor(.2f);
        Assert.Same(music, all.Current);

        player.Warp(Outside);
        game.RunFor(.2f);
        Assert.Null(all.Current);
    }

    private static OskelSoundSourceCompatibilityWrapper Track(TestGame game)
    {
        game.Add(OskelSoundAsset.New(new AudioClip("Track", new short[48000 * 60])).ToLoop(out var track));
        return track;
    }
}
