namespace Torvik.Mining;

/// <summary>A rock in its parts. The first ones hold together; the last of these breaks off next.</summary>
public abstract class AbstractCutModel<TPart>
    where TPart : RockPart
{
    private readonly GameObject _cutModelObject;
    private readonly TPart[] _allParts;

    protected AbstractCutModel(Transform parent, GameObject cutModelObject, TPart[] allParts, int unbrokenPartsCount)
    {
        _cutModelObject = cutModelObject;
        _allParts = allParts;
        UnbrokenPartsCount = unbrokenPartsCount;
        ParentTo(parent, keepPosition: false);
    }

    public int UnbrokenPartsCount { get; protected set; }

    /// <summary>All parts, also those that have broken off.</summary>
    public IReadOnlyList<TPart> AllParts => _allParts;

    public void ParentTo(Transform parent, bool keepPosition)
    {
        var place = _cutModelObject.Transform;
        place.SetParent(parent, keepPosition);
        if (keepPosition)
            return;

        place.LocalPosition = Vector3.Zero;
        place.LocalRotation = Quaternion.Identity;
        place.LocalScale = Vector3.One;
    }

    /// <summary>Shows or hides the parts that have not broken off.</summary>
    public void ToggleVisibility(bool visible)
    {
        if (UnbrokenPartsCount == 0 || _allParts[0].Visibility == visible)
            return;

        for (var i = 0; i < UnbrokenPartsCount; i++)
            _allParts[i].Visibility = visible;
    }

    /// <summary>Lets all parts count as unbroken again. It does not move them.</summary>
    public virtual void Restore() => UnbrokenPartsCount = _allParts.Length;

    public MiningResult MineParts(int parts)
    {
        var previous = UnbrokenPartsCount;
        var mined = Math.Clamp(parts, 0, previous);
        UnbrokenPartsCount = previous - mined;
        return new MiningResult(previous, mined);
    }
}

/// <summary>
/// The result of a blow. It has broken off the parts from <see cref="PartsRemained"/> up to the previous count.
/// </summary>
public readonly record struct MiningResult(int PreviousPartsCount, int PartsMined)
{
    public int PartsRemained => PreviousPartsCount - PartsMined;

    public bool IsDestroyed => PreviousPartsCount == PartsMined;
}
