/*
 * Lets one player go through three runs of the program, where each later run starts from the disk
 * as it was just before the run before it ended. Ask requests a film and Start wires up the
 * handset; both write to fields that outlive the single games, so films and prizes are counted
 * across all runs. A prize can thus be traced to the film that earned it, even when that was in an
 * earlier run.
 */
using Device;
using Torvik.Content.MadeUpGames;
using Torvik.Content.Shop.Tests;
using Velmora;

namespace Torvik.Content.Monetization.Tests;

public sealed class SeenFilmTests
{
    private int _prizes;
    private int _films;
    private AdShowing? _film;

    /// <param name="fillChance">With 0 the networks offer nothing, and the studio shows a film of its own.</param>
    [Theory]
    [InlineData(1)]
    [InlineData(0)]
    public void AFilmThatHasComeToItsEndIsWorthItsPrizeOnceWheneverTheProgramIsKilled(float fillChance)
    {
        Dictionary<string, byte[]> disk;
        using (var game = Start([], fillChance))
        {
            Ask(game);
            // Ask has already run 4 seconds, so the film is at least a second short of its end:
            // with 30 seconds, at most 25 + 4 = 29 have passed.
            game.RunFor(_film!.Length - 5);
            disk = StoreGame.Disk();
        }
        using (var game = Start(disk, fillChance))
        {
            Ask(game);
            Assert.Equal((2, 0), (_films, _prizes));
            game.RunFor(_film!.Length + 1);
            // The film is over but not closed, so its prize is owed and not yet paid.
            disk = StoreGame.Disk();
        }
        using (var game = Start(disk, fillChance))
        {
            // The owed prize comes first: the next request pays it without opening a film, hence
            // still 2 films but 1 prize.
            Assert.False(Advertisements.Chest.HasFilm);
            Ask(game);
            Assert.Equal((2, 1), (_films, _prizes));
            Assert.True(Advertisements.Chest.HasFilm);
            Ask(game);
            Assert.Equal((3, 1), (_films, _prizes));
            game.RunFor(_film!.Length + 1);
            Assert.True(Advertisements.Chest.HasFilm);
            _film.Close();
            game.RunFor(3);
            Ask(game);
            // Closing the third film paid the second prize. Had it also been kept as owed, this
            // request would have paid again and opened no fourth film.
            Assert.Equal((4, 2), (_films, _prizes));
        }
    }

    private void Ask(TestGame game)
    {
        game.Await(static () => Advertisements.Chest.IsAvailable);
        Advertisements.Chest.Show(null, () => _prizes++, static () => { });
        game.RunFor(4);
    }

    private TestGame Start(Dictionary<string, byte[]> disk, float fillChance)
    {
        var game = new TestGame();
        StoreGame.Restore(disk);
        DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
        Handset.Current.Privacy.AllowAll();
        Handset.Current.Mediation.Settings = new AdSettings { FillChance = fillChance };
        Handset.Current.Promotion.Settings = new PromotionSettings { IsAway = fillChance > 0 };
        Handset.Current.AdDisplay.Creatives = [.. MadeUpGame.All.Select(static one => one.Id)];
        Handset.Current.AdDisplay.Opened += showing => (_film, _films) = (showing, _films + 1);
        StoreGame.Start(game);
        return game;
    }
}
