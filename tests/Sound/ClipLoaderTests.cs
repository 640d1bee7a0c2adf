/*
 * Checks how OskelClipLoader shares one clip among callers, with LateClip standing between the
 * request and its result so that a test decides when loading succeeds or fails. Callbacks are
 * checked after a game step that follows the arrival.
 */
namespace Oskel.Tests;

public sealed class ClipLoaderTests
{
    [Fact]
    public void AClipStaysAsLongAsSomebodyHasLoadedItAndEverybodyHearsOfIt()
    {
        using var game = new SoundFixture();
        var (loader, late, told) = (new OskelClipLoader(), new LateClip("late"), new List<string?>());
        loader.LoadAsset(late, null);
        // A load without a callback does not count as a hold, and the task handed out is already
        // complete, so nobody waits in vain.
        Assert.False(loader.IsLoaded(late, out var nothing));
        Assert.True(nothing.IsCompletedSuccessfully);

        loader.LoadAsset(late, clip => told.Add(clip?.Name));
        loader.LoadAsset(late, clip => told.Add(clip?.Name));
        loader.Resolve(late, clip => told.Add(clip?.Name));
        loader.UnloadAsset(late);
        // Two loads less one unload leave one hold. IsLoaded therefore means that the clip is
        // held, not that it has arrived: its task is still pending.
        Assert.True(loader.IsLoaded(late, out var pending));
        Assert.Equal((0, false), (told.Count, pending.IsCompleted));

        late.Arrive();
        game.Step();
        Assert.Equal(["late", "late", "late"], told);
        // The second unload matches the second load and frees the clip, so Resolve needs no unload
        // of its own.
        loader.UnloadAsset(late);
        Assert.False(loader.IsLoaded(late, out _));
    }

    [Fact]
    public void ACallerWhoWaitsForAMissingClipHearsThatItIsGone()
    {
        using var game = new SoundFixture();
        var (late, told) = (new LateClip("late"), new List<AudioClip?>());
        new OskelClipLoader().Resolve(late, told.Add);
        late.Fail();
        game.Step();
        // The failure reaches the caller as null, and the exception is reported once to the game
        // instead of being thrown at the caller.
        Assert.Equal([null], told);
        Assert.Single(game.TakeErrors());
    }
}
