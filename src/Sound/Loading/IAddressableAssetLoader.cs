namespace Oskel;

/// <summary>Keeps what references stand for in memory, as long as somebody has loaded it more often than unloaded it.</summary>
public interface IAddressableAssetLoader<TReference, TAsset>
    where TAsset : class
{
    /// <returns>Null when it can't be loaded.</returns>
    Task<TAsset?> LoadAssetAsync(TReference reference);

    void UnloadAsset(TReference reference);

    /// <param name="asset">What somebody has loaded, or is loading; null when nobody is.</param>
    bool IsLoaded(TReference reference, out Task<TAsset?> asset);
}

public static class AddressableAssetLoaderExtensions
{
    /// <param name="onLoaded">Called with null when it can't be loaded. Without it nothing is loaded.</param>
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
