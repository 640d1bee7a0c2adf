namespace Torvik.Mining;

/// <summary>The parts of a cave's rock. When the last one has flown off it returns to where it came from by itself.</summary>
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

    /// <summary>Whether a blow has taken the rock out of the count of those with ore. It does so a part after the last ore, or with the last part.</summary>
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

    /// <summary>What still stands gives way to a blow and springs back.</summary>
    public void Recoil()
    {
        if (UnbrokenPartsCount > 0)
            _recoil.Strike(UnbrokenPartsCount);
    }

    /// <summary>Makes a used model that of another rock.</summary>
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

    /// <summary>Ends everything that still hangs together or flies.</summary>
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
