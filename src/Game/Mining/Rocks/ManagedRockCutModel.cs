namespace Torvik.Mining;

/// <summary>
/// The parts of a cave's rock. When the last one has flown off, the model goes back to its pool by itself.
/// </summary>
public sealed class ManagedRockCutModel
    : AbstractCutModel<ManagedRockPart>,
        IConstructable<ManagedRockCutModel, Transform, int>
{
    private readonly RockCutModelResolver _home;
    private readonly int _prefabIndex;
    private readonly int _lowestResourceIndex;
    private readonly RockRecoil _recoil;
    private int _pendingParts;

    internal ManagedRockCutModel(
        RockCutModelResolver home,
        int prefabIndex,
        Transform parent,
        int partsCount,
        ManagedRockCutModelValuesContainer container
    )
        : base(parent, container.CutModelObject ?? container.GameObject, container.Parts, partsCount)
    {
        _home = home;
        _prefabIndex = prefabIndex;
        _lowestResourceIndex = container.HasResources(out var lowest) ? lowest : -1;
        _pendingParts = partsCount;
        _recoil = new RockRecoil { Parts = AllParts };
        container.GameObject.Add(_recoil);
    }

    /// <summary>
    /// Whether a blow takes the rock out of the count of those with ore. That happens a part after the last ore, or
    /// with the last part.
    /// </summary>
    public bool MinedLastResource(MiningResult result)
    {
        var limit = Math.Max(1, _lowestResourceIndex);
        return _lowestResourceIndex >= 0 && result.PreviousPartsCount >= limit && result.PartsRemained < limit;
    }

    public override void Restore()
    {
        base.Restore();
        _pendingParts = UnbrokenPartsCount;
    }

    /// <summary>Lets the rest of the rock give way to a blow and spring back.</summary>
    public void Recoil()
    {
        if (UnbrokenPartsCount > 0)
            _recoil.Strike(UnbrokenPartsCount);
    }

    /// <summary>Gives a used model to another rock.</summary>
    public ManagedRockCutModel Construct(Transform parent, int partsCount)
    {
        ParentTo(parent, keepPosition: false);
        Restore();
        foreach (var part in AllParts)
            part.ResetToStartingPosition();
        _recoil.End();
        _recoil.Gape(partsCount);
        UnbrokenPartsCount = partsCount;
        _pendingParts = partsCount;
        return this;
    }

    internal void NotifyPartDisappeared()
    {
        if (--_pendingParts == 0)
            _home.Push(this, _prefabIndex);
    }

    /// <summary>Removes all parts, whether they hold together or fly.</summary>
    internal void Abandon()
    {
        if (_pendingParts <= 0)
            return;

        _pendingParts = 0;
        foreach (var part in AllParts)
            part.DestroyManaged();
        _home.Push(this, _prefabIndex);
    }
}
