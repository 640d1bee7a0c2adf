namespace Torvik.Content.Bosses;

/// <summary>The velvet rope between the two posts in Borrik's fists. It is there as long as he holds both.</summary>
public sealed class QueueRope : Component
{
    private const int Links = 10;

    /// <summary>The length of one link, in world units.</summary>
    private const float LinkLength = .5f * WorldScale.UnitsPerMetre;

    private const float Thickness = .14f;

    /// <summary>The distance that the rope keeps from the chest's joint, in world units.</summary>
    private const float Belly = .98f * WorldScale.UnitsPerMetre;

    private static readonly Vector3 KnotRight = Borrik.KnotFrom(J.Tool);
    private static readonly Vector3 KnotLeft = Borrik.KnotFrom(J.HandL);

    private readonly GameObject _rope = new("Rope");
    private readonly Transform[] _links = new Transform[Links];
    private Animator _body = null!;

    public required SkinnedRenderer Right { get; init; }
    public required SkinnedRenderer Left { get; init; }

    protected override void OnCreate()
    {
        _body = Need<Animator>();
        GameObject.Add(_rope);
        for (var i = 0; i < Links; i++)
        {
            var link = new GameObject("Link") { new MeshRenderer { Model = QueuePosts.RopeLink } };
            _rope.Add(link);
            _links[i] = link.Transform;
        }
    }

    protected override void OnLateFrame()
    {
        _rope.Active = Right.Enabled && Left.Enabled;
        if (!_rope.Active)
            return;

        var from = _body.Bone(J.Tool).ToWorldPoint(KnotRight);
        var to = _body.Bone(J.HandL).ToWorldPoint(KnotLeft);
        // A larger body has a longer rope.
        var scale = Transform.Scale.X;
        Hang(from, to, Sag(Vector3.Distance(from, to) / scale) * scale, LinkLength * scale);
    }

    private void Hang(Vector3 from, Vector3 to, float sag, float link)
    {
        var before = from;
        for (var i = 0; i < Links; i++)
        {
            var part = (i + 1f) / Links;
            var next = Around(Vector3.Lerp(from, to, part) - new Vector3(0, part * (1 - part) * 4 * sag, 0));
            _links[i].Position = (before + next) / 2;
            _links[i].LookAt(next);
            _links[i].LocalScale = new(1, 1, Vector3.Distance(before, next) / link);
            before = next;
        }
    }

    /// <summary>Keeps the rope above the floor, where it lies if it is long enough, and out of his waistcoat.</summary>
    private Vector3 Around(Vector3 place)
    {
        place.Y = MathF.Max(place.Y, Transform.Position.Y + Thickness);
        var belly = _body.Bone(J.Chest).Position with { Y = place.Y };
        var away = Transform.ToLocalDirection(place - belly);
        var least = Belly * Transform.Scale.X;
        if (away.Length() >= least)
            return place;

        away.Z = MathF.Sqrt(least * least - away.X * away.X);
        return belly + Transform.ToWorldDirection(away);
    }

    /// <summary>How deep the rope hangs between two ends at that distance, roughly.</summary>
    private static float Sag(float distance)
    {
        const float Length = Links * LinkLength * .68f;
        return MathF.Sqrt(MathF.Max(0, Length - distance) * Length) * .45f;
    }
}
