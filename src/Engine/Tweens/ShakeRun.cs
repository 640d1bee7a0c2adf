namespace Engine;

/// <summary>
/// Shakes a property of an object and brings it back. It only adds to the property, so what moves the object meanwhile
/// goes on.
/// </summary>
internal sealed class ShakeRun : TweenRun
{
    private readonly List<Vector3> _swings = [];
    private Vector3 _offset;

    public ShakeKind Kind { get; set; }
    public Vector3 Strength { get; set; }
    public int Vibrations { get; set; }

    /// <summary>Degrees by which the direction of a swing may differ from straight back.</summary>
    public float Randomness { get; set; }

    public bool FadesOut { get; set; }

    protected override bool CanIncrease => false;

    private bool HasOneAxis => (Strength.X == 0 ? 0 : 1) + (Strength.Y == 0 ? 0 : 1) + (Strength.Z == 0 ? 0 : 1) == 1;

    /// <summary>The swings lead from rest to rest, each to the other side of the one before.</summary>
    protected override void ReadStart()
    {
        _offset = default;
        _swings.Clear();
        _swings.Add(default);
        var random = TweenRunner.Main.Random;
        var direction = random.NextSingle() * 360;
        for (var i = 0; i < Vibrations; i++)
        {
            var reach = FadesOut ? 1 - i / (float)Vibrations : 1;
            var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(direction));
            var (depth, width) = MathF.SinCos(float.DegreesToRadians(Spread(random)));
            // On a single axis, a random part of only two or three swings could be too little to see.
            var way = HasOneAxis ? new(i % 2 == 0 ? 1 : -1) : new Vector3(cosine * width, sine, cosine * depth);
            _swings.Add(way * Strength * reach);
            direction += 180 + Spread(random);
        }
        _swings.Add(default);
    }

    protected override void Show(float value)
    {
        var place = Math.Clamp(value, 0, 1) * (_swings.Count - 1);
        var i = Math.Min((int)place, _swings.Count - 2);
        var offset = Vector3.Lerp(_swings[i], _swings[i + 1], E.IO(place - i));
        if (Snaps)
            offset = Interpolation<Vector3>.Round(offset);
        Move((Transform)Target!, _offset, offset);
        _offset = offset;
    }

    private float Spread(Random random) => (random.NextSingle() * 2 - 1) * Randomness;

    private void Move(Transform target, Vector3 from, Vector3 to)
    {
        switch (Kind)
        {
            case ShakeKind.Position:
                target.LocalPosition += to - from;
                break;
            case ShakeKind.Scale:
                target.LocalScale += to - from;
                break;
            default:
                var back = Quaternion.Conjugate(Angles.ToRotation(from));
                target.LocalRotation = Quaternion.Normalize(target.LocalRotation * back * Angles.ToRotation(to));
                break;
        }
    }
}

internal enum ShakeKind
{
    Position,
    Rotation,
    Scale,
}
