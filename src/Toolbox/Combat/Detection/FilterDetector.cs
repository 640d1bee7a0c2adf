/*
 * Keeps a list of the objects that pass the filters and tells listeners which ones come and go.
 * OnPhysicsStep counts down to Refresh, which compares the registry's answer with the list and
 * then picks the closest. The closest is chosen only there, so it may lag behind movement between
 * two looks.
 */
namespace Torvik.Combat;

/// <summary>Looks again and again for all objects that pass the filters on its own object and below it.</summary>
public class FilterDetector : Component, IDetector
{
    private readonly List<IDetectable> _detected = new(32);
    private readonly List<IDetectable> _found = new(32);
    private readonly List<IGameObjectFilter> _filters = new(2);
    private IDetectable? _closest;
    private int _stepsToRefresh;

    /// <summary>Physics steps from one look to the next.</summary>
    public int RefreshFrameInterval { get; set; } = 10;

    public event Action<IDetectable>? ObjectDetected;
    public event Action<IDetectable>? ObjectLostDetection;

    public bool IsAnyDetected => _detected.Count > 0 && GetClosest() != null;

    public IReadOnlyList<IDetectable> AllDetected => _detected;

    public IDetectable? GetClosest() => _closest = _closest.OrNull();

    public void Clear()
    {
        // The copy lets listeners change the list while they are being told.
        IDetectable[] all = [.. _detected];
        _detected.Clear();
        foreach (var lost in all)
            ObjectLostDetection?.Invoke(lost);
    }

    public virtual void Refresh()
    {
        UpdateDetected(_filters);
        UpdateClosest();
    }

    protected override void OnCreate() => GameObject.GetAllInChildren(_filters);

    protected override void OnEnable() => _stepsToRefresh = 0;

    /// <summary>
    /// Unlike Clear, this empties the list without raising ObjectLostDetection.
    /// </summary>
    protected override void OnDisable() => _detected.Clear();

    protected override void OnPhysicsStep()
    {
        // Enabling sets the count to 0, so the first step looks at once. With an interval of 10,
        // the next nine steps return and the tenth looks again.
        if (--_stepsToRefresh > 0)
            return;
        _stepsToRefresh = RefreshFrameInterval;
        Refresh();
    }

    protected void UpdateDetected(IReadOnlyList<IGameObjectFilter> filters)
    {
        DetectablesRegistry.Instance.Detect(filters, _found);
        // This goes by index, and the list changes before listeners hear of it. One of them may switch the detector
        // off, which empties the list.
        for (var i = 0; i < _detected.Count; )
        {
            var known = _detected[i];
            if (_found.Contains(known))
            {
                // The index moves on only past a kept object, because a removal shifts the next
                // one into its place.
                i++;
                continue;
            }
            _detected.RemoveAt(i);
            ObjectLostDetection?.Invoke(known);
        }
        // Without the IsActive test, a detector switched off by a listener would fill its emptied
        // list again.
        for (var i = 0; i < _found.Count && IsActive; i++)
        {
            var found = _found[i];
            if (_detected.Contains(found))
                continue;
            _detected.Add(found);
            ObjectDetected?.Invoke(found);
        }
    }

    protected void UpdateClosest()
    {
        _closest = null;
        var least = float.MaxValue;
        foreach (var detected in _detected)
        {
            var distance = Vector3.DistanceSquared(Transform.Position, detected.GameObject.Transform.Position);
            // Squared distances give the same order without a root. At a tie the object earlier in
            // the list stays.
            if (distance >= least)
                continue;
            least = distance;
            _closest = detected;
        }
    }
}
