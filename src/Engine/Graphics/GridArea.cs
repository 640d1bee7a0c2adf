namespace Engine;

/// <summary>A rectangle of grid points, its last row and column included.</summary>
internal readonly record struct GridPatch(int Left, int Near, int Right, int Far)
{
    public bool IsEmpty => Right < Left || Far < Near;

    public GridPatch Within(GridPatch other) =>
        new(
            Math.Max(Left, other.Left),
            Math.Max(Near, other.Near),
            Math.Min(Right, other.Right),
            Math.Min(Far, other.Far)
        );

    public GridPatch With(GridPatch other) =>
        new(
            Math.Min(Left, other.Left),
            Math.Min(Near, other.Near),
            Math.Max(Right, other.Right),
            Math.Max(Far, other.Far)
        );

    public bool Touches(GridPatch other) => !Within(other).IsEmpty;
}

/// <summary>Collects changed patches. Those that touch become one, so no point is worked out twice.</summary>
internal sealed class GridArea
{
    /// <summary>With more pieces than this, comparing them costs more than working out the ground between.</summary>
    private const int MostPatches = 24;

    private readonly List<GridPatch> _patches = [];

    public bool IsEmpty => _patches.Count == 0;
    public List<GridPatch> Patches => _patches;

    public void Add(int left, int near, int right, int far)
    {
        var patch = new GridPatch(left, near, right, far);
        for (var i = _patches.Count - 1; i >= 0; i--)
        {
            if (!_patches[i].Touches(patch) && _patches.Count < MostPatches)
                continue;

            patch = patch.With(_patches[i]);
            _patches.RemoveAt(i);
            i = _patches.Count;
        }
        _patches.Add(patch);
    }

    public void Clear() => _patches.Clear();
}
