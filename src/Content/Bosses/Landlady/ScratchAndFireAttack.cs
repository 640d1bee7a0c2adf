using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>
/// A scratch with the right claw, one with the left, and a breath of fire after players who have stepped back.
/// </summary>
public sealed class ScratchAndFireAttack : SpecialAttack
{
    private const float Warning = 1.05f;
    private const float SecondsBetween = .3f;
    private const float FireEnds = 2.65f;

    /// <summary>The damage of the fire, as a part of a scratch's.</summary>
    private const float Heat = .3f;

    /// <summary>The flames, on an object that is inactive.</summary>
    public required GameObject Fire { get; init; }

    protected override IEnumerator<Wait> Perform()
    {
        var claws = Mark(AttackShape.Fan(6, 120));
        var fire = Mark(AttackShape.Fan(13, 46));
        yield return WindUp(LandladyMoves.ScratchAndFire, AshworthClips.FirstScratch, Warning, claws);
        claws.Strike(Hit);
        yield return WindUp(AshworthClips.SecondScratch - AshworthClips.FirstScratch, claws);
        claws.Strike(Hit);
        claws.Hide();
        yield return WindUp(AshworthClips.ScratchFire - AshworthClips.SecondScratch, fire);
        try
        {
            Fire.Active = true;
            var heat = Hit with { Amount = (int)(Hit.Amount * Heat), KnockBack = 0, Mercy = 0 };
            for (var time = AshworthClips.ScratchFire; time < FireEnds; time += SecondsBetween)
            {
                Flow();
                fire.Strike(heat);
                yield return Wait.Seconds(SecondsBetween);
            }
        }
        finally
        {
            Fire.Active = false;
        }
        fire.Hide();
        yield return Wait.Seconds(.8f);
    }
}
