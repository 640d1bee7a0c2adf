namespace Device;

/// <summary>A question about the use of the player's data, and the services that need the answer.</summary>
/// <param name="Services">The identifiers of the services.</param>
public sealed record PrivacyTopic(string Id, params IReadOnlyList<string> Services)
{
    public static PrivacyTopic Counting { get; } = new("allow_counting", "wtXta7bUM");
    public static PrivacyTopic Crashes { get; } = new("allow_crashes", "37bNrzcsA64Q-C");
    public static PrivacyTopic Films { get; } =
        new("allow_films", "EdfBoI-bvovqMi", "X6RuBxZ7G", "6qbbpP165", "r7rvuoyDz");

    public static IReadOnlyList<PrivacyTopic> All { get; } = [Counting, Crashes, Films];
}
