using Torvik.Content.Clips;
using Torvik.Hero.Attacks;
using Torvik.Hero.Presence;
using Hashes = Torvik.Hero.PlayerAnimatorHashes;

namespace Torvik.Content.Hero;

/// <summary>
/// The player's movements. Blows lie over walking in a layer of their own, and the legs of a player who strikes on the
/// move in another.
/// </summary>
public static class DiggerAnimation
{
    private const float FirstFootLands = .12f;
    private const float SecondFootLands = .358f;

    /// <summary>All blows keep the beat of the pickaxe; the clip of the sword is shorter.</summary>
    private const float StrikeRate = .5f / .78f;

    private static readonly Clip Run = HumanClips
        .Run.On(FirstFootLands, nameof(PlayerMovementSounds.StepSound))
        .On(SecondFootLands, nameof(PlayerMovementSounds.StepSound));

    // As long as a turn of running, so that the legs don't slow down while the one gives way to the other.
    private static readonly Clip Halt = new("Halt", HumanClips.Run.Length, (pose, _) => Gait.Stand(pose, 0));

    private static readonly Clip Mine = DiggerClips
        .Mine.On(DiggerClips.MineTrailBegins, nameof(PlayerBlowFeel.SwingBegins))
        .On(DiggerClips.MineHits, nameof(PlayerAttack.Hit))
        .On(DiggerClips.MineTrailEnds, nameof(PlayerBlowFeel.SwingEnds));

    private static readonly Clip Strike = HumanClips
        .Strike.On(.13f, nameof(PlayerBlowFeel.SwingBegins))
        .On(HumanClips.StrikeHits, nameof(PlayerAttack.Hit))
        .On(.3f, nameof(PlayerBlowFeel.SwingEnds));

    private static readonly Clip Shoot = HumanClips.Shoot.On(HumanClips.ShootFires, nameof(PlayerAttack.Hit));

    public static readonly AnimatorController Pickaxe = Build(DiggerClips.Rest, Mine, 1);
    public static readonly AnimatorController Weapon = Build(HumanClips.Idle, Strike, StrikeRate);
    public static readonly AnimatorController RangedWeapon = Build(HumanClips.Idle, Shoot, .62f / .78f);

    /// <param name="rest">Taken up after standing for a while.</param>
    private static AnimatorController Build(Clip rest, Clip blow, float rate) =>
        new()
        {
            ["Stand"] = new(HumanClips.Idle)
            {
                { Hashes.MoveAxisY > .02f, "Move", .06f },
                { Hashes.MoveAxisY < -.02f, "Move", .06f },
                { Hashes.MoveAxisX > .02f, "Move", .06f },
                { Hashes.MoveAxisX < -.02f, "Move", .06f },
                { When.After(1.2f) & !Hashes.Attacking, "Rest", .35f },
            },
            ["Rest"] = new(rest)
            {
                { Hashes.MoveAxisY > .02f, "Move", .1f },
                { Hashes.MoveAxisY < -.02f, "Move", .1f },
                { Hashes.MoveAxisX > .02f, "Move", .1f },
                { Hashes.MoveAxisX < -.02f, "Move", .1f },
                { Hashes.Attacking, "Stand", .15f },
            },
            ["Move"] = new(Walking(), Hashes.MovementSpeedMultiplier)
            {
                {
                    Hashes.MoveAxisY < .02f
                        & Hashes.MoveAxisY > -.02f
                        & Hashes.MoveAxisX < .02f
                        & Hashes.MoveAxisX > -.02f,
                    "Stand",
                    .15f
                },
            },
            ["Stunned"] = new(HumanClips.Dizzy) { { !Hashes.Stunned, "Stand", .15f } },
            [Hashes.Death] = new(HumanClips.Die),
            [Hashes.GetUp] = new(HumanClips.GetUp)
            {
                { Hashes.MoveAxisY > .02f, "Move", .2f },
                { Hashes.Attacking, "Stand", .2f },
                { When.End, "Stand", .1f },
            },
            Any = { { Hashes.Stunned, "Stunned" } },
            Layers =
            {
                new AnimLayer("Combat", weight: 0)
                {
                    ["Rest"] = new() { { Hashes.Attacking, "Blow", 0 } },
                    ["Blow"] = new(blow, Hashes.AttackSpeedMultiplier, rate)
                    {
                        { !Hashes.Attacking, "Rest", .15f },
                        { When.End, "Blow", .06f },
                    },
                },
                new AnimLayer("Lower Body", JointMask.Lower, weight: 0)
                {
                    ["Move"] = new(Walking(), Hashes.MovementSpeedMultiplier),
                },
            },
            Parameters =
            {
                Hashes.TurboMode,
                Hashes.Id,
                Hashes.Change,
                Hashes.TurboModeSpeed,
                Hashes.ForceWorkingOnPlayer,
                Hashes.IdleMode,
            },
        };

    private static Blend Walking() =>
        Blend.Plane(
            Hashes.MoveAxisX,
            Hashes.MoveAxisY,
            (0, 0, Halt),
            (0, 1, Run),
            (0, -1, HumanClips.Back),
            (-1, 0, HumanClips.StepLeft),
            (1, 0, HumanClips.StepRight)
        );
}
