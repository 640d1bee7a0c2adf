/*
 * Lists the partners' adapters with their versions from a JSON text packed into the build, read
 * through a PerGame holder; a missing or empty text, or a JSON null, gives an empty list, so
 * callers check the count and not for null.
 */
namespace Orlith.Advertisements.LevelPlay;

/// <summary>A partner through whom the network sells, as this build has it.</summary>
public sealed class LevelPlayAdapterVersionInfo
{
    private const string Resource = "Core/LevelPlayAdapterVersions.json";

    private static readonly PerGame<IReadOnlyList<LevelPlayAdapterVersionInfo>> Known = new(Read);

    public static IReadOnlyList<LevelPlayAdapterVersionInfo> AdapterList => Known.Value;

    public string Name { get; set; } = "";
    public string Version { get; set; } = "";

    private static List<LevelPlayAdapterVersionInfo> Read() =>
        Registry.ReadPackedText(Resource) is { Length: > 0 } text
            ? Json.DeserializeFromString<List<LevelPlayAdapterVersionInfo>>(text) ?? []
            : [];
}
