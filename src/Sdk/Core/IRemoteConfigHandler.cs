namespace Orlith;

/// <summary>Applies remote changes of the configuration before the services start.</summary>
public interface IRemoteConfigHandler
{
    /// <summary>Whether the start may wait for it.</summary>
    bool IsAwaitable { get; }

    void Initialize(Action? onReady);

    void Deinitialize(Action? onDone);
}
