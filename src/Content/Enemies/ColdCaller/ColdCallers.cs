/*
 * Builds a walrus elite that strikes at close range and has three specials: a boast, a whirling
 * storm and a fall of icicles. OnFloor gives MakeElite the Pool, whose Reference is
 * ColdCallerBody, and that method puts together the body, its melee trigger, its sounds and its
 * specials. LobAttack takes its shots from Icicles, which FallingIcicle builds, and
 * HurricaneAttack carries Chill, which rests on ChillSlow. Times from ColdCallerClips go to the
 * animator and to the attacks alike, so that a blow lands when the picture shows it.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Enemies;

/// <summary>A walrus with a telephone. Players should be gone when he whirls, and look up when he bellows.</summary>
[Content]
public static class ColdCallers
{
    /// <summary>
    /// Whirl, Descend and Bellow have to be listed in WithSpecials, because the specials in
    /// ColdCallerBody ask for them by clip name. The landing of HangUp is also a name, taken with
    /// nameof so that renaming the method carries through.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Fighter(
            ColdCallerClips.Listen,
            ColdCallerClips.Galumph,
            ColdCallerClips.Hurt,
            ColdCallerClips.HangUp.On(ColdCallerClips.HangUpLands, nameof(EnemyHurtFeel.Land)),
            StaffMoves.Swing(ColdCallerClips.Ring, ColdCallerClips.RingHits)
        )
        .WithSpecials(ColdCallerClips.Whirl, ColdCallerClips.Descend, ColdCallerClips.Bellow);

    private static StaffVoice Voice =>
        new()
        {
            Threat = StaffSounds.Telephone,
            Blow = GameSounds.PanBong,
            Cry = GameSounds.BigGrowl,
            LastCry = GameSounds.Roar,
            Size = 2.2f,
            IsArmed = true,
        };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = ColdCallerBody);
    /// <summary>
    /// FallingIcicle reads this property for its own LobbedShot. The circle holds because the
    /// method is handed over here and not called; a call would lead straight back to this property.
    /// </summary>
    public static PoolData Icicles => Assets.Asset<PoolData>(pool => pool.Reference = FallingIcicle);

    /// <summary>Cold feet: the player is slower.</summary>
    public static EffectInfo Chill =>
        Assets.Asset<EffectInfo>(effect =>
        {
            // The time is set here and the strength in ChillSlow, so a longer chill and a heavier
            // one are two separate changes.
            effect.Slow("chill", seconds: .9f, ChillSlow);
            effect.SmallIcon = Kits.Icons.Frost;
        });

    public static BuffInfo ChillSlow => Assets.Asset<BuffInfo>(static buff => buff.SlowBy("chill_slow", .35f));

    public static EnemyTemplate OnFloor(int floor) => StaffNumbers.MakeElite("cold_caller", Pool, floor);

    /// <summary>
    /// Storm, trigger and sounds come before the specials, which take them through their out
    /// variables. The storm starts inactive and is handed to HurricaneAttack. The boast is ready
    /// first, with a StartDelay of 0 against 4 for the other two, and its endless cooldown keeps it
    /// from coming round again. It shares the Bellow clip with LobAttack.
    /// </summary>
    public static GameObject ColdCallerBody() =>
        new("Cold Caller")
        {
            new StaffBody
            {
                // The fist below reaches 1.9 + 1.4 = 3.3 ahead, just short of the AttackRange of
                // 3.4. Change one and the other has to follow, or it swings from where it cannot
                // hit.
                Character = ColdCaller.Body,
                Look = ColdCaller.Armed,
                Moves = Moves,
                Voice = Voice,
                Title = "elite_cold_caller",
                Height = 3.5f,
                Girth = 1.5f,
                Speed = 3.8f,
                AttackRange = 3.4f,
                Stride = 3.2f,
                Weight = 9,
            }.AddTo,
            StaffBody.Fist(at: new(0, 1.2f, 1.9f), radius: 1.4f).Out(out HitTrigger receiver),
            new EnemyMeleeAttackState { TriggerOne = receiver, KnockBack = 10 },
            new GameObject("Storm", size: new Vector3(1.25f), active: false) { StaffWeather.Hurricane() }.As(
                out var storm
            ),
            GameSounds.Wings.ToObject(out var howl, reach: 40),
            GameSounds.Shatter.ToObject(out var shatter, reach: 40),
            GameSounds.Roar.ToObject(out var roar, reach: 40),
            new Special
            {
                StartDelay = 0,
                StartDistance = 9,
                Attack = new BoastAttack
                {
                    Cooldown = float.PositiveInfinity,
                    Movement = ColdCallerClips.Bellow.Name,
                    Seconds = ColdCallerClips.Bellow.Length,
                    OnWarning = { roar.PlaySound },
                },
            },
            new Special
            {
                StartDelay = 4,
                StartDistance = 6,
                Attack = new HurricaneAttack
                {
                    Whirl = ColdCallerClips.Whirl.Name,
                    Descend = ColdCallerClips.Descend.Name,
                    Lands = ColdCallerClips.DescendLands,
                    Storm = storm,
                    Slow = Chill,
                    Damage = 1.8f,
                    KnockBack = 16,
                    OnFlow = { howl.PlaySound },
                    OnStrike = { shatter.PlaySound, static () => CameraRig.Main?.Shake(2.6f, .4f) },
                },
            },
            new Special
            {
                StartDelay = 4,
                Attack = new LobAttack
                {
                    Movement = ColdCallerClips.Bellow.Name,
                    Lands = ColdCallerClips.BellowCalls,
                    Warning = .9f,
                    Shots = Icicles,
                    Count = 9,
                    Ring = 4.5f,
                    Scatter = 4.5f,
                    SecondsBetween = .16f,
                    OnStrike = { roar.PlaySound },
                },
            },
        };

    /// <summary>
    /// The model is a child of its own, so its size of 2 leaves the root unscaled. If there is no
    /// main camera the shake falls away and the shatter still plays.
    /// </summary>
    public static GameObject FallingIcicle() =>
        new("Falling icicle")
        {
            new GameObject("Body", size: new Vector3(2)) { new MeshRenderer { Model = ColdCaller.Icicle } }.As(
                out var body
            ),
            GameSounds.Shatter.ToObject(out var shatter, volume: .6f, reach: 30),
            new LobbedShot
            {
                Pool = Icicles,
                Body = body,
                Radius = 1.9f,
                BurstPool = StaffBursts.IcePool,
                OnBurst = { shatter.PlaySound, static () => CameraRig.Main?.Shake(.8f, .25f) },
            },
        };
}
