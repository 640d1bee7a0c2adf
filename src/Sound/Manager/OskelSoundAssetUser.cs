namespace Oskel;

internal sealed class OskelSoundAssetUser(OskelClipLoader clips) : ISoundAssetUser
{
    /// <summary>The state of one asset in use.</summary>
    private sealed class OskelSoundAssetPackedData(
        OskelClipReferencePicker picker,
        IReadOnlyList<AudioClipReference> clips
    )
    {
        /// <summary>
        /// The clips that have to be unloaded again, even if the asset has been given other clips since.
        /// </summary>
        public readonly IReadOnlyList<AudioClipReference> Clips = clips;
        public readonly OskelClipReferencePicker ClipReferencePicker = picker;
        public int PlaybackCount;
        public int UsesCount;
    }

    private readonly Dictionary<ISoundAsset, OskelSoundAssetPackedData> _assets = [];

    public bool IsUsed(ISoundAsset asset) =>
        asset.IsNullOrEmpty()
            ? throw new ArgumentException(
                OskelLogger.FormatExceptionMessage("Sound asset is null and hence cannot be used."),
                nameof(asset)
            )
            : _assets.ContainsKey(asset);

    public void Use(ISoundAsset asset)
    {
        if (!IsUsed(asset))
            Load(asset);
        _assets[asset].UsesCount++;
    }

    public void Release(ISoundAsset asset)
    {
        var data = _assets[asset];
        if (--data.UsesCount > 0)
            return;

        foreach (var reference in data.Clips)
            clips.UnloadAsset(reference);
        _assets.Remove(asset);
    }

    public OskelClipReferencePicker GetPicker(ISoundAsset asset) => _assets[asset].ClipReferencePicker;

    /// <summary>Counts a play of the asset, unless as many as allowed are playing.</summary>
    public bool TryBeginPlayback(ISoundAsset asset)
    {
        var data = _assets[asset];
        if (asset.SimultaneousPlaybackLimit < 1)
            return true;
        if (data.PlaybackCount >= asset.SimultaneousPlaybackLimit)
            return false;

        data.PlaybackCount++;
        return true;
    }

    /// <summary>An asset without users has no count left to lower.</summary>
    public void EndPlayback(ISoundAsset asset)
    {
        if (_assets.TryGetValue(asset, out var data) && data.PlaybackCount > 0)
            data.PlaybackCount--;
    }

    /// <summary>Loads an asset. Each time of use has a picker of its own, which begins from the start.</summary>
    private void Load(ISoundAsset asset)
    {
        string key =
            asset.PickerData?.SerializationKey
            ?? throw new InvalidOperationException(OskelLogger.FormatExceptionMessage($"{asset} has no picker."));
        var picker = ClipReferencePickerGeneratedTable.PickerFactoriesTable[key](asset.ClipAssetReferences);
        _assets.Add(asset, new OskelSoundAssetPackedData(picker, asset.ClipAssetReferences));
        foreach (var reference in asset.ClipAssetReferences)
            clips.LoadAssetAsync(reference).Forget();
    }
}
