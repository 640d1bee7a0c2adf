namespace Torvik.Combat;

/// <summary>
/// Knows which objects are inside the trigger collider beside it. They pass the filters on it and below it, unless it
/// is given others.
/// </summary>
public sealed class TriggerDetector : Component, IDetector
{
    private readonly List<IDetectable> _detected = new(32);
    private readonly Action<IDetectable> _onDetectionChanged;
    private IReadOnlyList<IGameObjectFilter> _filters = [];

    // The delegate is made once: rocks come and go with every step of the player.
    public TriggerDetector() => _onDetectionChanged = OnDetectionChanged;

    /// <summary>The layers on which it looks.</summary>
    public uint Mask { get; set; } = Layers.All;

    /// <summary>True if it forgets everything when it is disabled.</summary>
    public bool ClearOnDisabled { get; set; }

    public bool IsAnyDetected => _detected.Count > 0;

    public IReadOnlyList<IDetectable> AllDetected => _detected;

    public event Action<IDetectable>? ObjectDetected;
    public event Action<IDetectable>? ObjectLostDetection;

    public void SetFilters(IReadOnlyList<IGameObjectFilter> filters) => _filters = filters;

    public IDetectable? GetClosest()
    {
        IDetectable? closest = null;
        var least = float.MaxValue;
        var place = Transform.Position;
        for (var i = 0; i < _detected.Count; i++)
        {
            var distance = (_detected[i].GameObject.Transform.Position - place).Flat().LengthSquared();
            if (distance >= least)
                continue;

            least = distance;
            closest = _detected[i];
        }
        return closest;
    }

    public void Clear()
    {
        while (_detected.Count > 0)
            Remove(_detected[0]);
    }

    /// <summary>Forgets one object, as if it had left.</summary>
    public void Remove(IDetectable detectable)
    {
        if (!_detected.Remove(detectable))
            return;

        detectable.DetectionChanged -= _onDetectionChanged;
        ObjectLostDetection?.Invoke(detectable);
    }

    /// <summary>Looks again, so that it also notices objects that were hidden when they came in.</summary>
    public void LookAgain()
    {
        // A detector that is switched off will see the player when it is switched on.
        if (!IsActive)
            return;

        // A collider that is switched on again meets everything inside it anew.
        var collider = Need<Collider>();
        collider.Enabled = false;
        collider.Enabled = true;
    }

    protected override void OnCreate()
    {
        if (_filters.Count == 0)
            _filters = GetAllInChildren<IGameObjectFilter>(inactive: true);
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (Find(other) is not { IsDetectable: true } detectable || _detected.Contains(detectable))
            return;
        if (!_filters.ArePassing(other.GameObject))
            return;

        _detected.Add(detectable);
        detectable.DetectionChanged += _onDetectionChanged;
        ObjectDetected?.Invoke(detectable);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (Find(other) is { } detectable)
            Remove(detectable);
    }

    protected override void OnDisable()
    {
        if (ClearOnDisabled)
            Clear();
    }

    protected override void OnDestroy()
    {
        foreach (var detectable in _detected)
            detectable.DetectionChanged -= _onDetectionChanged;
        _detected.Clear();
    }

    private IDetectable? Find(Collider other) =>
        other.GameObject.IsInLayer(Mask) ? other.GameObject.Get<IDetectable>() : null;

    private void OnDetectionChanged(IDetectable detectable)
    {
        if (!detectable.IsDetectable)
            Remove(detectable);
    }
}
