namespace Orlith.ModuleInfo;

/// <summary>The modules that this build of the SDK has.</summary>
public static class CoreModuleInfo
{
    private const string Resource = "Core/CoreModuleVersions.json";

    private static readonly PerGame<IReadOnlyDictionary<string, CoreModuleData>> Known = new(Read);

    /// <summary>The modules by their ids.</summary>
    public static IReadOnlyDictionary<string, CoreModuleData> Modules => Known.Value;

    /// <summary>The modules sorted by their names.</summary>
    public static IEnumerable<CoreModuleData> ModulesSorted =>
        Modules.Values.OrderBy(static module => module.DisplayName);

    /// <returns>The version; empty without the module.</returns>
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

    public bool IsPublicStream => SubscriptionStream == "public";
    public bool IsCustomStream => SubscriptionStream is not ("public" or "alpha");

    /// <summary>
    /// The version for comparisons: of "1.2.3.4.5/beta" the first four numbers. 0.0.0 if there are none.
    /// </summary>
    public Version Number =>
        System.Version.TryParse(string.Join('.', Version.Split('/')[0].Split('.').Take(4)), out var number)
            ? number
            : new Version(0, 0, 0);
}
