namespace Torvik.Bosses;

/// <summary>
/// Shows a player and all opponents from head to foot, between the bar at the top of the screen and the skill buttons
/// below. It steps back as far as that needs.
/// </summary>
public sealed class DuelFraming : CameraBody
{
    /// <summary>Where the part of the picture for them ends, from the middle (0) to the edge (1).</summary>
    public const float UsualTop = .7f;

    /// <inheritdoc cref="UsualTop"/>
    public const float UsualBottom = -.62f;

    /// <inheritdoc cref="UsualTop"/>
    public const float Side = .82f;

    private const float PlayerHeight = 2.6f;

    /// <summary>
    /// How far the camera sees, as a multiple of its distance: the ground at the upper edge of the picture is seen,
    /// too.
    /// </summary>
    private const float Sight = 1.4f;

    /// <summary>
    /// World units in a frame from which on the opponent has leapt: nobody runs so fast, even on a slow machine.
    /// </summary>
    private const float Leap = 5;
    private const float SecondsToGlide = .8f;

    /// <summary>The heads and feet of everybody: aside, up and away, seen from the place between them.</summary>
    private readonly List<Vector3> _ends = [];

    /// <summary>
    /// The opponents' left sides, seen as <see cref="_ends"/> are, and the part of the picture that they may take.
    /// </summary>
    private readonly List<(Vector3 Place, float Part)> _lefts = [];
    private Vector3 _player;
    private Lag _lag;
    private Vector3 _opponent;
    private (Vector3 Middle, float Distance) _shown;

    /// <summary>
    /// How far the picture was off when the opponent leapt, and the part of it that was made up since.
    /// </summary>
    private (Vector3 Middle, float Distance, float Part) _glide;

    public required Transform Opponent { get; init; }

    /// <summary>Further opponents, as tall as the first.</summary>
    public IReadOnlyList<Transform> Others { get; set; } = [];

    /// <summary>The height of the opponent, in world units.</summary>
    public required float Height { get; init; }

    /// <summary>
    /// The width of the opponent to either side, in world units: one that lies is as wide as it was tall.
    /// </summary>
    public float Width { get; init; }

    /// <summary>
    /// The girth of a standing opponent to either side, in world units: it may come up to the edge of the picture.
    /// </summary>
    public float Girth { get; init; }

    /// <inheritdoc cref="UsualTop"/>
    public float Top { get; set; } = UsualTop;

    /// <inheritdoc cref="UsualTop"/>
    public float Bottom { get; set; } = UsualBottom;

    /// <summary>
    /// The right edge for the player alone: an opponent is tall enough to be seen above the things that hang there.
    /// </summary>
    /// <inheritdoc cref="UsualTop"/>
    public float Right { get; set; } = Side;

    /// <summary>The shortest distance of the camera.</summary>
    public required float Distance { get; init; }

    /// <summary>
    /// Where the place between them is in the picture if there is room enough, as a part of the picture's height.
    /// </summary>
    public required float Middle { get; init; }

    /// <summary>Degrees by which the camera looks down.</summary>
    public float Pitch { get; set; }

    /// <summary>Degrees by which the camera is turned about the vertical.</summary>
    public float Yaw { get; set; }

    public override void Place(VirtualCamera camera, ref View view, in CameraMoment moment)
    {
        const float SecondsBehind = .3f;

        if (!camera.Follow.Exists() || !Opponent.Exists())
            return;

        view.Turn = Angles.ToRotation(new(Pitch, Yaw, 0));
        var between = FindMiddle(camera.Follow.Position);
        var back = Quaternion.Inverse(view.Turn);
        _ends.Clear();
        _lefts.Clear();
        _player = Vector3.Transform(camera.Follow.Position - between, back);
        Add(camera.Follow, PlayerHeight, 0);
        Add(Opponent, Height, Girth);
        var lying = Vector3.Transform(Opponent.Position - between, back);
        _ends.Add(lying - new Vector3(Width, 0, 0));
        _ends.Add(lying + new Vector3(Width, 0, 0));
        foreach (var other in Others)
            Add(other, Height, Girth);

        var distance = FindDistance(view.HalfHeight, moment.Aspect);
        var halfWidth = view.HalfHeight * moment.Aspect;
        var aside = MathF.Max(0, _player.X - Right * halfWidth * (distance + _player.Z));
        var shift = Vector3.Transform(new(aside, FindShift(view.HalfHeight, distance), 0), view.Turn);
        (var middle, view.Focus) = Glide(between + shift, distance, moment);
        view.Far = MathF.Max(view.Far, view.Focus * Sight);
        view.At = _lag.Follow(middle, new(SecondsBehind), moment) - view.Forward * view.Focus;

        void Add(Transform who, float height, float girth)
        {
            var feet = Vector3.Transform(who.Position - between, back);
            _ends.Add(feet);
            _ends.Add(feet with { X = (MathF.Abs(feet.X) + girth) * Side });
            _lefts.Add((feet, Side));
            _lefts.Add((feet with { X = feet.X - girth }, 1));
            _ends.Add(Vector3.Transform(who.Position + new Vector3(0, height, 0) - between, back));
        }
    }

    /// <summary>Moves the picture gradually if the opponent is suddenly elsewhere.</summary>
    private (Vector3 Middle, float Distance) Glide(Vector3 middle, float distance, in CameraMoment moment)
    {
        if (moment.IsFresh)
            _glide = (default, 0, 1);
        else if (Vector3.Distance(Opponent.Position, _opponent) > Leap)
            _glide = (_shown.Middle - middle, _shown.Distance - distance, 0);
        _opponent = Opponent.Position;
        _glide.Part = MathF.Min(1, _glide.Part + moment.Seconds / SecondsToGlide);
        var rest = 1 - E.IO(_glide.Part);
        return _shown = (middle + _glide.Middle * rest, distance + _glide.Distance * rest);
    }

    private Vector3 FindMiddle(Vector3 player)
    {
        var (least, most) = (Vector3.Min(player, Opponent.Position), Vector3.Max(player, Opponent.Position));
        foreach (var other in Others)
            (least, most) = (Vector3.Min(least, other.Position), Vector3.Max(most, other.Position));
        return (least + most) / 2;
    }

    private float FindDistance(float halfHeight, float aspect)
    {
        var distance = Distance;
        foreach (var high in _ends)
        {
            distance = MathF.Max(distance, MathF.Abs(high.X) / (Side * halfHeight * aspect) - high.Z);
            foreach (var low in _ends)
            {
                var room = halfHeight * (Top * high.Z - Bottom * low.Z);
                distance = MathF.Max(distance, (high.Y - low.Y - room) / (halfHeight * (Top - Bottom)));
            }
        }
        foreach (var (left, part) in _lefts)
        {
            var room = halfHeight * aspect * (Right * _player.Z + part * left.Z);
            distance = MathF.Max(distance, (_player.X - left.X - room) / (halfHeight * aspect * (Right + part)));
        }
        return distance;
    }

    /// <returns>How far above the place between them the camera looks.</returns>
    private float FindShift(float halfHeight, float distance)
    {
        var (least, most) = (float.NegativeInfinity, float.PositiveInfinity);
        foreach (var end in _ends)
        {
            var room = halfHeight * (distance + end.Z);
            least = MathF.Max(least, end.Y - Top * room);
            most = MathF.Min(most, end.Y - Bottom * room);
        }
        var wanted = (1 - Middle * 2) * halfHeight * distance;
        return MathF.Max(MathF.Min(wanted, most), least);
    }
}
