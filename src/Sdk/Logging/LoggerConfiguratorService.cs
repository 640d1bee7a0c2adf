namespace Orlith;

/// <summary>Puts the configured filter in force, and again after each patch that changes it.</summary>
[RequiredServices]
public sealed class LoggerConfiguratorService : CoreService, ILoggerConfiguratorService
{
    private LoggerConfiguratorConfigNode? _settings;

    public ILoggerOutputConfig? LoggerOutputConfig => _settings;

    protected override void Initialize()
    {
        _settings = Core.Config.GetConfigNode<LoggerConfiguratorConfigNode>();
        _settings.UpdatedExternally += Apply;
        Apply();
    }

    protected override void Deinitialize()
    {
        _settings!.UpdatedExternally -= Apply;
        Log.RemoveConfig(_settings);
    }

    private void Apply()
    {
        Log.RemoveConfig(_settings!);
        Log.Logger.AutogenerateCategories = _settings!.ReleaseBuildFilterSettings.AutogenerateCategories;
        Log.AddConfig(_settings);
    }
}
