namespace Torvik.Combat;

/// <summary>Applies several sets of filters at each look. Only the objects that pass the last set stay.</summary>
public sealed class MultipleFilterDetector : FilterDetector
{
    private readonly List<MultipleDetectorFilterHolder> _filterHolders = [];

    public override void Refresh()
    {
        foreach (var holder in _filterHolders)
            UpdateDetected(holder.Filters);
        UpdateClosest();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        GameObject.GetAllInChildren(_filterHolders);
    }
}

/// <summary>One set of filters: those on its object and below it.</summary>
[Order(-10)]
public sealed class MultipleDetectorFilterHolder : Component
{
    private readonly List<IGameObjectFilter> _filters = [];

    public IReadOnlyList<IGameObjectFilter> Filters => _filters;

    protected override void OnCreate() => GameObject.GetAllInChildren(_filters);
}
