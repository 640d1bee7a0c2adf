/*
 * Plays ButtonFocus through simulated keys, pad, stick and mouse, and checks which button ends up
 * chosen or clicked. Tests build screens with AddScreen, whose buttons come from MakeButton and
 * write their names to _clicked, so that list shows both what was clicked and in which order.
 * Press spends one step with the key down and one with it up, while RunFor lets time pass; the
 * pauses between the two decide many results, since a hasty press is treated differently from a
 * calm one. Input goes through the shared InputState.Current, so a stick or key stays held until
 * the test lets go of it.
 */
using System.Globalization;
using Torvik.Controls;

namespace Torvik.Ui.Tests;

public sealed class ButtonFocusTests : IDisposable
{
    /// <summary>
    /// xunit creates a new instance of the class for each test case, so game and click list start
    /// fresh every time and Dispose ends just that one game.
    /// </summary>
    private readonly TestGame _game = new();
    private readonly List<string> _clicked = [];

    public void Dispose() => _game.Dispose();

    [Fact]
    public void KeysWalkFromButtonToButtonAndClickTheChosenOne()
    {
        // Positions are offsets from the middle with y pointing up. "close" comes first, so
        // GetInChildren finds it and Escape clicks it.
        var focus = AddScreen(("close", 140f, 150f), ("yes", 100f, -100f), ("no", -100f, -100f));
        focus.BackButton = focus.GetInChildren<Button>();

        // With nothing chosen yet, this Enter only shows the choice. Down then leads to "yes",
        // Right finds nothing further, Left leads to "no" and Up back to "close".
        Press(Key.Enter);
        foreach (
            var key in new[] { Key.Down, Key.Right, Key.Enter, Key.Left, Key.Enter, Key.Up, Key.Enter, Key.Escape }
        )
            Press(key);

        Assert.Equal(["yes", "no", "close", "close"], _clicked);
        Assert.True(focus.Frame.Active);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AHeldCrossOrStickGoesOnAndNoFurtherThanItIsHeld(bool isStick)
    {
        // Forty buttons stand in a column, 50 apart from top to bottom, each named after its
        // index, so that Chosen can read how far the choice has come.
        var focus = AddScreen([.. Enumerable.Range(0, 40).Select(static i => ($"{i}", 0f, 1000 - 50f * i))]);

        // The first push only chooses button 0, and .2 seconds are too short for it to repeat.
        Hold(seconds: .2f);
        Assert.Equal(0, Chosen());
        Hold(seconds: 1);
        Assert.InRange(Chosen(), 4, 8);
        var reached = Chosen();
        // After the release another second must not move the choice any further.
        _game.RunFor(1);
        Assert.Equal(reached, Chosen());

        int Chosen() => int.Parse(focus.Chosen!.GameObject.Name, CultureInfo.InvariantCulture);

        void Hold(float seconds)
        {
            if (isStick)
                InputState.Current.MoveStick(Stick.Left, -Vector2.UnitY);
            else
                InputState.Current.Press(PadButton.Down);
            _game.RunFor(seconds);
            // Both devices are let go whichever was used, and the step after that lets the game
            // see it before the next hold.
            InputState.Current.MoveStick(Stick.Left, default);
            InputState.Current.Release(PadButton.Down);
            _game.Step();
        }
    }

    [Fact]
    public void TabGoesToTheNextAndFromTheLastToTheFirst()
    {
        AddScreen(("yes", 100, -100), ("no", -100, -100));

        // The first Tab chooses "yes", the second "no". After the click the third wraps round to
        // "yes", which gives "no" before "yes".
        foreach (var key in new[] { Key.Tab, Key.Tab, Key.Enter, Key.Tab, Key.Enter })
            Press(key);

        Assert.Equal(["no", "yes"], _clicked);
    }

    [Fact]
    public void TheFirstConfirmationShowsWhatTheNextOnePresses()
    {
        var focus = AddScreen(("sell", 0, 0), ("other", 0, 100));

        Press(Key.Enter);
        Assert.Empty(_clicked);
        Assert.True(focus.Frame.Active);

        Press(Key.Enter);
        Assert.Equal(["sell"], _clicked);
    }

    [Theory]
    [InlineData(false, false, 0, 1)]
    [InlineData(true, false, 1, 2)]
    [InlineData(false, true, 0, 1)]
    [InlineData(true, true, 0, 1)]
    public void WhatStandsReadyIsPressedAtOnceUnlessItNeedsCare(bool isReady, bool isCareful, int first, int second)
    {
        var focus = AddScreen(("start", 0, 0), ("other", 0, 100));
        // A FirstButton stands ready, so one Enter clicks it; without one the first Enter merely
        // shows the choice. A careful screen ignores both quick presses even if a button is ready,
        // and takes the one after a second's pause.
        focus.FirstButton = isReady ? focus.GetInChildren<Button>() : null;
        focus.IsCareful = isCareful;

        Press(Key.Enter);
        if (isCareful)
            Press(Key.Enter);
        Assert.Equal(first, _clicked.Count);
        _game.RunFor(1);
        Press(Key.Enter);
        Assert.Equal(second, _clicked.Count);
    }

    [Fact]
    public void AHastySecondPressIsNotMeantForTheScreenThatTheFirstOneOpened()
    {
        AddScreen(("open", 0, 0), ("other", 0, 100));
        Press(Key.Down);
        Press(Key.Enter);
        // The new screen opens between two presses only a few steps apart. The second may show the
        // frame there but must not click "pay"; after a second it may.
        var next = AddScreen(("pay", 0, 0), ("leave", 0, 100));
        _game.Step();
        Press(Key.Enter);
        Assert.Equal(["open"], _clicked);
        Assert.True(next.Frame.Active);

        _game.RunFor(1);
        Press(Key.Enter);
        Assert.Equal(["open", "pay"], _clicked);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(100, 0)]
    public void AHastySecondPressReachesAButtonThatWasDrawnAnewButNotItsNeighbour(float aside, int presses)
    {
        var focus = AddScreen(("wear", 0, 0));
        var wear = focus.GetInChildren<Button>()!;
        wear.Clicked.Add(() =>
        {
            wear.GameObject.Active = false;
            // Buttons are 80 wide. At 0 the new one covers the old place and gets the second
            // press; at 100 it spans 60 to 140, clear of the old one's -40 to 40, and must wait
            // for the calm press.
            focus.GameObject.Add(MakeButton("next").Size(80, 40).At(At.Center, aside));
        });

        foreach (var key in new[] { Key.Down, Key.Enter, Key.Enter })
            Press(key);
        Assert.Equal(1 + presses, _clicked.Count);

        _game.RunFor(.5f);
        Press(Key.Enter);
        Assert.Equal(2 + presses, _clicked.Count);
    }

    [Fact]
    public void AHastySecondPressIsNotMeantForTheScreenThatTheFirstOneUncovered()
    {
        AddScreen(("upgrade", 0, 0));
        Press(Key.Down);
        var triumph = AddScreen(("go on", 0, 0));
        // Clicking "go on" hides the upper screen, so the very next Enter would meet "upgrade",
        // which was there all along. Half a second later the same key is accepted.
        triumph.GetInChildren<Button>()!.Clicked.Add(() => triumph.GameObject.Active = false);
        _game.RunFor(1);

        Press(Key.Enter);
        Press(Key.Enter);
        Assert.Equal(["go on"], _clicked);

        _game.RunFor(.5f);
        Press(Key.Enter);
        Assert.Equal(["go on", "upgrade"], _clicked);
    }

    [Fact]
    public void APlayerWhoRunsWhenAScreenOpensFindsItsFirstButtonChosen()
    {
        var first = AddScreen(("open", 0, 0));
        Press(Key.Down);
        first.GameObject.Active = false;
        // The stick is already down before the screen opens, as if the player were walking. That
        // old push must not carry the choice from "go on" to "leave", even after a second.
        InputState.Current.MoveStick(Stick.Left, -Vector2.UnitY);
        _game.Step();
        AddScreen(("go on", 0, 0), ("leave", 0, -100));
        _game.RunFor(1);
        Press(Key.Enter);
        Assert.Equal(["go on"], _clicked);

        // Only letting go and pushing anew counts as a choice on this screen.
        InputState.Current.MoveStick(Stick.Left, default);
        _game.Step();
        InputState.Current.MoveStick(Stick.Left, -Vector2.UnitY);
        _game.Step();
        Press(Key.Enter);
        Assert.Equal(["go on", "leave"], _clicked);
    }

    [Fact]
    public void APlayerWithAGamepadSeesWhichButtonIsChosenFirst()
    {
        // The stick moves while no screen is open. That is enough for the next screen to show its
        // first button as chosen without any further input.
        InputState.Current.MoveStick(Stick.Left, Vector2.UnitX);
        _game.Step();

        var screen = AddScreen(("go on", 0, 0), ("leave", 0, -100));
        _game.RunFor(.1f);

        Assert.Equal("go on", screen.Chosen?.GameObject.Name);
    }

    [Fact]
    public void HammeringOnAUsedButtonBuysNothingBesideIt()
    {
        var trade = AddScreen(("sell", 0, 0), ("upgrade", 0, -100));
        var sell = trade.FirstButton = trade.GetInChildren<Button>()!;
        // Once sold, the button stays visible but can't be used, so the choice has to go
        // elsewhere. Ten presses .2 seconds apart must not reach "upgrade".
        sell.Clicked.Add(() => sell.IsInteractable = false);

        for (var i = 0; i < 10; i++)
        {
            Press(Key.Enter);
            _game.RunFor(.2f);
        }
        Assert.Equal(["sell"], _clicked);

        // Of two presses, each after a full second of rest, exactly one buys the upgrade.
        for (var i = 0; i < 2; i++)
        {
            _game.RunFor(1);
            Press(Key.Enter);
        }
        Assert.Equal(["sell", "upgrade"], _clicked);
    }

    [Theory]
    [InlineData(Key.Enter, .1f)]
    [InlineData(Key.Enter, .3f)]
    [InlineData(Key.Enter, .45f)]
    [InlineData(Key.Escape, .3f)]
    public void APlayerWhoStillHammersHasASecondToSeeANewScreen(Key key, float pause)
    {
        AddScreen(("play", 0, 0));
        Hammer(seconds: 1);
        var question = AddScreen(("yes", 0, 0), ("no", 0, 100));
        // Index 1 is "no", so Escape answers "no" where Enter answers "yes".
        question.BackButton = question.GetAllInChildren<Button>()[1];
        // Clicks on "play" are dropped here, so that the list holds only what reaches the
        // question.
        _clicked.Clear();

        Hammer(seconds: 1);
        Assert.Empty(_clicked);

        // The quiet time before the last press is the pause after the last hammered one plus .6,
        // so at least .7 seconds in the shortest case.
        _game.RunFor(.6f);
        Press(key);
        Assert.Equal([key == Key.Enter ? "yes" : "no"], _clicked);

        void Hammer(float seconds)
        {
            // A pause of .45 gives presses at 0, .45 and .9, and each is followed by its whole
            // pause, so the hammering ends a little after the given time.
            for (var time = 0f; time < seconds; time += pause)
            {
                Press(key);
                _game.RunFor(pause);
            }
        }
    }

    [Theory]
    [InlineData("back", .35f, true)]
    [InlineData("back", .15f, false)]
    [InlineData("gift", .35f, true)]
    [InlineData("price", .35f, false)]
    public void CardsThatFlyOverAScreenDontKeepItsWayBackNorItsGifts(string name, float pause, bool isHeard)
    {
        var page = AddScreen(("back", 0, 0), ("gift", 0, 100), ("price", 0, 200));
        var controls = page.GetAllInChildren<Button>();
        page.BackButton = controls[0];
        controls[1].GameObject.Add(new ChosenFirst { IsGift = true });
        _game.RunFor(1);
        // The cards fill the whole canvas above the page and vanish when clicked. The first mouse
        // click therefore hits them and the second falls on whatever lies beneath the pointer.
        var cards = new GameObject("Cards")
        {
            new Canvas { Order = 1 },
            MakeButton("cards").Fill(),
        };
        _game.Add(cards);
        cards.GetInChildren<Button>()!.Clicked.Add(() => cards.Active = false);

        var input = InputState.Current;
        input.MoveMouse(controls.First(control => control.GameObject.Name == name).Rect.Middle);
        for (var i = 0; i < 2; i++)
        {
            input.Press(MouseButton.Left);
            _game.Step();
            input.Release(MouseButton.Left);
            _game.RunFor(pause);
        }

        // After .35 seconds the way back and a gift are heard but a price isn't, and after .15 not
        // even the way back is.
        Assert.Equal(isHeard ? ["cards", name] : ["cards"], _clicked);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void HammeringThroughAScreenTakesOnlyGiftsFromTheOneBelow(bool isGift)
    {
        AddScreen(("ware", 0, 0)).GetInChildren<Button>()!.GameObject.Add(new ChosenFirst { IsGift = isGift });
        _game.RunFor(1);
        var news = AddScreen(("news", 0, 0));
        news.FirstButton = news.GetInChildren<Button>()!;
        news.FirstButton.Clicked.Add(() => news.GameObject.Active = false);
        _game.RunFor(1);

        for (var i = 0; i < 3; i++)
        {
            Press(Key.Enter);
            _game.RunFor(.4f);
        }

        // A gift isn't removed by its click and may be taken more than once, so only the distinct
        // names are compared.
        Assert.Equal(isGift ? ["news", "ware"] : ["news"], _clicked.Distinct());
    }

    [Fact]
    public void HammeringAnswersNoCarefulQuestion()
    {
        // No FirstButton is set, so the early presses could show a choice; it is the care that
        // must keep the later ones from answering.
        AddScreen(("under 13", 0, 0), ("grown up", 0, 100)).IsCareful = true;
        for (var i = 0; i < 20; i++)
        {
            Press(Key.Enter);
            _game.RunFor(.2f);
            // While the game still loads, it hears the player late.
            if (i % 5 == 0)
                _game.Step(.3f);
        }
        Assert.Empty(_clicked);

        // The last hammered press was followed by .2 seconds, so about .7 seconds of quiet precede
        // this one, and it answers at once.
        _game.RunFor(.5f);
        Press(Key.Enter);
        Assert.Equal(["under 13"], _clicked);
    }

    [Fact]
    public void HammeringEndsAScene()
    {
        var skip = AddScreen(("skip", 0, 0));
        // Careful alone would hold off hammering for good, as the test before shows. With
        // LetsTimeRun set as well, persistent hammering gets through.
        skip.IsCareful = skip.LetsTimeRun = true;
        for (var i = 0; i < 8; i++)
        {
            // Checked before each press, so the first two must click nothing. From the third on a
            // click is allowed, and by the eighth there must have been one.
            Assert.True(i > 2 || _clicked.Count == 0);
            Press(Key.Enter);
            _game.RunFor(.2f);
        }
        Assert.NotEmpty(_clicked);
    }

    [Fact]
    public void APlayerWhoTakesPrizesNeverPaysWithTheSameKey()
    {
        var focus = AddScreen(("pay", 0, 0), ("far prize", 300, 0), ("prize", 0, 50), ("close", 0, 400));
        var controls = focus.GameObject.GetAllInChildren<Button>();
        controls[0].GameObject.Add<ChosenByHand>();
        // The range 1..3 takes indices 1 and 2, the two prizes. Each vanishes when taken, so the
        // choice must move on, and "pay", though near, may not be what it moves to.
        foreach (var prize in controls[1..3])
        {
            prize.GameObject.Add<ChosenFirst>();
            prize.Clicked.Add(() => prize.GameObject.Active = false);
        }

        for (var i = 0; i < 6; i++)
        {
            Press(Key.Enter);
            _game.RunFor(1);
        }

        Assert.Equal(["far prize", "prize"], _clicked[..2]);
        Assert.DoesNotContain("pay", _clicked);

        // An arrow key is a deliberate choice, which is what ChosenByHand asks for, so now Enter
        // does pay.
        Press(Key.Down);
        Press(Key.Enter);
        Assert.Equal("pay", _clicked[^1]);
    }

    [Fact]
    public void HammeringThroughAFilmLeadsOutOfIt()
    {
        var film = AddScreen(("want it", 0, 0), ("close", 0, 100));
        var controls = film.GameObject.GetAllInChildren<Button>();
        controls[0].GameObject.Add<ChosenByHand>();
        (film.IsCareful, film.BackButton, controls[1].GameObject.Active) = (true, controls[1], false);

        for (var i = 0; i < 5; i++)
        {
            Press(Key.Enter);
            _game.RunFor(1);
            // "close" appears only after the third press. Until then "want it" is the sole button
            // and stays unclicked; of the two presses left, exactly one closes.
            controls[1].GameObject.Active = i > 1;
        }

        Assert.Equal(["close"], _clicked);
    }

    [Fact]
    public void TheChoiceStaysWhenTheScreenIsDrawnAnew()
    {
        // "far, anew" lies one unit from "far" and replaces it below. The choice must pass to it
        // by place, although "prize" is marked as ChosenFirst.
        var focus = AddScreen(("prize", 0, 200), ("far", 0, 0), ("far, anew", 0, 1));
        var controls = focus.GameObject.GetAllInChildren<Button>();
        controls[0].GameObject.Add<ChosenFirst>();
        controls[2].GameObject.Active = false;
        Press(Key.Down);
        Press(Key.Down);
        (controls[1].GameObject.Active, controls[2].GameObject.Active) = (false, true);
        _game.Step();

        Press(Key.Enter);
        Assert.Equal(["far, anew"], _clicked);
    }

    [Fact]
    public void WhatIsDrawnAnewAsItIsPressedIsStillChosen()
    {
        var focus = AddScreen(("first", 0, 200), ("countdown", 0, 0));
        Press(Key.Down);
        Press(Key.Down);
        // No step runs between the swap and the press, so the focus first meets the new button in
        // the same step as the Enter key.
        focus.Chosen!.GameObject.Destroy();
        focus.GameObject.Add(MakeButton("countdown, anew").Size(80, 40).At(At.Center));

        Press(Key.Enter);
        Assert.Equal(["countdown, anew"], _clicked);
    }

    [Fact]
    public void WhatLiesStraightAheadComesBeforeWhatLiesRatherAside()
    {
        // "card" spans -10 to 30 in height and overlaps the question's -20 to 20. "tab above" is
        // much nearer but spans 25 to 65, so it isn't level with the question.
        var focus = AddScreen(("question", 0, 0), ("tab above", -20, 45), ("card", -280, 10));

        Press(Key.Down);
        Press(Key.Left);

        Assert.Equal("card", focus.Chosen!.GameObject.Name);
    }

    [Fact]
    public void WhatIsNearAndOnlyALittleAsideIsNotPassedOverForWhatLiesFarAhead()
    {
        // Seen from "grind", the card is 93 up and 145 aside, the slot 450 up and only 5 aside.
        // Nearness must win here over straightness.
        var focus = AddScreen(("grind", 0, -200), ("card put in", -145, -107), ("slot", -5, 250));

        Press(Key.Down);
        Press(Key.Up);

        Assert.Equal("card put in", focus.Chosen!.GameObject.Name);
    }

    [Fact]
    public void AWideButtonIsNotPassedOverForWhatLiesBehindIt()
    {
        var focus = AddScreen(("level", 60, 0), ("next level", 60, -100));
        // The button's middle is 120 to the left of "level", but at 300 wide it spans -210 to 90
        // and so lies under most of it. Its edges must count, not just its middle.
        focus.GameObject.Add(MakeButton("upgrade").Size(300, 40).At(At.Center, -60, -50));

        Press(Key.Down);
        Press(Key.Down);

        Assert.Equal("upgrade", focus.Chosen!.GameObject.Name);
    }

    [Theory]
    [InlineData(-20)]
    [InlineData(-60)]
    public void SidewaysOutOfAListLiesWhatIsBesideIt(float y)
    {
        // At -60 "put on" spans -80 to -40, which misses the card's -20 to 20 but still meets the
        // list's -50 to 50. It must win over "help further off", which is level with the card.
        var focus = AddScreen(("tab above", 60, 70), ("put on", 300, y), ("help further off", 400, 10));
        var card = MakeButton("card").Size(80, 40).At(At.Center);
        var cards = new GameObject("Cards") { card }
            .Size(200, 100)
            .At(At.Top);
        AddList(focus, cards, 200, 100);
        focus.FirstButton = card.Need<Button>();

        Press(Key.Down);
        Press(Key.Right);

        Assert.Equal("put on", focus.Chosen!.GameObject.Name);
    }

    [Fact]
    public void SidewaysIntoAListLiesWhatStandsLevelWithIt()
    {
        // "level" stands within the height of the list, which reaches from -50 to 50, while "tab
        // above" is nearer to it but higher than the list. Any button in the list will do as the
        // result.
        var focus = AddScreen(("level", 300, 30), ("tab above", 220, 110));
        var (list, _) = AddWares(focus, height: 100);
        Press(Key.Down);

        Press(Key.Left);

        Assert.Equal(list, focus.Chosen!.GetInParents<Scroll>());
    }

    [Fact]
    public void DownAListNoShelfIsPassedOver()
    {
        var focus = AddScreen();
        var wares = new GameObject("Wares").Size(400, 300).At(At.Top);
        // "gems" is 40 aside and "coins" straight below "tea", but "gems" comes first on the way
        // down and would be skipped if only the straight line counted.
        foreach (var (name, x, y) in new[] { ("tea", 0f, 120f), ("gems", 40, -20), ("coins", 0, -90) })
            wares.Add(MakeButton(name).Size(80, 40).At(At.Center, x, y));
        AddList(focus, wares, 400, 300);
        focus.FirstButton = wares.GetInChildren<Button>();

        Press(Key.Down);
        Press(Key.Down);

        Assert.Equal("gems", focus.Chosen!.GameObject.Name);
    }

    [Fact]
    public void WhatIsSoldOutLeadsOnToTheSameShelf()
    {
        var focus = AddScreen(("sold out", 0, 0), ("beside it", 300, 0), ("below", 0, -50));
        var controls = focus.GameObject.GetAllInChildren<Button>();
        var shelf = new GameObject("Shelf").Fill();
        focus.GameObject.Add(shelf);
        // Sharing a parent makes these two one shelf. "below" is only 50 away and "beside it" 300,
        // so nearness alone would choose wrongly once the first is gone.
        controls[0].Transform.SetParent(shelf.Transform);
        controls[1].Transform.SetParent(shelf.Transform);
        controls[0].Clicked.Add(() => controls[0].GameObject.Active = false);
        focus.FirstButton = controls[0];

        Press(Key.Enter);
        _game.RunFor(.5f);
        Press(Key.Enter);

        Assert.Equal(["sold out", "beside it"], _clicked);
    }

    [Fact]
    public void WhatIsBoughtUpInAnotherWindowLeadsOnToTheSameShelf()
    {
        var focus = AddScreen(("below", 0, -50));
        var card = Box()[MakeButton("buy").Size(80, 40).At(At.Center)];
        focus.GameObject.Add(Box()[card, MakeButton("beside it").Size(80, 40).At(At.Center, 300)]);
        focus.FirstButton = card.GetInChildren<Button>();
        Press(Key.Down);

        var window = AddScreen(("pay", 0, 0));
        // The chosen button goes together with its own box while another screen is on top. Only
        // the outer box still links the old place with "beside it", so the search has to climb
        // past the nearest parent.
        card.Destroy();
        _game.RunFor(1);
        window.GameObject.Active = false;
        _game.Step();

        Assert.Equal("beside it", focus.Chosen!.GameObject.Name);

        static GameObject Box() => new GameObject("Box").Fill();
    }

    [Fact]
    public void WhatIsOnlyReadIsScrolledByKeys()
    {
        var focus = AddScreen(("close", 0, 200));
        var text = new GameObject("Text").Size(200, 1000).At(At.Top);
        // The text is 1000 high in a list of 100, so 900 is the furthest it can scroll. It holds
        // no button, so the keys must move the list itself.
        var list = AddList(focus, text, 200, 100);

        for (var i = 0; i < 30; i++)
        {
            Press(Key.Down);
            _game.RunFor(.5f);
        }
        Assert.Equal(900, list.Offset.Y, 1f);

        Press(Key.Up);
        _game.RunFor(2);
        // One press upwards goes back by about 50, half the height of the list.
        Assert.InRange(list.Offset.Y, 840, 860);
    }

    [Fact]
    public void NothingIsPressedThatAListHasCarriedOutOfSight()
    {
        var (list, gems) = AddWares(AddScreen(("close", 0, 300)), height: 1000);
        Press(Key.Tab);
        Press(Key.Tab);
        Press(Key.Enter);

        // This moves the chosen hammer out of view without any key. The next Enter must go to the
        // gems that are now seen.
        list.ShowInMiddle(gems);
        _game.Step();
        Press(Key.Enter);

        Assert.Equal(["hammer", "gems"], _clicked);
    }

    [Fact]
    public void APlayerWhoReadsOnInALongListStaysInIt()
    {
        var focus = AddScreen(("buy", -300, -200));
        var (list, gems) = AddWares(focus, height: 1000);
        // Without the gems the hammer is the only button in the list, and the rest is just length
        // to read.
        gems.Active = false;
        Press(Key.Tab);
        Press(Key.Tab);

        for (var i = 0; i < 5; i++)
        {
            Press(Key.Down);
            _game.RunFor(.5f);
        }

        // Chosen can be the Scroll itself and not only a button. Here it must not jump to "buy",
        // which lies lower down outside the list.
        Assert.Equal(list, focus.Chosen);
    }

    [Fact]
    public void EnteringAListChoosesSomethingThatIsSeen()
    {
        var (list, gems) = AddWares(AddScreen(("tongue", -300, 200)), height: 300);
        // Scrolled to its end, the list shows the gems and hides the hammer, so moving right from
        // "tongue" must enter at the gems.
        list.ShowInMiddle(gems);
        Press(Key.Tab);
        Press(Key.Right);
        Press(Key.Enter);

        Assert.Equal(["gems"], _clicked);
    }

    [Fact]
    public void WhatAListHidesIsNotAboveTheButtonOverIt()
    {
        var focus = AddScreen(("close", 0, 300));
        var (list, gems) = AddWares(focus, height: 1000);
        // The content is 1000 high in a window of 100, so this lifts the unseen hammer far above
        // "close". Up must not find it there.
        list.ShowInMiddle(gems);
        Press(Key.Tab);
        Press(Key.Up);

        Assert.Equal("close", focus.Chosen!.GameObject.Name);
    }

    [Fact]
    public void WhileAScreenIsOpenItsKeysMoveNobody()
    {
        var player = MainInput.Current.Player;
        player.Map.Enable();
        var beside = AddScreen(("sell", 0, 0));
        beside.LetsPlayerWalk = true;
        // LetsPlayerWalk was set after the screen opened, so the screen is opened again with it in
        // place.
        Restart(beside);
        // A tap on an arrow key belongs to the screen while D walks. Held for .4 seconds, the
        // arrow walks too.
        Assert.Equal((default, Vector2.UnitX), (Hold(Key.Right), Hold(Key.D)));
        Assert.Equal(Vector2.UnitX, Hold(Key.Right, seconds: .4f));

        // This screen doesn't let the player walk, so neither key moves him, although the one
        // below would allow it.
        var over = AddScreen(("yes", 0, 0));
        Assert.Equal((default, default), (Hold(Key.Right, seconds: .4f), Hold(Key.D)));

        over.GameObject.Active = beside.GameObject.Active = false;
        Assert.Equal((Vector2.UnitX, Vector2.UnitX), (Hold(Key.Right), Hold(Key.D)));

        Vector2 Hold(Key key, float seconds = 0)
        {
            InputState.Current.Press(key);
            _game.Step();
            _game.RunFor(seconds);
            // Movement is read while the key is still down, since it would be gone after the
            // release.
            var way = player.Movement.ReadVector();
            InputState.Current.Release(key);
            _game.Step();
            return way;
        }
    }

    [Fact]
    public void AFlickOfTheStickChoosesBesideTheGameAndAHeldOneWalks()
    {
        var player = MainInput.Current.Player;
        player.Map.Enable();
        var beside = AddScreen(("sell", 0, 100), ("buy", 0, 0));
        beside.LetsPlayerWalk = true;
        Restart(beside);

        Press(Key.Down);
        InputState.Current.MoveStick(Stick.Left, -Vector2.UnitY);
        // After .1 seconds the push counts as a flick: it moves the choice from "sell" to "buy"
        // and the player stands still. At .4 seconds in all, the choice is dropped and he walks.
        _game.RunFor(.1f);
        Assert.Equal(("buy", default), (beside.Chosen?.GameObject.Name, player.Movement.ReadVector()));

        _game.RunFor(.3f);
        Assert.Equal((null, -Vector2.UnitY), (beside.Chosen, player.Movement.ReadVector()));

        // A player who runs past isn't held up by a screen that opens there.
        Restart(beside);
        Assert.Equal(-Vector2.UnitY, player.Movement.ReadVector());
    }

    [Fact]
    public void TheUppermostScreenHasTheKeysWhateverOpensBelow()
    {
        var above = AddScreen(("above", 0, 0));
        // The higher order must outweigh that "below" opens later; otherwise the later screen
        // would take the keys.
        above.Need<Canvas>().Order = 100;
        Restart(above);
        AddScreen(("below", 0, 0));

        Press(Key.Down);
        Press(Key.Enter);
        above.GameObject.Active = false;
        Press(Key.Down);
        Press(Key.Enter);

        Assert.Equal(["above", "below"], _clicked);
    }

    [Fact]
    public void OneKeyClosesOneScreen()
    {
        var above = AddScreen(("above", 0, 0));
        above.Need<Canvas>().Order = 100;
        Restart(above);
        // It hears keys after the other screen, and gets them as soon as that one is gone.
        var below = AddScreen(("below", 0, 0));
        foreach (var screen in new[] { above, below })
        {
            screen.BackButton = screen.GetInChildren<Button>()!;
            screen.BackButton.Clicked.Add(() => screen.GameObject.Active = false);
        }

        // Closing the upper screen frees the keys within the same press, so this checks that one
        // Escape doesn't run on into the screen below.
        Press(Key.Escape);
        Assert.Equal(["above"], _clicked);
        Press(Key.Escape);
        Assert.Equal(["above", "below"], _clicked);
    }

    [Fact]
    public void APlayerWhoComesBackToAScreenGoesOnWhereHeLeft()
    {
        var (own, next) = (Assets.Create<UiAnimState>("own"), Assets.Create<UiAnimState>("next"));
        // The state machine is static and outlives a test, so it is set to a known state before
        // the screen depends on it.
        UiAnimStateMachine.ResetToState(own);
        var screen = AddScreen(("first", -100, 0), ("second", 100, 0));
        UiAnimStateMachine.StateChanged += state => screen.GameObject.Active = own.CompareWith(state);

        Press(Key.Right);
        Press(Key.Right);
        next.ChangeAndRegister();
        // Going back to the previous state keeps the choice, so Enter clicks "second". Entering
        // the same state as a new step, further down, starts again at "first".
        UiAnimStateMachine.SetPreviousState();
        _game.RunFor(.5f);
        Press(Key.Enter);

        next.ChangeAndRegister();
        own.ChangeAndRegister();
        _game.RunFor(.5f);
        Press(Key.Enter);

        Assert.Equal(["second", "first"], _clicked);
    }

    private static void Restart(ButtonFocus focus)
    {
        focus.GameObject.Active = false;
        focus.GameObject.Active = true;
    }

    /// <summary>A list with a hammer at its top and gems at its end.</summary>
    private (Scroll List, GameObject Gems) AddWares(ButtonFocus screen, float height)
    {
        var wares = new GameObject("Wares").Size(200, height).At(At.Top);
        var gems = MakeButton("gems").Size(80, 40).At(At.Bottom);
        wares.Add(MakeButton("hammer").Size(80, 40).At(At.Top));
        wares.Add(gems);
        return (AddList(screen, wares, 200, 100), gems);
    }

    /// <summary>
    /// The content is both a child of the list and its Content; whatever exceeds the given width
    /// and height has to be scrolled to.
    /// </summary>
    private static Scroll AddList(ButtonFocus screen, GameObject content, float width, float height)
    {
        var list = new Scroll { Content = content };
        screen.GameObject.Add(
            new GameObject("List") { list, content }
                .Size(width, height)
                .At(At.Center)
        );
        return list;
    }

    /// <summary>
    /// Buttons are added in the given order, which tests rely on when they fetch them by index or
    /// take the first. The screen joins the game only when complete, but settings made on the
    /// returned focus come after that.
    /// </summary>
    private ButtonFocus AddScreen(params (string Name, float X, float Y)[] places)
    {
        var frame = new GameObject("Frame");
        var focus = new ButtonFocus { Frame = frame };
        var screen = new GameObject("Canvas") { focus, new Canvas(), frame };
        foreach (var (name, x, y) in places)
            screen.Add(MakeButton(name).Size(80, 40).At(At.Center, x, y));
        _game.Add(screen);
        return focus;
    }

    private GameObject MakeButton(string name)
    {
        var button = new Button();
        button.Clicked.Add(() => _clicked.Add(name));
        return new GameObject(name) { button };
    }

    /// <summary>
    /// The second step lets the game see the release; without it, pressing the same key twice would
    /// look like one long hold.
    /// </summary>
    private void Press(Key key)
    {
        InputState.Current.Press(key);
        _game.Step();
        InputState.Current.Release(key);
        _game.Step();
    }
}
