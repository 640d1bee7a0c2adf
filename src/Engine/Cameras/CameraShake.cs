namespace Engine;

/// <summary>Adds up shakes and moves a view by them.</summary>
internal sealed class CameraShake
{
    /// <summary>How far a strength of 1 moves the picture, as part of its height.</summary>
    private const float Shift = .004f;
    private const float Roll = .003f;

    private readonly List<Impulse> _impulses = [];

    /// <summary>The strength of all running shakes together. Each of them fades out evenly.</summary>
    public float Strength
    {
        get
        {
            float sum = 0;
            foreach (var impulse in _impulses)
                sum += impulse.Strength * Math.Max(0, 1 - impulse.Time / impulse.Length);
            return sum;
        }
    }

    public void Add(float strength, float seconds, bool isUnscaled)
    {
        if (seconds > 0)
            _impulses.Add(new(strength, seconds, 0, isUnscaled));
    }

    public void Clear() => _impulses.Clear();

    public void Advance()
    {
        // During a pause shakes run on real time, or the picture would tremble until it ends.
        var isPaused = Time.Scale == 0;
        for (var i = _impulses.Count - 1; i >= 0; i--)
        {
            var impulse = _impulses[i];
            var seconds = isPaused || impulse.IsUnscaled ? Time.RealDelta : Time.Delta;
            impulse = impulse with { Time = impulse.Time + seconds };
            _impulses[i] = impulse;
            if (impulse.Time >= impulse.Length)
                _impulses.RemoveAt(i);
        }
    }

    /// <summary>Moves the picture, not the camera's metres: a shake looks the same from near and far.</summary>
    public static View Apply(View view, float strength)
    {
        var time = (float)(Time.RealNow % 1000);
        var reach = strength * Shift * view.Focus * view.HalfHeight * 2;
        var offset = new Vector3(Noise(time * 11, 1), Noise(time * 13, 2), 0) * reach;
        view.At += Vector3.Transform(offset, view.Turn);
        view.Turn *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, Noise(time * 9, 3) * strength * Roll);
        return view;
    }

    /// <summary>Smooth, from -1 to 1.</summary>
    private static float Noise(float time, int seed)
    {
        var step = (int)MathF.Floor(time);
        return float.Lerp(Random(step, seed), Random(step + 1, seed), E.IO(time - step));
    }

    private static float Random(int step, int seed)
    {
        var hash = (uint)(step * 374761393 + seed * 668265263);
        hash = (hash ^ hash >> 13) * 1274126177;
        return ((hash ^ hash >> 16) & 0xffff) / 32768f - 1;
    }

    private readonly record struct Impulse(float Strength, float Length, float Time, bool IsUnscaled);
}
