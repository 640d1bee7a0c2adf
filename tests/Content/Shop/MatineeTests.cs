/*
 * Checks the box that is opened by watching films: AdBox counts the small boxes in Opened and the
 * films towards the big one in FilmsSeen. Some tests put a Film into the box, which ends at once
 * and can fail or run code in between. Others show real advertisements, or look at the dot of the
 * view.
 */
using Torvik.Conditions;
using Torvik.Content.Boot.Tests;
using Torvik.Content.Matches;
using Torvik.Monetization;
using Torvik.Shop;
using Velmora;

namespace Torvik.Content.Shop.Tests;

public sealed class MatineeTests
{
    [Fact]
    public void EachFilmOpensTheNextBoxAndAllTogetherABigOne()
    {
        using var game = new TestGame();
        RemoteConfig.Config = new EditorRemoteConfig
        {
            ["ad_box_films_for_big_reward"] = "4",
            // This would bring new boxes before anybody could open one.
            ["ad_box_seconds_to_renew"] = "0",
        };
        var box = AdBox.Instance;
        var film = new Film();
        box.Film = film;
        Assert.True(box.RenewInTime());
        // The boxes have just been renewed, so a second call has to refuse even though the remote
        // value is zero.
        Assert.False(box.RenewInTime());

        // There are six boxes. The last two calls find none to open and must not show a film
        // either.
        for (var i = 0; i < 8; i++)
            box.Watch(static () => { });
        Assert.Equal((6, 6), (film.Count, box.Opened));

        // Films that were watched for other things count as well. Those that the big box doesn't need count for the
        // next one.
        for (var i = 0; i < 9; i++)
            box.CountFilm();
        var gems = Economy.Currencies.Gems.Value;
        // Nine counted films at four a box make two big boxes with one film over, so two of these
        // four calls bring nothing.
        for (var i = 0; i < 4; i++)
            box.TakeBigReward();
        Assert.Equal((gems + 40, 1), (Economy.Currencies.Gems.Value, box.FilmsSeen));

        film.Fails = true;
        // New boxes set Opened back to 0, and a film that fails must leave it there.
        box.Renewal.ResetTimer();
        Assert.True(box.RenewInTime());
        box.Watch(static () => { });
        Assert.Equal(0, box.Opened);
    }

    [Fact]
    public void AFilmOpensNoneOfTheBoxesThatCameWhileItRan()
    {
        using var game = new TestGame();
        var box = AdBox.Instance;
        box.RenewInTime();
        box.Film = new Film
        {
            Meanwhile = () =>
            {
                // Runs between the start of the film and its success. The success then belongs to
                // boxes that are gone, so the new ones stay shut.
                box.Renewal.ResetTimer();
                Assert.True(box.RenewInTime());
            },
        };
        box.Watch(static () => { });
        Assert.Equal(0, box.Opened);
    }

    [Fact]
    public void TheBigBoxMayAskForCertainFilms()
    {
        using var game = new TestGame();
        var box = AdBox.Instance;
        var (counted, other) = (Advertisements.ShopOffer, Advertisements.OpenBox);
        // Both films below succeed, but only the one in this list may count.
        box.CountedFilms = [counted];
        AdsConfig.Instance.RewardedVideoDisabled = new ConditionGroup();
        HastyPlayer.Enter(game.Game);

        counted.Show(null, static () => { }, static () => Assert.Fail());
        other.Show(null, static () => { }, static () => Assert.Fail());
        Assert.Equal(1, box.FilmsSeen);
    }

    [Fact]
    public void AFilmThatIsSeenInAMatchCountsAtHome()
    {
        using var game = new TestGame();
        var film = Advertisements.MatchReward;
        AdBox.Instance.CountedFilms = [film];
        AdsConfig.Instance.RewardedVideoDisabled = new ConditionGroup();
        var match = game.Add(MatchCourse.Build([default]));

        film.Show(null, static () => { }, static () => Assert.Fail());
        // What happens in a match is kept apart from the progress at home, so the count is read
        // only after the match has ended.
        match.Destroy();
        PlayedValues.Current.End();
        Assert.Equal(1, AdBox.Instance.FilmsSeen);
    }

    [Fact]
    public void TheDotTellsOfABigBoxThatWasEarnedElsewhereButNotOfBoxesThatCameBeforeThePlayersEyes()
    {
        using var game = new TestGame();
        HastyPlayer.Enter(game.Game);
        var (box, view) = (AdBox.Instance, game.Game.Scenes.Find<AdBoxView>()!);
        game.RunFor(1);
        // The boxes are renewed while the view is open. The player sees them come, so no dot is
        // needed after he leaves.
        view.OpenButton.Clicked.Raise();
        box.Renewal.ResetTimer();
        game.RunFor(1);
        view.Page.Wish(FilmBoxWish.Leave);
        game.RunFor(1);
        Assert.False(view.Dot.Active);

        // These films are counted while the view is closed, so the dot has to tell of them.
        for (var i = 0; i < box.FilmsNeeded; i++)
            box.CountFilm();
        game.RunFor(1);
        Assert.True(view.Dot.Active);

        box.TakeBigReward();
        game.RunFor(1);
        Assert.False(view.Dot.Active);
    }
}
