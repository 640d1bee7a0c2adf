/*
 * Checks how input actions turn keys, sticks and pointers into values and events. The tests change
 * the shared InputState directly and then call Step, in which actions raise Started, Performed and
 * Cancelled; values can be read without a step in between. An action has to be enabled, by itself
 * or through its map, before it answers. Several tests deal with keys that were already down when
 * an action, a map or a screen changed, as such a press must not count for something new.
 */
namespace Engine.Tests;

public sealed class InputActionTests : IDisposable
{
    private readonly TestGame _game = new();
    /// <summary>
    /// Must stay below _game: fields are initialised in this order, and the state has to be the one
    /// of the new game.
    /// </summary>
    private readonly InputState _input = InputState.Current;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void KeysGamepadAndTheStickOnTheScreenAllMove()
    {
        var movement = new InputAction("Movement")
        {
            new DirectionBinding(Key.W, Key.S, Key.A, Key.D),
            new DirectionBinding(Key.Up, Key.Down, Key.Left, Key.Right),
            Stick.Left,
        };
        _input.Press(Key.W);
        _game.Step();
        // W is down, but the action isn't enabled yet.
        Assert.Equal(default, movement.ReadVector());

        movement.Enable();
        // Enabling is enough for the value to include a key that is already held. Events are
        // stricter, as the test with Escape shows.
        Assert.Equal(Vector2.UnitY, movement.ReadVector());
        _input.Press(Key.D);
        _game.Step();
        // Two keys give a vector of length 1, with both parts at about .707, so walking diagonally
        // isn't faster.
        AssertNear(new(MathF.Sqrt(0.5f)), movement.ReadVector());
        _input.Release(Key.W);
        _input.Release(Key.D);
        _input.Press(Key.Left);
        _game.Step();
        Assert.Equal(-Vector2.UnitX, movement.ReadVector());
        _input.Release(Key.Left);
        _game.Step();
        Assert.Equal(default, movement.ReadVector());

        _input.MoveStick(Stick.Left, new(0.1f, 0));
        // A deflection of .1 lies in the dead zone and reads as nothing.
        Assert.Equal(default, movement.ReadVector());
        _input.MoveStick(Stick.Left, new(-1, 0));
        AssertNear(-Vector2.UnitX, movement.ReadVector());
        // Back to the centre, so that the stick on the screen is tested alone.
        _input.MoveStick(Stick.Left, default);

        var stick = new VirtualStick { Range = 20 };
        stick.Drag(new(500, 500));
        // A drag without a press before it is ignored.
        Assert.Equal(default, movement.ReadVector());
        stick.Press(new(100, 100));
        stick.Drag(new(100, 140));
        AssertNear(Vector2.UnitY, movement.ReadVector());
        // The finger is 40 above the place where it was pressed, but the knob stops at the Range
        // of 20.
        Assert.Equal(new Vector2(0, 20), stick.Knob);
        stick.Release();
        Assert.Equal(default, movement.ReadVector());
    }

    [Fact]
    public void WhatIsPressedWhileAMapIsLockedDoesNothingAfterwards()
    {
        var jump = new InputAction("Jump") { Key.Space };
        var map = new InputMap("Player") { jump };
        var told = new List<string>();
        jump.Performed += _ => told.Add("performed");
        jump.Cancelled += _ => told.Add("cancelled");
        map.Enable();

        _input.Press(Key.Space);
        _game.Step();
        map.Locks.Lock("window");
        _game.Step();
        // Locking cancels a running action in the next step, although the key is still down.
        Assert.Equal(["performed", "cancelled"], told);
        Assert.Equal(0, jump.ReadValue());

        map.Locks.Unlock("window");
        _game.Step();
        // Space has been held all along. Unlocking must not perform it again; that takes a release
        // and a new press.
        Assert.Equal(2, told.Count);
        _input.Release(Key.Space);
        _game.Step();
        _input.Press(Key.Space);
        _game.Step();
        Assert.Equal(["performed", "cancelled", "performed"], told);
    }

    /// <summary>The key goes down in frame 1 and up in frame 31, half a second later.</summary>
    [Theory]
    [InlineData(InputTrigger.Press, 0.4f, "1 started, 1 performed, 31 cancelled")]
    [InlineData(InputTrigger.Release, 0.4f, "1 started, 31 performed")]
    [InlineData(InputTrigger.Hold, 0.1f, "1 started, 7 performed, 31 cancelled")]
    [InlineData(InputTrigger.Hold, 0.6f, "1 started, 31 cancelled")]
    public void AButtonPerformsWhenItsTriggerSays(InputTrigger trigger, float hold, string expected)
    {
        // A step lasts 1/60 of a second. A hold of .1 takes 6 frames, so a key down in frame 1
        // performs in frame 7. A hold of .6 would take 36, more than the 30 it is held, so it ends
        // as cancelled. With Release the event at the end is performed instead of cancelled.
        var action = new InputAction("Cast")
        {
            new KeyBinding(Key.Q) { Trigger = trigger, HoldSeconds = hold },
        };
        // The handlers capture this variable and the loop counts with it, so each entry names the
        // frame in which it was raised.
        var frame = 0;
        var events = new List<string>();
        action.Started += _ => events.Add($"{frame} started");
        action.Performed += _ => events.Add($"{frame} performed");
        action.Cancelled += _ => events.Add($"{frame} cancelled");
        action.Enable();

        for (frame = 1; frame < 40; frame++)
        {
            // Press is repeated in every frame while the key is down. This must not start the
            // action again.
            if (frame < 31)
                _input.Press(Key.Q);
            else
                _input.Release(Key.Q);
            _game.Step();
            // Triggered is true in just the frame of the performed event, not for as long as the
            // key is held.
            Assert.Equal(events.Contains($"{frame} performed"), action.Triggered);
        }
        Assert.Equal(expected, string.Join(", ", events));
    }

    [Fact]
    public void AButtonHeldSinceBeforeMeantSomethingElse()
    {
        var back = new InputAction("Cancel") { Key.Escape, PadButton.East };
        var performed = 0;
        back.Performed += _ => performed++;
        _input.Press(Key.Escape);
        _game.Step();
        // Escape went down before this, so it stays without effect until it is pressed anew.
        back.Enable();
        _game.Step();
        Assert.Equal(0, performed);

        _input.Release(Key.Escape);
        _game.Step();
        _input.Press(Key.Escape);
        _game.Step();
        Assert.Equal(1, performed);
    }

    /// <summary>A player who pays with the key that leads home stays where he is.</summary>
    [Fact]
    public void WhatSaidYesToAScreenMeansNothingElseUntilItIsLetGo()
    {
        var home = new InputAction("Home") { Key.Space };
        home.Enable();
        var leaps = 0;
        home.Performed += _ => leaps++;

        _input.IsChoosing = true;
        _input.Press(Key.Space);
        _game.Step();
        // The screen is gone, but Space is still down from the answer. A whole second of holding
        // it must not make it count.
        _input.IsChoosing = false;
        _game.RunFor(1);
        Assert.Equal(0, leaps);

        _input.Release(Key.Space);
        _game.Step();
        _input.Press(Key.Space);
        _game.Step();
        Assert.Equal(1, leaps);
    }

    /// <summary>A player who skips a boss's entrance with the key that leads home stays for the fight.</summary>
    [Theory]
    [InlineData(Key.Space, .2f, 5, false)]
    [InlineData(Key.Space, .2f, 9, true)]
    [InlineData(Key.Space, .7f, 1, true)]
    [InlineData(Key.Enter, .2f, 1, true)]
    public void APlayerWhoHammersThroughAScreenMeansNothingElseUntilHePausesOrInsists(
        Key yes,
        float pause,
        int presses,
        bool isMeant
    )
    {
        var home = new InputAction("Home") { Key.Space };
        home.Enable();
        var hasLeapt = false;
        home.Performed += _ => hasLeapt = true;

        // The answer is given at time 0 and the presses follow one pause apart. At .2 seconds,
        // five presses reach 1.0 seconds and are still ignored, while nine reach 1.8 and get
        // through. After a pause of .7 the first press counts, and so does Space when the answer
        // was Enter.
        _input.IsChoosing = true;
        Tap(yes);
        _input.IsChoosing = false;
        for (var i = 0; i < presses; i++)
            Tap(Key.Space);

        Assert.Equal(isMeant, hasLeapt);

        // The key goes down and up before any frame runs, so a tap shorter than a frame has to be
        // noticed. The pause comes after it, which also separates the answer from the first press.
        void Tap(Key key)
        {
            _input.Press(key);
            _input.Release(key);
            _game.RunFor(pause);
        }
    }

    [Fact]
    public void TheValueTellsWhichKeyAndControlsCanBeChanged()
    {
        var skill = new InputAction("Skill")
        {
            Key.Digit1,
            new KeyBinding(Key.Digit2) { Scale = 2 },
            new KeyBinding(Key.Digit3) { Scale = 3 },
        };
        var map = new InputMap("Debug") { skill };
        var values = new List<float>();
        map["Skill"].Performed += action => values.Add(action.ReadValue());
        map.Enable();
        // Replaces the first binding: Digit1 no longer does anything and X takes over its value of
        // 1.
        skill.Rebind(0, Key.X);

        // The press is noticed in the first step although the key is already up. The second step
        // lets the action end before the next key.
        foreach (var key in (Key[])[Key.Digit1, Key.Digit3, Key.Digit2, Key.X])
        {
            _input.Press(key);
            _input.Release(key);
            _game.Step();
            _game.Step();
        }
        // Digit1 adds nothing, then Digit3, Digit2 and X give their scales in the order pressed.
        Assert.Equal([3, 2, 1], values);
        // A misspelt name throws rather than giving null.
        Assert.Throws<KeyNotFoundException>(() => map["Skil"]);
    }

    [Fact]
    public void HandlersMaySwitchActionsAndAFailingOneStopsNoOther()
    {
        var first = new InputAction("First") { new PointerBinding() };
        var second = new InputAction("Second") { new PointerBinding() };
        var third = new InputAction("Third") { new PointerBinding() };
        var performed = new List<string>();
        // Runs while the same press is being handed out. All three actions share it, and the
        // second must already be silent when its turn comes.
        first.Performed += _ => second.Disable();
        first.Performed += _ => throw new InvalidOperationException("handler");
        second.Performed += action => performed.Add(action.Name);
        third.Performed += action => performed.Add(action.Name);
        new InputMap("All") { first, second, third }.Enable();

        _input.Press(MouseButton.Left);
        _game.Step();

        Assert.Equal(["Third"], performed);
        // The exception is kept by the game instead of leaving Step, which is why the third action
        // still performs.
        Assert.IsType<InvalidOperationException>(Assert.Single(_game.TakeErrors()));
    }

    [Fact]
    public void SignsNameTheDeviceThatWasUsedLast()
    {
        Assert.False(IsPadInHand(() => _input.MoveStick(Stick.Left, new(0.2f, 0))), "A worn stick moves by itself.");
        Assert.True(IsPadInHand(() => _input.MoveStick(Stick.Left, Vector2.UnitX)));
        Assert.False(
            IsPadInHand(() =>
            {
                // The stick returns to the centre in the same frame in which the key goes down,
                // and the key decides.
                _input.MoveStick(Stick.Left, default);
                _input.Press(Key.W);
            })
        );
        Assert.True(IsPadInHand(() => _input.Press(PadButton.South)));

        // The answer is read after a step. The state carries over from one call to the next, so
        // the order of the checks matters.
        bool IsPadInHand(Action use)
        {
            use();
            _game.Step();
            return _input.IsPadInHand;
        }
    }

    /// <summary>
    /// Compares by distance, since normalised vectors such as (.707, .707) are not exact.
    /// </summary>
    private static void AssertNear(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.001f, $"{actual} instead of {expected}");
}
