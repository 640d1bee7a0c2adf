namespace Orlith;

/// <summary>Short names that tell things apart, made by chance or one after the other.</summary>
public static class SimpleGuid
{
    public const string Chars = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";

    public static string NewGuid(int length) => new(Random.Shared.GetItems<char>(Chars, length));

    public static string FirstGuid(int length) => new(Chars[0], length);

    /// <summary>The name after this one: "0z" is followed by "10", and "zz" by "000".</summary>
    /// <param name="maxLength">The greatest length; 0 for no limit.</param>
    /// <exception cref="InvalidOperationException">There is no further name of that length.</exception>
    public static string NextGuid(string previous, int maxLength = 0)
    {
        var place = previous.AsSpan().LastIndexOfAnyExcept(Chars[^1]);
        if (place >= 0)
        {
            var next = Chars[Chars.IndexOf(previous[place]) + 1];
            return $"{previous[..place]}{next}{FirstGuid(previous.Length - place - 1)}";
        }
        return maxLength >= 1 && previous.Length >= maxLength
            ? throw new InvalidOperationException("Unable to create next guid within provided length.")
            : FirstGuid(previous.Length + 1);
    }

    public static string NextGuidOfLength(string previous, int length) =>
        previous.Length < length ? FirstGuid(length) : NextGuid(previous, length);
}
