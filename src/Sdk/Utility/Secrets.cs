namespace Orlith;

/// <summary>
/// Recognizes values that must not be shown. Somebody may look over a tester's shoulder, or at his screenshots.
/// </summary>
internal static class Secrets
{
    public const string Shown = "••••••";

    private static readonly string[] Words = ["password", "secret", "token", "code", "devkey", "appkey"];

    /// <param name="key">The name of the value.</param>
    public static bool IsNamed(string key) =>
        Array.Exists(Words, word => key.Contains(word, StringComparison.OrdinalIgnoreCase));
}
