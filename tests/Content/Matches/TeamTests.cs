/*
 * Plays matches with one, two or four seats of a `MatchTable` in one process and checks that the
 * games agree, also when a player is lost, leaves or has no rival yet. `Do` and `Ask` work inside
 * the game of one seat and `AskAll` collects one answer per seat, so `PlayerFacade.Instance` means
 * a different player depending on the seat. A test acts, lets time pass by stepping the table or
 * calling `Lose`, and then asks.
 */
using Torvik.Combat;
using Torvik.Content.Economy;
using Torvik.Content.MatchPlay.Tests;
using Torvik.Hero;
using Torvik.Multiplayer;
using Torvik.StandingStill;
using Torvik.Ui;

namespace Torvik.Content.Matches.Tests;

public sealed class TeamTests
{
    /// <summary>
    /// All games know the same sides, and a player who faints among enemies wakes up in his own garden.
    /// </summary>
    [Fact]
    public void PlayersAreSharedOutAndStayWithTheirOwn()
    {
        using var table = new MatchTable(Neighbours.Scene, players: 4, seed: 1, static _ => { });
        for (var i = 0; i < 8 * MatchTable.TicksPerSecond; i++)
            table.Step();

        var seen = table.AskAll(static _ =>
            string.Join(
                ' ',
                PlayerFacade
                    .All.OrderBy(static player => player.Object!.InputAuthority.Number)
                    .Select(static player => player.Need<ITeamMember>().Team)
            )
        );
        // Each string is one game's view of the four teams, with the players sorted by number so
        // that the views can be compared. The sides alternate, so the first and third player are
        // friends.
        Assert.Equal(["0 1 0 1", "0 1 0 1", "0 1 0 1", "0 1 0 1"], seen);
        // Each player sees a little more of the other garden.
        Assert.Equal(
            [-1, 1, -1, 1],
            table.AskAll(static _ => MathF.Sign(((Framing)CameraRig.Main!.Live!.Body!).Screen.X - .5f))
        );
        // Each player reads the names of one friend and two rivals.
        Assert.Equal(
            [2, 1, 2, 1],
            table.AskAll(static game =>
                game.Scenes.FindAll<PlayerNamePlateUIElement>()
                    .Count(static plate => plate.Side.Color == MatchLook.SideOf(1))
            )
        );
        // Each player can tell his own losses from those of the other three.
        Assert.Equal(
            [1, 1, 1, 1],
            table.AskAll(static _ =>
                PlayerFacade.All.Count(static player => player.Need<LegacyHealth>().DamageLook.IsOwn)
            )
        );

        // Each seat kills its own player, so all four have to wake up, and none is helped by a
        // friend who still stands.
        foreach (var seat in table.Seats)
            seat.Do(static _ => PlayerFacade.Instance!.Health.Kill());
        for (var i = 0; i < 5 * MatchTable.TicksPerSecond; i++)
            table.Step();
        // The gardens lie on either side of x = 0: team 0 has to wake up at negative x and team 1
        // at positive x.
        Assert.All(
            table.AskAll(static _ => PlayerFacade.Instance!),
            static player =>
                Assert.Equal(player.Need<ITeamMember>().Team == 0 ? -1 : 1, MathF.Sign(player.Transform.Position.X))
        );
    }

    [Fact]
    public void RivalWhoWasLostInAFightHasHisBarInTheNextOne()
    {
        using var table = new MatchTable(Neighbours.Scene, players: 2, seed: 1);
        // The first fight proves that the bar shows at all, so a failure in the second one points
        // to the loss in between.
        Assert.True(IsBarSeenInFight());
        table.Lose(seat: 1);
        Assert.True(IsBarSeenInFight());

        // Seat 1 moves its own player next to the third place, and seat 0 then looks at the bar of
        // the player who is not its own. `Single` throws unless seat 0 knows exactly one such
        // player, so a body left behind by the loss would fail the test as well.
        bool IsBarSeenInFight()
        {
            Play(seconds: 4);
            table
                .Seats[1]
                .Do(static _ =>
                    PlayerFacade.Instance!.Warp(CaptureSystemFacade.All[2].Transform.Position + Vector3.UnitX * 3)
                );
            Play(seconds: 2);
            return table
                .Seats[0]
                .Ask(static _ =>
                    PlayerFacade
                        .All.Single(static one => !one.IsLocal)
                        .Need<IHealthPresenter>()
                        .GetBar()!
                        .FillImage.GameObject.IsActive
                );
        }

        void Play(int seconds)
        {
            for (var i = 0; i < seconds * MatchTable.TicksPerSecond; i++)
                table.Step();
        }
    }

    [Fact]
    public void APlayerWhoWasLostInTheOtherGardenGoesOnThere()
    {
        using var table = new MatchTable(Neighbours.Scene, players: 2, seed: 1);
        // The spot is worked out in the game of seat 0 and handed to seat 1, because there
        // `PlayerFacade.Instance` is the other player.
        var place = table
            .Seats[0]
            .Ask(static _ => PlayerFacade.Instance!.Transform.Position + PlayerFacade.Instance.Transform.Forward);
        table.Seats[1].Do(_ => PlayerFacade.Instance!.Warp(place));
        for (var i = 0; i < MatchTable.TicksPerSecond; i++)
            table.Step();
        table.Lose(seat: 1);
        Assert.InRange(
            table.Seats[1].Ask(_ => Vectors.FlatDistance(PlayerFacade.Instance!.Transform.Position, place)),
            0,
            2
        );
    }

    [Fact]
    public void APlayerWhoWasLostWhileHeLayThereGetsUpWellThoughHisToolsStrengthenHim()
    {
        using var table = new MatchTable(
            Neighbours.Scene,
            players: 2,
            seed: 1,
            static _ =>
            {
                MatchModes.Neighbours.Activate();
                LastMultiplayerSession.Resume(new SavedSession { WeaponLevel = 3 });
            }
        );
        table.Seats[1].Do(static _ => PlayerFacade.Instance!.Health.Kill());
        // One tick lets the death take effect, and the loss follows at once, before he has had
        // time to wake up.
        table.Step();
        table.Lose(seat: 1);
        // Being alive is not enough: health has to reach the maximum that holds with the saved
        // weapon level.
        Assert.True(table.Seats[1].Ask(static _ => PlayerFacade.Instance!.Health.IsFull));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void APlayerWhoComesBackAfterTheEndHasWonOrLostWithHisSide(int winner)
    {
        using var table = new MatchTable(Neighbours.Scene, players: 2, seed: 1);
        // The end is declared in the game of seat 0, and seat 1 is lost straight afterwards, so he
        // has to find out the result when he is back.
        table.Seats[0].Do(_ => NetworkMapGameFlow.Instance!.EndGame(new(winner)));
        table.Lose(seat: 1, seconds: 70);
        // Seat 0 plays for team 0 and seat 1 for team 1, so the same result reads differently in
        // the two games: with winner 1 the answers are false and true.
        Assert.Equal([winner == 0, winner == 1], table.AskAll(static _ => NetworkMatchInfo.Instance!.IsWin));
    }

    /// <summary>The leading player's game decides over both stoves, and the other game has to take that over.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, false)]
    [InlineData(0, true)]
    [InlineData(1, true)]
    public void TheStoveOfAHouseToWhichNobodyComesBackGoesOut(int leaver, bool givesUp)
    {
        using var table = new MatchTable(Neighbours.Scene, players: 2, seed: 1);
        Play(seconds: 2);
        var stayer = table.Seats[1 - leaver];
        var team = stayer.Ask(static _ => TeamManager.Instance.LocalPlayerTeam);
        table
            .Seats[leaver]
            .Do(_ =>
            {
                // Shutting the runner down breaks the match off without a word, while the other
                // way goes through the exit question and its Yes button, as a player would who
                // gives up.
                if (!givesUp)
                {
                    NetworkRunner.Current!.Shutdown();
                    return;
                }
                MatchExit.Ask();
                GenericPopup.Instance!.YesButton.Clicked.Raise();
            });

        if (!givesUp)
        {
            // A player who merely vanished may still come back, so his stove has to be untouched
            // after 40 seconds. It then has to go out within the next 75, that is by second 115.
            // For one who gave up there is no such wait, and 30 seconds must do.
            Play(seconds: 40);
            Assert.True(stayer.Ask(_ => Stove(1 - team).IsFull));
        }
        Play(seconds: givesUp ? 30 : 75);
        Assert.Equal(team, stayer.Ask(static _ => NetworkMapGameFlow.Instance!.WinnerTeam));
        // The stayer's own stove must not suffer along with the other: it has to keep at least
        // half its health.
        Assert.InRange(stayer.Ask(_ => Stove(team).Percent), .5f, 1);

        static IHealth Stove(int team) => NexusManager.Instance!.GetNexusByTeam(team)!.Health;

        void Play(int seconds)
        {
            for (var i = 0; i < seconds * MatchTable.TicksPerSecond; i++)
                table.Step();
        }
    }

    [Fact]
    public void APlayerWhoHasOrderedAClerkFromALostGameCanOrderHimAgain()
    {
        using var table = new MatchTable(Neighbours.Scene, players: 2, seed: 1);
        Play(seconds: 1);
        table
            .Seats[1]
            .Do(static game =>
            {
                Currencies.MatchCoins.Value = TempWages.TrowelOffer.Price;
                var team = TeamManager.Instance.LocalPlayerTeam;
                var agency = game
                    .Scenes.FindAll<MinionSpawnShop>()
                    .Find(shop => shop.GetInChildren<ITeamMember>()!.Team == team)!;
                // Standing in the agency's trigger brings up the offers, which `Offer` needs later
                // on.
                PlayerFacade.Instance!.Warp(agency.GetInChildren<UiTrigger>()!.Transform.Position);
            });
        Play(seconds: 4);
        // No step lies between this shutdown and the click, so the order goes out while seat 1
        // cannot yet have noticed that the other game is gone.
        table.Seats[0].Do(static _ => NetworkRunner.Current!.Shutdown());
        table.Seats[1].Do(static game => Offer(game).Click());
        Assert.False(table.Seats[1].Ask(static game => Offer(game).IsInteractable));

        // In these seconds the unanswered order has to be dropped, or the button would stay locked
        // for good.
        Play(seconds: 3);
        Assert.True(table.Seats[1].Ask(static game => Offer(game).IsInteractable));

        // Looks the button up afresh on each call and throws if no offer is on show, so the player
        // has to be at the agency.
        static Button Offer(Game game) => game.Scenes.FindAll<MinionSpawnItemView>()[0].Need<Button>();

        void Play(int seconds)
        {
            for (var i = 0; i < seconds * MatchTable.TicksPerSecond; i++)
                table.Step();
        }
    }

    [Fact]
    public void APlayerWhoHasOpenedTheStreetAloneWaitsForANeighbour()
    {
        // The single minute played here is twice the 30 seconds in which the stove of a player who
        // gave up goes out, so a side that is merely empty must not be treated like one that was
        // left.
        using var table = new MatchTable(Neighbours.Scene, players: 1, seed: 1);
        for (var i = 0; i < 60 * MatchTable.TicksPerSecond; i++)
            table.Step();

        // The first clerk may be there by now, but no stove has gone out.
        Assert.All(
            table.Seats[0].Ask(static _ => NexusManager.Instance!.Nexuses),
            static stove => Assert.InRange(stove.Health.Percent, .95f, 1)
        );
    }
}
