namespace Torvik.Cameras;

/// <summary>
/// Keeps figures in the picture whose clips carry them far from their objects, as long as a film needs it. Otherwise a
/// camera that doesn't see the object leaves the figure out.
/// </summary>
public sealed class SkinnedMeshRenderedBoundsChange : Component
{
    private readonly Dictionary<SkinnedRenderer, Vector3?> _originals = [];

    public required IReadOnlyList<MeshAndSize> MeshAndSizes { get; init; }

    public void Resize()
    {
        foreach (var (renderer, newSize) in MeshAndSizes)
        {
            _originals.TryAdd(renderer, renderer.HalfSize);
            renderer.HalfSize = newSize;
        }
    }

    public void ResetToOriginal()
    {
        foreach (var (renderer, size) in _originals)
            renderer.HalfSize = size;
        _originals.Clear();
    }
}

/// <param name="NewSize">See <see cref="SkinnedRenderer.HalfSize"/>.</param>
public readonly record struct MeshAndSize(SkinnedRenderer Renderer, Vector3 NewSize);
