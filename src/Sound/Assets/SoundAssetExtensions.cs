/*
 * Counts a null asset, a null clip list and an empty one alike.
 */
using System.Diagnostics.CodeAnalysis;

namespace Oskel;

public static class SoundAssetExtensions
{
    public static bool IsNullOrEmpty([NotNullWhen(false)] this ISoundAsset? asset) =>
        asset?.ClipAssetReferences is not { Count: > 0 };
}
