namespace Device;

/// <summary>One question about what may be done with what the game knows, and the services that the answer is for.</summary>
/// <param name="Services">As these know themselves.</param>
public sealed record PrivacyTopic(string Id, params IReadOnlyList<string> Services)
{
    public static PrivacyTopic Counting { get; } = new("allow_counting", "wtXta7bUM");
    public static PrivacyTopic Crashes { get; } = new("allow_crashes", "37bNrzcsA64Q-C");
    public static PrivacyTopic Films { get; } =
        new("allow_films", "EdfBoI-bvovqMi", "X6RuBxZ7G", "6qbbpP165", "r7rvuoyDz");

    public static IReadOnlyList<PrivacyTopic> All { get; } = [Counting, Crashes, Films];
}
