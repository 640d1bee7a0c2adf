namespace Oskel;

/// <summary>Finds the assets of references, without keeping them in memory.</summary>
public interface IAddressableAssetResolver<TReference, TAsset>
    where TAsset : class
{
    /// <returns>Null when it can't be loaded.</returns>
    Task<TAsset?> ResolveAsync(TReference reference);
}

public static class AddressableAssetResolverExtensions
{
    /// <inheritdoc cref="AddressableAssetLoaderExtensions.LoadAsset"/>
    public static void Resolve<TReference, TAsset>(
        this IAddressableAssetResolver<TReference, TAsset> resolver,
        TReference reference,
        Action<TAsset?>? onLoaded
    )
        where TAsset : class
    {
        if (onLoaded != null)
            resolver.ResolveAsync(reference).Then(onLoaded);
    }
}
