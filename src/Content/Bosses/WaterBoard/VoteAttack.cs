using Torvik.Bosses;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Hero;
using Torvik.Hero.Presence;
using ToolType = Torvik.Items.PlayerInventoryHandSwitch.ToolType;

namespace Torvik.Content.Bosses;

/// <summary>
/// "All in favour?" Eight arms rise. "Against?" One pickaxe does. The motion is carried by all eight at once, and then there is
/// nobody left on the table to second the chair: her guard is down.
/// </summary>
public sealed class VoteAttack : SpecialAttack
{
    private const float FirstRises = .8f;
    private const float SecondsBetween = .13f;
    private const float AsksWhoIsAgainst = 2.5f;
    private const float SecondsToObject = 1.7f;
    private const float SecondsToCarry = 1.8f;
    private const float SecondsOpen = 4.6f;

    /// <summary>Of a member that lies on the table and can't get up.</summary>
    private const float Weariness = .16f;

    private BossView _table = null!;
    private BossView _objector = null!;

    public required IReadOnlyList<BoardMember> Members { get; init; }
    public required BossVoice Voice { get; init; }

    /// <summary>The gavel, whenever something is decided.</summary>
    public Signal OnGavel { get; } = [];

    public event Action<Vector3>? Landed;

    protected override void OnWake()
    {
        base.OnWake();
        _table = GameObject.Add(new BossView(priority: 13, distance: 74, pitch: 46, middle: .42f));
        _objector = GameObject.Add(new BossView(priority: 14, distance: 24, pitch: 34, middle: .3f));
    }

    protected override IEnumerator<Wait> Perform()
    {
        var player = Target.GameObject.Need<PlayerFacade>();
        try
        {
            yield return Wait.For(Vote(player));
            yield return Wait.For(Carry());
            Self.Health.IsExposed = true;
            Self.Animator.Play(BoardMoves.AsksWhoIsAgainst, fade: .2f);
            Voice.Say("talk_bilge_second");
            yield return Wait.Seconds(SecondsOpen);
        }
        finally
        {
            Self.Health.IsExposed = false;
            foreach (var member in Members)
                member.Sink();
        }
        Self.Animator.Play(BoardMoves.Rest, fade: .3f);
    }

    private IEnumerator<Wait> Vote(PlayerFacade player)
    {
        player.Control.Lock(this);
        _table.Show(Target);
        GameObject? protest = null;
        try
        {
            Self.Animator.Play(BoardMoves.CallsTheVote, fade: .12f);
            Voice.Say("talk_bilge_favour");
            OnGavel.Raise();
            yield return Wait.Seconds(FirstRises);
            foreach (var member in Members)
            {
                member.Transform.Rotation = FaceMiddle(member);
                member.Rise("Votes");
                yield return Wait.Seconds(SecondsBetween);
            }
            yield return Wait.Seconds(AsksWhoIsAgainst - FirstRises - SecondsBetween * Members.Count);
            Voice.Say("talk_bilge_against");
            _objector.Show(Target);
            yield return Wait.Seconds(.5f);
            player.Inventory.HandSwitch.ForceToolForTime(ToolType.Pickaxe, SecondsToObject);
            protest = new("Protest") { new InsteadPose { Clip = MeetingClips.Objects } };
            player.GameObject.Add(protest);
            yield return Wait.Seconds(SecondsToObject);
        }
        finally
        {
            protest?.Destroy();
            player.Inventory.HandSwitch.DisableForcedTool();
            _objector.Hide();
            _table.Hide();
            player.Control.Unlock(this);
        }
    }

    private IEnumerator<Wait> Carry()
    {
        Voice.Say("talk_bilge_carried");
        OnGavel.Raise();
        var fields = new AttackField[Members.Count];
        for (var i = 0; i < fields.Length; i++)
        {
            var arm = Members[i].Transform;
            fields[i] = MarkAt(arm.Position, AttackShape.Lane(14, 4.4f), arm.Rotation);
        }
        var areFalling = false;
        yield return WindUp(BoardMoves.Rest, Fall, SecondsToCarry, fields);
        foreach (var field in fields)
        {
            field.Strike(Hit);
            field.Hide();
            Landed?.Invoke(field.Transform.Position + field.Transform.Forward * 9);
        }
        foreach (var member in Members)
            member.Speed = Weariness;

        void Fall(float part)
        {
            if (areFalling || SecondsToCarry * (1 - part) > BoardClips.SlamHits - BoardClips.SlamIsReady)
                return;

            areFalling = true;
            foreach (var member in Members)
                member.Change("Slam", BoardClips.SlamIsReady / BoardClips.Slam.Length);
        }
    }

    private Quaternion FaceMiddle(BoardMember member) =>
        Angles.Look((BoardTable.MiddleFrom(Transform) - member.Transform.Position).Flat());
}
