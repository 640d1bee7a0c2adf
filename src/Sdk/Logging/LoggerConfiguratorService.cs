namespace Orlith;

/// <summary>Decides what the log writes. That counts from the first line on, long before any service runs.</summary>
[ServiceIdentifyingType]
public interface ILoggerConfiguratorService : ICoreService
{
    ILoggerOutputConfig LoggerOutputConfig { get; }
}

[RequiredServices]
public sealed class LoggerConfiguratorService : CoreService, ILoggerConfiguratorService
{
    public ILoggerOutputConfig LoggerOutputConfig => Core.Config.GetConfigNode<LoggerConfiguratorConfigNode>();

    protected override void Initialize() { }

    protected override void Deinitialize() { }
}
