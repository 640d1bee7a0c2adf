using Torvik.Bosses;
using Torvik.Combat;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Hero;
using Torvik.Hero.Presence;

namespace Torvik.Content.Bosses;

/// <summary>
/// Bowls a roll of linen along a lane. A player whom it meets is put to bed, and needs a moment to get up again.
/// </summary>
public sealed class TuckAttack : SpecialAttack
{
    private const float Length = 18;
    private const float Width = 4;
    private const float Speed = 17;
    private const float SecondsInBed = 1.8f;

    /// <summary>The roll, on an object that is inactive.</summary>
    public required HitTrigger Roll { get; init; }

    /// <summary>The linen that the roll leaves behind it. Its scale along z is its length.</summary>
    public required Transform Trail { get; init; }

    public required BossVoice Voice { get; init; }

    protected override bool IsHold => true;

    protected override bool NeedsPlayer => true;

    protected override IEnumerator<Wait> Perform()
    {
        var lane = Mark(AttackShape.Lane(Length, Width));
        yield return WindUp(UbboMoves.Tucks, UbboClips.TucksLetsGo, 1, lane);
        var (isCaught, start) = (false, Transform.Position + lane.Transform.Forward * 2);
        Roll.Hit += Catch;
        try
        {
            Roll.Transform.Position = start;
            Roll.Transform.Rotation = lane.Transform.Rotation;
            Roll.GameObject.Active = true;
            Roll.ActivateWithNoTimeLimit(Hit);
            for (var way = 0f; way < Length - 2 && !isCaught; way += Speed * Time.Delta)
            {
                Roll.Transform.Position = start + lane.Transform.Forward * way;
                Trail.LocalScale = new(1, 1, way / WorldScale.UnitsPerMetre);
                yield return Wait.Frame;
            }
        }
        finally
        {
            Roll.Hit -= Catch;
            Roll.GameObject.Active = false;
        }
        lane.Hide();
        if (isCaught)
            yield return Wait.For(PutToBed(Target.GameObject.Need<PlayerFacade>()));
        yield return Wait.Seconds(.4f);

        void Catch(HitInfo hit) => isCaught = true;
    }

    private IEnumerator<Wait> PutToBed(PlayerFacade player)
    {
        if (player.Health.IsDead)
            yield break;

        var quilt = new GameObject("Quilt")
        {
            new SkinnedRenderer { Model = UbboThings.Tucked },
            new InsteadPose { Clip = BedtimeClips.Tucked },
        };
        using var hold = Hold(player);
        player.GameObject.Add(quilt);
        Voice.Say("talk_ubbo_tucked");
        try
        {
            yield return Wait.Seconds(SecondsInBed);
        }
        finally
        {
            quilt.Destroy();
        }
    }
}
