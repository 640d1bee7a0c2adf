using Torvik.Combat;
using Torvik.Enemies.Targets;

namespace Torvik.Enemies.Specials;

/// <summary>
/// A steady beam that burns a building, one blow after the other, until something else is its target.
/// </summary>
public sealed class SiegeAttack : SpecialAttack
{
    private const float ThinWidth = .08f;
    private const float BlowWidth = .7f;

    public SiegeAttack() => Against = AggressorType.Nexus;

    /// <summary>The states in which it takes aim and burns.</summary>
    public required string Aim { get; init; }
    public required string Burn { get; init; }

    /// <summary>The line of the beam. It begins at its own place.</summary>
    public required Line Beam { get; init; }

    /// <summary>The height over the ground at which the beam meets the building.</summary>
    public float TargetHeight { get; init; } = 3.5f;

    public float Warning { get; init; } = .5f;
    public float SecondsBetween { get; init; } = 2;

    protected override bool IsSteady => true;

    protected override IEnumerator<Wait> Perform()
    {
        yield return WindUp(Aim, static _ => { }, Warning);
        try
        {
            do
            {
                for (var part = 0f; part < 1; part += Time.Delta / SecondsBetween)
                {
                    Glow(part);
                    yield return Wait.Frame;
                    if (!Target.GameObject.Exists())
                        yield break;
                }
                Self.Animator.Play(Burn, fade: .04f);
                OnStrike.Raise();
                Target.GameObject.Hit(Hit);
            } while (Self.Target == Target.GameObject);
        }
        finally
        {
            Beam.Enabled = false;
        }
    }

    /// <summary>Lets the beam get wider until each blow.</summary>
    private void Glow(float part)
    {
        TurnTo(Target.Position);
        Beam.Enabled = true;
        Beam.Width = float.Lerp(ThinWidth, BlowWidth, part * part);
        Beam.Set(Beam.Transform.Position, Target.Position + new Vector3(0, TargetHeight, 0));
    }
}
