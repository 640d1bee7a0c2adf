using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>
/// The members of the Board have their say, one after the other. Those within reach come down on somebody or wipe the
/// table; the others throw a bottle.
/// </summary>
public sealed class AgendaAttack : SpecialAttack
{
    /// <summary>
    /// The speed of the arms, as a part of their clips' speed, so that the player can see what is coming.
    /// </summary>
    private const float Pace = .72f;
    private const float SecondsBetween = .75f;

    /// <summary>Seconds from the moment when the arms appear until the floor shows where they strike.</summary>
    private const float SecondsToShow = .3f;
    private const float Reach = 13.5f;

    public required IReadOnlyList<BoardMember> Members { get; init; }
    public required PoolData Bottles { get; init; }

    /// <summary>The number of members who speak at a time.</summary>
    public int Count { get; init; } = 2;

    public float Rest { get; init; } = .9f;

    /// <summary>Raised when an arm has come down on the table, with the place.</summary>
    public event Action<Vector3>? Landed;

    protected override IEnumerator<Wait> Perform()
    {
        var motions = Members
            .Where(static member => !member.IsUp)
            .OrderBy(member => Vectors.FlatDistance(member.Transform.Position, Target.Position) + Dice.Range(0f, 9))
            .Take(Count)
            .Select(Table)
            .ToList();
        OnWarning.Raise();
        var end = motions.Count == 0 ? 0 : motions.Max(static motion => motion.Begins + motion.Hits);
        for (var time = 0f; time < end; time += Time.Delta)
        {
            foreach (var motion in motions)
                Carry(motion, time - motion.Begins);
            yield return Wait.Frame;
        }
        yield return Wait.Seconds(Rest);
    }

    private Motion Table(BoardMember member, int number)
    {
        var isNear = Vectors.FlatDistance(member.Transform.Position, Target.Position) < Reach;
        var begins = number * SecondsBetween;
        return isNear switch
        {
            false => new(member, BoardClips.Throw, BoardClips.ThrowLetsGo, begins, null),
            true when Dice.Range(0, 3) == 0 => new(
                member,
                BoardClips.Swipe,
                BoardClips.SwipeHits,
                begins,
                AttackShape.Fan(11, 96)
            ),
            _ => new(member, BoardClips.Slam, BoardClips.SlamHits, begins, AttackShape.Lane(14, 3.8f)),
        };
    }

    private void Carry(Motion motion, float time)
    {
        if (time < 0 || motion.IsDone)
            return;

        var arm = motion.Member;
        if (!arm.IsUp)
        {
            arm.Rise(motion.Clip.Name, motion.Clip.Length / Pace);
            arm.Speed = Pace;
        }
        if (time < SecondsToShow)
            arm.Transform.Rotation = Angles.Look((Target.Position - arm.Transform.Position).Flat());
        else if (motion.Shape is { } shape)
            motion.Field ??= MarkAt(arm.Transform.Position, shape, arm.Transform.Rotation);
        motion.Field?.Filled = Math.Clamp((time - SecondsToShow) / (motion.Hits - SecondsToShow), 0, 1);
        if (time >= motion.Hits)
            Land(motion);
    }

    private void Land(Motion motion)
    {
        const float TipHeight = 7;

        motion.IsDone = true;
        var arm = motion.Member.Transform;
        if (motion.Field is { } field)
        {
            field.Strike(Hit);
            field.Hide();
            Landed?.Invoke(arm.Position + arm.Forward * 8);
            OnStrike.Raise();
            return;
        }
        var tip = arm.Position + arm.Forward * 4 + new Vector3(0, TipHeight, 0);
        Pools.Get<LobbedShot>(Bottles, at: tip).Setup(tip, Target.Position, Hit, []);
    }

    private sealed class Motion(BoardMember member, Clip clip, float hits, float begins, AttackShape? shape)
    {
        public BoardMember Member => member;
        public Clip Clip => clip;

        /// <summary>Seconds from its beginning until it hits.</summary>
        public float Hits => hits / Pace;
        public float Begins => begins;
        public AttackShape? Shape => shape;
        public AttackField? Field { get; set; }
        public bool IsDone { get; set; }
    }
}
