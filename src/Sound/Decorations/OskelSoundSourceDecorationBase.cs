/*
 * Ends the chain of decorations by handing each play to a player that is chosen for the parent
 * source. All else, from events to lifetime, is forwarded to the parent, so this link holds no
 * state of its own.
 */
namespace Oskel;

/// <summary>The innermost link of a source's chain: here a play reaches the player.</summary>
internal sealed class OskelSoundSourceDecorationBase(IInternalSoundSource parent, ISoundPlayerConfigurator players)
    : ISoundSource
{
    /// <summary>
    /// Handlers are stored at the parent, so one that was added here can also be removed there, and
    /// the other way round.
    /// </summary>
    public event StreamerConfiguration? OnStarted
    {
        add => parent.OnStarted += value;
        remove => parent.OnStarted -= value;
    }

    public event StreamerConfiguration? OnPlayed
    {
        add => parent.OnPlayed += value;
        remove => parent.OnPlayed -= value;
    }

    public event StreamerConfiguration? OnStopped
    {
        add => parent.OnStopped += value;
        remove => parent.OnStopped -= value;
    }

    public event Action? OnUsed
    {
        add => parent.OnUsed += value;
        remove => parent.OnUsed -= value;
    }

    public event Action<IReadOnlyList<ISoundStreamer>>? OnReleased
    {
        add => parent.OnReleased += value;
        remove => parent.OnReleased -= value;
    }

    public IReadOnlyList<ISoundStreamer> Streamers => parent.Streamers;
    public ISoundAsset? SoundAsset => parent.SoundAsset;
    public ISoundSettings DefaultSettings => parent.DefaultSettings;

    /// <summary>
    /// Being async, it reports a failure to find a player through the returned task, not at the
    /// call.
    /// </summary>
    public async ValueTask<ISoundStreamer?> PlayAsync(ISoundAsset? asset)
    {
        // Asked for anew at each play, so the choice may differ from one play to the next.
        var player = players.GetPlayerFor(parent);
        return await (asset == null ? player.PlayAsync() : player.PlayExternalAssetAsync(asset));
    }

    public ISoundDecorator GetDecorator() => parent.GetDecorator();

    public ISoundLifetime GetLifetime() => parent.GetLifetime();

    public ISoundCoroutineRunner GetCoroutineRunner() => parent.GetCoroutineRunner();
}
