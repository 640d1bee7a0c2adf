namespace Torvik.Luck;

/// <summary>
/// Turns a wheel until a prize is under its pointer. Every peg lifts the pointer, slower and slower, and the lamps of
/// the rim run along.
/// </summary>
public sealed class SpinningWheel : Component
{
    private const int Turns = 6;
    private const float Wobble = 14;
    private const float LeverWay = 1.75f;
    private const float LeverSeconds = 0.9f;
    private const float RestingLamps = 2.5f;
    private const float RunningLamps = 16;

    private float _from;
    private float _to;
    private float _time;
    private float _lamps;
    private int _peg;
    private Action? _stopped;

    public required GameObject Wheel { get; init; }
    public required GameObject Pointer { get; init; }
    public required GameObject Lever { get; init; }
    public required IReadOnlyList<Image> Lamps { get; init; }

    /// <summary>The number of the wheel's parts, with a peg between each two.</summary>
    public required int Count { get; init; }

    /// <summary>Seconds of a turn.</summary>
    public float Duration { get; set; } = 4.6f;

    /// <summary>Raised when the lever was pulled, for its sound.</summary>
    public Signal Pulled { get; } = [];

    /// <summary>Raised when a peg passes the pointer, for its sound.</summary>
    public Signal Ticked { get; } = [];

    public bool IsTurning => _time < Duration && _stopped is not null;

    /// <param name="prize">The number of the part that stops under the pointer, clockwise from the top.</param>
    /// <param name="stopped">Called once, also if the wheel is hidden before it stops.</param>
    public void Spin(int prize, Action stopped)
    {
        var wedge = 360f / Count;
        _from = Wheel.Transform.LocalAngles.Z % 360;
        _to = -360 * Turns + prize * wedge;
        _time = 0;
        _stopped = stopped;
        Pulled.Raise();
    }

    protected override void OnFrame()
    {
        _lamps += Time.RealDelta * (IsTurning ? RunningLamps : RestingLamps);
        for (var i = 0; i < Lamps.Count; i++)
            Lamps[i].Color = Color.White.WithAlpha((i + (int)_lamps) % 3 == 0 ? 1 : 0.25f);
        if (_stopped is null)
            return;

        _time = MathF.Min(Duration, _time + Time.RealDelta);
        var share = Easing.Apply(_time / Duration, Ease.OutQuart);
        var angle = float.Lerp(_from, _to, share);
        Wheel.Transform.LocalAngles = new(0, 0, angle);
        TurnPointer(angle);
        // The lever moves down, towards the player, and slowly up again.
        var pull = MathF.Sin(MathF.Sqrt(Math.Clamp(_time / LeverSeconds, 0, 1)) * MathF.PI);
        Lever.Transform.LocalScale = new(1, 1 - LeverWay * pull, 1);
        if (_time >= Duration)
            Stop();
    }

    protected override void OnDisable() => Stop();

    private void TurnPointer(float angle)
    {
        var pegs = angle * Count / 360 - 0.5f;
        var peg = (int)MathF.Floor(pegs);
        if (peg != _peg)
            Ticked.Raise();
        _peg = peg;
        // Each peg lifts the pointer and lets it snap back.
        var lift = 1 - (pegs - peg);
        Pointer.Transform.LocalAngles = new(0, 0, _time < Duration ? Wobble * lift * lift * lift : 0);
    }

    private void Stop()
    {
        if (_stopped is not { } stopped)
            return;

        _stopped = null;
        // A player who comes back to a wheel that was hidden finds it at the prize.
        (_time, Wheel.Transform.LocalAngles) = (Duration, new(0, 0, _to));
        (Pointer.Transform.LocalAngles, Lever.Transform.LocalScale) = (default, Vector3.One);
        stopped();
    }
}
