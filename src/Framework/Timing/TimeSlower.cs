namespace Velmora;

/// <summary>
/// Slow motion for a heavy blow. The game slows down in steps, almost stands still for a moment, and goes on at full
/// speed.
/// </summary>
public static class TimeSlower
{
    private static readonly PerGame<SlowMotion> Motion = new(static () => new SlowMotion());

    /// <summary>All durations are real time. A new effect takes over from a running one.</summary>
    /// <param name="target">The speed at which the slowing ends.</param>
    /// <param name="interval">Seconds from step to step.</param>
    /// <param name="step">How much slower each step makes the game.</param>
    /// <param name="hold">Seconds at the lowest speed.</param>
    /// <param name="lowest">The speed during the hold; no step goes below it.</param>
    public static void Play(float target, float interval, float step, float hold, float lowest)
    {
        var motion = Motion.Value;
        motion.Running?.Stop();
        motion.Running = Timer.Set.Run(motion.Play(MathF.Max(target, lowest), interval, step, hold, lowest));
    }

    private sealed class SlowMotion
    {
        private float _passed;

        // The speed that was reached. The next effect goes on from here, so that a second blow hits harder than the
        // first.
        private float _reached = 1;
        private TimeScaleRequest? _request;

        public Routine? Running { get; set; }

        public IEnumerator<Wait> Play(float target, float interval, float step, float hold, float lowest)
        {
            _passed = 0;
            do
            {
                while (!HasPassed(interval))
                    yield return Wait.Frame;
                _reached = MathF.Max(_reached - step, lowest);
                Slow(_reached > target ? _reached : lowest);
                yield return Wait.Frame;
            } while (_reached > target);

            while (!HasPassed(hold))
                yield return Wait.Frame;
            _request?.Release();
        }

        private bool HasPassed(float seconds)
        {
            _passed += Time.RealDelta;
            if (_passed < seconds)
                return false;

            _passed = 0;
            return true;
        }

        private void Slow(float scale)
        {
            if (_request is { IsHeld: true })
                _request.Scale = scale;
            else
                _request = Time.RequestScale(scale);
        }
    }
}
