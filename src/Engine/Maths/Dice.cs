namespace Engine;

/// <summary>
/// The random numbers that the whole game shares. What must come out the same again, such as the layout of a cave, has
/// a <see cref="Random"/> with a seed of its own.
/// </summary>
public static class Dice
{
    /// <summary>From 0 to 1, without 1.</summary>
    public static float Value => Source.NextSingle();

    /// <summary>Any direction, of length 1.</summary>
    public static Vector3 Direction
    {
        get
        {
            float height = Range(-1f, 1f);
            var (x, z) = MathF.SinCos(Range(0, MathF.Tau));
            return new Vector3(x, 0, z) * MathF.Sqrt(1 - height * height) + new Vector3(0, height, 0);
        }
    }

    /// <summary>Any point of the ground within a circle of radius 1.</summary>
    public static Vector3 InCircle
    {
        get
        {
            var (x, z) = MathF.SinCos(Range(0, MathF.Tau));
            return new Vector3(x, 0, z) * MathF.Sqrt(Value);
        }
    }

    /// <summary>Until it is disposed, everything is drawn from another source; null changes nothing.</summary>
    public static Loan DrawFrom(Random? source) => new(source);

    private static Random Source => Game.Current.Random;

    /// <summary>A whole number, at least the first and below the second.</summary>
    public static int Range(int from, int below) => from >= below ? from : Source.Next(from, below);

    public static float Range(float from, float to) => from + (to - from) * Value;

    /// <summary>Any point of the box between two corners.</summary>
    public static Vector3 Range(Vector3 from, Vector3 to) =>
        new(Range(from.X, to.X), Range(from.Y, to.Y), Range(from.Z, to.Z));

    /// <summary>Numbers that crowd around a middle: two thirds of them lie within the deviation.</summary>
    public static float Gauss(float middle, float deviation)
    {
        var (size, turn) = (MathF.Sqrt(-2 * MathF.Log(1 - Value)), MathF.Sin(MathF.Tau * Value));
        return middle + deviation * size * turn;
    }

    /// <param name="probability">0 is never, 1 always.</param>
    public static bool Happens(float probability) => Value < probability;

    public static T Pick<T>(IReadOnlyList<T> items) => items[Source.Next(items.Count)];

    /// <returns>That many different ones, or all if there are fewer, in any order.</returns>
    public static IEnumerable<T> Pick<T>(IEnumerable<T> items, int count)
    {
        T[] shuffled = [.. items];
        Shuffle(shuffled);
        return shuffled.Take(count);
    }

    /// <summary>Picks an index; those with twice the weight come up twice as often.</summary>
    /// <returns>-1 if nothing has a weight.</returns>
    public static int PickWeighted(ReadOnlySpan<float> weights)
    {
        float total = 0;
        foreach (float weight in weights)
            total += MathF.Max(weight, 0);
        float left = Value * total;
        int last = -1;
        for (int i = 0; i < weights.Length; i++)
        {
            if (weights[i] <= 0)
                continue;
            last = i;
            left -= weights[i];
            if (left < 0)
                break;
        }
        return last;
    }

    public static void Shuffle<T>(IList<T> items)
    {
        for (int i = items.Count - 1; i > 0; i--)
        {
            int other = Source.Next(i + 1);
            (items[i], items[other]) = (items[other], items[i]);
        }
    }

    public readonly ref struct Loan
    {
        private readonly Random _usual = Game.Current.Random;

        internal Loan(Random? source) => Game.Current.Random = source ?? _usual;

        public void Dispose() => Game.Current.Random = _usual;
    }
}
