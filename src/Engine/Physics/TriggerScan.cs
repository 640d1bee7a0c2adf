using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Finds the colliders that entered and left triggers. Only what changed since the last physics step is looked at, so
/// things that lie about cost nothing. A collider that was off for a moment counts as new. One that is switched off
/// inside leaves without a report.
/// </summary>
internal sealed class TriggerScan(Physics physics)
{
    /// <summary>With more movers than this, there are fewer colliders near a trigger than movers in all.</summary>
    private const int FewMovers = 48;

    private readonly List<Collider> _triggers = [];
    private readonly List<Collider> _movers = [];
    private readonly List<Collider> _changed = [];
    private readonly List<Collider> _near = [];
    private readonly List<(Component To, Collider Other, bool IsEnter)> _reports = [];
    private bool _isAllChanged;
    private int _layersVersion;
    private int _mark;

    public void Add(Collider trigger) => _triggers.Add(trigger);

    public void Remove(Collider trigger) => _triggers.Remove(trigger);

    public void AddMover(Collider mover)
    {
        mover.MoverIndex = _movers.Count;
        _movers.Add(mover);
    }

    public void RemoveMover(Collider mover)
    {
        if (mover.MoverIndex < 0)
            return;

        var last = _movers[^1];
        _movers[mover.MoverIndex] = last;
        last.MoverIndex = mover.MoverIndex;
        _movers.RemoveAt(_movers.Count - 1);
        mover.MoverIndex = -1;
    }

    /// <summary>Has a collider looked at in the next scan.</summary>
    public void Note(Collider collider)
    {
        if (collider.IsChanged)
            return;
        collider.IsChanged = true;
        _changed.Add(collider);
    }

    /// <summary>Has everything looked at, after a rare change that concerns many.</summary>
    public void NoteAll() => _isAllChanged = true;

    public void Run()
    {
        _isAllChanged |= _layersVersion != physics.Layers.Version;
        _layersVersion = physics.Layers.Version;
        foreach (var trigger in _triggers)
        {
            trigger.Visits ??= [];
            // With much in motion, there are fewer colliders near the trigger than changed ones.
            if (_isAllChanged || trigger.IsChanged || _changed.Count > trigger.Visits.Count + 50)
                Scan(trigger, trigger.Visits);
            else
                Update(trigger, trigger.Visits);
        }
        _isAllChanged = false;
        foreach (var collider in _changed)
            collider.IsChanged = false;
        _changed.Clear();

        foreach (var (to, other, isEnter) in _reports)
            Deliver(to, other, isEnter);
        _reports.Clear();
    }

    /// <summary>
    /// Looks at all colliders near the trigger. If it does not move by itself, only movers can set it off.
    /// </summary>
    private void Scan(Collider trigger, Dictionary<Collider, int> visits)
    {
        int isInside = ++_mark;
        var others = _movers;
        if (trigger.IsMover || _movers.Count > FewMovers)
        {
            others = _near;
            _near.Clear();
            physics.Tree.Find(trigger.Bounds, _near);
        }
        foreach (var other in CollectionsMarshal.AsSpan(others))
        {
            if (!IsInside(trigger, other))
                continue;
            other.Mark = isInside;
            Enter(trigger, visits, other);
        }

        foreach (var (other, _) in visits)
            if (other.Mark != isInside)
                Leave(trigger, visits, other);
    }

    /// <summary>Looks at the colliders that changed. The trigger itself did not.</summary>
    private void Update(Collider trigger, Dictionary<Collider, int> visits)
    {
        foreach (var other in CollectionsMarshal.AsSpan(_changed))
        {
            if (IsInside(trigger, other))
                Enter(trigger, visits, other);
            else
                Leave(trigger, visits, other);
        }
    }

    private bool IsInside(Collider trigger, Collider other) =>
        other.IsActive && other.Bounds.Overlaps(trigger.Bounds) && CanMeet(trigger, other) && other.Touches(trigger);

    private void Enter(Collider trigger, Dictionary<Collider, int> visits, Collider other)
    {
        ref int life = ref CollectionsMarshal.GetValueRefOrAddDefault(visits, other, out _);
        if (life == other.Lives)
            return;
        life = other.Lives;
        Report(trigger, other, isEnter: true);
    }

    private void Leave(Collider trigger, Dictionary<Collider, int> visits, Collider other)
    {
        if (visits.Remove(other, out int life) && other.IsActive && life == other.Lives)
            Report(trigger, other, isEnter: false);
    }

    private bool CanMeet(Collider trigger, Collider other) =>
        (trigger.IsMover || other.IsMover)
        && other != trigger
        && other.IsDetected
        && trigger.IsDetected
        && (other.Body is null || other.Body != trigger.Body)
        && physics.Layers.Touch(trigger.GameObject.Layer, other.GameObject.Layer);

    /// <summary>Tells both sides. Two triggers see each other in scans of their own, so each is told once.</summary>
    private void Report(Collider trigger, Collider other, bool isEnter)
    {
        Tell(trigger, other, isEnter);
        if (!other.IsTrigger)
            Tell(other, trigger, isEnter);
    }

    private void Tell(Collider to, Collider about, bool isEnter)
    {
        Tell(to.GameObject, about, isEnter);
        if (to.Body is { } body && body.GameObject != to.GameObject)
            Tell(body.GameObject, about, isEnter);
    }

    private void Tell(GameObject to, Collider about, bool isEnter)
    {
        var hook = isEnter ? Hooks.TriggerEnter : Hooks.TriggerExit;
        foreach (var component in to.Parts)
            if ((component.Kind.Hooks & hook) != 0)
                _reports.Add((component, about, isEnter));
    }

    private static void Deliver(Component to, Collider other, bool isEnter)
    {
        // A report before this one may have switched the object off. A disabled component is told all the same.
        if (!to.Exists() || !to.GameObject.IsActive || isEnter && !other.Exists())
            return;
        try
        {
            if (isEnter)
                to.TriggerEnter(other);
            else
                to.TriggerExit(other);
        }
        catch (Exception error)
        {
            Game.Current.Report(error, to);
        }
    }
}
