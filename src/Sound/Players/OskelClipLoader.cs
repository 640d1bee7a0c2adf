namespace Oskel;

/// <summary>Keeps a clip in memory as long as somebody has loaded it more often than unloaded it.</summary>
internal sealed class OskelClipLoader
{
    private sealed class LoadedAudioAsset(Task<AudioClip?> clip)
    {
        public readonly Task<AudioClip?> Clip = clip;
        public int ReferenceCount = 1;
    }

    private readonly Dictionary<AudioClipReference, LoadedAudioAsset> _registeredAssets = new(
        ReferenceEqualityComparer.Instance
    );

    /// <returns>Null when the clip can't be loaded.</returns>
    public Task<AudioClip?> LoadAssetAsync(AudioClipReference reference)
    {
        if (_registeredAssets.TryGetValue(reference, out var registered))
        {
            registered.ReferenceCount++;
            return registered.Clip;
        }
        var asset = new LoadedAudioAsset(Load(reference));
        _registeredAssets.Add(reference, asset);
        return asset.Clip;
    }

    public void UnloadAsset(AudioClipReference reference)
    {
        if (--_registeredAssets[reference].ReferenceCount <= 0)
            _registeredAssets.Remove(reference);
    }

    public bool IsLoaded(AudioClipReference reference) => _registeredAssets.ContainsKey(reference);

    /// <summary>The clip as somebody else has loaded it, or for this one time.</summary>
    public Task<AudioClip?> ResolveAsync(AudioClipReference reference) =>
        _registeredAssets.TryGetValue(reference, out var registered) ? registered.Clip : Load(reference);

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
