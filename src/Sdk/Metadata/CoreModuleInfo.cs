namespace Orlith.ModuleInfo;

/// <summary>Which modules this build of the SDK has.</summary>
public static class CoreModuleInfo
{
    private const string Resource = "Core/CoreModuleVersions.json";

    private static readonly PerGame<IReadOnlyDictionary<string, CoreModuleData>> Known = new(Read);

    /// <summary>By their ids.</summary>
    public static IReadOnlyDictionary<string, CoreModuleData> Modules => Known.Value;

    /// <returns>Empty without the module.</returns>
    public static string VersionOf(string id) => Modules.GetValueOrDefault(id)?.Version ?? "";

    private static Dictionary<string, CoreModuleData> Read()
    {
        var text = Registry.ReadPackedText(Resource);
        if (!string.IsNullOrEmpty(text))
            return Json.DeserializeFromString<List<CoreModuleData>>(text)!.ToDictionary(static module => module.Id);
        Log.ErrorFormat("[{0}] Could not load resource {1}", nameof(CoreModuleInfo), Resource);
        return [];
    }
}

public sealed class CoreModuleData
{
    public string Id { get; set; } = "";
    public string Version { get; set; } = "";
    public string DisplayName { get; set; } = "";

    /// <summary>"public", "alpha" or a name for one customer.</summary>
    public string SubscriptionStream { get; set; } = "";
}
