/*
 * Builds the counting engine as an elite enemy, with its rage and its three kinds of shot. OnFloor
 * gives MakeElite the Pool, whose Reference is CountingEngineBody, and that method lays out
 * triggers, pipes and sounds, then the four specials that use them. VolleyAttack takes its shots
 * from Buttons; DivisionAttack takes a sum from Sums, whose SplitStep takes its parts from Halves.
 * The attack and the rolling shots read the same lengths, angle and delay, so that the lanes fit
 * what rolls along them.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Bosses;
using Torvik.Content.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Statistics;

namespace Torvik.Content.Enemies;

/// <summary>All brass. It pays out in buttons, rolls over its debtors, and steams once it is half in the red.</summary>
[Content]
public static class CountingEngines
{
    /// <summary>World units that a sum rolls until it is divided, and that its halves roll after that.</summary>
    private const float SumLength = 9;
    /// <summary>
    /// At speed 11 a half needs about .73 s for this, once its delay is over; the sum does its 9
    /// units at 15 in .6 s.
    /// </summary>
    private const float HalfLength = 8;
    /// <summary>
    /// Measured from the sum's course to one side. Parts gets -40 and 40, and SplitStep the whole
    /// 80 between the two.
    /// </summary>
    private const float HalfAngle = 40;
    /// <summary>
    /// Seconds that a half waits before it rolls. DivisionAttack gets the same number as PartDelay,
    /// and the two have to agree.
    /// </summary>
    private const float HalfDelay = .5f;

    /// <summary>The part of its health below which it steams.</summary>
    private const float HalfInTheRed = .5f;

    /// <summary>
    /// The specials start their clips by name, so each clip they use must be listed here. Pay is
    /// listed once and serves both VolleyAttack and DivisionAttack: the two look the same until the
    /// drawer lets go.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Fighter(
            CountingEngineClips.Tick,
            CountingEngineClips.Stomp,
            CountingEngineClips.Hurt,
            CountingEngineClips.NoSale.On(CountingEngineClips.NoSaleLands, nameof(EnemyHurtFeel.Land)),
            StaffMoves.Swing(CountingEngineClips.Punch, CountingEngineClips.PunchHits)
        )
        .WithSpecials(
            CountingEngineClips.Mount,
            CountingEngineClips.Roll,
            CountingEngineClips.Dismount,
            CountingEngineClips.Pay,
            CountingEngineClips.Steam
        );

    private static StaffVoice Voice =>
        new()
        {
            Threat = StaffSounds.Engine,
            Blow = GameSounds.HitMetal,
            Cry = GameSounds.HitMetal,
            LastCry = GameSounds.CoinsPour,
            Size = 2.2f,
        };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = CountingEngineBody);
    /// <summary>
    /// RollingSum reads this property in turn, to tell its VanishStep which pool it belongs to.
    /// That works because Reference gets the method and not its result. Halves and Buttons are tied
    /// to their shots in the same way.
    /// </summary>
    public static PoolData Sums => Assets.Asset<PoolData>(pool => pool.Reference = RollingSum);
    public static PoolData Halves => Assets.Asset<PoolData>(pool => pool.Reference = RollingHalf);
    public static PoolData Buttons => Assets.Asset<PoolData>(pool => pool.Reference = FlyingButton);

    public static EffectInfo Rage =>
        Assets.Asset<EffectInfo>(effect =>
        {
            effect.Id = "rage";
            // The effect has no end of its own, which goes with the endless cooldown of the
            // BerserkAttack that gives it: one dose has to last for the fight.
            effect.EffectParams = new() { EffectTime = EffectParamsStruct.Endless, Buffs = [FastFeet, FastBlows] };
        });

    public static BuffInfo FastFeet =>
        Assets.Asset<BuffInfo>(static buff => Hasten(buff, "fast_feet", StatsNames.Speed));

    public static BuffInfo FastBlows =>
        Assets.Asset<BuffInfo>(static buff => Hasten(buff, "fast_blows", StatsNames.AttackSpeed));

    public static EnemyTemplate OnFloor(int floor) => StaffNumbers.MakeElite("counting_engine", Pool, floor);

    /// <summary>
    /// Two triggers do different work: the one called drawer is the melee reach in front, and
    /// wheel, about the body's middle, is what RushAttack hits with while Mount, Roll and Dismount
    /// play. Both pipes start inactive. The HealthListener lights the left one when health is low
    /// and puts it out on recovery; BerserkAttack holds both pipes, and death shuts both. Listener
    /// and attack read HalfInTheRed, so one change moves the two together.
    /// </summary>
    public static GameObject CountingEngineBody() =>
        new("Counting Engine")
        {
            new StaffBody
            {
                // The melee trigger reaches 1.8 + 1.3 = 3.1 ahead, just short of the AttackRange
                // of 3.2, so range and trigger should be changed together.
                Character = CountingEngine.Body,
                Moves = Moves,
                Voice = Voice,
                Title = "elite_counting_engine",
                Height = 3.5f,
                Girth = 1.2f,
                Speed = 4,
                AttackRange = 3.2f,
                Stride = 3.4f,
                Weight = 9,
            }.AddTo,
            StaffBody.Fist(at: new(0, 1.2f, 1.8f), radius: 1.3f).Out(out HitTrigger drawer),
            new EnemyMeleeAttackState { TriggerOne = drawer, KnockBack = 10 },
            StaffBody.Fist(at: new(0, 1, 0), radius: 1.4f).Out(out HitTrigger wheel),
            new GameObject("Left pipe", at: new(.8f, 2.8f, -.5f), active: false) { StaffWeather.Steam() }.As(
                out var left
            ),
            new GameObject("Right pipe", at: new(-.8f, 2.8f, -.5f), active: false) { StaffWeather.Steam() }.As(
                out var right
            ),
            // The right pipe follows with the engine's temper.
            new HealthListener
            {
                Low = HalfInTheRed,
                OnLow = { () => left.Active = true },
                OnRecovered = { () => left.Active = false },
                OnDead = { () => left.Active = right.Active = false },
            },
            GameSounds.Rumble.ToObject(out var rumble, reach: 40),
            GameSounds.CoinsPour.ToObject(out var coins, reach: 40),
            GameSounds.Roar.ToObject(out var whistle, reach: 40),
            new Special
            {
                StartDelay = 3,
                StartDistance = 13,
                Attack = new VolleyAttack
                {
                    Movement = CountingEngineClips.Pay.Name,
                    Lands = CountingEngineClips.PayFires,
                    Shots = Buttons,
                    Count = 5,
                    Angle = 150,
                    Length = 14,
                    Damage = .7f,
                    OnStrike = { coins.PlaySound },
                },
            },
            new Special
            {
                StartDelay = 3,
                StartDistance = 13,
                Attack = new DivisionAttack
                {
                    Movement = CountingEngineClips.Pay.Name,
                    Lands = CountingEngineClips.PayFires,
                    Shots = Sums,
                    Lane = AttackShape.Lane(SumLength, 3),
                    PartLane = AttackShape.Lane(HalfLength, 2.6f),
                    Parts = [-HalfAngle, HalfAngle],
                    PartDelay = HalfDelay,
                    Damage = 1.4f,
                    OnStrike = { coins.PlaySound },
                },
            },
            new Special
            {
                StartDelay = 3,
                StartDistance = 14,
                Attack = new RushAttack
                {
                    First = CountingEngineClips.Mount.Name,
                    Movement = CountingEngineClips.Roll.Name,
                    Daze = CountingEngineClips.Dismount.Name,
                    Body = wheel,
                    Times = 3,
                    Length = 14,
                    Width = 4,
                    Warning = .9f,
                    Brakes = 1.6f,
                    Speed = 18,
                    Damage = 1.4f,
                    KnockBack = 16,
                    OnStrike = { rumble.PlaySound },
                },
            },
            new Special
            {
                StartDelay = .5f,
                Attack = new BerserkAttack
                {
                    HealthBelow = HalfInTheRed,
                    Cooldown = float.PositiveInfinity,
                    Movement = CountingEngineClips.Steam.Name,
                    Lands = CountingEngineClips.SteamBlows,
                    Rage = Rage,
                    Steam = [left, right],
                    OnStrike = { whistle.PlaySound },
                },
            },
        };

    /// <summary>A sum that rolls, and is then divided by two.</summary>
    public static GameObject RollingSum() =>
        Rolling("Rolling sum", Sums, size: 3.4f, radius: 1.1f, new RollStep { Speed = 15, Length = SumLength })
            .With(new SplitStep { Parts = Halves, Angle = HalfAngle * 2 });

    /// <summary>
    /// Smaller and slower than the sum, and without a SplitStep, so the dividing ends here. The
    /// Delay leaves time to see where it is going to roll.
    /// </summary>
    public static GameObject RollingHalf() =>
        Rolling(
            "Rolling half",
            Halves,
            size: 2.1f,
            radius: .7f,
            new RollStep
            {
                Speed = 11,
                Length = HalfLength,
                Delay = HalfDelay,
                TurnSpeed = 10,
            }
        );

    /// <summary>
    /// Feet and blows share the type and the value of .3, so they quicken by the same share; a new
    /// number here changes both.
    /// </summary>
    private static void Hasten(BuffInfo buff, string id, string statistic) =>
        (buff.Id, buff.StatId, buff.Type, buff.Value) = (id, statistic, BuffInfo.ValueType.Percentage, .3f);

    /// <summary>A button that rolls on its edge.</summary>
    private static GameObject Rolling(string name, PoolData pool, float size, float radius, RollStep roll)
    {
        // BuildButton lathes the button about y, so it would lie flat; the quarter turn about z
        // stands it on its edge. The spin of 540 degrees a second, one and a half turns, is fixed
        // here: a sum at speed 15 and a half at 11 turn equally fast.
        var body = new GameObject("Body", turn: new(0, 0, 90), size: new(size))
        {
            new MeshRenderer { Model = CountingEngine.Button },
            new ObjectRotator { Speed = new(0, 540, 0) },
        };
        // The one radius sizes the shot, its dust and its wake, so a bigger button also raises
        // more dust.
        var rolling = BossParts.Shot(name, body, radius);
        rolling.Add(new ProjectileBehaviour());
        rolling.Add(roll);
        rolling.Add(new TouchStep());
        // Has to be the pool whose Reference builds this very shot: RollingSum passes Sums and
        // RollingHalf passes Halves. Mixed up, halves would be kept among the sums.
        rolling.Add(new VanishStep { Pool = pool, Body = body });
        // As gives the dust as a whole object, so its ParticleSystem is fetched with Need for the
        // hit; for the wake, Out gives the ParticleSystem directly.
        rolling.Add(StaffParticles.Dust(size: radius).As(out var dust));
        rolling.Add(new PlayHitParticles { HitParticles = dust.Need<ParticleSystem>() });
        rolling.Add(StaffParticles.Wake(radius).Out(out ParticleSystem wake));
        rolling.Add(new PlayFireParticles { FireParticles = wake });
        // Must hold the same wake as PlayFireParticles, or the trail that one starts would not be
        // the one that this stops.
        rolling.Add(new StopParticles { Particles = wake });
        return rolling;
    }

    /// <summary>
    /// At speed 13 for 1.2 s a button gets 15.6 units far, a little beyond the Length of 14 that
    /// VolleyAttack is given. Raise that Length and the lifetime has to grow with it.
    /// </summary>
    public static GameObject FlyingButton() =>
        BossParts
            .Shot("Flying button", CountingEngine.Button, Color.White, Color.Hex(0xFFD060), out var body)
            .With(
                new EnemyShot
                {
                    Pool = Buttons,
                    Body = body,
                    Speed = 13,
                    Lifetime = 1.2f,
                }
            );
}
