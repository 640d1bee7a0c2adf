using Torvik.Enemies.Attacks;
using Torvik.Hero;

namespace Torvik.Places;

/// <summary>
/// Makes scenery transparent that hides the player or his opponents from the camera. It leaves out objects with the
/// <see cref="StaysSolid"/> tag, such as the stairs under the player's feet.
/// </summary>
public sealed class SeeThrough : Component
{
    public const string StaysSolid = "Stays Solid";

    /// <summary>
    /// The tag for things that are fought over. They stay more visible: with enemies on all sides, they would hardly be
    /// seen otherwise.
    /// </summary>
    public const string StaysPlain = "Stays Plain";

    private const float PlainThinness = .6f;

    /// <summary>The least height of a prop that can hide a digger.</summary>
    private const float LeastHeight = 2;

    /// <summary>
    /// The largest radius of a prop that is looked at. The box round a mountain says little about where its rock is.
    /// </summary>
    private const float LargestRadius = 12;
    private const float ChestHeight = 1.5f;
    private const float FadesPerSecond = 3;

    private const float Portrait = 18;

    /// <summary>Points of the player besides his chest that have to be seen in a portrait.</summary>
    private static readonly Vector3[] Outline =
    [
        new(-.9f, .5f, 0),
        new(.9f, .5f, 0),
        new(-.9f, 2.4f, 0),
        new(.9f, 2.4f, 0),
    ];

    /// <summary>
    /// In a fight, the number of fighters who are kept in sight, and the distance from the player within which they
    /// are.
    /// </summary>
    private const int MostFighters = 5;
    private const float FightDistance = 11;

    /// <summary>The number of new props that are measured in a frame.</summary>
    private const int MeasuredAtOnce = 20;

    /// <summary>
    /// The props that can hide somebody. ToMiddle leads from a prop's position to its middle, which moves with it:
    /// rocks come down, doors rise. A prop that is fixed to another one, its Whole, becomes transparent with it.
    /// Otherwise the eyes of a furnace or the clock of a tower would stay in the air.
    /// </summary>
    private readonly List<(MeshRenderer Prop, Vector3 ToMiddle, float Radius, MeshRenderer? Whole)> _props = [];

    /// <summary>
    /// The same props, for a quick search: props that are still flat look for theirs again and again.
    /// </summary>
    private readonly HashSet<MeshRenderer> _thinning = [];
    private readonly Queue<MeshRenderer> _unmeasured = [];

    /// <summary>The places that have to be seen. The player's chest comes first.</summary>
    private readonly List<Vector3> _seen = [];

    /// <summary>How visible scenery still is when it hides the player, from 0 to 1.</summary>
    public float Thinness { get; set; } = .25f;

    /// <summary>
    /// True if the camera is so near that it only looks at the player, and at nothing in front of him.
    /// </summary>
    public static bool IsPortrait(Vector3 eye, Vector3 player) =>
        Vector3.Distance(eye, player + Vector3.UnitY * ChestHeight) < Portrait;

    protected override void OnStart()
    {
        foreach (var prop in GetAllInChildren<MeshRenderer>(inactive: true))
            if (prop.CastsShadow && prop.Surface is not { IsTransparent: true } && prop.GameObject.Tag != StaysSolid)
                _unmeasured.Enqueue(prop);
    }

    protected override void OnFrame()
    {
        for (var i = 0; i < MeasuredAtOnce && _unmeasured.Count > 0; i++)
            Measure(_unmeasured.Dequeue());
        if (Camera.Main is not { } camera || PlayerFacade.Instance is not { } player)
            return;

        var eye = camera.Transform.Position;
        var isPortrait = IsPortrait(eye, player.Transform.Position);
        FindSeen(player.Transform.Position);
        if (isPortrait)
            foreach (var edge in Outline)
                _seen.Add(player.Transform.Position + edge);
        var step = FadesPerSecond * Time.RealDelta;
        foreach (var (prop, toMiddle, radius, whole) in _props)
        {
            var middle = prop.Transform.Position + toMiddle;
            var left =
                isPortrait ? 0
                : (whole ?? prop).GameObject.Tag == StaysPlain ? PlainThinness
                : Thinness;
            var isHiding = false;
            for (var i = 0; i < _seen.Count && !isHiding; i++)
                isHiding = prop.IsActive && IsNear(middle, radius, eye, _seen[i]) && prop.IsBetween(eye, _seen[i]);
            var visibility = Numbers.MoveTowards(prop.Visibility, isHiding ? left : 1, step);
            prop.Visibility = MathF.Min(visibility, whole?.Visibility ?? 1);
        }
    }

    private void FindSeen(Vector3 player)
    {
        var chest = Vector3.UnitY * ChestHeight;
        _seen.Clear();
        _seen.Add(player + chest);
        var fighters = Skirmish.Current.Fighters;
        for (var i = 0; i < fighters.Count && _seen.Count <= MostFighters; i++)
        {
            var place = fighters[i].Transform.Position;
            // When a boss falls, the picture is about him, however far away the player is.
            if (fighters[i].Health.IsDead || Vectors.FlatDistance(place, player) < FightDistance)
                _seen.Add(place + chest);
        }
    }

    private void Measure(MeshRenderer prop)
    {
        if (!prop.Exists() || prop.GetInParents<FadeObject>(inactive: true) is not null)
            return;

        if (prop.WorldBox is not { } box)
        {
            _unmeasured.Enqueue(prop);
            return;
        }
        var radius = Vector3.Distance(box.Least, box.Most) / 2;
        var whole = FindWhole(prop);
        if (box.Most.Y - box.Least.Y < LeastHeight && whole is null)
            // A new building is flat before it rises, so it is measured again.
            _unmeasured.Enqueue(prop);
        else if (radius <= LargestRadius)
        {
            _props.Add((prop, (box.Least + box.Most) / 2 - prop.Transform.Position, radius, whole));
            _thinning.Add(prop);
        }
    }

    private MeshRenderer? FindWhole(MeshRenderer part)
    {
        var whole = part.Get<ThinsWith>()?.Prop ?? part.GameObject.Parent?.GetInParents<MeshRenderer>(inactive: true);
        return whole is not null && _thinning.Contains(whole) ? whole : null;
    }

    private static bool IsNear(Vector3 middle, float radius, Vector3 from, Vector3 to)
    {
        var way = to - from;
        var part = Math.Clamp(Vector3.Dot(middle - from, way) / way.LengthSquared(), 0, 1);
        return Vector3.DistanceSquared(from + way * part, middle) < radius * radius;
    }
}
