using Torvik.Bosses;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>
/// What the mountain earns, as a chart on the floor. The slice that is left to the tenant stays cool, and gets thinner.
/// </summary>
public sealed class ShareAttack : SpecialAttack
{
    private const float Reach = 21;
    private const float Warning = 1.45f;
    private const float SecondsBetween = .4f;

    /// <summary>World units from the tenant to the edge of the slice: as far as anybody can walk in time.</summary>
    private const float Steps = 4.2f;

    /// <summary>Degrees and world units between two flames.</summary>
    private const float FlameAngle = 24;
    private const float FlameDistance = 5;

    private static readonly float[] Slices = [90, 72, 56];

    public required BossVoice Voice { get; init; }

    protected override IEnumerator<Wait> Perform()
    {
        Voice.Say("talk_ashworth_share");
        foreach (var slice in Slices)
        {
            var way = (Target.Position - Transform.Position).Flat();
            var toEdge = float.RadiansToDegrees(MathF.Atan(Steps / MathF.Max(Steps, way.Length())));
            var side = Dice.Range(0, 2) * 2 - 1;
            var middle = Angles.Look(way) * Angles.About(Vector3.UnitY, side * (toEdge + slice / 2));
            var rest = middle * Angles.About(Vector3.UnitY, 180);
            var chart = MarkAt(Transform.Position, AttackShape.Fan(Reach, 360 - slice), rest);
            yield return WindUp(LandladyMoves.Roar, AshworthClips.RoarBegins, Warning, chart);
            chart.Strike(Hit);
            Burn(chart, rest, 360 - slice);
            chart.Hide();
            yield return Wait.Seconds(SecondsBetween);
        }
        yield return Wait.Seconds(.8f);
    }

    private void Burn(AttackField chart, Quaternion middle, float angle)
    {
        for (var turn = -angle / 2 + FlameAngle / 2; turn < angle / 2; turn += FlameAngle)
        for (var distance = FlameDistance; distance < Reach; distance += FlameDistance)
        {
            var way = Vector3.Transform(Vector3.UnitZ, middle * Angles.About(Vector3.UnitY, turn));
            var place = Transform.Position + way * distance;
            if (chart.Covers(place))
                Pools.Get(LandladyShots.Flares, at: place);
        }
    }
}
