using Torvik.Content.Economy;
using Torvik.Content.MatchPlay.Tests;
using Torvik.Content.Multiplayer.Tests;
using Torvik.Content.Town;
using Torvik.Hero;
using Torvik.Multiplayer;
using Velmora;

namespace Torvik.Content.Matches.Tests;

/// <summary>The way into matches and home again, in whole games.</summary>
public sealed class NightShiftTests : IDisposable
{
    private const int Tickets = 3;

    private MatchHall _hall = new();
    private readonly List<MatchGame> _games = [];
    private int _patienceForMore;

    private static string Place => Game.Current.Scenes.Active.Name;

    public void Dispose()
    {
        _games.ForEach(static game => game.Dispose());
        _hall.Dispose();
    }

    /// <summary>Three begin as soon as they are there, two when nobody else comes.</summary>
    [Theory]
    [InlineData(3, 600)]
    [InlineData(2, 1)]
    public void WhoeverMeetsPaysOnceAMatchPlaysAgainAndComesHomeWhenTheServerIsLost(int players, int patienceForMore)
    {
        _patienceForMore = patienceForMore;
        MatchGame[] games = [.. Enumerable.Range(0, players).Select(_ => Open())];
        foreach (var game in games)
            game.Do(Join);
        WaitForMatch(games);
        foreach (var game in games)
        {
            game.Do(MultiplayerMapLoader.TryPaying);
            Assert.Equal(Tickets - 1, game.Ask(static () => Currencies.Tickets.Value));
        }

        var before = games[0].Ask(static () => NetworkRunner.Current!.Session.Name);
        foreach (var game in games)
            game.Do(static () => MultiplayerMapLoader.Rematch(NetworkRunner.Current!));
        foreach (var game in games)
            game.WaitFor(static () => Place == MainScene.Key, "it is in town");
        WaitForMatch(games);
        foreach (var game in games)
        {
            Assert.Equal(Tickets - 2, game.Ask(static () => Currencies.Tickets.Value));
            Assert.NotEqual(before, game.Ask(static () => NetworkRunner.Current!.Session.Name));
        }

        _hall.Dispose();
        foreach (var game in games)
            game.WaitFor(static () => Place == MainScene.Key, "nobody stays in an empty place");
    }

    [Fact]
    public void AMatchGoesOnWhenItsServerIsLost()
    {
        MatchGame[] games = [Open(), Open()];
        foreach (var game in games)
            game.Do(Join);
        WaitForMatch(games);
        games[1]
            .Do(static () =>
            {
                PlayerFacade.Instance!.Health.Add(-37);
                PlayerFacade.Instance.BackpackUpgrade.SetLevel(3);
            });
        foreach (var game in games)
            game.WaitFor(static () => PlayerFacade.All.Any(static one => !one.Health.IsFull), "all know who is hurt");
        var before = games.Select(static game => game.Ask(Describe)).ToArray();

        var lost = games.ToDictionary(static game => game, static game => game.Ask(static () => NetworkRunner.Current));
        var port = _hall.Port;
        _hall.Dispose();
        _hall = new MatchHall(port);
        foreach (var game in games)
            game.WaitFor(() => NetworkRunner.Current is { } runner && runner != lost[game], "it is in a match again");
        WaitForMatch(games);

        Assert.Equal(before, games.Select(static game => game.Ask(Describe)));
        Assert.Equal(Tickets - 1, games[0].Ask(static () => Currencies.Tickets.Value));
    }

    /// <summary>Which match it is, and how its player is.</summary>
    private static (int Number, PlayerRef Me, int Health, int Pack) Describe() =>
        (
            NetworkMapGameFlow.Instance!.Number,
            NetworkRunner.Current!.LocalPlayer,
            PlayerFacade.Instance!.Health.CurrentValue,
            PlayerFacade.Instance.BackpackUpgrade.Level
        );

    [Fact]
    public void WhoeverGoesBeforeTheMatchBeginsHasPaidNothing()
    {
        var game = Open();
        var place = game.Ask(static () => Place);
        game.Do(Join);
        game.WaitFor(
            static () => MultiplayerGame.Status == MultiplayerGame.ConnectionStatus.WaitingForPlayers,
            "it waits"
        );
        game.Do(static () => ConnectingWindow.Instance!.Page.Wish(true));
        game.WaitFor(static () => MultiplayerGame.Instance is null, "it has left");
        Assert.Equal((place, Tickets), game.Ask(static () => (Place, Currencies.Tickets.Value)));
    }

    private static void Join()
    {
        MatchModes.ClosingTime.Activate();
        MultiplayerMapLoader.Load(isFree: false);
    }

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

    private MatchGame Open()
    {
        var game = new MatchGame(_ =>
        {
            MatchServer.Address = $"127.0.0.1:{_hall.Port}";
            RemoteConfig.Config = new RemoteTexts(
                new Dictionary<string, string> { ["match_patience_for_more"] = $"{_patienceForMore}" }
            );
            Currencies.Tickets.Value = Tickets;
        });
        _games.Add(game);
        return game;
    }
}
