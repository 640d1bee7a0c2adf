/*
 * Checks which music is heard as the player goes between town, hall and cave, and also the audio
 * room, the listener and the sound of a brook. The tests of fading use silent clips from Tune and
 * call the town trigger themselves. Others take the real music from TownLife and warp the player
 * between box triggers, where the name of the clip tells which place is heard. After each move the
 * game must run for a while, since triggers and fades need time.
 */
using Oskel;
using Torvik.Caves;
using Torvik.Content.Cameras;
using Torvik.Content.Hero.Tests;
using Torvik.Content.Lighting;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Music;
using Torvik.Places;

namespace Torvik.Content.Floors.Tests;

public sealed class PlaceSoundsTests
{
    [Fact]
    public void TheTuneOfAPlaceGoesOnWhereItStopped()
    {
        using var game = new TestGame();
        var (town, cave) = (Tune(game, "town"), Tune(game, "cave"));
        game.Add(
            new PlaceSounds
            {
                Town = [town],
                Hall = [town],
                Cave = [cave],
            }
        );
        var square = game.Add(new GameObject("Square") { new TownTrigger() }).Need<TownTrigger>();
        game.Step();
        // Called by hand, because this square has no collider that could notice a player.
        square.OnPlayerEntersTown();
        game.RunFor(5);
        var tune = town.LastPlayedSound!;
        Assert.True(tune.IsPlaying);

        EnterCave(game);
        game.RunFor(5);
        Assert.True(CaveTrigger.IsPlayerInCave);
        Assert.True(cave.LastPlayedSound!.IsPlaying);
        Assert.False(tune.IsPlaying);
        Assert.Equal(AudioRoom.Cave, game.Game.Audio.Room);

        square.OnPlayerEntersTown();
        game.RunFor(5);
        // Fetched again, since the return may have started a new sound instead of waking the old
        // one.
        tune = town.LastPlayedSound!;
        Assert.True(tune.IsPlaying);
        // Position counts samples, 48000 to the second. Two stays of 5 s in town make 10 s, and
        // the range allows up to 3 s more. A tune that began again would stand near 5 s.
        Assert.InRange(tune.Position, 48000 * 10, 48000 * 13);
        // The volume that Tune gave the sound, so the fade must be complete by now.
        Assert.Equal(.5f, tune.Settings.Volume, 3);
        Assert.False(cave.LastPlayedSound!.IsPlaying);
        Assert.Equal(AudioRoom.None, game.Game.Audio.Room);
    }

    [Fact]
    public void MusicOfAVeryShortVisitFadesInAtTheNext()
    {
        using var game = new TestGame();
        var town = Tune(game, "town");
        // Hall and cave have no tunes, so the cave only has to silence the town.
        game.Add(
            new PlaceSounds
            {
                Town = [town],
                Hall = [],
                Cave = [],
            }
        );
        var square = game.Add(new GameObject("Square") { new TownTrigger() }).Need<TownTrigger>();
        game.Step();
        square.OnPlayerEntersTown();
        game.RunFor(.5f);
        EnterCave(game);
        game.RunFor(5);
        Assert.False(town.LastPlayedSound!.IsPlaying);

        square.OnPlayerEntersTown();
        game.RunFor(.1f);

        // After .1 s the tune may have at most a tenth of its full volume of .5, so it must rise
        // from near silence and not jump back in.
        Assert.InRange(town.LastPlayedSound.Settings.Volume, 0, .05f);
    }

    /// <summary>The lever that changes the hall changes its music at once.</summary>
    [Fact]
    public void EachHallOfDoorsHasMusicOfItsOwn()
    {
        using var game = new TestGame();
        // Both halls are built alike and differ only in their index, which the music has to
        // follow.
        var hub = new CaveHubSwitch { Hubs = [new() { Hub = Doors }, new() { Hub = Doors }] };
        game.Add(new GameObject("Mountain") { hub, new TownAndHub() });
        game.Add(TownLife.Music());
        game.Add(
            new GameObject("Square")
            {
                new BoxCollider { Size = new(20), IsTrigger = true },
                new TownTrigger(),
            }
        );
        var player = PlayerWalkTests.Place(game);
        game.RunFor(.2f);
        Assert.Equal("music_town_0", Heard());

        // The square's box reaches 10 units from the origin, so at Z 40 the player has left the
        // town.
        player.Warp(new(0, 0, 40));
        game.RunFor(.2f);
        Assert.Equal("music_hall_0", Heard());
        // The player stands still here, so the change must come from the switch itself and not
        // from a trigger he crosses.
        hub.Switch(1);
        game.RunFor(.2f);
        Assert.Equal("music_hall_1", Heard());
        player.Warp(default);
        game.RunFor(.2f);
        Assert.Equal("music_town_0", Heard());

        // Looks up the current player anew at each call, because a change of place can replace it.
        // Some music must already be playing, or the chain fails on null.
        static string Heard() =>
            ((OskelSoundAsset)BackgroundMusicPlayer.Instance!.Current!.Source.GetOskelSoundSource().SoundAsset!)
                .ClipAssetReferences[0]
                .Name;
    }

    [Fact]
    public void APlayerWhoLeapsHomeFromWhereTwoPartsOfACaveOverlapHearsTheTown()
    {
        using var game = new TestGame();
        game.Add(TownLife.Music());
        game.Add(
            new GameObject("Square")
            {
                new BoxCollider { Size = new(20), IsTrigger = true },
                new TownTrigger(),
            }
        );
        // Both parts have the same place and size, so the player enters them together and leaves
        // them together.
        for (var part = 0; part < 2; part++)
            game.Add(
                new GameObject("Part", at: new(0, 0, 60))
                {
                    new BoxCollider { Size = new(20), IsTrigger = true },
                    new CaveTrigger { Set = new() { RenderSettingsData = PlaceLooks.RootCellar } },
                }
            );
        var player = PlayerWalkTests.Place(game);
        player.Warp(new(0, 0, 60));
        game.RunFor(.5f);
        Assert.Equal(AudioRoom.Cave, game.Game.Audio.Room);

        // Leaving two parts and entering the town fall into one move. Whatever order the triggers
        // report in, the cave's room must not stay on.
        player.Warp(default);
        game.RunFor(.5f);

        Assert.Equal(AudioRoom.None, game.Game.Audio.Room);
    }

    [Fact]
    public void NoPlaceFallsSilentWhenItsTuneIsOver()
    {
        using var game = new TestGame();
        var music = game.Add(TownLife.Music()).GetAllInChildren<OskelSoundSource>();

        // The check of all sources would pass on an empty list, so there must be at least one.
        Assert.NotEmpty(music);
        Assert.All(music, source => Assert.True(source.DefaultSettings.Loop, source.GameObject.Name));
    }

    /// <summary>A sound beside the digger is near, however far away the camera is.</summary>
    [Fact]
    public void TheGameIsHeardFromWhereTheDiggerStands()
    {
        using var game = new TestGame();
        game.Add(GameplayCameras.Cameras());
        var player = PlayerWalkTests.Place(game);
        // Away from the origin, so that a listener left at its starting point would not pass by
        // chance.
        player.Warp(new(7, 0, 3));
        game.RunFor(.1f);

        Assert.Equal(player.Transform.Position, Game.Current.Audio.Listener!.Transform.Position);
    }

    [Fact]
    public void VillagersFreedByAWonFloorPlayInTheTownsTune()
    {
        using var game = new TestGame();
        game.Add(TownLife.Music());
        Assert.Equal("music_town_0", GameLoops.TownMusic.ClipAssetReferences[0].Name);

        CaveList.RootCellar.Unlock();
        CaveList.PostGallery.Unlock();
        CaveList.RepossessionYard.Unlock();

        // Asked for anew, as the choice of tune depends on the caves unlocked by now.
        Assert.Equal("music_town_2", GameLoops.TownMusic.ClipAssetReferences[0].Name);
    }

    /// <summary>
    /// The way runs along X from 0 to 10 and then along Z to 8. From (4, 3) the first leg is 3 away
    /// and the second 6, which gives (4, 0). From (20, 2) the second leg is nearest, at (10, 2).
    /// (-5, -5) lies before the beginning, so the sound stays at the first point.
    /// </summary>
    [Theory]
    [InlineData(4, 3, 4, 0)]
    [InlineData(20, 2, 10, 2)]
    [InlineData(-5, -5, 0, 0)]
    public void ABrookIsHeardFromWhereItIsNearest(float x, float z, float nearestX, float nearestZ)
    {
        using var game = new TestGame();
        game.Add(new GameObject("Ears", at: new(x, 0, z)) { new AudioListener() });
        var brook = game.Add(new SoundAlongWay { Way = [new(0, 0, 0), new(10, 0, 0), new(10, 0, 8)] });
        game.Step();

        Assert.Equal(new(nearestX, 0, nearestZ), brook.Transform.Position);
    }

    private static GameObject Doors() => new("Doors");

    /// <summary>
    /// Unlike the bare square, this cave has a collider, so it is the player added at the end who
    /// sets off the trigger.
    /// </summary>
    private static void EnterCave(TestGame game)
    {
        game.Add(
            new GameObject("Floor")
            {
                new BoxCollider { Size = new(20), IsTrigger = true },
                new CaveTrigger { Set = new() { RenderSettingsData = PlaceLooks.RootCellar } },
            }
        );
        PlayerWalkTests.Place(game);
    }

    private static OskelSoundSourceCompatibilityWrapper Tune(TestGame game, string name)
    {
        // A minute of silence, longer than any of these tests runs, so that a tune never stops
        // just because it is over.
        var asset = OskelSoundAsset.New(new AudioClip(name, new short[48000 * 60]));
        game.Add(asset.ToObject(out var sound, volume: .5f));
        return sound;
    }
}
