using EulerAngles = Engine.Angles;

namespace Engine;

/// <summary>
/// The pose of an object and its place in the tree. Left-handed, y up, z forward. Local values are stored; world
/// values are worked out when they are read after a change.
/// </summary>
public sealed class Transform
{
    internal readonly List<Transform> List = new(0);
    internal List<Collider>? Colliders;

    private Vector3 _localPosition;
    private Quaternion _localRotation;
    private Vector3 _localScale;
    private Matrix4x4 _toWorld;
    private Quaternion _rotation;

    // A transform with outdated world values has only outdated ones below it, so marking stops at the first one.
    private bool _isOutdated = true;

    internal Transform(GameObject owner, Vector3 position, Quaternion rotation, Vector3 scale)
    {
        GameObject = owner;
        _localPosition = position;
        _localRotation = rotation;
        _localScale = scale;
    }

    public GameObject GameObject { get; }
    public Transform? Parent { get; private set; }
    public IReadOnlyList<Transform> Children => List;

    public Vector3 LocalPosition
    {
        get => _localPosition;
        set
        {
            _localPosition = value;
            MarkOutdated();
        }
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            _localRotation = value;
            MarkOutdated();
        }
    }

    /// <summary>Degrees from 0 to 360: x looks down, y turns right, z tilts left.</summary>
    public Vector3 LocalAngles
    {
        get => EulerAngles.FromRotation(_localRotation);
        set => LocalRotation = EulerAngles.ToRotation(value);
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            _localScale = value;
            MarkOutdated();
        }
    }

    public Vector3 Position
    {
        get
        {
            Update();
            return _toWorld.Translation;
        }
        set => LocalPosition = Parent == null ? value : Parent.ToLocalPoint(value);
    }

    public Quaternion Rotation
    {
        get
        {
            Update();
            return _rotation;
        }
        set => LocalRotation = Parent == null ? value : Quaternion.Normalize(Parent.RotationToLocal * value);
    }

    /// <inheritdoc cref="LocalAngles"/>
    public Vector3 Angles
    {
        get => EulerAngles.FromRotation(Rotation);
        set => Rotation = EulerAngles.ToRotation(value);
    }

    /// <summary>
    /// The size in the world. Under a turned parent with an uneven scale it is only an approximation.
    /// </summary>
    public Vector3 Scale
    {
        get
        {
            Update();
            return new Vector3(
                new Vector3(_toWorld.M11, _toWorld.M12, _toWorld.M13).Length(),
                new Vector3(_toWorld.M21, _toWorld.M22, _toWorld.M23).Length(),
                new Vector3(_toWorld.M31, _toWorld.M32, _toWorld.M33).Length()
            );
        }
    }

    public Matrix4x4 ToWorld
    {
        get
        {
            Update();
            return _toWorld;
        }
    }

    /// <summary>Setting it turns the object upright towards that direction.</summary>
    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = EulerAngles.Look(value);
    }

    /// <summary>Setting it turns the object the shortest way.</summary>
    public Vector3 Up
    {
        get => Vector3.Transform(Vector3.UnitY, Rotation);
        set => Rotation = Quaternion.Normalize(EulerAngles.Between(Up, value) * Rotation);
    }

    /// <inheritdoc cref="Up"/>
    public Vector3 Right
    {
        get => Vector3.Transform(Vector3.UnitX, Rotation);
        set => Rotation = Quaternion.Normalize(EulerAngles.Between(Right, value) * Rotation);
    }

    /// <summary>
    /// The place among the children of the same parent or the roots of the scene. A number that is too high means the
    /// last place.
    /// </summary>
    public int Index
    {
        get => Siblings?.IndexOf(this) ?? Roots?.IndexOf(GameObject) ?? 0;
        set
        {
            if (Siblings != null)
                Move(Siblings, this, value);
            else if (Roots != null)
                Move(Roots, GameObject, value);
            GameObject.OwnRect?.RequestLayout();
        }
    }

    private Quaternion RotationToLocal => Quaternion.Conjugate(Rotation);
    private List<Transform>? Siblings => Parent?.List;
    private List<GameObject>? Roots => GameObject.Scene?.RootList;

    public Vector3 ToWorldPoint(Vector3 point) => Vector3.Transform(point, ToWorld);

    public Vector3 ToLocalPoint(Vector3 point) =>
        Matrix4x4.Invert(ToWorld, out var toLocal) ? Vector3.Transform(point, toLocal) : default;

    /// <summary>Turns a direction without changing its length.</summary>
    public Vector3 ToWorldDirection(Vector3 direction) => Vector3.Transform(direction, Rotation);

    /// <inheritdoc cref="ToWorldDirection"/>
    public Vector3 ToLocalDirection(Vector3 direction) => Vector3.Transform(direction, RotationToLocal);

    /// <summary>Moves along the object's own axes.</summary>
    public void Move(Vector3 local) => Position += ToWorldDirection(local);

    /// <summary>Turns about the object's own axes, or about those of the world.</summary>
    public void Rotate(Vector3 degrees, bool world = false)
    {
        var turn = EulerAngles.ToRotation(degrees);
        if (world)
            Rotation = Quaternion.Normalize(turn * Rotation);
        else
            LocalRotation = Quaternion.Normalize(_localRotation * turn);
    }

    /// <summary>Carries the object around a point of the world, turning it along.</summary>
    public void RotateAround(Vector3 point, Vector3 axis, float degrees)
    {
        var turn = EulerAngles.About(axis, degrees);
        Position = point + Vector3.Transform(Position - point, turn);
        Rotation = Quaternion.Normalize(turn * Rotation);
    }

    public void LookAt(Vector3 target, Vector3? up = null)
    {
        var direction = target - Position;
        if (direction.LengthSquared() > 1e-10f)
            Rotation = EulerAngles.Look(direction, up);
    }

    /// <summary>Moves the object under another one, or to the roots of its scene.</summary>
    /// <param name="parent">The new parent; null for none.</param>
    /// <param name="keepWorld">Whether it stays where it is seen; otherwise it keeps its local pose.</param>
    public void SetParent(Transform? parent, bool keepWorld = true)
    {
        if (parent == Parent)
            return;
        if (parent != null && parent.IsUnder(this))
            throw new InvalidOperationException($"{GameObject} cannot be put under its own child.");
        if (keepWorld)
            KeepWorldPose(parent);
        Leave();
        Join(parent);
        _isOutdated = false;
        MarkOutdated();
        GameObject.OwnRect?.RequestLayout();
        Destruction.FollowParent(GameObject);
        Activation.Refresh(GameObject);
    }

    public bool IsUnder(Transform other)
    {
        for (var level = this; level != null; level = level.Parent)
            if (level == other)
                return true;
        return false;
    }

    /// <summary>Takes the object out of its parent's or its scene's list.</summary>
    internal void Leave()
    {
        if (Siblings != null)
            RemoveLast(Siblings, this);
        else if (GameObject.Scene is { IsLoaded: true } scene)
            RemoveLast(scene.RootList, GameObject);
    }

    /// <summary>
    /// Called for a dead object. Other objects may still remember it, and must not keep its parent and everything there
    /// in memory through it. It stays where it was last.
    /// </summary>
    internal void LetGoOfParent()
    {
        Update();
        Parent = null;
    }

    private void Join(Transform? parent)
    {
        Parent = parent;
        if (parent == null)
        {
            Roots?.Add(GameObject);
            return;
        }
        parent.List.Add(this);
        if (GameObject.Scene != parent.GameObject.Scene)
            GameObject.SetScene(parent.GameObject.Scene);
    }

    private void KeepWorldPose(Transform? parent)
    {
        var (position, rotation, scale) = (Position, Rotation, Scale);
        if (parent != null)
        {
            position = parent.ToLocalPoint(position);
            rotation = Quaternion.Normalize(parent.RotationToLocal * rotation);
            scale = Divide(scale, parent.Scale);
        }
        (_localPosition, _localRotation, _localScale) = (position, rotation, scale);
    }

    // An object under a parent of size 0 could never be seen again if its own size became infinite.
    private static Vector3 Divide(Vector3 scale, Vector3 by) =>
        new(
            by.X == 0 ? scale.X : scale.X / by.X,
            by.Y == 0 ? scale.Y : scale.Y / by.Y,
            by.Z == 0 ? scale.Z : scale.Z / by.Z
        );

    private void MarkOutdated()
    {
        if (_isOutdated)
            return;
        _isOutdated = true;
        if (Colliders != null)
            Game.Current.Physics.Moved(this);
        foreach (var child in List)
            child.MarkOutdated();
    }

    private void Update()
    {
        if (!_isOutdated)
            return;
        _toWorld = Matrix4x4.CreateScale(_localScale) * Matrix4x4.CreateFromQuaternion(_localRotation);
        _toWorld.Translation = _localPosition;
        _rotation = _localRotation;
        if (Parent != null)
        {
            Parent.Update();
            _toWorld *= Parent._toWorld;
            _rotation = Parent._rotation * _localRotation;
        }
        _isOutdated = false;
    }

    // Most objects that go came late, so the search starts at the end.
    private static void RemoveLast<T>(List<T> list, T item)
    {
        int index = list.LastIndexOf(item);
        if (index >= 0)
            list.RemoveAt(index);
    }

    private static void Move<T>(List<T> list, T item, int index)
    {
        if (!list.Remove(item))
            return;
        list.Insert(Math.Clamp(index, 0, list.Count), item);
    }
}
