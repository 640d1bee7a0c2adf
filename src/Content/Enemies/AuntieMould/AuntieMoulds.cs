/*
 * Builds the elite Auntie Mould: her animator, her voice, her pools and the bodies behind them.
 * OnFloor hands Pool to StaffNumbers, and Pool refers to AuntieMouldBody, which puts together her
 * body, her handbag blow and her specials. Two of those specials draw on Perfumes and Whiffs,
 * whose bodies name their own pool in turn, while the three from Shed call up minions as her
 * health falls. Times and names of movements come from AuntieMouldClips both here and in the
 * attacks, so a retimed clip carries its attack along.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Enemies;

/// <summary>
/// Uncle Sump's sister-in-law. Her perfume follows players, and the things that she shakes out of her hair wear ties.
/// </summary>
[Content]
public static class AuntieMoulds
{
    /// <summary>
    /// Spray and Shake are registered here because the specials below ask for them by clip name
    /// alone. A special with a new movement needs its clip in this list too.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Fighter(
            AuntieMouldClips.Wobble,
            AuntieMouldClips.Glide,
            AuntieMouldClips.Hurt,
            AuntieMouldClips.Swoon.On(AuntieMouldClips.SwoonLands, nameof(EnemyHurtFeel.Land)),
            StaffMoves.Swing(AuntieMouldClips.Swat, AuntieMouldClips.SwatHits)
        )
        .WithSpecials(AuntieMouldClips.Spray, AuntieMouldClips.Shake);

    /// <summary>
    /// A new voice is made on every read, so nothing set on one is seen by the next reader.
    /// </summary>
    private static StaffVoice Voice =>
        new()
        {
            Threat = GameSounds.Burp,
            Blow = GameSounds.HeavySwing,
            Cry = GameSounds.Splash,
            LastCry = GameSounds.BigGrowl,
            Size = 2,
            IsHandy = false,
        };

    /// <summary>
    /// The method itself is handed over, not a finished body.
    /// </summary>
    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = AuntieMouldBody);
    public static PoolData Perfumes => Assets.Asset<PoolData>(pool => pool.Reference = PerfumeCloud);
    public static PoolData Whiffs => Assets.Asset<PoolData>(pool => pool.Reference = PerfumeWhiff);

    public static EnemyTemplate OnFloor(int floor) => StaffNumbers.MakeElite("auntie_mould", Pool, floor);

    /// <summary>
    /// The entries run from top to bottom, and handbag, spray and burp are only set by their Out
    /// and ToObject lines, so those must stay above the attacks that use them. The three Shed
    /// entries share one burp and differ only in threshold and size: below .75, .5 and .25 of her
    /// health she is left at .9, .8 and .7.
    /// </summary>
    public static GameObject AuntieMouldBody() =>
        new("Auntie Mould")
        {
            new StaffBody
            {
                // The fist below is centred 1.8 ahead with a radius of 1.3, so it reaches 3.1,
                // just past AttackRange. Change these together, or she swings from where she can't
                // hit.
                Character = AuntieMould.Body,
                Moves = Moves,
                Voice = Voice,
                Title = "elite_auntie_mould",
                Height = 3.4f,
                Girth = 1.3f,
                Speed = 4,
                AttackRange = 3,
                Stride = 3.4f,
                Weight = 7,
            }.AddTo,
            StaffBody.Fist(at: new(0, 1.2f, 1.8f), radius: 1.3f).Out(out HitTrigger handbag),
            new EnemyMeleeAttackState { TriggerOne = handbag, KnockBack = 10 },
            GameSounds.Spit.ToObject(out var spray, reach: 36),
            GameSounds.Burp.ToObject(out var burp, reach: 36),
            new Special
            {
                StartDelay = 4.5f,
                StartDistance = 11,
                Attack = new CloudAttack
                {
                    Movement = AuntieMouldClips.Spray.Name,
                    Lands = AuntieMouldClips.SprayPuffs,
                    Areas = Perfumes,
                    Radius = 3.6f,
                    Distance = 4,
                    Warning = 1,
                    IsBlow = true,
                    OnStrike = { spray.PlaySound },
                },
            },
            new Special
            {
                Moment = AttackMoment.Meanwhile,
                StartDelay = 7,
                Attack = new CloudAttack
                {
                    HealthBelow = .6f,
                    Movement = null,
                    Areas = Whiffs,
                    Radius = 2.6f,
                    FollowsTarget = true,
                    Warning = 1.8f,
                    OnStrike = { spray.PlaySound },
                },
            },
            Shed(healthBelow: .75f, sizeLeft: .9f, burp),
            Shed(healthBelow: .5f, sizeLeft: .8f, burp),
            Shed(healthBelow: .25f, sizeLeft: .7f, burp),
        };

    /// <summary>Perfume about a player who has been near her for long, while she goes on with her handbag.</summary>
    public static GameObject PerfumeWhiff() =>
        new("Perfume whiff")
        {
            new GameObject("Look", size: new Vector3(.65f)) { StaffWeather.Perfume() },
            new AreaEffects
            {
                Pool = Whiffs,
                Radius = 2.6f,
                Lifetime = 3.5f,
                SecondsBetween = .6f,
                Damage = .3f,
                Icon = Icons.Cloud,
                NumberColor = Color.Hex(0xFFA8DC),
            },
        };

    /// <summary>
    /// Radius is written again in the CloudAttack that uses this pool, and the two must agree, or
    /// the warning differs from the cloud. The look is scaled to a quarter of the radius: 3.6 / 4 =
    /// .9 here, and 2.6 / 4 = .65 for the whiff.
    /// </summary>
    public static GameObject PerfumeCloud() =>
        new("Perfume cloud")
        {
            new GameObject("Look", size: new Vector3(.9f)) { StaffWeather.Perfume() },
            new AreaEffects
            {
                Pool = Perfumes,
                Radius = 3.6f,
                Lifetime = 7,
                SecondsBetween = .6f,
                Damage = .3f,
                Icon = Icons.Cloud,
                NumberColor = Color.Hex(0xFFA8DC),
                Speed = 1.6f,
            },
        };

    /// <summary>With each quarter of her health she loses some relatives, and is less than before.</summary>
    private static Special Shed(float healthBelow, float sizeLeft, OskelSoundSourceCompatibilityWrapper burp) =>
        new()
        {
            StartDelay = .1f,
            Attack = new SummonAttack
            {
                HealthBelow = healthBelow,
                Cooldown = float.PositiveInfinity,
                Movement = AuntieMouldClips.Shake.Name,
                Lands = AuntieMouldClips.ShakeScatters,
                Minion = static leader => leader.Scaled(Damps.SoapyPool, health: .08f, damage: .5f),
                Distance = 5,
                SizeLeft = sizeLeft,
                OnStrike = { burp.PlaySound },
            },
        };
}
