namespace Engine;

/// <summary>
/// Keeps the object's pose the same for all players. The game that has the authority moves the Transform; the others
/// see it a moment later, but without a jerk.
/// </summary>
public partial class NetworkTransform : NetworkBehaviour
{
    /// <summary>World units in one tick that count as a jump: nothing walks, falls or flies that fast.</summary>
    private const float Leap = 3;

    /// <summary>Ticks between two reports on staff to the other games.</summary>
    private const int TicksOfStaff = 2;

    private const int PartsOfTick = 32;

    private readonly PoseTrail _trail = new();

    [Networked(OnChanged = nameof(Note))]
    public partial Vector3 Place { get; private set; }

    [Networked(OnChanged = nameof(Note))]
    public partial Quaternion Turn { get; private set; }

    /// <summary>The number of jumps so far.</summary>
    [Networked]
    private partial int Jumps { get; set; }

    /// <summary>
    /// The moment at which it was there, in parts of a tick by the clock of the match. Reports arrive unevenly, but
    /// that must not be seen.
    /// </summary>
    [Networked]
    private partial int Moment { get; set; }

    private bool IsStaff => Object is { InputAuthority.IsNone: true };

    /// <summary>Moves without a way in between. Otherwise the other games would show a fast flight.</summary>
    public void Teleport(Vector3 position, Quaternion? rotation = null)
    {
        if (!HasStateAuthority)
            return;
        Transform.Position = position;
        if (rotation is { } turn)
            Transform.Rotation = turn;
        Jumps++;
        Share();
    }

    protected override void Spawned()
    {
        base.Spawned();
        // An object that comes back into a match goes on from where it was.
        if (Place != default)
            (Transform.Position, Transform.Rotation) = (Place, Turn);
        else
            Share();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (IsFollowing && _trail.At(Runner!.Session.Time) is var (place, turn))
            (Transform.Position, Transform.Rotation) = (place, turn);
    }

    protected override void NetworkTick()
    {
        base.NetworkTick();
        // Players don't see whether staff is reported in every tick, but all of them pay for it. So half of the staff
        // takes turns with the other half.
        var isDue = (NetworkClock.Current.Tick + (Object?.Id ?? 0)) % TicksOfStaff == 0;
        if (isDue || !IsStaff)
            Share();
    }

    /// <summary>The new authority goes on from the newest state, not from its late picture.</summary>
    protected override void AuthorityChanged(PlayerRef before)
    {
        base.AuthorityChanged(before);
        _trail.Clear();
        if (IsSpawned)
            (Transform.Position, Transform.Rotation) = (Place, Turn);
    }

    private void Share()
    {
        if (Vector3.Distance(Place, Transform.Position) > Leap * (IsStaff ? TicksOfStaff : 1))
            Jumps++;
        var before = (Place, Turn);
        (Place, Turn) = (Transform.Position, Transform.Rotation);
        // An object that stands still costs nothing.
        if (!IsSpawned || before == (Place, Turn))
            return;
        // The last frame has brought it here. The time of this frame is added only now.
        var time = Runner!.Session.Time - Time.RealDelta * NetworkClock.TicksPerSecond;
        Moment = (int)(time * PartsOfTick);
    }

    private void Note()
    {
        if (IsFollowing)
            _trail.Add(Runner!.Session.Time, (double)Moment / PartsOfTick, Jumps, Place, Turn);
    }
}
