/*
 * Queues raw key, mouse and touch events on the current InputState and checks what the game makes
 * of them. Tests inject events, call Step, and then read Keys, Text, Touches, Pointer or Scroll,
 * because an event shows up only in the frame after it was sent. Mouse buttons and key chords come
 * out as touches too, and the pointer follows one of them.
 */
namespace Engine.Tests;

public sealed class InputStateTests : IDisposable
{
    /// <summary>
    /// Field initialisers run from top to bottom, so the game exists before InputState.Current is
    /// read below. Swapping the two would look for the input before this test has its game.
    /// </summary>
    private readonly TestGame _game = new();
    private readonly InputState _input = InputState.Current;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void APressShorterThanAFrameIsSeenInExactlyOne()
    {
        _input.Press(Key.Space);
        _input.Release(Key.Space);
        _input.Type("a");
        Assert.False(_input.Keys.WasPressed(Key.Space));

        // Press and release fall into the same frame, so both edges are true while IsDown is
        // already false.
        _game.Step();
        Assert.True(_input.Keys.WasPressed(Key.Space));
        Assert.True(_input.Keys.WasReleased(Key.Space));
        Assert.False(_input.Keys.IsDown(Key.Space));
        Assert.Equal("a", _input.Text);
        Assert.True(_input.Keys.TryGetPressed(out var pressed));
        Assert.Equal(Key.Space, pressed);

        _game.Step();
        Assert.False(_input.Keys.WasPressed(Key.Space));
        Assert.Equal("", _input.Text);
        Assert.False(_input.Keys.TryGetPressed(out _));
    }

    [Fact]
    public void AHeldKeyIsPressedOnceAndTypedAgainAndAgain()
    {
        // Press is sent in each of the 4 frames but counts as new only in frame 0. Typing counts
        // that press and the repeats of frames 2 and 3, hence 1 and 3.
        var pressed = 0;
        var typed = 0;
        for (var frame = 0; frame < 4; frame++)
        {
            _input.Press(Key.Backspace);
            if (frame >= 2)
                _input.Repeat(Key.Backspace);
            _game.Step();
            pressed += _input.Keys.WasPressed(Key.Backspace) ? 1 : 0;
            typed += _input.Keys.WasTyped(Key.Backspace) ? 1 : 0;
            Assert.True(_input.Keys.IsDown(Key.Backspace));
        }
        Assert.Equal((1, 3), (pressed, typed));
    }

    [Fact]
    public void FingersGoThroughTheirPhasesAndTheFirstIsThePointer()
    {
        _input.BeginTouch(7, new(10, 10));
        _game.Step();
        AssertTouches((7, TouchPhase.Began));
        Assert.True(_input.Pointer.WasPressed);
        Assert.Equal(default, _input.Pointer.Delta);

        _input.MoveTouch(7, new(15, 10));
        _input.BeginTouch(8, new(90, 90));
        _game.Step();
        AssertTouches((7, TouchPhase.Moved), (8, TouchPhase.Began));
        Assert.Equal(new Vector2(5, 0), _input.Touches[0].Delta);
        Assert.Equal(new Vector2(5, 0), _input.Pointer.Delta);

        // An ended touch stays listed for one frame so that its end can be read. Finger 8 sent
        // nothing, so it turns from Began to Stationary.
        _input.EndTouch(7);
        _game.Step();
        AssertTouches((7, TouchPhase.Ended), (8, TouchPhase.Stationary));
        Assert.True(_input.Pointer.WasReleased);

        _input.CancelTouch(8);
        _game.Step();
        AssertTouches((8, TouchPhase.Cancelled));
        // The pointer belonged to finger 7 and does not pass to finger 8. It keeps its last
        // position, (15, 10), after both are gone.
        Assert.False(_input.Pointer.IsDown || _input.Pointer.WasReleased);
        Assert.Equal(new Vector2(15, 10), _input.Pointer.Position);

        _game.Step();
        AssertTouches();
    }

    [Fact]
    public void TwoClicksWithinAFrameAreTwoFingersOneAfterTheOther()
    {
        _input.MoveMouse(new(3, 4));
        for (var click = 0; click < 2; click++)
        {
            _input.Press(MouseButton.Left);
            _input.Release(MouseButton.Left);
        }
        // The four queued events do not collapse into one frame: the first shows only a press, the
        // second a release, and the third has no touch left.
        _game.Step();
        Assert.True(_input.Pointer.WasPressed);
        Assert.False(_input.Pointer.WasReleased);
        Assert.Equal(new Vector2(3, 4), _input.Touches[0].Position);

        _game.Step();
        Assert.True(_input.Pointer.WasReleased);
        _game.Step();
        Assert.Empty(_input.Touches);
    }

    [Fact]
    public void ControlShiftFourRestsFourFingersThatDontClick()
    {
        foreach (var key in (Key[])[Key.LeftControl, Key.RightShift, Key.Digit4])
            _input.Press(key);
        // Two steps are needed, as a touch is Began in its first frame and Stationary only in the
        // next. After the release below, one frame likewise shows the end and the second is empty.
        _game.Step();
        _game.Step();
        Assert.Equal(4, _input.Touches.Count(touch => touch.Phase == TouchPhase.Stationary));
        Assert.False(_input.Pointer.IsDown);

        _input.Release(Key.RightShift);
        _game.Step();
        _game.Step();
        Assert.Empty(_input.Touches);
    }

    [Fact]
    public void ALockedPointerPressesNothingNewUntilItsRealTimeIsOver()
    {
        _input.Press(MouseButton.Left);
        _game.Step();
        // With the game clock stopped, the lock can only run out if it counts real time.
        _game.Game.Clock.Scale = 0;
        var changes = new List<bool>();
        _input.PointerLocks.Changed += changes.Add;
        _input.PointerLocks.LockFor("tap", 0.3f);
        // The shorter lock does not cut the longer one of the same name. Locking and unlocking
        // "window" while "tap" holds raises no Changed either, so only one true and one false
        // arrive.
        _input.PointerLocks.LockFor("tap", 0.1f);
        _input.PointerLocks.Lock("window");
        _input.PointerLocks.Unlock("window");

        _game.RunFor(0.2f);
        Assert.True(_input.Pointer.IsDown);
        // The release of a button held since before the lock gets through, while the new press,
        // the touch and the scroll are dropped.
        _input.Release(MouseButton.Left);
        _input.Press(MouseButton.Left);
        _input.BeginTouch(1, default);
        _input.Turn(Vector2.One);
        _game.Step();
        Assert.True(_input.Pointer.WasReleased);
        Assert.Equal(default, _input.Scroll);

        // By now more than 0.3 real seconds have passed. The press made during the lock is not
        // delivered late, so the pointer is up until the next Press.
        _game.RunFor(0.2f);
        Assert.Equal([true, false], changes);
        Assert.False(_input.Pointer.IsDown);
        _input.Press(MouseButton.Left);
        _game.Step();
        Assert.True(_input.Pointer.WasPressed);
    }

    /// <summary>
    /// Compares ids and phases in list order; without arguments it demands that there are no
    /// touches.
    /// </summary>
    private void AssertTouches(params (int, TouchPhase)[] touches) =>
        Assert.Equal(touches, _input.Touches.Select(touch => (touch.Id, touch.Phase)));
}
