using Torvik.Bosses;
using Torvik.Enemies;
using Torvik.Hero;

namespace Bench.Play;

/// <summary>
/// Finds staff, townsfolk and diggers who walk or stand in an odd way. Only figures in the picture count.
/// </summary>
internal sealed class OddFigures(Game game)
{
    /// <summary>
    /// World units from one look to the next. A figure that moves farther with still legs is sliding.
    /// </summary>
    private const float Step = .6f;

    /// <summary>World units. A shorter way is no step.</summary>
    private const float Trembling = .1f;

    private const float StillJoints = .03f;

    /// <summary>The speed in world units a second from which on somebody wants to get ahead.</summary>
    private const float Walking = 1;

    /// <summary>The place where a body is thickest.</summary>
    private static readonly Vector3 Belly = new(0, 1, 0);

    private readonly List<Collider> _touched = [];
    private Dictionary<Animator, (Vector3 Place, Vector3[] Joints)> _before = [];

    public IEnumerable<Oddity> Find()
    {
        var now = new Dictionary<Animator, (Vector3 Place, Vector3[] Joints)>();
        foreach (var figure in game.Scenes.FindAll<Animator>())
        {
            if (figure.Rig is null || BodyOf(figure) is not { } body)
                continue;
            var place = figure.Transform.Position;
            if (Camera.Main?.Shows(place) != true || figure.GetInChildren<SkinnedRenderer>() is { Visibility: < .5f })
                continue;
            now[figure] = (place, Array.ConvertAll(figure.Joints.ToArray(), static joint => joint.Translation));
            foreach (var what in Look(figure, body, now[figure]))
                yield return what with
                {
                    Details = $"{body.Path} at {place:0.0} in {figure.State}",
                };
        }
        _before = now;
    }

    /// <returns>Null for figures that don't walk about, such as bosses on their thrones.</returns>
    private static GameObject? BodyOf(Animator figure)
    {
        if (figure.GetInParents<PlayerFacade>() is { } digger)
            return digger.Health.IsDead ? null : digger.GameObject;
        if (figure.GetInParents<Enemy>() is { } enemy)
            return enemy is { IsSpawned: true, Health.IsDead: false } && enemy.Get<Boss>() is null
                ? enemy.GameObject
                : null;
        return figure.GetInParents<NavAgent>()?.GameObject;
    }

    private IEnumerable<Oddity> Look(Animator figure, GameObject body, (Vector3 Place, Vector3[] Joints) now)
    {
        var name = body.Get<Enemy>()?.Template.Name ?? figure.GameObject.Name;
        if (_before.TryGetValue(figure, out var before))
        {
            var way = Vectors.FlatDistance(now.Place, before.Place);
            if (way > Step && now.Joints.Zip(before.Joints, Vector3.Distance).Max() < StillJoints)
                yield return new($"{name} slides:", figure, 1.5f);
            if (way < Trembling && IsWalking(figure, body))
                yield return new($"{name} walks on the spot:", figure, 5);
            if (
                way < Trembling
                && body.Get<Enemy>() is null
                && body.Get<NavAgent>() is { HasPath: true, HasArrived: false, IsStopped: false }
            )
                yield return new($"{name} has stopped on the way:", figure, 30);
        }
        if (game.Navigation.Sample(now.Place, 2, out var ground) && MathF.Abs(ground.Y - now.Place.Y) > .5f)
            yield return new($"{name} hovers, or is sunk:", figure, 4);
        game.Physics.Overlap(now.Place + Belly, .1f, _touched, triggers: false);
        if (_touched.Find(one => !one.GameObject.Path.StartsWith(body.Path, StringComparison.Ordinal)) is { } thing)
            yield return new($"{name} stands in {thing.GameObject.Name}:", figure, 4);
    }

    private static bool IsWalking(Animator figure, GameObject body) =>
        body.Get<PlayerFacade>() is { } digger
            ? !digger.IsAttacking && figure.Is(PlayerAnimatorHashes.MoveAxisY)
            : body.Get<NavAgent>()?.Velocity.Length() > Walking;
}
