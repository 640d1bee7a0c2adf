/*
 * Measures twice a second how far the enemy is from its SpawnPosition, and from 9 units on
 * switches off its detection until it is back or the time is up.
 */
using Torvik.Combat;
using Torvik.Enemies;

namespace Torvik.Content.Matches;

/// <summary>Sends a guard home who has been drawn away too far.</summary>
public sealed class StaysAtPost : Component
{
    private const float LongestWay = 9;
    private const float Home = 2;
    private const float MostSeconds = 5;
    private const float SecondsBetweenLooks = .5f;

    private Enemy _enemy = null!;
    private Collider _eyes = null!;

    protected override void OnCreate()
    {
        _enemy = Need<Enemy>();
        _eyes = GetInChildren<TriggerDetector>()!.Need<Collider>();
    }

    protected override void OnEnable() => Run(Watch());

    private IEnumerator<Wait> Watch()
    {
        while (true)
        {
            yield return Wait.Seconds(SecondsBetweenLooks);
            // Only where this enemy is decided, and only while it is spawned and alive.
            if (!_enemy.IsDecidedHere || !_enemy.IsSpawned || _enemy.Health.IsDead || Way < LongestWay)
                continue;

            // On its way home, the guard looks at nothing but its shoes.
            _eyes.Enabled = false;
            // Disabling the collider stops new sightings; clearing also drops those already made.
            _enemy.Detector.Clear();
            // Ends within 2 units of home, or after ten waits of half a second, so a guard who is
            // stuck doesn't stay blind.
            for (var seconds = 0f; Way > Home && seconds < MostSeconds; seconds += SecondsBetweenLooks)
                yield return Wait.Seconds(SecondsBetweenLooks);
            _eyes.Enabled = true;
        }
    }

    private float Way => Vectors.FlatDistance(Transform.Position, _enemy.SpawnPosition);
}
