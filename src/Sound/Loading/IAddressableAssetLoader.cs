namespace Oskel;

/// <summary>
/// Keeps the assets of references in memory, as long as they have been loaded more often than unloaded.
/// </summary>
public interface IAddressableAssetLoader<TReference, TAsset>
    where TAsset : class
{
    /// <returns>Null when it can't be loaded.</returns>
    Task<TAsset?> LoadAssetAsync(TReference reference);

    void UnloadAsset(TReference reference);

    /// <param name="asset">The asset, if it was loaded or is being loaded; otherwise null.</param>
    bool IsLoaded(TReference reference, out Task<TAsset?> asset);
}

public static class AddressableAssetLoaderExtensions
{
    /// <param name="onLoaded">Called with null when it can't be loaded. If it is null, nothing is loaded.</param>
    public static void LoadAsset<TReference, TAsset>(
        this IAddressableAssetLoader<TReference, TAsset> loader,
        TReference reference,
        Action<TAsset?>? onLoaded
    )
        where TAsset : class
    {
        if (onLoaded != null)
            loader.LoadAssetAsync(reference).Then(onLoaded);
    }

    internal static void Then<TAsset>(this Task<TAsset?> asset, Action<TAsset?> onLoaded)
        where TAsset : class
    {
        Tell().Forget();

        async Task Tell() => onLoaded(await asset);
    }
}
