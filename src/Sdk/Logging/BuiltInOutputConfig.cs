namespace Orlith;

/// <summary>Until a configuration says otherwise, everything goes to the engine's log.</summary>
internal sealed class BuiltInOutputConfig : ILoggerOutputConfig
{
    public IReadOnlyList<CategoryConfig> Categories => [];
    public Severity TypeFilter => Severity.All;
    public Type OutputProviderType => typeof(EngineOutput);
    public bool DisableBuiltInOutput => false;
}
