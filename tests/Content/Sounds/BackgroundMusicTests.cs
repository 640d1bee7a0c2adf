/*
 * Checks which of several stacked tracks is current and heard, and when a track's sound is held in
 * memory. Both tests add one BackgroundMusicPlayer, make tracks through Make and put them on or
 * take them off the play stack. Current answers at once, but what is heard follows later, so game
 * time has to run before IsHeard or IsLoaded is asked.
 */
using Oskel;
using Torvik.Music;

namespace Torvik.Content.Sounds.Tests;

public sealed class BackgroundMusicTests
{
    [Fact]
    public void TheMostImportantMusicIsHeardAndOfEqualsTheLatest()
    {
        using var game = new TestGame();
        var player = game.Add(new BackgroundMusicPlayer());
        var (town, cave) = (Make(game, "town", 0), Make(game, "cave", 10));
        var (fight, hall) = (Make(game, "fight", 50), Make(game, "hall", 0));

        town.AddToPlayStack();
        fight.AddToPlayStack();
        cave.AddToPlayStack();
        Assert.Same(fight, player.Current);
        game.RunFor(4);
        Assert.True(IsHeard(fight));
        Assert.False(IsHeard(town));

        fight.RemoveFromPlayStack();
        Assert.Same(cave, player.Current);
        // The cave, priority 10, is destroyed without being taken off the stack. It must drop out
        // by itself, or the hall with 0 could not become current.
        cave.GameObject.Destroy();
        game.Step();
        hall.AddToPlayStack();
        // Adding twice must not leave two entries, since a single removal at the end has to bring
        // the town back.
        hall.AddToPlayStack();
        Assert.Same(hall, player.Current);
        game.RunFor(4);
        Assert.True(IsHeard(hall));
        Assert.False(IsHeard(fight));

        // While a screen is open, the world stands still.
        using var stillness = Time.RequestScale(0);
        // Time is scaled to 0 here, so pausing and resuming must take effect without scaled time.
        player.PauseCurrentMusic();
        game.RunFor(1);
        Assert.False(IsHeard(hall));
        player.ResumeCurrentMusic();
        game.RunFor(1);
        Assert.True(IsHeard(hall));
        hall.RemoveFromPlayStack();
        Assert.Same(town, player.Current);
    }

    [Fact]
    public void MusicIsInMemoryOnlyWhileHeardAndGoesOnWhereItWasLeft()
    {
        using var game = new TestGame();
        game.Add(new BackgroundMusicPlayer());
        var (town, cave) = (Make(game, "town", 0), Make(game, "cave", 0));
        game.RunFor(.1f);
        Assert.False(IsLoaded(town));

        town.AddToPlayStack();
        game.RunFor(10);
        cave.AddToPlayStack();
        game.RunFor(10);
        Assert.False(IsLoaded(town));
        Assert.True(IsHeard(cave));

        // The player gets in and out of a fight before the music has faded.
        cave.RemoveFromPlayStack();
        game.RunFor(.5f);
        cave.AddToPlayStack();
        game.RunFor(.5f);
        cave.RemoveFromPlayStack();
        game.RunFor(4);
        var play = town.Source.LastPlayedSound!;
        Assert.True(play.IsPlaying);
        Assert.Equal(1, play.Settings.Volume);
        // At 48000 samples a second this is 12 to 20 s. The town plays 10 s, then about 5 s more
        // around the fight. Starting anew would give 5 s at most, and running on unheard about 25
        // s.
        Assert.InRange(play.Position, 48000 * 12, 48000 * 20);
    }

    private static bool IsLoaded(BackgroundMusic music) => music.Source.GetOskelSoundSource().GetLifetime().IsUsed;

    private static bool IsHeard(BackgroundMusic music) => music.Source.LastPlayedSound is { IsPlaying: true };

    private static BackgroundMusic Make(TestGame game, string name, int priority)
    {
        var asset = OskelSoundAsset.New(new AudioClip(name, new short[48000 * 60]));
        game.Add(asset.ToBackground(out var music, priority: (BackgroundMusicPriority)priority));
        return music;
    }
}
