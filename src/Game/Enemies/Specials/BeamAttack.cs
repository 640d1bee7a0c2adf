using Torvik.Enemies.Attacks;

namespace Torvik.Enemies.Specials;

/// <summary>
/// Three thin lines close in on the target and become one beam. For the second half of the time the beam no longer
/// follows.
/// </summary>
public sealed class BeamAttack : SpecialAttack
{
    private const float AimWidth = .05f;
    private const float BeamWidth = .55f;
    private const float BeamSeconds = .35f;
    private const float FloorHeight = .6f;

    /// <summary>The states of the animator in which it takes aim and in which the beam burns.</summary>
    public required string Aim { get; init; }
    public required string Burn { get; init; }

    /// <summary>
    /// The lines of the beam. The middle one begins at its own place; the two others show where the beam could go.
    /// </summary>
    public required Line Beam { get; init; }
    public required Line Left { get; init; }
    public required Line Right { get; init; }

    public float Length { get; init; } = 15;
    public float Width { get; init; } = 2;
    public float Warning { get; init; } = 1;

    /// <summary>Degrees by which the outer lines are off the middle at first.</summary>
    public float Spread { get; init; } = 32;

    public float Rest { get; init; } = .8f;

    protected override IEnumerator<Wait> Perform()
    {
        var lane = Mark(AttackShape.Lane(Length, Width));
        Line[] lines = [Beam, Left, Right];
        try
        {
            foreach (var line in lines)
                (line.Enabled, line.Width) = (true, AimWidth);
            yield return WindUp(Aim, Close, Warning, lane);
            Left.Enabled = Right.Enabled = false;
            Self.Animator.Play(Burn, fade: .04f);
            Beam.Width = BeamWidth;
            lane.Strike(Hit);
            for (var left = 1f; left > 0; left -= Time.Delta / BeamSeconds)
            {
                Beam.Width = BeamWidth * left;
                yield return Wait.Frame;
            }
            lane.Hide();
        }
        finally
        {
            foreach (var line in lines)
                line.Enabled = false;
        }
        yield return Wait.Seconds(Rest);

        void Close(float part)
        {
            var reach = Vectors.FlatDistance(lane.End, Transform.Position);
            Draw(Beam, reach, 0);
            Draw(Left, reach, -Spread * (1 - part));
            Draw(Right, reach, Spread * (1 - part));
        }
    }

    private void Draw(Line line, float reach, float degrees)
    {
        var way = Vector3.Transform(Transform.Forward, Angles.About(Vector3.UnitY, degrees));
        line.Set(Beam.Transform.Position, Transform.Position + way * reach + new Vector3(0, FloorHeight, 0));
    }
}
