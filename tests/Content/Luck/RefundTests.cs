/*
 * Plays through payment at a chest and turns of the wheel. One Place overload puts a parcel into a
 * cave with a save key; the other builds a WheelOfFortune from a list of gems and hands back the
 * page, through which a test sends its wishes and reads the turn, the prize and the chances. Film
 * grants its reward at once and counts its showings, so that a free turn can be told from one paid
 * with a film.
 */
using Torvik.Content.Economy;
using Torvik.Luck;
using Torvik.Shop;
using Torvik.StandingStill;
using Torvik.Ui;

namespace Torvik.Content.Luck.Tests;

/// <summary>Chests and the Refund Wheel give what they hold only once, however often the player asks.</summary>
public sealed class RefundTests
{
    /// <summary>
    /// The save key is the same on each call, so a chest placed later in the same game finds what
    /// the earlier one has saved.
    /// </summary>
    private static AdsChest Place(TestGame game) =>
        game.Add(
                new GameObject("Cave")
                {
                    new Velmora.SaveContainerContext { DataKey = "refund_cave" },
                    Chests.Parcel("parcel"),
                }
            )
            .GetInChildren<AdsChest>()!;

    /// <param name="gems">The gems on each wedge. A wedge with none never comes up.</param>
    private static (WheelOfFortune, Page<WheelPage, WheelWish>) Place(TestGame game, Film film, params int[] gems)
    {
        // The page is set when the wheel calls MakeScreen, so it may be read only after the step
        // below.
        Page<WheelPage, WheelWish> page = null!;
        // A ticket's second number is its weight, the amount capped at 5: gems of 0, 10 and 100
        // weigh 0, 5 and 5. So 10 and 100 are equally likely.
        var wheel = game.Add(
            new WheelOfFortune
            {
                DrawTickets = () =>
                    gems.Select(static amount => new WheelOfFortune.Ticket(
                        new CurrencyItem(Currencies.Gems, amount),
                        Math.Min(amount, 5)
                    )),
                MakeScreen = prizes =>
                {
                    var screen = WheelScreen.Build(prizes, out page, out var spinning);
                    return new(screen, page, spinning);
                },
                Film = film,
            }
        );
        game.Step();
        return (wheel, page);
    }

    [Fact]
    public void AChestIsPaidForOnceAndIsGoneFromThenOn()
    {
        using var game = new TestGame();
        var chest = Place(game);
        game.Step();
        chest.Open();
        chest.Pay();
        Assert.Equal(0, Currencies.Gems.Value);

        // The payment above came before there were eggs for it and gave nothing. Now the first Pay
        // takes 2 of 5 eggs and gives 10 gems; the second Pay and the film must change neither
        // number.
        Currencies.NestEggs.Value = 5;
        chest.Pay();
        chest.Pay();
        chest.WatchFilm();
        Assert.Equal((3, 10), (Currencies.NestEggs.Value, Currencies.Gems.Value));
        game.WaitFor(() => !chest.Exists(), 20);

        var next = Place(game);
        game.Step();
        Assert.False(next.Exists());
    }

    [Fact]
    public void TheWheelTurnsTwiceAVisitAndNeverStopsAtOnePrizeTwice()
    {
        using var game = new TestGame();
        for (var visit = 0; visit < 6; visit++)
        {
            var (film, won) = (new Film(), new List<int>());
            var (wheel, page) = Place(game, film, 0, 10, 100);
            // The purse is kept from visit to visit within the one game, so each visit is measured
            // from what it began with.
            var gems = Currencies.Gems.Value;
            ScreenStates.Wheel.ResetToState();
            game.Step();
            for (var pull = 0; pull < 4; pull++)
            {
                // The second wish comes while the wheel is turning already and must not use up a
                // turn.
                page.Wish(new WheelWish.Pull());
                page.Wish(new WheelWish.Pull());
                game.RunFor(6);
                won.Add(page.Shown!.Won!.Value);
                // Wedge 0 can't win, so the first prize is wedge 1 or 2, and 3 minus it is the
                // other one. The won wedge falls to a chance of 0 and the other rises to 100.
                if (pull == 0)
                    Assert.Equal((0, 100), (page.Shown.Prizes[won[0]].Chance, page.Shown.Prizes[3 - won[0]].Chance));
            }
            Assert.Equal(gems + 110, Currencies.Gems.Value);
            Assert.Equal(1, film.Count);
            Assert.Equal(WheelTurn.Over, page.Shown!.Turn);
            // Pulls three and four turn nothing and read the last prize again, hence Distinct.
            Assert.Equal([1, 2], won.Distinct().Order());
            wheel.GameObject.Destroy();
        }
    }

    [Fact]
    public void AWheelWithoutALeverTurnsForAPlayerWhoStopsAtIt()
    {
        using var game = new TestGame();
        var (wheel, page) = Place(game, new Film(), 10, 100);
        var place = new UiTrigger { State = ScreenStates.Wheel };
        wheel.GameObject.Add(new GameObject("Place") { new SphereCollider(), place });
        wheel.GameObject.Add(new WheelOfFortuneRunner());
        for (var stop = 0; stop < 2; stop++)
        {
            place.OnSelected.Raise();
            ScreenStates.Wheel.ResetToState();
            game.RunFor(6);
            // The second stop finds the free turn used and must not start a film, so one prize is
            // paid in all, 10 or 100 but not 110.
            Assert.Equal(WheelTurn.Video, page.Shown!.Turn);
        }
        Assert.True(Currencies.Gems.Value is 10 or 100);
    }

    [Fact]
    public void NobodyPullsOnceNothingIsLeft()
    {
        using var game = new TestGame();
        ScreenStates.Wheel.ResetToState();
        var (_, page) = Place(game, new Film(), 0, 10);
        page.Wish(new WheelWish.Pull());
        game.RunFor(6);
        Assert.Equal((WheelTurn.Over, 10), (page.Shown!.Turn, Currencies.Gems.Value));

        (_, page) = Place(game, new Film(), 0);
        // With no gems on its only wedge the wheel is over before anybody pulls.
        Assert.Equal(WheelTurn.Over, page.Shown!.Turn);
    }

    [Fact]
    public void WhoLeavesWhileTheWheelTurnsHasHisPrize()
    {
        using var game = new TestGame();
        ScreenStates.Wheel.ResetToState();
        var (wheel, page) = Place(game, new Film(), 10);
        page.Wish(new WheelWish.Pull());
        game.RunFor(1);
        wheel.GameObject.Destroy();
        game.RunFor(1);
        Assert.Equal(10, Currencies.Gems.Value);
    }

    [Fact]
    public void TheImpatientSeeWhereTheWheelStops()
    {
        using var game = new TestGame();
        var film = new Film();
        var (_, page) = Place(game, film, 0, 10, 100);
        ScreenStates.Gameplay.ResetToState();
        ScreenStates.Wheel.ChangeAndRegister();
        game.RunFor(1);

        while (page.Shown!.Won is null)
        {
            InputState.Current.Press(Key.Enter);
            game.Step();
            InputState.Current.Release(Key.Enter);
            game.RunFor(.3f);
        }
        Assert.Equal(ScreenStates.Wheel, UiAnimStateMachine.CurrentState);
        Assert.Equal((WheelTurn.Video, 0), (page.Shown.Turn, film.Count));
    }

    [Fact]
    public void TheLeverInThePictureTakesTheFreeTurnOnly()
    {
        using var game = new TestGame();
        var film = new Film();
        var (wheel, page) = Place(game, film, 0, 10, 100);
        ScreenStates.Wheel.ResetToState();
        game.RunFor(1);

        var lever = wheel.GetInChildren<SpinningWheel>()!.Lever;
        for (var pull = 0; pull < 2; pull++)
        {
            InputState.Current.MoveMouse(lever.Rect.Middle);
            game.Step();
            InputState.Current.Press(MouseButton.Left);
            game.Step();
            InputState.Current.Release(MouseButton.Left);
            game.RunFor(6);
            // The second click meets a wheel that has only a film turn left, and the lever must
            // not ask for that.
            Assert.Equal((WheelTurn.Video, 0), (page.Shown!.Turn, film.Count));
        }
    }

    private sealed class Film : IRewardedAd
    {
        public int Count { get; private set; }
        public bool IsAvailable => true;
        public bool IsFree => false;

        public void Show(Action? displayed, Action success, Action failed)
        {
            Count++;
            // Success is reported before Show returns; displayed and failed are not called.
            success();
        }
    }
}
