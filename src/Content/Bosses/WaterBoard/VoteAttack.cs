using Torvik.Bosses;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Hero;
using Torvik.Hero.Presence;
using ToolType = Torvik.Items.PlayerInventoryHandSwitch.ToolType;

namespace Torvik.Content.Bosses;

/// <summary>
/// "All in favour?" Eight arms rise. "Against?" One pickaxe does. All eight carry the motion at once. Then nobody is
/// left on the table to defend the chair: her guard is down.
/// </summary>
public sealed class VoteAttack : SpecialAttack
{
    /// <summary>Seconds in which the player who is against takes the floor: the middle of the table.</summary>
    private const float SecondsToTakeFloor = .7f;
    private const float FirstRises = .8f;
    private const float SecondsBetween = .13f;
    private const float AsksWhoIsAgainst = 2.5f;
    private const float SecondsToWonder = .8f;
    private const float SecondsToObject = 1.7f;
    private const float SecondsToCarry = 2;
    private const float SecondsOpen = 4.6f;

    /// <summary>
    /// The camera's angle, in degrees. Everybody has to be in the picture, and it is dark over the lake.
    /// </summary>
    private const float WideAngle = 56;
    private const float ArmLength = 14;
    private const float ArmWidth = 4.4f;

    /// <summary>
    /// The place where the gavel comes down, seen from the chair's hands: near enough to the middle of the table.
    /// </summary>
    private const float GavelRadius = 8.5f;
    private static readonly Vector3 GavelPlace = new(3, 0, 18.5f);

    /// <summary>The speed of a member that lies on the table and can't get up.</summary>
    private const float Weariness = .16f;

    private VirtualCamera _table = null!;
    private VirtualCamera _objector = null!;

    public required IReadOnlyList<BoardMember> Members { get; init; }
    public required BossVoice Voice { get; init; }

    /// <summary>Raised with each blow of the gavel, whenever something is decided.</summary>
    public Signal OnGavel { get; } = [];

    public event Action<Vector3>? Landed;

    protected override void OnWake()
    {
        base.OnWake();
        var middle = new Vector3(0, 0, BoardTable.ToMiddle);
        _table = AddShot(priority: 13, middle + new Vector3(0, 27, 33), middle + new Vector3(0, 2, -3));
        _objector = AddShot(priority: 14, middle + new Vector3(2.6f, 3.2f, -7), middle + new Vector3(0, 3.4f, 0));
    }

    protected override bool NeedsPlayer => true;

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
        using var hold = Film(player);
        var way = player.Transform.MoveTo(BoardTable.MiddleFrom(Transform), SecondsToTakeFloor);
        player.SetTargetRotation(Angles.Look(-Transform.Forward));
        ScreenStates.Cutscene.ChangeAndRegister();
        GameObject.Get<HealthGlobalPresenter>()?.SetBarOpacity(0);
        _table.Enabled = true;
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
            yield return Wait.Seconds(SecondsToWonder);
            _objector.Enabled = true;
            yield return Wait.Seconds(.5f);
            player.Inventory.HandSwitch.ForceToolForTime(ToolType.Pickaxe, SecondsToObject);
            protest = new("Protest") { new InsteadPose { Clip = MeetingClips.Objects } };
            player.GameObject.Add(protest);
            yield return Wait.Seconds(SecondsToObject);
        }
        finally
        {
            way.Kill();
            protest?.Destroy();
            player.Inventory.HandSwitch.DisableForcedTool();
            _objector.Enabled = _table.Enabled = false;
            ScreenStates.Gameplay.ResetToState();
            GameObject.Get<HealthGlobalPresenter>()?.SetBarOpacity(1);
        }
    }

    private IEnumerator<Wait> Carry()
    {
        Voice.Say("talk_bilge_carried");
        OnGavel.Raise();
        var fields = new AttackField[Members.Count + 1];
        for (var i = 0; i < Members.Count; i++)
        {
            var arm = Members[i].Transform;
            fields[i] = MarkAt(arm.Position, AttackShape.Lane(ArmLength, ArmWidth), arm.Rotation);
            Members[i].Fall(SecondsToCarry);
        }
        fields[^1] = MarkAt(Transform.ToWorldPoint(GavelPlace), AttackShape.Circle(GavelRadius));
        yield return WindUp(BoardMoves.DualSlam, BilgeClips.RightSlamHits, SecondsToCarry, fields);
        foreach (var field in fields)
        {
            field.Strike(Hit);
            field.Hide();
            Landed?.Invoke(field.Transform.Position + field.Transform.Forward * 9);
        }
        foreach (var member in Members)
            member.Speed = Weariness;
        yield return Wait.Seconds(BilgeClips.LeftSlamHits - BilgeClips.RightSlamHits + .4f);
    }

    /// <summary>Adds a camera. Both places are seen from her hands.</summary>
    private VirtualCamera AddShot(int priority, Vector3 from, Vector3 to)
    {
        var camera = new VirtualCamera
        {
            Priority = priority,
            Fov = WideAngle,
            Enabled = false,
        };
        var shot = new GameObject("Shot", at: from) { camera };
        shot.Transform.LocalRotation = Angles.Look(to - from);
        GameObject.Add(shot);
        return camera;
    }

    private Quaternion FaceMiddle(BoardMember member) =>
        Angles.Look((BoardTable.MiddleFrom(Transform) - member.Transform.Position).Flat());
}
