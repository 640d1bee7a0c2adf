/*
 * Runs several whole games against a match server on this machine and checks how players meet,
 * pay, play again, lose the line and come home. Open starts a game that points to the server, or
 * to a BadNetwork in front of it, Join sends it into a match, and WaitForMatch holds until its
 * players are together and the match runs. Statics such as Currencies and NetworkRunner.Current
 * differ from game to game, so they are reached through Do, Ask and WaitFor. A test sets the
 * patience fields before it calls Open, which writes them into the game's config.
 */
using System.Collections.Concurrent;
using System.Net;
using Sessions;
using Torvik.Analytics;
using Torvik.Boot;
using Torvik.Content.Economy;
using Torvik.Content.Monetization.Tests;
using Torvik.Content.Town;
using Torvik.Hero;
using Torvik.Monetization;
using Torvik.Multiplayer;
using Torvik.Quests;
using Torvik.Shop;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Matches.Tests;

/// <summary>Tests the way into matches and home again, in whole games.</summary>
public sealed class NightShiftTests : IDisposable
{
    /// <summary>
    /// What each opened game starts with. The checks count from here: one paid match leaves 2, a
    /// second one 1.
    /// </summary>
    private const int Tickets = 3;

    /// <summary>
    /// Not readonly, because a test may close the server and put a new one in its place on the same
    /// port.
    /// </summary>
    private MatchHall _hall = new();
    private readonly List<MatchGame> _games = [];
    /// <summary>
    /// How long a player waits for others at all. Open reads it while it sets a game up, so a later
    /// change doesn't reach games that are open already.
    /// </summary>
    private int _patience = 20;
    /// <summary>
    /// How long two who have met go on waiting for a third. Zero lets them begin without one.
    /// </summary>
    private int _patienceForMore;

    /// <summary>
    /// Gives the scene of whichever game runs the code, so it belongs inside Do, Ask or WaitFor.
    /// </summary>
    private static string Place => Game.Current.Scenes.Active.Name;

    /// <summary>
    /// Some tests have closed the server or a game themselves by now, so both must bear being
    /// disposed twice.
    /// </summary>
    public void Dispose()
    {
        _games.ForEach(static game => game.Dispose());
        _hall.Dispose();
    }

    /// <summary>
    /// Three players begin as soon as all are there, two when nobody else comes. Later they wait only for each other.
    /// </summary>
    [Theory]
    [InlineData(3, 600)]
    [InlineData(2, 4)]
    public void PlayersWhoMeetPayOnceAMatchPlayAgainAndComeHomeWhenTheServerIsLost(int players, int patienceForMore)
    {
        // With three players the patience of 600 is far too long to run out, so only their being
        // complete can start the match. With two, the match starts when the patience of 4 is used
        // up.
        _patienceForMore = patienceForMore;
        MatchGame[] games = [.. Enumerable.Range(0, players).Select(_ => Open())];
        var haste = new ConcurrentBag<MatchNews>();
        foreach (var game in games)
        {
            game.Do(Join);
            // Collects the news shown while the shared state of the match is there already but
            // this player has no entry in it.
            game.Do(() =>
                ConnectingWindow.Instance!.Page.Follow(lobby =>
                {
                    if (
                        GameStateController.Current is { } course
                        && !course.Players.ContainsKey(NetworkRunner.Current!.LocalPlayer)
                    )
                        haste.Add(lobby.News);
                })
            );
        }
        WaitForMatch(games);
        // No player is told that he waits for the others before his own place stands.
        Assert.DoesNotContain(MatchNews.Waiting, haste);
        foreach (var game in games)
        {
            // Paying is tried once more on purpose: the ticket went when the match began, and a
            // second one must not follow.
            game.Do(MultiplayerMapLoader.TryPaying);
            Assert.Equal(Tickets - 1, game.Ask(static () => Currencies.Tickets.Value));
        }

        var before = games[0].Ask(static () => NetworkRunner.Current!.Session.Name);
        // Filled by games that run side by side, hence the concurrent bag. It must end up with
        // exactly one true for each game, so a window that opens twice or without the loading page
        // before it is noticed.
        var covers = new ConcurrentBag<bool>();
        var stays = new ConcurrentBag<Task>();
        foreach (var game in games)
            game.Do(() =>
            {
                MultiplayerGameConfig.Active!.Window.StartShow += () =>
                    covers.Add(LoadingPage.Instance!.UIAnimation.IsShowed);
                // A gift that comes due now has to lie waiting through the town and the second
                // match, which is checked further down.
                OfferItemObtainer.Add(new([], new RewardGiver.Villager("pomfrey", "season_left"), "free"));
                ((EditorRemoteConfig)RemoteConfig.Config)["match_patience_for_more"] = "120";
                // The patience for more has just been raised to 120, so two players would sit it
                // out here if the rematch still hoped for a third.
                MultiplayerMapLoader.Rematch(NetworkRunner.Current!, players);
                stays.Add(Frames.Until(static () => !MultiplayerGame.IsUnderWay));
            });
        // The town has to be seen first. Otherwise the wait for the match could be satisfied by
        // the old one, which is still running.
        foreach (var game in games)
            game.WaitFor(static () => Place == MainScene.Key, "it is in town");
        WaitForMatch(games);
        // No player has seen the town between the two matches.
        Assert.Equal(Enumerable.Repeat(true, players), covers);
        // Progress from the cloud also waits until the players stay in town.
        Assert.DoesNotContain(stays, static one => one.IsCompleted);
        foreach (var game in games)
        {
            Assert.True(game.Ask(static () => OfferItemObtainer.IsBusy), "Gifts wait until he stays in town.");
            Assert.Equal(Tickets - 2, game.Ask(static () => Currencies.Tickets.Value));
            var now = game.Ask(static () => NetworkRunner.Current!.Session.Name);
            Assert.NotEqual(before, now);
            // A player who is lost now comes back to this match, not to another one.
            Assert.Equal((now, true), game.Ask(WayBack));
        }

        // With the server gone for good, the games can't find their match again and have to go
        // home.
        _hall.Dispose();
        foreach (var game in games)
        {
            game.WaitFor(static () => Place == MainScene.Key, "nobody stays in an empty place");
            // Only the second match was entered from the town.
            Assert.Equal(1, game.Ask(static () => StatisticCounter.Instance!.Statistics.ArenaVisits));
            Assert.Equal("hub", game.Ask(static () => GameEvents.CurrentAreaType));
        }
    }

    [Fact]
    public void NobodyWaitsForAFriendWhoHasVotedForAnotherMatchAndIsGone()
    {
        // The two who stay mustn't begin merely because their patience has run out, so it is made
        // very long.
        _patienceForMore = 600;
        MatchGame[] games = [Open(), Open(), Open()];
        foreach (var game in games)
            game.Do(Join);
        WaitForMatch(games);
        foreach (var game in games)
            game.Do(static () => NetworkMapGameFlow.Instance!.EndGame(new(0)));
        foreach (var game in games)
            game.WaitFor(static () => NetworkMapGameFlow.Instance is { IsOver: true }, "it is over");
        games[0].Do(static () => NetworkMapGameFlow.Instance!.Rematch());
        // The others must have heard of the vote before the voter leaves, or there would be no
        // wish to forget.
        foreach (var game in games[1..])
            game.WaitFor(static () => NetworkMapGameFlow.Instance!.PlayersReady == 1, "it has heard of his wish");
        games[0].Do(static () => NetworkRunner.Current!.Shutdown());
        // Voting before the loss is known would test another case, in which the vote of the lost
        // player still stands.
        foreach (var game in games[1..])
            game.WaitFor(
                static () => GameStateController.Current!.Players.Values.All(static one => !one.WantsAgain),
                "it knows that he is gone"
            );
        foreach (var game in games[1..])
            game.Do(static () => NetworkMapGameFlow.Instance!.Rematch());
        foreach (var game in games[1..])
            game.WaitFor(static () => Place == MainScene.Key, "it is in town");
        WaitForMatch(games[1..]);
    }

    /// <summary>
    /// The server's name often leads nowhere from within its own house: routers don't let the house in from outside.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AMatchGoesOnWhenItsServerIsLost(bool isMissedByName)
    {
        MatchGame[] games = [Open(), Open()];
        // The first game gets a name that can't be resolved. The port has to be set by itself
        // then, because Open had written it into the address.
        if (isMissedByName)
            games[0]
                .Do(() =>
                {
                    MatchServer.Address = "nowhere.invalid";
                    MatchServer.Port = _hall.Port;
                });
        foreach (var game in games)
            game.Do(Join);
        WaitForMatch(games);
        // Gives the player a state unlike that of a newcomer, so that a return with fresh values
        // would be noticed.
        games[1]
            .Do(static () =>
            {
                PlayerFacade.Instance!.Health.Add(-37);
                PlayerFacade.Instance.BackpackUpgrade.SetLevel(3);
            });
        // Each game must know of the wound before the server is lost, so that the comparison
        // doesn't hang on news still under way.
        foreach (var game in games)
            game.WaitFor(static () => PlayerFacade.All.Any(static one => !one.Health.IsFull), "all know who is hurt");
        var before = games.Select(static game => game.Ask(Describe)).ToArray();

        // The old runners are kept because a game may still hold its own for a while after the
        // loss. Only a different one proves that it has come back.
        var lost = games.ToDictionary(static game => game, static game => game.Ask(static () => NetworkRunner.Current));
        // The port is read before the server closes, as the new one must listen where the games
        // look for it.
        var port = _hall.Port;
        _hall.Dispose();
        _hall = new MatchHall(port);
        foreach (var game in games)
            game.WaitFor(() => NetworkRunner.Current is { } runner && runner != lost[game], "it is in a match again");
        WaitForMatch(games);

        // Number, player, health and backpack must all be as before. A new match, or a new place
        // in the old one, would show here.
        Assert.Equal(before, games.Select(static game => game.Ask(Describe)));
        Assert.Equal(Tickets - 1, games[0].Ask(static () => Currencies.Tickets.Value));
    }

    [Fact]
    public void APlayerWhoHasMissedTheNamedServerFindsHisMatchAgainAfterARestart()
    {
        using var network = new BadNetwork(_hall.Port);
        MatchGame[] games = [Open(), Open()];
        games[1].Do(() => (MatchServer.Address, MatchServer.Port) = ("nowhere.invalid", network.Port));
        foreach (var game in games)
            game.Do(Join);
        WaitForMatch(games);
        // The file is copied below, so what is still in memory has to be written out first.
        games[1].Do(static () => Preferences.Save());
        var progress = File.ReadAllBytes(games[1].Ask(FindProgress));
        // The line is cut before the game closes, so no farewell reaches the server and the player
        // counts as lost rather than as gone.
        network.IsCut = true;
        games[1].Dispose();

        using var again = new MatchGame(_ =>
        {
            // The saved progress must lie in the new game's folder before the way back is added,
            // which looks there for the last session.
            File.WriteAllBytes(FindProgress(), progress);
            (MatchServer.Address, MatchServer.Port) = ("nowhere.invalid", _hall.Port);
            Game.Current.Scenes.Active.Add(new GameObject("Way back") { new LastMultiplayerSession() });
        });
        WaitForMatch([games[0], again]);

        // The folder belongs to the game that runs this, so the same function finds the old file
        // under Ask and the new one during setup.
        static string FindProgress() => Path.Combine(Application.Folders.Persistent, "preferences");
    }

    /// <summary>Meanwhile only another server answers, for example one that the player has started himself.</summary>
    [Fact]
    public void WhoseLineWasDeadComesBackToTheOthersAndBeginsNoMatchBesideThem()
    {
        using var network = new BadNetwork(_hall.Port);
        using var other = new MatchHall();
        MatchGame[] games = [Open(), Open()];
        // The first game reaches the server directly, the second through the line that can be cut.
        // Neither has an address, so the port alone leads them.
        foreach (var (game, port) in games.Zip([_hall.Port, network.Port]))
            game.Do(() =>
            {
                (MatchServer.Address, MatchServer.Port) = ("", port);
                Join();
            });
        WaitForMatch(games);

        network.IsCut = true;
        // From now on the second game can reach only the other server.
        games[1].Do(() => MatchServer.Port = other.Port);
        games[1]
            .WaitFor(static () => MultiplayerGame.Status == MultiplayerGame.ConnectionStatus.Connecting, "he looks");
        var start = games[1].Ask(static () => Time.RealNow);
        // Two seconds of real time give him the chance to do the wrong thing. Without them the
        // empty notes below would say little.
        games[1].WaitFor(() => Time.RealNow > start + 2, "he has asked for a while");
        Assert.Empty(other.Notes);

        network.IsCut = false;
        games[1].Do(() => MatchServer.Port = network.Port);
        WaitForMatch(games);
    }

    /// <summary>Describes the match and the state of its player.</summary>
    private static (int Number, PlayerRef Me, int Health, int Pack) Describe() =>
        (
            NetworkMapGameFlow.Instance!.Number,
            NetworkRunner.Current!.LocalPlayer,
            PlayerFacade.Instance!.Health.CurrentValue,
            PlayerFacade.Instance.BackpackUpgrade.Level
        );

    [Fact]
    public void APlayerWhoGoesBeforeTheMatchBeginsHasPaidNothingAndFindsTheTownAsItWas()
    {
        var game = Open();
        // Takes the place of the advertising kit and tells whether a banner stands.
        var cinema = new Cinema();
        // The conditions for advertisements are emptied, so that only the way into the match can
        // take the banner away.
        game.Do(() =>
        {
            (AdsConfig.Instance.ShowAdConditions, AdsConfig.Instance.AdsSDK) = ([], cinema);
            AdsConfig.Instance.InterruptConditions = [];
            Game.Current.Scenes.Active.Add(
                new GameObject { new UiAnimStateMachine { InitState = ScreenStates.Gameplay } }
            );
            Game.Current.Scenes.Active.Add(AdLayer.Banner());
        });
        game.WaitFor(() => cinema.HasBanner, "a banner stands");
        var place = game.Ask(static () => Place);
        game.Do(Join);
        game.WaitFor(
            static () => MultiplayerGame.Status == MultiplayerGame.ConnectionStatus.WaitingForPlayers,
            "it waits"
        );
        Assert.False(cinema.HasBanner);
        // Wishing true in the connecting window asks to leave.
        game.Do(static () => ConnectingWindow.Instance!.Page.Wish(true));
        game.WaitFor(static () => MultiplayerGame.Instance is null, "it has left");
        // Waiting alone costs nothing: the scene is the one from before and all 3 tickets are
        // there.
        Assert.Equal((place, Tickets), game.Ask(static () => (Place, Currencies.Tickets.Value)));
        game.WaitFor(() => cinema.HasBanner, "the banner is back");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APlayerWhoIsLeftAloneBeforeTheMatchBeginsPlaysWithAStandIn(bool isRematch)
    {
        MatchGame[] games = [Open(), Open()];
        foreach (var game in games)
            game.Do(Join);
        if (isRematch)
        {
            WaitForMatch(games);
            foreach (var game in games)
                game.Do(static () => MultiplayerMapLoader.Rematch(NetworkRunner.Current!, players: 2));
            foreach (var game in games)
                game.WaitFor(static () => Place == MainScene.Key, "it is in town");
        }
        // He leaves when the start is already decided, so the other can't simply go back to
        // waiting and needs somebody to play with.
        games[1]
            .WaitFor(
                static () => MultiplayerGame.Status == MultiplayerGame.ConnectionStatus.Starting,
                "the place is about to open"
            );
        games[1].Do(static () => ConnectingWindow.Instance!.Page.Wish(true));
        games[0].WaitFor(static () => Game.Current.Scenes.Find<Bot>() is not null, "somebody else has come");
    }

    [Fact]
    public void APlayerWhoWaitsForAPlaceThatLoadsForEverCanLeave()
    {
        MatchGame[] games = [Open(), Open()];
        // Only the first game loads this slowly, with a delay of 3600. It joins first and leads,
        // so the second one has to wait for it.
        games[0].Do(static () => Game.Current.Loader.Troubles[ClosingTime.Scene] = new LoadTrouble(Delay: 3600));
        games[0].Do(Join);
        games[0]
            .WaitFor(
                static () => MultiplayerGame.Status == MultiplayerGame.ConnectionStatus.WaitingForPlayers,
                "it leads"
            );
        games[1].Do(Join);
        games[1]
            .WaitFor(
                static () => Place == ClosingTime.Scene && ConnectingWindow.Instance!.Page.Shown!.CanLeave,
                "it can leave"
            );
    }

    [Fact]
    public void APlayerWhoIsLostInTheLastMomentOfTheCountdownLeavesNobodyAlone()
    {
        using var network = new BadNetwork(_hall.Port);
        MatchGame[] games = [Open(network.Port), Open()];
        foreach (var game in games)
            game.Do(Join);
        // Nothing is left of the countdown here, but the match isn't running yet. Cutting the line
        // earlier would test an ordinary departure.
        games[0].WaitFor(static () => GameStateController.Current is { StartsIn: 0 }, "it is about to begin");
        network.Dispose();
        games[1].WaitFor(static () => Game.Current.Scenes.Find<Bot>() is not null, "somebody else has come");
    }

    [Fact]
    public void AServerThatIsLostInTheCountdownStartsNoMatchAndTakesNoTicket()
    {
        using var network = new BadNetwork(_hall.Port);
        // Both games go through the same line, so closing it takes the server from both at once.
        MatchGame[] games = [Open(network.Port), Open(network.Port)];
        foreach (var game in games)
            game.Do(Join);
        games[0].WaitFor(static () => GameStateController.Current is { StartsIn: 0 }, "it is about to begin");
        network.Dispose();
        foreach (var game in games)
        {
            game.WaitFor(static () => Place == MainScene.Key, "it is in town");
            // All 3 tickets are there and no session is saved, so a restart wouldn't lead into a
            // match that never began.
            Assert.Equal((Tickets, ("", false)), game.Ask(static () => (Currencies.Tickets.Value, WayBack())));
        }
    }

    /// <summary>He waits for the others in vain, or loses patience earlier, with a server or without one.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void APlayerWhoComesBackAndFindsNobodyHasHisTicketAgain(bool cancels, bool isCut)
    {
        // A player who cancels gets a patience of 600, so that only his wish can end the wait.
        // Otherwise a patience of 1 ends it quickly.
        _patience = cancels ? 600 : 1;
        // The server closes before the game opens. Open still writes its port into the address, so
        // the game asks where nobody answers.
        if (isCut)
            _hall.Dispose();
        var game = Open();
        game.Do(static () =>
        {
            // Leaves the trace of a match that cost one ticket, as if the game had been closed in
            // the middle of it. The server has no players in a session of this name.
            new SavedSession
            {
                SessionName = "7-GONE",
                ConfigID = MatchModes.ClosingTime.Id,
                Price = 1,
            }.Save();
            // The others are playing there already, so no advertisement may hold him up.
            Assert.False(new PeaceCondition().IsMet);
            Game.Current.Scenes.Active.Add(new GameObject("Way back") { new LastMultiplayerSession() });
        });
        if (cancels)
        {
            // Without a server he never gets beyond connecting. With one he is let in and waits
            // for players.
            var status = isCut
                ? MultiplayerGame.ConnectionStatus.Connecting
                : MultiplayerGame.ConnectionStatus.WaitingForPlayers;
            game.WaitFor(() => MultiplayerGame.Status == status, "it waits");
            var start = game.Ask(static () => Time.RealNow);
            game.WaitFor(() => Time.RealNow > start + 1.1, "nobody answers for a while");
            game.Do(static () => ConnectingWindow.Instance!.Page.Wish(true));
        }
        // Open gave him 3 tickets and the saved session was worth 1, so 4 are expected.
        game.WaitFor(static () => Currencies.Tickets.Value == Tickets + 1, "it has its ticket again");
        game.WaitFor(static () => MultiplayerGame.Instance is null, "it stays");
        // The saved session must be gone as well, or each further start could give the ticket back
        // again.
        Assert.Equal(("", false), game.Ask(WayBack));
        Assert.True(game.Ask(static () => new PeaceCondition().IsMet));
    }

    [Fact]
    public void APlayerWhoCantMeetAFriendWithOtherFloorsReadsWhy()
    {
        MatchGame[] games = [Open(), Open()];
        // A different level gives this player other floors than his friend has.
        games[1].Do(static () => Torvik.Analytics.Player.LevelUp(5));
        // The games join one after the other, and each must be waiting before the test goes on, so
        // both are in when the news is read.
        foreach (var game in games)
        {
            game.Do(Join);
            game.WaitFor(
                static () => MultiplayerGame.Status == MultiplayerGame.ConnectionStatus.WaitingForPlayers,
                "it waits"
            );
        }
        games[1]
            .WaitFor(static () => ConnectingWindow.Instance!.Page.Shown!.News == MatchNews.OtherFloors, "it is told");
    }

    [Fact]
    public void APlayerWhoFindsTheNamedServerFullIsToldAndPlaysWithThoseAroundHim()
    {
        // So many links from one address are enough for the server to turn the next one away.
        const int MostOfOneAddress = 16;

        using var network = new MatchHall();
        UdpLink[] others =
        [
            .. Enumerable.Range(0, MostOfOneAddress).Select(_ => new UdpLink(new(IPAddress.Loopback, _hall.Port))),
        ];
        var game = Open();
        // The links don't answer by themselves: each look at the condition also lets them receive,
        // and without that none would get its connection.
        game.WaitFor(
            () =>
            {
                foreach (var other in others)
                    other.Receive(static _ => { });
                return others.All(static other => other.Connection is not null);
            },
            "the server is full"
        );
        game.Do(() =>
        {
            // The address still names the full server together with its port. This port is only
            // for the search nearby, and leads to the second server.
            MatchServer.Port = network.Port;
            Join();
        });
        game.WaitFor(static () => ConnectingWindow.Instance?.Page.Shown?.News == MatchNews.ServerIsFull, "it is told");
        // Being told isn't enough: the second server must have heard from him.
        Assert.NotEmpty(network.Notes);
        foreach (var other in others)
            other.Dispose();
    }

    [Fact]
    public void GamesThatOpenThePlaceItselfMeetHoweverFarTheirPlayersHaveCome()
    {
        MatchGame[] games = [Open(), Open()];
        // The same difference in level keeps players apart when they come through Join. Here the
        // scene is loaded directly, and they must meet all the same.
        games[1].Do(static () => Torvik.Analytics.Player.LevelUp(5));
        foreach (var game in games)
            game.Do(static () => Game.Current.Scenes.Load(ClosingTime.Scene));
        foreach (var game in games)
            game.WaitFor(static () => NetworkRunner.Current?.ActivePlayers.Count == 2, "they have met");
    }

    /// <summary>The match to which the next start leads, and whether it is paid for.</summary>
    private static (string Match, bool IsPaid) WayBack() =>
        SavedSession.TryLoading(out var session) ? (session.SessionName, session.IsFree) : ("", false);

    /// <summary>
    /// The mode has to be active before the loader is called, which isn't told which match is
    /// meant. As the match isn't free, it takes a ticket when it begins.
    /// </summary>
    private static void Join()
    {
        MatchModes.ClosingTime.Activate();
        MultiplayerMapLoader.Load(isFree: false);
    }

    /// <summary>
    /// The number of players must fit exactly, so after somebody has left pass only the games that
    /// remain. A player too many keeps it waiting just like one too few.
    /// </summary>
    private static void WaitForMatch(MatchGame[] games)
    {
        foreach (var game in games)
            game.WaitFor(
                () =>
                    PlayerFacade.All.Count == games.Length
                    && GameStateController.Current is { State: GameStateController.GameState.Running },
                "the match has begun"
            );
    }

    /// <param name="port">The port of the server, or of the network in front of it.</param>
    private MatchGame Open(int? port = null)
    {
        // This runs while the game is being set up, so address, config and tickets are in place
        // before the test's first step.
        var game = new MatchGame(_ =>
        {
            MatchServer.Address = $"127.0.0.1:{port ?? _hall.Port}";
            RemoteConfig.Config = new EditorRemoteConfig(
                new Dictionary<string, string>
                {
                    ["match_patience"] = $"{_patience}",
                    ["match_patience_for_more"] = $"{_patienceForMore}",
                    ["BANNER_FIRST_SESSION"] = "true",
                }
            );
            // Marks the first purse as given, so that no present for newcomers gets into the
            // counts.
            DataSaveManager.Instance.GetProperty("first_purse_given", false).Value = true;
            Currencies.Tickets.Value = Tickets;
        });
        // Entered here so that Dispose closes the game even when the test fails halfway.
        _games.Add(game);
        return game;
    }
}
