/*
 * Takes hunters from the pool in a coroutine and begins each with the same cast, so they share its
 * level and its record of whom it met. Each start is placed round the player's position at that
 * moment, so the swarm follows a walking player.
 */
namespace Torvik.Skills;

/// <summary>Sends out a swarm, one hunter after the other.</summary>
public sealed class HunterAbility : Ability
{
    private const float SpawnInterval = .13f;
    private const float Height = 2.4f;

    /// <summary>The pool of objects with a <see cref="Hunter"/>.</summary>
    public required PoolData HunterPool { get; init; }

    protected override void OnCast() => Run(SendOut(Cast));

    private IEnumerator<Wait> SendOut(SkillCast cast)
    {
        for (var i = 0; i < cast.Level.Count; i++)
        {
            // The directions divide the circle evenly: a count of 4 gives 0, 90, 180 and 270
            // degrees.
            var way = Vector3.Transform(Vector3.UnitZ, Angles.About(Vector3.UnitY, 360f * i / cast.Level.Count));
            var place = cast.Player.Transform.Position + new Vector3(0, Height, 0) + way;
            var hunter = Pools.Get<Hunter>(HunterPool, at: place, turn: Angles.Look(way));
            hunter.Number = i;
            hunter.Begin(cast);
            yield return Wait.Seconds(SpawnInterval);
        }
    }
}
