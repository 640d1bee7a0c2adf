namespace Engine;

/// <summary>What games do with plain numbers.</summary>
public static class Numbers
{
    /// <summary>Goes towards a number by that much at most, and never past it.</summary>
    public static float MoveTowards(float from, float to, float most) =>
        MathF.Abs(to - from) <= most ? to : from + MathF.Sign(to - from) * most;

    /// <summary>
    /// Carries a number over from one range to another, also from outside: 15 of 0 to 10 is 250 of 100 to 200.
    /// </summary>
    public static float Map(float value, float from, float to, float newFrom, float newTo) =>
        newFrom + (newTo - newFrom) * MapTo01(value, from, to);

    /// <summary>The same, but never beyond the new range.</summary>
    public static float MapClamp(float value, float from, float to, float newFrom, float newTo) =>
        Math.Clamp(Map(value, from, to, newFrom, newTo), MathF.Min(newFrom, newTo), MathF.Max(newFrom, newTo));

    /// <summary>Where the number lies in a range: 0 at its beginning, 1 at its end, and on beyond both.</summary>
    public static float MapTo01(float value, float from, float to) => (value - from) / (to - from);

    /// <summary>Where the number lies in a range: 1 at its beginning, 0 at its end, and on beyond both.</summary>
    public static float MapTo10(float value, float from, float to) => 1 - MapTo01(value, from, to);

    /// <summary>Divides, but gives 0 where the divisor is 0.</summary>
    public static float Divide0(float x, float y) => y == 0 ? 0 : x / y;

    /// <summary>1 or -1 by the sign. 0 counts as positive, so that a product never becomes 0 by it.</summary>
    public static int PNMultiply<T>(T toCheck)
        where T : INumber<T> => toCheck >= T.Zero ? 1 : -1;

    /// <summary>The index in a list that has no ends: -1 is the last one.</summary>
    public static int IndexInBounds(int index, int length) => (index % length + length) % length;

    /// <summary>
    /// The index in a list that is gone through again and again. In the first lap it is the index itself, in later ones
    /// the number of the lap, which begins anew after some. It is -1 for anything a lap or more before the first.
    /// </summary>
    public static int IndexInBoundsLoopAfter(int index, int length, int loopAfter) =>
        (index / length) switch
        {
            0 => index,
            < 0 => -1,
            var laps => laps % loopAfter,
        };

    /// <summary>Wraps a number into the range from 0 to a length, also from below.</summary>
    public static float Repeat(float value, float length) => value - MathF.Floor(value / length) * length;

    /// <summary>Runs from 0 to a length and back again.</summary>
    public static float PingPong(float value, float length) => length - MathF.Abs(Repeat(value, length * 2) - length);

    /// <summary>The shortest way from one angle to another, from -180 to 180 degrees.</summary>
    public static float AngleBetween(float from, float to) => Repeat(to - from + 180, 360) - 180;

    /// <summary>A text that is no whole number becomes 0.</summary>
    public static int[] ParseToInt(params string[] texts) =>
        Array.ConvertAll(
            texts,
            static text =>
                int.TryParse(text, System.Globalization.CultureInfo.InvariantCulture, out var number) ? number : 0
        );

    /// <inheritdoc cref="Vectors.Follow"/>
    public static float Follow(float from, float to, ref float velocity, float time, float delta)
    {
        var speed = new Vector3(velocity, 0, 0);
        var place = new Vector3(from, 0, 0).Follow(new Vector3(to, 0, 0), ref speed, time, delta);
        velocity = speed.X;
        return place.X;
    }
}
