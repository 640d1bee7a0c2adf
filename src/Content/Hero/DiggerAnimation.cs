/*
 * Makes the player's animator controllers, one for each kind of tool. Clips first get events that
 * call methods of the player's components at set times; Build then joins them into a graph of
 * states, with further layers for blows, legs and the free hand. States lead to each other by
 * name, on parameters from PlayerAnimatorHashes. The layers for blows and legs begin at weight 0
 * and don't show until it is raised. Static fields are set from top to bottom, so clips and masks
 * must stand above the controllers that use them.
 */
using Torvik.Content.Bosses;
using Torvik.Content.Clips;
using Torvik.Content.Doors;
using Torvik.Hero.Attacks;
using Torvik.Hero.Presence;
using Torvik.Travel;
using Hashes = Torvik.Hero.PlayerAnimatorHashes;

namespace Torvik.Content.Hero;

/// <summary>
/// The player's movements. Blows lie over walking in a layer of their own, and the legs of a player who strikes on the
/// move in another.
/// </summary>
public static class DiggerAnimation
{
    /// <summary>The parts of a turn of the legs at which a foot lands, whichever way they go.</summary>
    private const float FirstFootLands = .25f;
    private const float SecondFootLands = .75f;

    /// <summary>All blows keep the beat of the pickaxe, whatever the length of their clips.</summary>
    private const float BlowSeconds = .78f;
    /// <summary>
    /// At the usual speed a blow in a frenzy takes less than half the .78 seconds of a common one.
    /// </summary>
    private const float TurboSeconds = .36f;

    /// <summary>
    /// Head and left arm only, so that the digger can drink or pull while the right arm goes on
    /// with its blow.
    /// </summary>
    private static readonly JointMask FreeHand = new(J.Head, J.ArmL, J.ForeL, J.HandL);

    private static readonly Clip Run = Tread(HumanClips.Run);
    private static readonly Clip Back = Tread(HumanClips.Back);
    private static readonly Clip StepLeft = Tread(HumanClips.StepLeft);
    private static readonly Clip StepRight = Tread(HumanClips.StepRight);

    // It is as long as the running clip, so that the legs don't slow down when one clip gives way to the other.
    private static readonly Clip Halt = new("Halt", HumanClips.Run.Length, (pose, _) => Gait.Stand(pose, 0));

    /// <summary>
    /// The blow lands through the Hit event in the clip, not through a timer, so its moment moves
    /// with the speed of the clip. The nameof keeps each event in step with its method when that is
    /// renamed.
    /// </summary>
    private static readonly Clip Mine = DiggerClips
        .Mine.On(DiggerClips.MineTrailBegins, nameof(PlayerBlowFeel.SwingBegins))
        .On(DiggerClips.MineHits, nameof(PlayerAttack.Hit))
        .On(DiggerClips.MineTrailEnds, nameof(PlayerBlowFeel.SwingEnds));

    /// <summary>
    /// The times count in the clip's own seconds, before Build changes its speed. Were the clip .5
    /// long, it would be played in .36, and the event at .25 would come after .18.
    /// </summary>
    private static readonly Clip TurboMine = DiggerClips
        .TurboMine.On(.04f, nameof(PlayerBlowFeel.SwingBegins))
        .On(DiggerClips.TurboHits, nameof(PlayerAttack.Hit))
        .On(.25f, nameof(PlayerBlowFeel.SwingEnds));

    /// <summary>
    /// This clip serves the jump of a teleport: it tells TeleportTrigger of the top almost as soon
    /// as it begins, and of the bottom when the feet land, at the same moment as the sound and the
    /// dust.
    /// </summary>
    private static readonly Clip Land = DiggerClips
        .Land.On(.01f, nameof(TeleportTrigger.JumpTopReached))
        .On(DiggerClips.Lands, nameof(TeleportTrigger.JumpBottomReached))
        .On(DiggerClips.Lands, nameof(PlayerMovementSounds.LandSound))
        .On(DiggerClips.Lands, nameof(PlayerDust.Land));

    /// <summary>
    /// Ends a flight. The feet are on the ground when the clip begins, so sound and dust come at 0,
    /// and there is no teleport to tell.
    /// </summary>
    private static readonly Clip TouchDown = DiggerClips
        .TouchDown.On(0, nameof(PlayerMovementSounds.LandSound))
        .On(0, nameof(PlayerDust.Land));

    private static readonly Clip Swat = Swing(WeaponClips.Swat);
    private static readonly Clip BackSwat = Swing(WeaponClips.BackSwat);

    private static readonly Clip Smash = WeaponClips
        .Smash.On(WeaponClips.SmashBegins, nameof(PlayerBlowFeel.SwingBegins))
        .On(WeaponClips.SmashHits, nameof(PlayerAttack.Hit))
        .On(WeaponClips.SmashEnds, nameof(PlayerBlowFeel.SwingEnds));

    /// <summary>
    /// A shot hits in the moment it is fired. The swing is ended .02 later, so that whatever
    /// SwingBegins started is closed here as with any other blow.
    /// </summary>
    private static readonly Clip Shoot = HumanClips
        .Shoot.On(HumanClips.ShootFires, nameof(PlayerBlowFeel.SwingBegins))
        .On(HumanClips.ShootFires, nameof(PlayerAttack.Hit))
        .On(HumanClips.ShootFires + .02f, nameof(PlayerBlowFeel.SwingEnds));

    /// <summary>
    /// Only the pickaxe has a resting pose and a frenzied blow of its own. The other controllers
    /// rest in the idle clip and repeat their first blow, faster, in a frenzy.
    /// </summary>
    public static readonly AnimatorController Pickaxe = Build(DiggerClips.Rest, Mine, turbo: TurboMine);
    public static readonly AnimatorController Weapon = Build(HumanClips.Idle, Swat);
    public static readonly AnimatorController HeavyWeapon = Build(HumanClips.Idle, Smash);

    /// <summary>A sword strikes from the right and the left in turn.</summary>
    public static readonly AnimatorController Sword = Build(HumanClips.Idle, Swat, BackSwat);
    public static readonly AnimatorController RangedWeapon = Build(HumanClips.Idle, Shoot);

    /// <summary>
    /// Two steps for one turn of the legs: in a clip of .8 seconds they sound at .2 and .6. As the
    /// times are shares of the length, clips of different lengths keep the same beat.
    /// </summary>
    private static Clip Tread(Clip clip) =>
        clip.On(clip.Length * FirstFootLands, nameof(PlayerMovementSounds.StepSound))
            .On(clip.Length * SecondFootLands, nameof(PlayerMovementSounds.StepSound));

    /// <summary>
    /// Both strokes of the sword take their times from here, so a new clip passed in must begin,
    /// hit and end at the same seconds as Swat.
    /// </summary>
    private static Clip Swing(Clip clip) =>
        clip.On(WeaponClips.SwatBegins, nameof(PlayerBlowFeel.SwingBegins))
            .On(WeaponClips.SwatHits, nameof(PlayerAttack.Hit))
            .On(WeaponClips.SwatEnds, nameof(PlayerBlowFeel.SwingEnds));

    /// <summary>
    /// The speed is the clip's length divided by the wanted time: a clip of 1.17 seconds plays at
    /// 1.5 and is over in .78, before AttackSpeedMultiplier changes it. A blow that has ended leads
    /// to the next, which may be itself. When Attacking is cleared it fades out without waiting for
    /// its end.
    /// </summary>
    private static AnimState Blow(Clip clip, string next) =>
        new(clip, Hashes.AttackSpeedMultiplier, clip.Length / BlowSeconds)
        {
            { Hashes.TurboMode, "Turbo", .06f },
            { !Hashes.Attacking, "Rest", .15f },
            { When.End, next, .06f },
        };

    /// <param name="rest">The pose that the digger takes up after standing for a while.</param>
    /// <param name="blow">The blow. It goes on as long as there is something to hit.</param>
    /// <param name="second">The blow that follows the first, if there are two.</param>
    /// <param name="turbo">The blow of a digger in a frenzy. Null for the usual one.</param>
    private static AnimatorController Build(Clip rest, Clip blow, Clip? second = null, Clip? turbo = null) =>
        new()
        {
            ["Stand"] = Standing(HumanClips.Idle, .06f, When.After(1.2f) & !Hashes.Attacking, "Rest"),
            ["Rest"] = Standing(rest, .1f, Hashes.Attacking, "Stand"),
            ["Move"] = new(Walking(Run, Back, StepLeft, StepRight), Hashes.MovementSpeedMultiplier)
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
            ["Caught"] = new(BorrikClips.Dangle),
            ["Stunned"] = new(HumanClips.Dizzy) { { !Hashes.Stunned, "Stand", .15f } },
            // A tea break: cup after cup.
            ["Break"] = new(DiggerClips.Drink, enter: HealingTea.TakeCup, exit: HealingTea.PutCupAway)
            {
                { Hashes.IdleMode == 0, "Stand", .3f },
                { When.End, "Break", 1.1f },
            },
            ["Jump"] = new(DiggerClips.Leap) { { !Hashes.Jump, "Land", 0 } },
            ["Land"] = new(Land) { { Hashes.MoveAxisY > .02f, "Move", .12f }, { When.End, "Stand", .12f } },
            [Hashes.Fly] = new(DiggerClips.Fly) { { !Hashes.Flying, "Touch Down", .05f } },
            ["Touch Down"] = new(TouchDown)
            {
                { Hashes.MoveAxisY > .02f, "Move", .12f },
                { Hashes.Attacking, "Stand", .12f },
                { When.End, "Stand", .12f },
            },
            [Hashes.Stagger] = new(HumanClips.Hurt)
            {
                { Hashes.MoveAxisY > .02f, "Move", .12f },
                { Hashes.Attacking, "Stand", .12f },
                { When.End, "Stand", .12f },
            },
            [Hashes.Death] = new(HumanClips.Die),
            [Hashes.Cheer] = new(HumanClips.Cheer),
            [Hashes.GetUp] = new(HumanClips.GetUp)
            {
                { Hashes.MoveAxisY > .02f, "Move", .2f },
                { Hashes.Attacking, "Stand", .2f },
                { When.End, "Stand", .1f },
            },
            Any =
            {
                { Hashes.Stunned, "Stunned" },
                { Hashes.Jump, "Jump", .06f },
                { Hashes.IdleMode > 0, "Break", .3f },
            },
            Layers =
            {
                new AnimLayer("Combat", weight: 0)
                {
                    // An empty state that waits for a blow; it gives way without a fade, so that
                    // the blow starts at once. A frenzy that is over comes back here too, and goes
                    // on to Blow if Attacking is still set. With a single blow, Blow leads to
                    // itself and nothing leads to Second Blow, which is then only a copy of the
                    // first.
                    ["Rest"] = new() { { Hashes.TurboMode, "Turbo", 0 }, { Hashes.Attacking, "Blow", 0 } },
                    ["Blow"] = Blow(blow, second is null ? "Blow" : "Second Blow"),
                    ["Second Blow"] = Blow(second ?? blow, "Blow"),
                    ["Turbo"] = new(turbo ?? blow, Hashes.TurboModeSpeed, (turbo ?? blow).Length / TurboSeconds)
                    {
                        { !Hashes.TurboMode, "Rest", .1f },
                        { When.End, "Turbo", .03f },
                    },
                },
                new AnimLayer("Lower Body", JointMask.Lower, weight: 0)
                {
                    // The walk in the layer below makes the sounds of the steps already.
                    ["Move"] = new(
                        Walking(HumanClips.Run, HumanClips.Back, HumanClips.StepLeft, HumanClips.StepRight),
                        Hashes.MovementSpeedMultiplier
                    ),
                },
                new AnimLayer("Free Hand", FreeHand)
                {
                    ["Rest"] = new() { { Hashes.Sip, "Sip", .12f }, { Hashes.Pull, "Pull", .1f } },
                    ["Pull"] = new(DiggerClips.Pull, enter: CarriedRune.PutAway, exit: CarriedRune.TakeOut)
                    {
                        { When.End, "Rest", .15f },
                    },
                    ["Sip"] = new(DiggerClips.Drink, enter: HealingTea.TakeCup, exit: HealingTea.PutCupAway)
                    {
                        { When.End, "Rest", .15f },
                    },
                },
            },
            Parameters = { Hashes.Id, Hashes.Change, Hashes.ForceWorkingOnPlayer },
        };

    /// <param name="fade">Seconds in which it begins to walk.</param>
    private static AnimState Standing(Clip clip, float fade, AnimCondition until, string next) =>
        new(clip)
        {
            { Hashes.MoveAxisY > .02f, "Move", fade },
            { Hashes.MoveAxisY < -.02f, "Move", fade },
            { Hashes.MoveAxisX > .02f, "Move", fade },
            { Hashes.MoveAxisX < -.02f, "Move", fade },
            { until, next, .3f },
        };

    /// <summary>
    /// Mixes the clips by where the two axes point: X is sideways, Y forwards and back. At (0, .5)
    /// the pose is half Halt and half run, at (0, 1) all run. Halt in the centre lets a slow walk
    /// shrink towards standing, until both axes are within .02 of zero and Move hands over to
    /// Stand.
    /// </summary>
    private static Blend Walking(Clip run, Clip back, Clip left, Clip right) =>
        Blend.Plane(
            Hashes.MoveAxisX,
            Hashes.MoveAxisY,
            (0, 0, Halt),
            (0, 1, run),
            (0, -1, back),
            (-1, 0, left),
            (1, 0, right)
        );
}
