/*
 * Puts together an enemy that butts at close range and lobs ink from farther off, using three
 * builders with a pool for each. `OnFloor` makes a template from `Pool`, whose body throws shots
 * out of `Blots`, and each shot names `Puddles` as the pool for the burning patch. The blot and
 * the puddle also name their own pool, so every builder must stay paired with the pool that refers
 * to it.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Enemies;

/// <summary>A bottle with legs. What is in it burns, and stays: he takes away the floor piece by piece.</summary>
[Content]
public static class Inkwells
{
    /// <summary>
    /// `Lob` is registered here and named again as the `Movement` of the `LobAttack`; both places
    /// must mean the same clip.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Fighter(
            InkwellClips.Idle,
            InkwellClips.Walk,
            InkwellClips.Hurt,
            InkwellClips.Spill,
            StaffMoves.Swing(InkwellClips.Butt, InkwellClips.ButtHits)
        )
        .WithSpecials(InkwellClips.Lob);

    private static StaffVoice Voice =>
        new()
        {
            Threat = GameSounds.Potion,
            Blow = GameSounds.Swing,
            Cry = GameSounds.Shatter,
            LastCry = GameSounds.Splash,
            IsHandy = false,
        };

    /// <summary>
    /// The pools refer to the builder methods without calling them. That is why `InkBlot` can name
    /// `Blots` while `Blots` refers to `InkBlot`, with no endless round of building.
    /// </summary>
    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = Inkwell);
    public static PoolData Blots => Assets.Asset<PoolData>(pool => pool.Reference = InkBlot);
    public static PoolData Puddles => Assets.Asset<PoolData>(pool => pool.Reference = InkPuddle);

    public static EnemyTemplate OnFloor(int floor) => StaffNumbers.Make("inkwell", Pool, floor, health: 1, damage: .9f);

    /// <summary>
    /// `belly`, `neck` and `spit` come out of earlier entries and are used by later ones, so the
    /// melee state and the special have to stay below them.
    /// </summary>
    public static GameObject Inkwell() =>
        new("Inkwell")
        {
            new StaffBody
            {
                // The prefix `Enemies.` is needed: inside this class plain `Inkwell` means the
                // method, not the class that holds the model.
                Character = Enemies.Inkwell.Body,
                Moves = Moves,
                Voice = Voice,
                Height = 1.7f,
                Girth = .7f,
                Speed = 4.4f,
                Stride = 2.8f,
                Brittle = [J.Chest, J.Pack, J.HandR, J.HandL, J.FootR, J.FootL],
            }.AddTo,
            StaffBody.Fist(at: new(0, .9f, 1.1f), radius: .9f).Out(out HitTrigger belly),
            new EnemyMeleeAttackState { TriggerOne = belly },
            new GameObject("Neck", at: new(0, 1.8f, 0)).As(out var neck),
            GameSounds.Spit.ToObject(out var spit, reach: 30),
            new Special
            {
                StartDelay = 1.6f,
                StartDistance = 13,
                Attack = new LobAttack
                {
                    Movement = InkwellClips.Lob.Name,
                    Lands = InkwellClips.LobLetsGo,
                    Shots = Blots,
                    From = neck.Transform,
                    OnStrike = { spit.PlaySound },
                },
            },
        };

    /// <summary>
    /// The burst's radius of 2.3 is also the puddle's, so the fire covers the same circle as the
    /// splash. Change the two together.
    /// </summary>
    public static GameObject InkBlot() =>
        new("Ink blot")
        {
            StaffShots.Tumbling(Enemies.Inkwell.Blot).As(out var body),
            GameSounds.Splash.ToObject(out var splash, reach: 30),
            new LobbedShot
            {
                Pool = Blots,
                Body = body,
                Radius = 2.3f,
                AreaPool = Puddles,
                OnBurst = { splash.PlaySound },
            },
        };

    public static GameObject InkPuddle() =>
        StaffShots.Patch(
            "Ink puddle",
            StaffEffects.BurningInk(),
            new AreaEffects
            {
                Pool = Puddles,
                Radius = 2.3f,
                Lifetime = 4.5f,
                Damage = .4f,
                Icon = Icons.Fire,
            }
        );
}
