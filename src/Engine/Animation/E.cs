namespace Engine;

/// <summary>Easing of clip keys: how the way to a key is covered. A short name, as clips are tables of keys.</summary>
public static class E
{
    private const float Overshoot = 1.9f;

    public static float Lin(float part) => part;

    /// <summary>Slow, fast, slow.</summary>
    public static float IO(float part) => part * part * (3 - 2 * part);

    /// <summary>Arrives gently.</summary>
    public static float Out(float part) => 1 - (1 - part) * (1 - part) * (1 - part);

    /// <summary>Starts gently, arrives at full speed: a blow.</summary>
    public static float In(float part) => part * part * part;

    /// <summary>Swings a little beyond the key and returns.</summary>
    public static float Back(float part)
    {
        var left = part - 1;
        return left * left * ((Overshoot + 1) * left + Overshoot) + 1;
    }

    /// <summary>Stays, then jumps.</summary>
    public static float Step(float part) => part < 1 ? 0 : 1;
}
