using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>
/// The tub rears up and comes down on players in front of it. The water that slops out of it runs on over the floor.
/// </summary>
public sealed class SlamAttack : SpecialAttack
{
    private const float Reach = 6;
    private const float WaveWidth = 4;
    private const float WaveLength = 16;

    public required PoolData WavePool { get; init; }

    /// <summary>The number of waves that run off, in a fan.</summary>
    public int Count { get; init; } = 1;

    /// <summary>Degrees between two waves.</summary>
    public float Angle { get; init; } = 42;

    public float Warning { get; init; } = 1.3f;
    public float Rest { get; init; } = .9f;

    protected override IEnumerator<Wait> Perform()
    {
        var blow = Mark(AttackShape.Fan(Reach, 100));
        var fields = new AttackField[Count + 1];
        fields[^1] = blow;
        for (var i = 0; i < Count; i++)
            fields[i] = Mark(AttackShape.Lane(WaveLength, WaveWidth), (i - (Count - 1) / 2f) * Angle);
        yield return WindUp(SumpMoves.RearUp, SumpMoves.Slam, SumpClips.SlamHits, Warning, fields);
        blow.Strike(Hit);
        // They begin where the blow ends: nobody is hit twice for one mistake.
        for (var i = 0; i < Count; i++)
            Pools
                .Get<EnemyShot>(WavePool, at: Transform.Position + fields[i].Transform.Forward * Reach)
                .Fire(Self, fields[i].Transform.Forward, Hit, Target);
        foreach (var field in fields)
            field.Hide();
        yield return Wait.Seconds(Rest);
    }
}
