/*
 * Plays out what becomes of a player whose match broke off: what he is paid back, whether he is
 * led into the place again, and what he still carries when he returns. Two tests write a
 * SavedSession by hand, add a LastMultiplayerSession and let the game run, so that the save is met
 * as at a start. Those about coins and ore open a solo match through OpenMarket, where despawning
 * and spawning the character on the same runner stands for leaving and coming back.
 */
using Sessions;
using Torvik.Content.Economy;
using Torvik.Hero;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches.Tests;

public sealed class LastSessionTests
{
    /// <summary>The program was killed, and the match with its bot was part of it, so there is no way back.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(null)]
    public void AMatchWithABotThatIsLostGivesBackWhatItWasEnteredWith(int? price)
    {
        using var game = new TestGame();
        var mode = MatchModes.ClosingTime;
        Currencies.Tickets.Value = 2;
        // The free join is used up first, so that CanJoinForFree can only be true at the end if it
        // was given back.
        mode.IsFreeJoinUsed!.Use();
        new SavedSession { ConfigID = mode.Id, Price = price }.Save();
        game.Add(new LastMultiplayerSession());
        game.Step();
        // With a price of 1 the 2 tickets become 3 and the free join stays used. With null they
        // stay 2 and the free join is back.
        Assert.Equal((2 + (price ?? 0), price is null), (Currencies.Tickets.Value, mode.CanJoinForFree));
        // A save that stayed could be paid back again at the next start.
        Assert.False(SavedSession.TryLoading(out _));
    }

    [Fact]
    public void APlayerWhoHasClosedTheProgramOnTheWayToARematchStaysInTownAtTheNextStart()
    {
        using var game = new TestGame();
        new SavedSession { ConfigID = MatchModes.ClosingTime.Id, IsFree = false }.Save();
        game.Add(new LastMultiplayerSession());
        game.RunFor(.1f);
        Assert.Null(MultiplayerGame.Instance);
        Assert.False(SavedSession.IsThere);
    }

    /// <summary>
    /// The server may be lost, or the player may lose patience, just when the objects of the place come to life.
    /// </summary>
    [Fact]
    public void APlayerWhoLeavesWhileThePlaceOpensIsNotLedBackIntoIt()
    {
        using var game = new TestGame();
        MatchModes.ClosingTime.Activate();
        game.Game.KeepsFrameRate = true;
        var (scenes, loader, usual) = (game.Game.Scenes, game.Game.Loader, game.Game.Loader.Budget);
        var guide = MultiplayerMapLoader.GetManager();
        // The guide has to outlive the change of scene that it carries out itself.
        scenes.Keep(guide.GameObject);
        var match = NetworkRunner.Join(new InnerLink(new SessionHall()));
        // Not awaited, because the test has to step in while the switch is under way.
        guide.Need<CustomSceneManager>().SwitchScene(match, MatchModes.ClosingTime.SceneIndex).Forget();
        // Changed only after the switch has begun. The last check then shows that breaking off the
        // switch still brings back the usual budget.
        loader.Budget = 0;
        game.WaitFor(() => scenes.Active.Name == ClosingTime.Scene);

        match.Shutdown();
        guide.GameObject.Destroy();
        game.RunFor(.2f);

        Assert.Null(MultiplayerGame.Instance);
        Assert.Equal(usual, loader.Budget);
    }

    /// <summary>The match no longer keeps the player's character, and goes on before he has a new one.</summary>
    [Fact]
    public void APlayerWhoWasAwayForLongStillHasHisTokens()
    {
        using var game = new TestGame();
        var match = OpenMarket(game);
        Enter();
        Begin();
        Currencies.MatchCoins.Value = 69;

        match.Despawn(PlayerFacade.Instance!.Object!);
        // Keeps the save, which Resume needs two lines below.
        LastMultiplayerSession.EndSession(deleteSave: false);
        Assert.True(SavedSession.TryLoading(out var session));
        LastMultiplayerSession.Resume(session);
        // The session goes on before the new character is spawned, so the 69 coins must survive a
        // time without any character.
        Begin();
        Enter();
        Assert.Equal(69, Currencies.MatchCoins.Value);

        static void Begin() => LastMultiplayerSession.Create("3-AB", isReconnectFree: true, price: 1);

        void Enter()
        {
            match.Spawn(MatchPlayers.MatchPlayer, at: new(0, .2f, 0), inputAuthority: match.LocalPlayer);
            game.Step();
        }
    }

    [Fact]
    public void APlayerWhoComesBackStillCarriesHisOreAndTheNextMatchBeginsWithoutIt()
    {
        using var game = new TestGame();
        var match = OpenMarket(game);
        Assert.Equal(0, Enter());
        LastMultiplayerSession.Create("3-AB", isReconnectFree: true, price: 1);
        var rock = game.Game.Scenes.Find<MultiplayerRock>()!;
        rock.SetDigger(PlayerFacade.Instance!.GameObject);
        // A tenth of the blow comes off as ore, so 60 gives the 6 pieces awaited below. They need
        // time to reach the backpack.
        rock.Hit(60);
        game.WaitFor(static () => PlayerFacade.Instance!.Backpack.Count == 6, limit: 5);

        Leave();
        Assert.Equal(6, Enter());
        // Only the end of the session empties the backpack: the return before it finds 6 pieces,
        // the one after it 0.
        LastMultiplayerSession.EndSession(deleteSave: true);
        Leave();
        Assert.Equal(0, Enter());

        int Enter()
        {
            match.Spawn(MatchPlayers.MatchPlayer, at: new(0, .2f, 0), inputAuthority: match.LocalPlayer);
            game.RunFor(1);
            return PlayerFacade.Instance!.Backpack.Count;
        }

        void Leave()
        {
            match.Despawn(PlayerFacade.Instance!.Object!);
            game.Step();
        }
    }

    /// <summary>Opens a match of Closing Time that nobody has entered yet.</summary>
    private static NetworkRunner OpenMarket(TestGame game)
    {
        MatchModes.ClosingTime.Activate();
        game.Game.Scenes.Load(ClosingTime.Scene);
        // Switched off before the first step, as the tests spawn the character themselves.
        game.Game.Scenes.Find<MultiplayerMapLoader>()!.Enabled = false;
        var match = NetworkRunner.StartSolo();
        match.RegisterScene(game.Game.Scenes.Active);
        return match;
    }
}
