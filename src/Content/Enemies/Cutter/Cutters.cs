/*
 * Builds the cutter and the blade he throws as two separate pooled objects. OnFloor makes a
 * template from Pool, whose builder CutterClerk joins his body, melee blow and lob; the lob takes
 * its shots from Blades, which are built by FlyingBlade. The blade in his hand is a model of its
 * own, shown and hidden by events in his clips, so those events have to keep time with the lob.
 */
using Oskel;
using Torvik.Bosses;
using Torvik.Combat;
using Torvik.Content.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Hero;

namespace Torvik.Content.Enemies;

/// <summary>
/// A paper guillotine on legs. His blade lands first and bursts later; until he finds another he is harmless.
/// </summary>
[Content]
public static class Cutters
{
    /// <summary>
    /// ThrowLetsGo times both the hiding of the held blade here and the Lands of the lob in
    /// CutterClerk, so the blade leaves his hand as the shot goes. Search brings it back .1 before
    /// its end, so that the event still falls inside the clip.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Fighter(
            CutterClips.Stand,
            CutterClips.March,
            CutterClips.Hurt,
            CutterClips.Jam,
            // If he was knocked out while he was looking for his blade, this gives it back to him.
            StaffMoves.Swing(
                CutterClips.Chop.On(.02f, nameof(Belongings.ShowThing), Cutter.Blade.Name),
                CutterClips.ChopHits
            )
        )
        .WithSpecials(
            CutterClips.Throw.On(CutterClips.ThrowLetsGo, nameof(Belongings.HideThing), Cutter.Blade.Name),
            CutterClips.Search.On(CutterClips.Search.Length - .1f, nameof(Belongings.ShowThing), Cutter.Blade.Name)
        );

    private static StaffVoice Voice =>
        new()
        {
            Threat = StaffSounds.Blade,
            Blow = GameSounds.HeavySwing,
            Cry = GameSounds.HitMetal,
            LastCry = GameSounds.CageRattles,
            Size = 1.3f,
            IsArmed = true,
        };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = CutterClerk);
    /// <summary>
    /// The lambda stores the builder without calling it. That lets FlyingBlade name Blades as its
    /// own Pool although Blades is defined through FlyingBlade.
    /// </summary>
    public static PoolData Blades => Assets.Asset<PoolData>(pool => pool.Reference = FlyingBlade);

    public static EnemyTemplate OnFloor(int floor) =>
        StaffNumbers.Make("cutter", Pool, floor, health: 1.8f, damage: 1.3f);

    /// <summary>
    /// The order of the parts matters: blade, hand and swing are out variables, so each has to
    /// stand above the attack that uses it. The lob finds its clips by name, so Throw and Search
    /// must stay among the specials in Moves.
    /// </summary>
    public static GameObject CutterClerk() =>
        new("Cutter")
        {
            new StaffBody
            {
                Character = Cutter.Body,
                Moves = Moves,
                Voice = Voice,
                Height = 2.5f,
                Girth = .8f,
                Speed = 4.6f,
                AttackRange = 2.7f,
                Stride = 3.2f,
                Weight = 2,
            }.AddTo,
            new SkinnedRenderer { Model = Cutter.Blade },
            new Belongings(),
            StaffBody.Fist(at: new(0, 1, 1.6f), radius: 1.1f).Out(out HitTrigger blade),
            new EnemyMeleeAttackState { TriggerOne = blade },
            new GameObject("Hand") { new OnBone { Joint = J.Tool } }.As(out var hand),
            GameSounds.HeavySwing.ToObject(out var swing, reach: 36),
            new Special
            {
                StartDelay = 2.5f,
                StartDistance = 12,
                Attack = new LobAttack
                {
                    Movement = CutterClips.Throw.Name,
                    Lands = CutterClips.ThrowLetsGo,
                    Warning = 1,
                    Shots = Blades,
                    From = hand.Transform,
                    Afterwards = CutterClips.Search.Name,
                    Rest = CutterClips.Search.Length,
                    OnStrike = { swing.PlaySound },
                },
            },
        };

    /// <summary>
    /// The ring sounds when the fuse is lit, the bang and the shake come with the burst. Without a
    /// main camera the shake is skipped.
    /// </summary>
    public static GameObject FlyingBlade() =>
        new("Flying blade")
        {
            StaffShots.Tumbling(Cutter.FlyingBlade).As(out var body),
            GameSounds.SwordRing.ToObject(out var ring, reach: 30),
            GameSounds.Explosion.ToObject(out var bang, reach: 40),
            new LobbedShot
            {
                Pool = Blades,
                Body = body,
                Radius = 3,
                Fuse = 1.1f,
                BurstPool = StaffBursts.DeadlinePool,
                OnLit = { ring.PlaySound },
                OnBurst = { bang.PlaySound, static () => CameraRig.Main?.Shake(2, .3f) },
            },
        };
}
