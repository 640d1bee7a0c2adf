/*
 * Plays a tune for the town and one for a cave, and moves between the two places. The tune that is
 * left must stop without being thrown away, so that the same sound goes on at the return.
 */
using Oskel;
using Torvik.Content.Lighting;
using Torvik.Content.Tests;
using Torvik.World;

namespace Torvik.Content.World.Tests;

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
        // The town is entered by a direct call, so no player is needed yet.
        square.OnPlayerEntersTown();
        game.RunFor(5);
        var tune = town.LastPlayedSound!;
        Assert.True(tune.IsPlaying);

        var floor = new CaveTrigger { Set = new() { RenderSettings = PlaceLooks.RootCellar } };
        game.Add(
            new GameObject("Floor")
            {
                new BoxCollider { Size = new(20), IsTrigger = true },
                floor,
            }
        );
        PlayerWalkTests.Place(game);
        game.RunFor(5);
        Assert.True(CaveTrigger.IsPlayerInCave);
        Assert.True(cave.LastPlayedSound!.IsPlaying);
        Assert.False(tune.IsPlaying);
        // The sound is silent but can still be edited, so it is held and not ended.
        Assert.True(tune.CanEditSound);

        square.OnPlayerEntersTown();
        game.RunFor(5);
        // A fresh start would have put another sound here. The volume must also be back at the .5
        // that Tune gave it.
        Assert.Same(tune, town.LastPlayedSound);
        Assert.True(tune.IsPlaying);
        Assert.Equal(.5f, tune.Settings.Volume, 3);
        Assert.False(cave.LastPlayedSound!.IsPlaying);
    }

    private static OskelSoundSourceCompatibilityWrapper Tune(TestGame game, string name)
    {
        // At 48000 samples a second this is a minute of silence, longer than the 15 seconds of the
        // test, so no tune runs out.
        var asset = OskelSoundAsset.New(new AudioClip(name, new short[48000 * 60]));
        game.Add(asset.ToObject(out var sound, volume: .5f));
        return sound;
    }
}
