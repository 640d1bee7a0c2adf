/*
 * Holds the log settings and hands them to Logger as the filter of one output. Logger.Follow adds
 * the node, and adds it again after each external update. The categories depend on that, since
 * Logger copies their list when the node is added, whereas TypeFilter is read for each line.
 */
using Orlith.Serialization.JsonSchema;

namespace Orlith;

/// <summary>What the SDK's log writes, and where.</summary>
public sealed class LoggerConfiguratorConfigNode : ConfigNode, ILoggerOutputConfig
{
    public const string ConfigKey = "logger";

    public override string Key => ConfigKey;

    public BuildFilterSettings ReleaseBuildFilterSettings { get; set; } = new();

    public CategoryGroup PredefinedCategories { get; set; } = new() { Name = "Predefined Categories" };

    public List<CategoryConfig> CustomCategories { get; set; } = [];

    public List<CategoryGroup> GroupedCategories { get; set; } = [];

    /// <summary>
    /// The order decides between equal categories, of which Logger keeps the first: a predefined
    /// rule beats a custom one, and that beats a grouped one.
    /// </summary>
    public IReadOnlyList<CategoryConfig> Categories =>
        [
            .. PredefinedCategories.Categories,
            .. CustomCategories,
            .. GroupedCategories.SelectMany(group => group.Categories),
        ];

    public Severity TypeFilter => ReleaseBuildFilterSettings.TypeFilter;

    public Type? OutputProviderType =>
        ReflectionUtility.GetTypeIncludingFormerNames(ReleaseBuildFilterSettings.OutputType);

    /// <summary>
    /// If the built-in output stayed, a line that passes both filters would be written twice.
    /// </summary>
    public bool DisableBuiltInOutput => true;
}

public sealed class BuildFilterSettings
{
    /// <summary>The full name of the output's class.</summary>
    [TypeSelector(typeof(ILoggerOutput))]
    public string OutputType { get; set; } = "Orlith.EngineOutput";

    public Severity TypeFilter { get; set; } = Severity.Warning | Severity.Error;

    /// <summary>True if categories count. Each line then costs a walk of the call stack.</summary>
    public bool AutogenerateCategories { get; set; }
}

public sealed class CategoryGroup
{
    public string Name { get; set; } = "New Group";

    public List<CategoryConfig> Categories { get; set; } = [];
}
