namespace Engine;

/// <summary>
/// Walks to its destination over the walkable ground, around obstacles and other agents. The object's pivot is at its
/// feet. Moving the object by hand moves the agent too.
/// </summary>
public sealed class NavAgent : Component
{
    private static readonly Vector3 Nowhere = new(float.NaN);

    private Vector3 _shown = Nowhere;
    private Vector3 _destination;

    internal readonly NavPath Path = new();
    internal NavSurface? Surface;

    /// <summary>The cell of the surface's grid on which it stands, or -1.</summary>
    internal int Cell = -1;

    /// <summary>The corner of the path that it walks to.</summary>
    internal int Corner;

    /// <summary>Seconds until the next search, so that a moving goal doesn't cost a path each frame.</summary>
    internal float SearchWait;

    /// <summary>The surface's version for which the path was found.</summary>
    internal int PathVersion;

    /// <summary>
    /// How much it presses others. It grows while they bar the way: 0 keeps its distance, 1 pushes through between
    /// them.
    /// </summary>
    internal float Boldness;
    internal float BarredFor;

    /// <summary>How much of a link lies behind the agent; negative when it is on none.</summary>
    internal float LinkShare = -1;
    internal Vector3 Position;
    internal Vector2 Wish;
    internal Vector2 Flow;
    internal Vector2 NextFlow;

    /// <summary>The next agent in the same square of the crowd.</summary>
    internal int NextInSquare;

    public float Speed { get; set; } = 6;

    /// <summary>Multiplies the speed for a while, whatever else changes it meanwhile.</summary>
    [Runtime]
    public float Haste { get; set; } = 1;

    /// <summary>How fast it may go now.</summary>
    internal float Pace => Speed * Haste;
    public float Acceleration { get; set; } = 30;

    /// <summary>How fast it turns, in degrees a second.</summary>
    public float AngularSpeed { get; set; } = 720;

    /// <summary>It stops this far before its destination.</summary>
    public float StoppingDistance { get; set; }

    /// <summary>The room it takes among other agents.</summary>
    public float Radius { get; set; } = 0.65f;

    /// <summary>Agents with a lower number are given way.</summary>
    public int Priority { get; set; } = 50;
    public uint Areas { get; set; } = NavAreas.All;

    /// <summary>True if it slows down before the end, so as not to run past it.</summary>
    public bool AutoBraking { get; set; } = true;

    /// <summary>
    /// True if it crosses links by itself. Otherwise the game moves it and calls <see cref="CompleteLink"/>.
    /// </summary>
    public bool AutoTraverseLinks { get; set; } = true;

    /// <summary>True if it walks around other agents.</summary>
    public bool Avoids { get; set; } = true;

    /// <summary>True if it moves the object. If not, take <see cref="NextPosition"/>.</summary>
    public bool UpdatePosition { get; set; } = true;

    /// <summary>True if it turns the object the way it walks.</summary>
    public bool UpdateRotation { get; set; } = true;

    /// <summary>True if it keeps the object upright; if not, it leans with the ground.</summary>
    public bool UpdateUpAxis { get; set; } = true;

    /// <summary>True if it stands still but keeps its destination.</summary>
    [Runtime]
    public bool IsStopped { get; set; }

    public bool IsOnMesh => IsActive && Surface is not null && Cell >= 0;
    public bool IsOnLink => LinkShare >= 0;
    public bool HasPath { get; internal set; }

    /// <summary>True if a destination was set whose path is not found yet.</summary>
    public bool IsPathPending { get; internal set; }

    /// <summary>The state of the path that it follows.</summary>
    public NavPathStatus Status => Path.Status;

    /// <summary>The corners of its path, also those that it has passed.</summary>
    public IReadOnlyList<Vector3> Corners => Path.Corners;

    [Runtime]
    public Vector3 Destination
    {
        get => _destination;
        set
        {
            bool isSame = (HasPath || IsPathPending) && Vector3.DistanceSquared(_destination, value) < 1e-4f;
            _destination = value;
            if (isSame)
                return;
            IsPathPending = true;
            if (!HasPath)
                SearchWait = 0;
        }
    }

    /// <summary>The velocity in units a second. Set it to push or stop the agent; it then goes on by itself.</summary>
    [Runtime]
    public Vector3 Velocity
    {
        get => new(Flow.X, 0, Flow.Y);
        set => Flow = new Vector2(value.X, value.Z);
    }

    /// <summary>Where the agent is, if its object is moved by something else.</summary>
    [Runtime]
    public Vector3 NextPosition
    {
        get => Position;
        set => Stand(value);
    }

    /// <summary>The way that is left along the path; straight while the path is still to be found.</summary>
    public float RemainingDistance
    {
        get
        {
            if (IsPathPending && !HasPath)
                return Vector3.Distance(Position, _destination);
            if (!HasPath || Corner >= Path.Points.Count)
                return 0;
            float distance = Vector3.Distance(Position, Path.Points[Corner]);
            for (int i = Corner + 1; i < Path.Points.Count; i++)
                distance += Vector3.Distance(Path.Points[i - 1], Path.Points[i]);
            return distance;
        }
    }

    /// <summary>
    /// True once it has come as near to its destination as it wants or can. Rounding may swallow its last, smallest
    /// steps.
    /// </summary>
    public bool HasArrived => !IsPathPending && RemainingDistance <= MathF.Max(StoppingDistance + 0.02f, 0.1f);

    /// <summary>Puts the agent and its object somewhere else at once and forgets the path.</summary>
    /// <returns>False if no walkable ground is near.</returns>
    public bool Warp(Vector3 position)
    {
        ResetPath();
        Flow = default;
        bool isOnMesh = Stand(position);
        Transform.Position = Position;
        _shown = Transform.Position;
        return isOnMesh;
    }

    public void ResetPath()
    {
        HasPath = IsPathPending = false;
        LinkShare = -1;
        Path.Clear();
    }

    /// <summary>Searches a path from here without walking it.</summary>
    /// <returns>Whether it leads to the goal.</returns>
    public bool CalculatePath(Vector3 goal, NavPath path)
    {
        path.Clear();
        if (IsOnMesh)
            Surface!.FindPath(Position, goal, path, Areas, Navigation.Reach(Surface));
        return path.Status == NavPathStatus.Complete;
    }

    /// <summary>Ends a link that the game has crossed: the agent goes on from the link's end.</summary>
    public void CompleteLink()
    {
        if (!IsOnLink)
            return;
        LinkShare = -1;
        Stand(Path.Points[Corner + 1]);
        Corner = Math.Min(Corner + 2, Path.Points.Count - 1);
    }

    protected override void OnEnable()
    {
        Game.Current.Navigation.Crowd.Agents.Add(this);
        StandIfBuilt(Transform.Position);
        _shown = Transform.Position;
    }

    protected override void OnDisable()
    {
        Game.Current.Navigation.Crowd.Agents.Remove(this);
        ResetPath();
        Flow = default;
        Cell = -1;
        Surface = null;
    }

    /// <summary>Follows an object that something else has moved, and finds ground that was added later.</summary>
    internal void FollowObject(float seconds)
    {
        if (UpdatePosition && Transform.Position != _shown)
        {
            StandIfBuilt(Transform.Position);
            _shown = Transform.Position;
        }
        else if (!IsOnMesh || !Surface!.IsActive)
            StandIfBuilt(Position);
        else if (!IsOnLink && !Surface.Grid.IsOpen(Cell))
            LeaveObstacle(seconds);
    }

    /// <summary>Walks out of something that has appeared around it.</summary>
    private void LeaveObstacle(float seconds)
    {
        var grid = Surface!.Grid;
        int outside = grid.Nearest(Position, Navigation.Reach(Surface), Areas);
        if (outside < 0)
            return;
        var goal = grid.Clamp(outside, Position);
        float distance = Vector3.Distance(Position, goal);
        float step = Pace * seconds;
        if (distance <= step)
            Cell = outside;
        Position = distance <= step ? goal : Vector3.Lerp(Position, goal, step / distance);
    }

    internal void MoveObject(float seconds)
    {
        if (UpdatePosition && IsOnMesh && Transform.Position != Position)
        {
            Transform.Position = Position;
            _shown = Transform.Position;
        }
        if (UpdateRotation && Flow.LengthSquared() > 0.04f)
            Turn(seconds);
    }

    /// <summary>
    /// New ground is built little by little. It would hold up the frame if every agent that appears on it needed it at
    /// once.
    /// </summary>
    private void StandIfBuilt(Vector3 position)
    {
        Position = position;
        Surface = Game.Current.Navigation.FindSurface(position);
        Cell = -1;
        if (Surface is { MayTakeLonger: false })
            Stand(position);
    }

    /// <summary>Takes the nearest walkable place; without one it stays off the mesh where it is.</summary>
    private bool Stand(Vector3 position)
    {
        Position = position;
        Surface = Game.Current.Navigation.FindSurface(position);
        Cell = Surface?.Grid.Nearest(position, Navigation.Reach(Surface), Areas) ?? -1;
        if (Cell < 0)
            return false;
        Position = Surface!.Grid.Clamp(Cell, position);
        Position.Y = Surface.Grid.HeightAt(Cell, Position);
        return true;
    }

    private void Turn(float seconds)
    {
        var forward = Transform.Forward;
        float now = MathF.Atan2(forward.X, forward.Z);
        float most = AngularSpeed * MathF.PI / 180 * seconds;
        float left = MathF.IEEERemainder(MathF.Atan2(Flow.X, Flow.Y) - now, 2 * MathF.PI);
        if (MathF.Abs(left) < 1e-4f)
            return;
        float yaw = now + Math.Clamp(left, -most, most);
        var towards = new Vector3(MathF.Sin(yaw), 0, MathF.Cos(yaw));
        var up = UpdateUpAxis ? Vector3.UnitY : Surface?.Grid.NormalAt(Cell) ?? Vector3.UnitY;
        towards -= up * Vector3.Dot(towards, up);
        Transform.Rotation = Angles.Look(towards, up);
    }
}
