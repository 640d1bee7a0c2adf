/*
 * Shares one load task for each clip reference and counts its users. LoadAssetAsync starts the
 * load or adds to the count, and UnloadAsset lowers it and drops the entry at zero. ResolveAsync
 * borrows a registered task but registers nothing itself.
 */
namespace Oskel;

/// <summary>
/// Loads clips. The sound manager has its own loader; another one is for code that plays clips without it.
/// </summary>
public sealed class OskelClipLoader
    : IAddressableAssetLoader<AudioClipReference, AudioClip>,
        IAddressableAssetResolver<AudioClipReference, AudioClip>
{
    private sealed class LoadedAudioAsset(Task<AudioClip?> clip)
    {
        public readonly Task<AudioClip?> Clip = clip;
        /// <summary>
        /// Begins at 1 because the call that creates the entry is its first user: two loads need
        /// two unloads.
        /// </summary>
        public int ReferenceCount = 1;
    }

    /// <summary>
    /// Keys are compared by identity, so two equal reference objects are loaded and counted apart.
    /// </summary>
    private readonly Dictionary<AudioClipReference, LoadedAudioAsset> _registeredAssets = new(
        ReferenceEqualityComparer.Instance
    );

    public Task<AudioClip?> LoadAssetAsync(AudioClipReference reference)
    {
        if (_registeredAssets.TryGetValue(reference, out var registered))
        {
            registered.ReferenceCount++;
            return registered.Clip;
        }
        var asset = new LoadedAudioAsset(Load(reference));
        // The task is stored, not its result, so a caller that comes during the load waits for the
        // same one.
        _registeredAssets.Add(reference, asset);
        return asset.Clip;
    }

    public void UnloadAsset(AudioClipReference reference)
    {
        // A reference that isn't registered throws here.
        if (--_registeredAssets[reference].ReferenceCount <= 0)
            _registeredAssets.Remove(reference);
    }

    public bool IsLoaded(AudioClipReference reference, out Task<AudioClip?> clip)
    {
        // Also true while the clip is loading, or when its load ended in null.
        bool isLoaded = _registeredAssets.TryGetValue(reference, out var registered);
        clip = registered?.Clip ?? Task.FromResult<AudioClip?>(null);
        return isLoaded;
    }

    /// <summary>The clip. If it isn't loaded yet, it is loaded only for this one time.</summary>
    public Task<AudioClip?> ResolveAsync(AudioClipReference reference) =>
        IsLoaded(reference, out var clip) ? clip : Load(reference);

    private static async Task<AudioClip?> Load(AudioClipReference reference)
    {
        try
        {
            return await reference.LoadAsync();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Game.Current.Report(error, reference);
            return null;
        }
    }
}
