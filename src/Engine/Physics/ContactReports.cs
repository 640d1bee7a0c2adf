using Jitter2.Dynamics;

namespace Engine;

/// <summary>
/// Tells components when solid colliders begin and end to touch. The simulation reports in mid-step, when nothing may
/// be changed, and one shape at a time. So reports are gathered, counted and delivered after the step.
/// </summary>
internal sealed class ContactReports
{
    private readonly record struct Pair(Collider First, Collider Second);

    private readonly record struct Meeting(Pair Pair, Arbiter? Arbiter, Vector3 RelativeVelocity);

    private readonly record struct Parting(Pair Pair, ArbiterKey Shapes);

    private readonly Dictionary<Pair, int> _touching = [];
    private readonly List<Meeting> _begun = [];
    private readonly List<Parting> _ended = [];
    private readonly List<Pair> _changed = [];
    private bool _isReshaped;
    private readonly Action<Arbiter> _begin;
    private readonly Action<Arbiter> _end;

    public ContactReports()
    {
        _begin = Begin;
        _end = End;
    }

    /// <summary>Called for a body that is about to vanish or change. Bodies that rest on it may have to fall.</summary>
    public static void WakeNeighbours(RigidBody body)
    {
        foreach (var contact in body.Contacts)
            ((contact.Body1 == body ? contact.Body2 : contact.Body1).Tag as Rigidbody)?.Wake();
    }

    public void Watch(RigidBody body)
    {
        body.BeginCollide += _begin;
        body.EndCollide += _end;
    }

    /// <summary>If a collider is switched off while it touches others, the end of that is not reported.</summary>
    public void Forget(Collider collider)
    {
        foreach (var pair in FindPairs(collider))
            _touching.Remove(pair);
    }

    /// <summary>New shapes meet anew what the old ones touched; that is no new contact of the collider.</summary>
    public void Reshape(Collider collider)
    {
        foreach (var pair in FindPairs(collider))
        {
            _touching[pair] = 0;
            _isReshaped = true;
        }
    }

    public void Deliver()
    {
        // Begun contacts come first: a ball that rolls on to the next triangle of the same ground has never left it.
        for (int i = 0; i < _begun.Count; i++)
            Deliver(_begun[i]);
        for (int i = 0; i < _ended.Count; i++)
            Deliver(_ended[i].Pair);
        _begun.Clear();
        _ended.Clear();
        if (_isReshaped)
            EndUntouched();
    }

    private List<Pair> FindPairs(Collider collider)
    {
        _changed.Clear();
        if (_touching.Count > 0)
            foreach (var pair in _touching.Keys)
                if (pair.First == collider || pair.Second == collider)
                    _changed.Add(pair);
        return _changed;
    }

    private void EndUntouched()
    {
        _isReshaped = false;
        _changed.Clear();
        foreach (var (pair, count) in _touching)
            if (count == 0)
                _changed.Add(pair);
        foreach (var pair in _changed.ToArray())
            Deliver(pair);
    }

    private void Begin(Arbiter arbiter)
    {
        if (!TryFindPair(arbiter, out var pair) || !Listens(pair.First) && !Listens(pair.Second))
            return;
        // Two rigid bodies both report the same contact.
        if (FindMeeting(arbiter) < 0)
            _begun.Add(new Meeting(pair, arbiter, (Vector3)arbiter.Body2.Velocity - (Vector3)arbiter.Body1.Velocity));
    }

    private void End(Arbiter arbiter)
    {
        int begun = FindMeeting(arbiter);
        if (!TryFindPair(arbiter, out var pair) || begun < 0 && !_touching.ContainsKey(pair))
            return;
        // The library uses its record of the contact again for others.
        if (begun >= 0)
            _begun[begun] = _begun[begun] with { Arbiter = null };
        var parting = new Parting(pair, arbiter.Handle.Data.Key);
        if (!_ended.Contains(parting))
            _ended.Add(parting);
    }

    private int FindMeeting(Arbiter arbiter)
    {
        for (int i = 0; i < _begun.Count; i++)
            if (_begun[i].Arbiter == arbiter)
                return i;
        return -1;
    }

    private void Deliver(in Meeting meeting)
    {
        var (first, second) = meeting.Pair;
        if (!first.IsActive || !second.IsActive)
            return;
        bool isKnown = _touching.TryGetValue(meeting.Pair, out int count);
        _touching[meeting.Pair] = count + 1;
        if (isKnown)
            return;
        var (point, normal, impulse) = Measure(meeting.Pair);
        Tell(first, new Collision(first, second, point, -normal, impulse, meeting.RelativeVelocity));
        Tell(second, new Collision(second, first, point, normal, impulse, -meeting.RelativeVelocity));
    }

    private void Deliver(in Pair pair)
    {
        if (!_touching.TryGetValue(pair, out int count))
            return;
        if (count > 1)
        {
            _touching[pair] = count - 1;
            return;
        }
        _touching.Remove(pair);
        Tell(pair.First, pair.Second);
        Tell(pair.Second, pair.First);
    }

    /// <summary>Sums up the contacts of all shapes of a pair that met in this step.</summary>
    /// <returns>The normal points from the first to the second collider.</returns>
    private (Vector3 Point, Vector3 Normal, float Impulse) Measure(in Pair pair)
    {
        var point = Vector3.Zero;
        var normal = Vector3.Zero;
        float impulse = 0;
        float weight = 0;
        foreach (var meeting in _begun)
        {
            if (meeting.Pair != pair || meeting.Arbiter is not { } arbiter)
                continue;
            ref var data = ref arbiter.Handle.Data;
            ReadOnlySpan<ContactData.Contact> contacts = [data.Contact0, data.Contact1, data.Contact2, data.Contact3];
            for (int i = 0; i < contacts.Length; i++)
            {
                // The upper bits tell which contacts took part in the last step.
                if (((data.UsageMask | data.UsageMask >> 4) >> i & 1) == 0)
                    continue;
                float share = contacts[i].Impulse + 1e-6f;
                point += ((Vector3)arbiter.Body1.Position + contacts[i].RelativePosition1) * share;
                normal += (Vector3)contacts[i].Normal * share;
                impulse += contacts[i].Impulse;
                weight += share;
            }
        }
        if (weight <= 0 || normal == default)
            return (pair.First.Bounds.Centre, Vector3.UnitY, 0);
        return (point / weight, Vector3.Normalize(normal), impulse);
    }

    private static bool TryFindPair(Arbiter arbiter, out Pair pair)
    {
        var key = arbiter.Handle.Data.Key;
        var first = Find(arbiter.Body1, key.Key1) ?? Find(arbiter.Body1, key.Key2);
        var second = Find(arbiter.Body2, key.Key2) ?? Find(arbiter.Body2, key.Key1);
        pair = new Pair(first!, second!);
        return first is not null && second is not null;
    }

    private static Collider? Find(RigidBody body, ulong shape) =>
        body.Tag is Rigidbody rigidbody ? rigidbody.FindCollider(shape) : body.Tag as Collider;

    private static bool Listens(Collider collider) =>
        Listens(collider.GameObject) || collider.Body is { } body && Listens(body.GameObject);

    private static bool Listens(GameObject gameObject)
    {
        foreach (var component in gameObject.Parts)
            if ((component.Kind.Hooks & (Hooks.CollisionEnter | Hooks.CollisionExit)) != 0)
                return true;
        return false;
    }

    private static void Tell(Collider to, in Collision collision)
    {
        Tell(to.GameObject, collision);
        if (to.Body is { } body && body.GameObject != to.GameObject)
            Tell(body.GameObject, collision);
    }

    private static void Tell(Collider to, Collider other)
    {
        Tell(to.GameObject, other);
        if (to.Body is { } body && body.GameObject != to.GameObject)
            Tell(body.GameObject, other);
    }

    private static void Tell(GameObject to, in Collision collision)
    {
        for (int i = 0; i < to.Parts.Count; i++)
        {
            var component = to.Parts[i];
            if ((component.Kind.Hooks & Hooks.CollisionEnter) == 0 || !component.Exists() || !to.IsActive)
                continue;
            try
            {
                component.CollisionEnter(collision);
            }
            catch (Exception error)
            {
                Game.Current.Report(error, component);
            }
        }
    }

    private static void Tell(GameObject to, Collider other)
    {
        for (int i = 0; i < to.Parts.Count; i++)
        {
            var component = to.Parts[i];
            if ((component.Kind.Hooks & Hooks.CollisionExit) == 0 || !component.Exists() || !to.IsActive)
                continue;
            try
            {
                component.CollisionExit(other);
            }
            catch (Exception error)
            {
                Game.Current.Report(error, component);
            }
        }
    }
}
