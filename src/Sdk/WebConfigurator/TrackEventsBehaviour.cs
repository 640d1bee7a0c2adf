namespace Orlith.WebConfigurator;

/// <summary>
/// Lets players take part in the web's experiments even if another handler changes the configuration. It tells
/// analytics of every experiment that a player comes into. It belongs on an object that stays.
/// </summary>
public sealed class TrackEventsBehaviour : Component
{
    private readonly WebConfiguratorRemoteConfigHandler _handler = new();
    private readonly RemoteDiffConfigNode _applied = Core.Config.GetConfigNode<RemoteDiffConfigNode>();

    protected override void OnCreate()
    {
        _applied.UpdatedExternally += TagPlayer;
        Core.InitializationSucceeded += TagPlayer;
        TagPlayer();
        _handler.Initialize(onReady: null);
    }

    protected override void OnDestroy()
    {
        _applied.UpdatedExternally -= TagPlayer;
        Core.InitializationSucceeded -= TagPlayer;
        _handler.Deinitialize(onDone: null);
    }

    private void TagPlayer()
    {
        if (_applied.ExperimentUuid.Length > 0)
            WebConfiguratorService.SetUpConfigAnalytics();
    }
}
