namespace Torvik.Ui;

/// <summary>Arrows, cross and stick as steps from control to control. Held, they go on by themselves.</summary>
internal sealed class KeySteps
{
    private const float StickThreshold = 0.5f;

    /// <summary>Seconds after which a held arrow, cross or stick goes on by itself.</summary>
    private const float SecondsToGoOn = .4f;

    /// <summary>Seconds from there to the next control, and to each one after it.</summary>
    private const float SecondsToNext = .13f;

    /// <summary>Seconds after which a held arrow or stick means the player's feet, where these are free.</summary>
    private const float WalkingHold = .3f;

    private readonly InputState _input = InputState.Current;
    private Vector2 _stickBefore;

    /// <summary>Where the last key led, as long as it is held.</summary>
    private Vector2 _step;
    private double _nextStepAt;
    private float _held;

    /// <summary>Long enough to be meant for the player's feet.</summary>
    public bool AreForWalking => _held >= WalkingHold;

    /// <summary>Whoever runs when a screen opens has not chosen anything with that, and runs on.</summary>
    public void Begin()
    {
        _step = default;
        _stickBefore = _input.ReadPadStick(Stick.Left);
        _held = _stickBefore == default ? 0 : WalkingHold;
    }

    /// <summary>For each frame.</summary>
    public void Hold()
    {
        var keys = _input.Keys;
        var isHeld =
            keys.IsDown(Key.Left)
            || keys.IsDown(Key.Right)
            || keys.IsDown(Key.Up)
            || keys.IsDown(Key.Down)
            || _input.ReadPadStick(Stick.Left) != default;
        _held = isHeld ? _held + Time.RealDelta : 0;
    }

    /// <param name="isWalking">The player has arrows and stick: only their first press is a step.</param>
    /// <returns>Right and up.</returns>
    public Vector2 Read(bool isWalking)
    {
        var (step, held) = (ReadKeys(areHeld: false), ReadKeys(areHeld: true));
        var stick = isWalking ? default : _input.ReadPadStick(Stick.Left);
        if (stick.Length() >= StickThreshold)
        {
            held = MathF.Abs(stick.X) > MathF.Abs(stick.Y) ? new(MathF.Sign(stick.X), 0) : new(0, MathF.Sign(stick.Y));
            if (_stickBefore.Length() < StickThreshold)
                step = held;
        }
        _stickBefore = stick;

        if (step != default)
            (_step, _nextStepAt) = (step, Time.RealNow + SecondsToGoOn);
        else if (held != _step || isWalking)
            _step = default;
        else if (Time.RealNow >= _nextStepAt)
            (step, _nextStepAt) = (_step, Time.RealNow + SecondsToNext);
        return step;
    }

    /// <param name="areHeld">All keys that are down, not only those that were just pressed.</param>
    private Vector2 ReadKeys(bool areHeld)
    {
        return new(
            Read(Key.Right, PadButton.Right) - Read(Key.Left, PadButton.Left),
            Read(Key.Up, PadButton.Up) - Read(Key.Down, PadButton.Down)
        );

        int Read(Key key, PadButton button) =>
            areHeld && (_input.Keys.IsDown(key) || _input.Pad.IsDown(button))
            || _input.Keys.WasPressed(key)
            || _input.Pad.WasPressed(button)
                ? 1
                : 0;
    }
}
