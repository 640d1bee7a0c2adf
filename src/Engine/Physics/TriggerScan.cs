using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Finds who entered and left the triggers. It looks anew in each physics step, whether bodies sleep or not, so that a
/// collider that was off for a moment counts as new, and one that was switched off inside leaves without a report.
/// </summary>
internal sealed class TriggerScan(Physics physics)
{
    private readonly List<Collider> _triggers = [];
    private readonly List<Collider> _near = [];
    private readonly List<(Component To, Collider Other, bool IsEnter)> _reports = [];
    private int _mark;

    public void Add(Collider trigger) => _triggers.Add(trigger);

    public void Remove(Collider trigger) => _triggers.Remove(trigger);

    public void Run()
    {
        foreach (var trigger in _triggers)
            Scan(trigger);
        foreach (var (to, other, isEnter) in _reports)
            Deliver(to, other, isEnter);
        _reports.Clear();
    }

    private void Scan(Collider trigger)
    {
        var visits = trigger.Visits;
        int wasInside = ++_mark;
        int isInside = ++_mark;
        for (int i = visits.Count - 1; i >= 0; i--)
            if (visits[i].Collider.IsActive && visits[i].Collider.Lives == visits[i].Life)
                visits[i].Collider.Mark = wasInside;
            else
                RemoveAt(visits, i);

        _near.Clear();
        physics.Tree.Find(trigger.Bounds, _near);
        foreach (var other in CollectionsMarshal.AsSpan(_near))
        {
            if (!CanMeet(trigger, other) || !other.Touches(trigger))
                continue;
            if (other.Mark != wasInside)
            {
                visits.Add(new TriggerVisit(other, other.Lives));
                Report(trigger, other, isEnter: true);
            }
            other.Mark = isInside;
        }

        for (int i = visits.Count - 1; i >= 0; i--)
        {
            if (visits[i].Collider.Mark == isInside)
                continue;
            Report(trigger, visits[i].Collider, isEnter: false);
            RemoveAt(visits, i);
        }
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

    private static void RemoveAt(List<TriggerVisit> visits, int index)
    {
        visits[index] = visits[^1];
        visits.RemoveAt(visits.Count - 1);
    }
}
