namespace Torvik.Skills;

/// <summary>
/// Lets something heavy fall on the nearest enemies and those round them, or in front of the player's feet.
/// </summary>
public sealed class MeteorRainAbility : Ability
{
    private const float Sight = 10;
    private const float DistanceOfNobody = 4;
    private const int Most = 9;

    /// <summary>
    /// The pool of the things that fall: a <see cref="MeteorProjectile"/>, or another ability that comes down at its
    /// place.
    /// </summary>
    public required PoolData MeteorPool { get; init; }

    /// <summary>Seconds between two of them.</summary>
    public float SpawnInterval { get; set; } = .11f;

    public static SkillArea FindArea(SkillCast cast)
    {
        var player = cast.Player.Transform;
        var near = cast.FindEnemies(player.Position, Sight);
        var middle =
            near.Count > 0
                ? near[0].GameObject.Transform.Position
                : player.Position + player.Forward * DistanceOfNobody;
        return new(middle, cast.Level.AbilityRange);
    }

    protected override void OnCast() => Run(Rain(Cast));

    private IEnumerator<Wait> Rain(SkillCast cast)
    {
        var (middle, range) = FindArea(cast);
        var places = cast.FindEnemies(middle, range).Take(Most).Select(static enemy => enemy.GameObject).ToList();
        var count = Math.Max(places.Count, cast.Level.Count);
        for (var i = 0; i < count; i++)
        {
            var isAimed = i < places.Count && places[i].Exists();
            var place = isAimed ? places[i].Transform.Position : middle + Aside(range);
            Pools.Get<Ability>(MeteorPool, at: place).Begin(cast);
            yield return Wait.Seconds(SpawnInterval);
        }
    }

    private static Vector3 Aside(float range)
    {
        var (sine, cosine) = MathF.SinCos(Dice.Range(0, MathF.Tau));
        return new Vector3(cosine, 0, sine) * range * Dice.Range(.3f, .9f);
    }
}
