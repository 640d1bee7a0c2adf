/*
 * Checks how a UiAnimScalable moves between its hidden pose at x = -100 and its shown pose at 0,
 * and what happens when it is turned back, paused, held back or inactive. Make puts a panel under
 * a canvas of its own and records its events in _events, which starts empty for each test because
 * xUnit creates a new instance. Some tests call Show and Hide directly. Others add a
 * UiAnimStateToggler and change the active UiAnimState, so that the toggler decides.
 */
namespace Torvik.Ui.Tests;

public sealed class UiAnimScalableTests
{
    private readonly List<string> _events = [];

    [Fact]
    public void AHideDuringAShowStartsFromTheShownPoseWithoutItsEnd()
    {
        using var game = new TestGame();
        var anim = Make(game);

        anim.Show();
        game.RunFor(0.1f);
        // After 0.1 s the show is still under way, which the other tests with this time rely on
        // too.
        Assert.InRange(anim.Rect.Position.X, -99, -1);
        anim.Hide();
        // Read right after the call: the hide begins at the shown pose and not where the show had
        // got to.
        Assert.InRange(anim.Rect.Position.X, -5, 0);
        game.RunFor(1);

        // The show was cut short, so "shown" is missing.
        Assert.Equal(["show", "hide", "hidden"], _events);
        Assert.Equal(-100, anim.Rect.Position.X);
        Assert.Equal(UiAnimScalable.States.Hidden, anim.State);

        // Hiding what is already hidden raises no further event.
        anim.Hide();
        Assert.Equal(3, _events.Count);
    }

    [Fact]
    public void WhatTurnsBackHalfwayTakesThePointerAsIfItHadNot()
    {
        using var game = new TestGame();
        var anim = Make(game);
        anim.ToggleRaycast = anim.ToggleInteractable = true;

        foreach (var isShown in (bool[])[true, false, true, false])
        {
            if (isShown)
                anim.Show();
            else
                anim.Hide();
            game.RunFor(.1f);
            // Each turn comes before the last movement has ended, and both switches must match the
            // latest call and not be set back by the end of an earlier one.
            Assert.Equal((isShown, isShown), (anim.Group.TakesPointer, anim.Group.IsInteractable));
        }
    }

    [Fact]
    public void ItPlaysWhileTheGameStandsStillButItsDelayDoesNot()
    {
        using var game = new TestGame();
        var anim = Make(game);
        var late = Make(game);
        late.ShowDelay = 0.1f;
        // At scale zero the delay of 0.1 s does not run out, so the second panel stays in
        // IsShowing, while the movement of the first goes on.
        using var pause = Time.RequestScale(0);

        anim.Show();
        late.Show();
        game.RunFor(1);

        Assert.Equal(UiAnimScalable.States.Showed, anim.State);
        Assert.Equal(UiAnimScalable.States.IsShowing, late.State);
    }

    [Fact]
    public void WhatIsHeldBackStaysHiddenAndLetsThePointerThrough()
    {
        using var game = new TestGame();
        var (play, shop) = (Assets.Create<UiAnimState>("play"), Assets.Create<UiAnimState>("shop"));
        var anim = Make(game);
        anim.ToggleRaycast = true;
        anim.GameObject.Add(new UiAnimStateToggler { ShowStates = [shop] });
        var reason = anim.GameObject.Add(new Closed());
        // Begins in a state in which the toggler does not show the panel, so that entering shop is
        // a real change.
        play.ChangeAndRegister();
        game.RunFor(1);

        shop.ChangeAndRegister();
        game.RunFor(1);
        // The toggler would show the panel in shop, but the reason is met, so it stays at -100 and
        // does not take the pointer.
        Assert.Equal((false, -100, false), (anim.IsShown, anim.Rect.Position.X, anim.Group.TakesPointer));

        play.ChangeAndRegister();
        // The reason is lifted while play is active and shop is entered anew. The test does not
        // cover a reason that changes in the middle of a state.
        reason.IsClosed = false;
        shop.ChangeAndRegister();
        game.RunFor(1);
        Assert.Equal((true, 0, true), (anim.IsShown, anim.Rect.Position.X, anim.Group.TakesPointer));
    }

    [Fact]
    public void WhatIsInactiveWhileHiddenComesBackWithTheModeOfTheScreen()
    {
        using var game = new TestGame();
        var (play, shop) = (Assets.Create<UiAnimState>("play"), Assets.Create<UiAnimState>("shop"));
        var anim = Make(game);
        anim.ToggleActivation = true;
        anim.StartAction = UiAnimScalable.StartState.Hidden;
        anim.GameObject.Add(new UiAnimStateToggler { ShowStates = [play] });
        play.ChangeAndRegister();
        game.RunFor(1);
        Assert.True(anim.IsShown);

        shop.ChangeAndRegister();
        game.RunFor(1);
        // Hiding has switched off the object that also carries the toggler, which must still hear
        // of the change back to play.
        Assert.False(anim.GameObject.Active);

        UiAnimStateMachine.SetPreviousState();
        game.RunFor(1);
        Assert.True(anim.GameObject.Active);
        Assert.Equal(UiAnimScalable.States.Showed, anim.State);
    }

    /// <summary>For example a label above a thing that waits in its pool.</summary>
    [Fact]
    public void WhatIsOutOfTheWorldWhileTheModeChangesComesBackAsTheModeHasIt()
    {
        using var game = new TestGame();
        var (play, shop) = (Assets.Create<UiAnimState>("play"), Assets.Create<UiAnimState>("shop"));
        var anim = Make(game);
        anim.ToggleActivation = true;
        anim.GameObject.Add(new UiAnimStateToggler { ShowStates = [play] });
        // This is the canvas object from Make. Switching it off takes the panel out of the world
        // without touching the panel's own Active.
        var thing = anim.GameObject.Parent!;
        play.ChangeAndRegister();
        game.RunFor(1);

        thing.Active = false;
        // Both changes pass while the panel is away. Only the last one counts, so it must be shown
        // and at 0 when it returns.
        shop.ChangeAndRegister();
        play.ChangeAndRegister();
        thing.Active = true;
        game.RunFor(1);
        Assert.Equal((true, 0), (anim.IsActive, anim.Rect.Position.X));

        thing.Active = false;
        // This time the state at the return is one without the panel, so it has to go although it
        // was shown when it left.
        shop.ChangeAndRegister();
        thing.Active = true;
        game.RunFor(1);
        Assert.False(anim.IsActive);
    }

    [Fact]
    public void WhatIsToldToGoWhileItsScreenIsAwayIsNotThereWhenTheScreenComesBack()
    {
        using var game = new TestGame();
        var mark = Make(game);
        mark.Show();
        game.RunFor(1);
        var screen = mark.GameObject.Parent!;

        screen.Active = false;
        // No movement can play while the parent is inactive, so one step after the return the
        // panel must already be at the hidden pose.
        mark.Hide();
        screen.Active = true;
        game.Step();

        Assert.False(mark.IsShown);
        Assert.Equal(-100, mark.Rect.Position.X);
    }

    /// <summary>
    /// Returns a panel that is already in the scene and moves by position alone. The handlers are
    /// attached before it is added, so events raised at the start would be recorded as well.
    /// </summary>
    private UiAnimScalable Make(TestGame game)
    {
        var anim = new UiAnimScalable
        {
            Channels = UiChannels.Pos,
            Shown = new UiPose(),
            Hidden = new UiPose { Pos = new Vector2(-100, 0) },
        };
        anim.OnShowAction += () => _events.Add("show");
        anim.OnShownAction += () => _events.Add("shown");
        anim.OnHideAction += () => _events.Add("hide");
        anim.OnHiddenAction += () => _events.Add("hidden");
        game.Add(
            new GameObject("Canvas")
            {
                new Canvas(),
                new GameObject("Panel") { anim },
            }
        );
        return anim;
    }

    /// <summary>
    /// A reason to hold the panel back, met from the start until the test clears it.
    /// </summary>
    private sealed class Closed : OverrideUiAnimStateToggler
    {
        public bool IsClosed { get; set; } = true;

        protected override bool IsMet => IsClosed;
    }
}
