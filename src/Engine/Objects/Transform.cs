namespace Engine;

/// <summary>Left-handed, y up, z forward. Local values are stored; world values are computed when read after a change.</summary>
public sealed class Transform
{
    internal readonly List<Transform> List = new(0);
    Vector3 _position,
        _scale;
    Quaternion _rotation;
    Matrix4x4 _world;
    Quaternion _worldRotation;
    bool _dirty = true;
    internal List<Collider>? Colliders;

    internal Transform(GameObject owner, Vector3 p, Quaternion r, Vector3 s)
    {
        GameObject = owner;
        _position = p;
        _rotation = r;
        _scale = s;
    }

    public GameObject GameObject { get; }
    public Transform? Parent { get; private set; }
    public IReadOnlyList<Transform> Children => List;

    public Vector3 LocalPosition
    {
        get => _position;
        set
        {
            _position = value;
            Changed();
        }
    }
    public Quaternion LocalRotation
    {
        get => _rotation;
        set
        {
            _rotation = value;
            Changed();
        }
    }
    public Vector3 LocalAngles
    {
        get => Angles.FromRotation(_rotation);
        set
        {
            _rotation = Angles.ToRotation(value);
            Changed();
        }
    }
    public Vector3 LocalScale
    {
        get => _scale;
        set
        {
            _scale = value;
            Changed();
        }
    }

    /// <summary>A dirty transform has only dirty descendants, so marking stops at the first dirty one.</summary>
    void Changed()
    {
        if (_dirty)
            return;
        _dirty = true;
        if (Colliders != null)
            Game.Current.Physics.Moved(this);
        foreach (var c in List)
            c.Changed();
    }

    void Clean()
    {
        if (!_dirty)
            return;
        var local = Matrix4x4.CreateScale(_scale) * Matrix4x4.CreateFromQuaternion(_rotation);
        local.Translation = _position;
        if (Parent == null)
        {
            _world = local;
            _worldRotation = _rotation;
        }
        else
        {
            Parent.Clean();
            _world = local * Parent._world;
            _worldRotation = Parent._worldRotation * _rotation;
        }
        _dirty = false;
    }

    public Matrix4x4 ToWorld
    {
        get
        {
            Clean();
            return _world;
        }
    }
    public Vector3 Position
    {
        get
        {
            Clean();
            return _world.Translation;
        }
        set => LocalPosition = Parent == null ? value : Parent.ToLocalPoint(value);
    }
    public Quaternion Rotation
    {
        get
        {
            Clean();
            return _worldRotation;
        }
        set =>
            LocalRotation =
                Parent == null ? value : Quaternion.Normalize(Quaternion.Conjugate(Parent.Rotation) * value);
    }
    public Vector3 Scale
    {
        get
        {
            Clean();
            return new(
                new Vector3(_world.M11, _world.M12, _world.M13).Length(),
                new Vector3(_world.M21, _world.M22, _world.M23).Length(),
                new Vector3(_world.M31, _world.M32, _world.M33).Length()
            );
        }
    }
    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = Angles.Look(value);
    }
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 ToWorldPoint(Vector3 p)
    {
        Clean();
        return Vector3.Transform(p, _world);
    }

    public Vector3 ToLocalPoint(Vector3 p)
    {
        Clean();
        return Matrix4x4.Invert(_world, out var inv) ? Vector3.Transform(p, inv) : default;
    }

    public Vector3 ToWorldDirection(Vector3 d) => Vector3.Transform(d, Rotation);

    public Vector3 ToLocalDirection(Vector3 d) => Vector3.Transform(d, Quaternion.Conjugate(Rotation));

    public void LookAt(Vector3 target) => Forward = target - Position;

    public void SetParent(Transform? parent, bool keepWorld = true)
    {
        if (parent == Parent && parent != null)
            return;
        for (var p = parent; p != null; p = p.Parent)
            if (p == this)
                throw new InvalidOperationException($"{GameObject} cannot be put under its own child.");
        Vector3 at = default,
            size = default;
        Quaternion turn = default;
        if (keepWorld)
        {
            at = Position;
            turn = Rotation;
            size = Scale;
        }
        Parent?.List.Remove(this);
        if (Parent == null)
            GameObject.Scene?.RootList.Remove(GameObject);
        Parent = parent;
        parent?.List.Add(this);
        var scene = parent != null ? parent.GameObject.Scene : GameObject.Scene;
        if (parent == null)
            scene?.RootList.Add(GameObject);
        if (scene != GameObject.Scene)
            GameObject.SetScene(scene);
        if (keepWorld)
        {
            Position = at;
            Rotation = turn;
            var ps = parent?.Scale ?? Vector3.One;
            _scale = new(size.X / ps.X, size.Y / ps.Y, size.Z / ps.Z);
        }
        _dirty = false;
        Changed();
        GameObject.Update();
    }

    public int Index
    {
        get => Parent?.List.IndexOf(this) ?? 0;
        set
        {
            if (Parent == null)
                return;
            Parent.List.Remove(this);
            Parent.List.Insert(Math.Clamp(value, 0, Parent.List.Count), this);
        }
    }
}

public static class Angles
{
    const float Rad = MathF.PI / 180;

    /// <summary>Degrees; roll (z) first, then pitch (x, positive looks down), then yaw (y, positive turns right).</summary>
    public static Quaternion ToRotation(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * Rad, degrees.X * Rad, degrees.Z * Rad);

    public static Vector3 FromRotation(Quaternion q)
    {
        var f = Vector3.Transform(Vector3.UnitZ, q);
        float pitch = MathF.Asin(Math.Clamp(-f.Y, -1, 1)),
            yaw = MathF.Atan2(f.X, f.Z);
        var u = Vector3.Transform(
            Vector3.UnitY,
            Quaternion.Conjugate(Quaternion.CreateFromYawPitchRoll(yaw, pitch, 0)) * q
        );
        Vector3 d = new Vector3(pitch, yaw, MathF.Atan2(-u.X, u.Y)) / Rad;
        return new((d.X + 360) % 360, (d.Y + 360) % 360, (d.Z + 360) % 360);
    }

    public static Quaternion Look(Vector3 forward, Vector3? up = null)
    {
        if (forward.LengthSquared() < 1e-10f)
            return Quaternion.Identity;
        var z = Vector3.Normalize(forward);
        var x = Vector3.Cross(up ?? Vector3.UnitY, z);
        if (x.LengthSquared() < 1e-8f)
            x = Vector3.UnitX;
        x = Vector3.Normalize(x);
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(
            new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1)
        );
    }
}
