/*
 * Keeps an entry for each source in use, with its player, its routines and the asset it took. Use
 * creates the entry or takes it up again, and Release gives the asset back but leaves the entry
 * until the last play has stopped. Players and routines can be reached only while the entry
 * exists, so Use has to come first.
 */
namespace Oskel;

internal sealed class OskelSoundUser(
    OskelSoundAssetUser assets,
    OskelClipLoader clips,
    OskelAudioControllerResolver controllers
) : ISoundUser, ISoundPlayerConfigurator, ICoroutineRunner
{
    /// <summary>The state of one source in use.</summary>
    private sealed class OskelSoundPackedData(OskelSoundPlayer player)
    {
        public readonly OskelSoundPlayer Player = player;
        public readonly SoundRoutines Routines = new();

        /// <summary>
        /// The asset that has to be released again, even if the source has been given another one since.
        /// </summary>
        public ISoundAsset? UsedAsset;
    }

    private readonly Dictionary<IInternalSoundSource, OskelSoundPackedData> _sources = [];

    public bool IsUsed(IInternalSoundSource source) => _sources.ContainsKey(source);

    /// <summary>
    /// A released source whose plays still fade out keeps its entry: IsUsed and CanBeUsed are then
    /// both true.
    /// </summary>
    public bool CanBeUsed(IInternalSoundSource source) =>
        !_sources.TryGetValue(source, out var data) || data.Player.IsReleased;

    public void Use(IInternalSoundSource source)
    {
        if (!CanBeUsed(source))
            throw new InvalidOperationException(OskelLogger.FormatExceptionMessage($"{source} is in use already."));

        var asset = source.SoundAsset.IsNullOrEmpty() ? null : source.SoundAsset;
        if (asset != null)
            assets.Use(asset);
        // A source used again before its last plays have stopped keeps its player and routines.
        if (!_sources.TryGetValue(source, out var data))
            _sources.Add(source, data = new(new OskelSoundPlayer(source, assets, clips, controllers)));
        data.UsedAsset = asset;
        data.Player.Use();
        // Comes last so that handlers can play the source at once, as OskelSoundPlayOnUse does.
        source.InvokeOnUsed(data.Player);
    }

    public void Release(IInternalSoundSource source)
    {
        var data = _sources[source];
        // A second release while plays are ending stops here, so the asset isn't released twice.
        if (data.Player.IsReleased)
            return;

        data.Player.Release();
        if (data.UsedAsset != null)
            assets.Release(data.UsedAsset);
        // Handlers run while the entry exists, so they can still start routines such as fades.
        // They may also stop the plays, which is why HasPlayingStreamers is read only afterwards.
        source.InvokeOnReleased(data.Player.Streamers);
        if (data.Player.HasPlayingStreamers)
            data.Player.ExecuteAfterLastStreamerStopped(() => RemoveDataAndCleanup(source));
        else
            RemoveDataAndCleanup(source);
    }

    public ISoundPlayer GetPlayerFor(IInternalSoundSource source) => Get(source).Player;

    public IEnumerable<ISoundPlayer> GetAllPlayers() => _sources.Values.Select(data => data.Player);

    public Task<bool> StartCoroutineAsTask(IEnumerator<Wait> routine, IInternalSoundSource owner) =>
        Get(owner).Routines.Start(routine);

    public void StartCoroutine(IEnumerator<Wait> routine, IInternalSoundSource owner) =>
        Get(owner).Routines.Start(routine).Forget();

    public void StopAll(IInternalSoundSource owner)
    {
        // Without an entry there is nothing to stop, so this doesn't throw as Get does.
        if (_sources.TryGetValue(owner, out var data))
            data.Routines.StopAll();
    }

    private OskelSoundPackedData Get(IInternalSoundSource source) =>
        _sources.GetValueOrDefault(source)
        ?? throw new InvalidOperationException(
            OskelLogger.FormatExceptionMessage($"{source} is not in use: a lifetime has to use it first.")
        );

    private void RemoveDataAndCleanup(IInternalSoundSource source)
    {
        // The source may be in use again.
        if (!CanBeUsed(source))
            return;

        // Has to precede the removal, because StopAll finds the routines through the entry.
        StopAll(source);
        _sources.Remove(source);
    }
}
