/*
 * Makes the Landlady's attacks as tasks for a behaviour tree and holds what they share. The
 * constructor hangs fire and smoke on her mouth and turns her sounds into actions; the methods
 * then hand these to the attacks, so it has to run first. Each call makes a new task with its own
 * settings. Moments at which blows land or fire flows come mostly from AshworthClips, so that they
 * follow the animation. Health thresholds let further attacks in as she weakens, from .8 for the
 * falling roof down to .34 for the last two.
 */
using Oskel;
using Torvik.Bosses;
using Torvik.Content.Enemies;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Arenas;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Hero;

namespace Torvik.Content.Bosses;

/// <summary>What the Landlady does to tenants who complain.</summary>
internal sealed class LandladyAttacks
{
    /// <summary>The distance from the middle of the big rock within which she lands on it.</summary>
    private const float Seat = 4.4f;

    /// <summary>A boss has the health of thirty clerks, and her guests are small.</summary>
    private const float GuestHealth = .3f / 30;
    /// <summary>
    /// Goes to Scaled together with GuestHealth when she calls her guests. Both are factors on her
    /// own values, not amounts: .3 / 30 leaves a guest one hundredth of her health.
    /// </summary>
    private const float GuestDamage = .4f;

    private readonly GameObject _lady;
    private readonly Transform _body;
    private readonly BossVoice _voice;
    /// <summary>
    /// One jet for both Fire and ScratchAndFire, so a change to its look or angle shows in both.
    /// </summary>
    private readonly GameObject _fire = LandladyEffects.Breath();
    private readonly GameObject _smoke = LandladyEffects.Sigh();
    private readonly Action _swing;
    private readonly Action _roar;
    private readonly Action _flame;
    private readonly Action _wings;
    private readonly Action _thud;

    public LandladyAttacks(GameObject lady, GameObject figure, BossVoice voice)
    {
        (_lady, _body, _voice) = (lady, figure.Transform, voice);
        // Both effects start switched off, or she would breathe fire and smoke from the moment she
        // appears. The attacks that are given them bring them to life.
        _fire.Active = _smoke.Active = false;
        _fire.Transform.LocalAngles = new(26, 0, 0);
        // The mouth follows the head's joint in the figure, and fire and smoke are its children,
        // so they go along with every movement of the head.
        figure.Add(
            new GameObject("Mouth")
            {
                new OnBone { Joint = J.Head, Place = new(0, .6f, 2.1f) },
                _fire,
                _smoke,
            }
        );
        lady.Add(GameSounds.HeavySwing.ToObject(out var swing, pitchDeviation: .1f));
        lady.Add(GameSounds.Roar.ToObject(out var roar));
        lady.Add(GameSounds.Fireball.ToObject(out var flame, pitchDeviation: .1f));
        lady.Add(GameSounds.Wings.ToObject(out var wings));
        lady.Add(GameSounds.RamThud.ToObject(out var thud, pitchDeviation: .1f));
        // Keeps just the method that plays the sound. The attacks put these actions into their
        // lists when they are made, so all of them must be set by then.
        _swing = swing.PlaySound;
        _roar = roar.PlaySound;
        _flame = flame.PlaySound;
        _wings = wings.PlaySound;
        _thud = thud.PlaySound;
        lady.Add(GameSounds.RamThud.ToObject(out var step, volume: .5f, pitchDeviation: .1f));
        // Steps have a sound object of their own, quieter than the thud of a landing though it is
        // the same sound. The camera may be missing, and then the step only makes its noise.
        lady.Add(
            new HeavySteps { Stride = 3.4f, OnStep = { step.PlaySound, static () => CameraRig.Main?.Shake(.8f, .16f) } }
        );
    }

    /// <summary>
    /// Used as an attack of its own and as the follow-up in BreatheFire, which asks for one blow
    /// with a warning of .75 instead of 1. The weight of 3 counts in both places.
    /// </summary>
    public SpecialAttack Claw(int times, float warning = 1) =>
        new BlowAttack
        {
            Weight = 3,
            Within = 7,
            Times = times,
            Warning = warning,
            NextWarning = .7f,
            Shape = AttackShape.Fan(6, 120),
            Movement = LandladyMoves.ClawRight,
            Lands = AshworthClips.ClawHits,
            Damage = 2.8f,
            KnockBack = 12,
            OnWarning = { _swing },
            OnStrike = { _swing },
        };

    /// <summary>A blow with the tail against guests who stay too long.</summary>
    public SpecialAttack SweepTail() =>
        new BlowAttack
        {
            WhenCrowded = 4,
            Within = 6,
            Shape = AttackShape.Circle(5.5f),
            Movement = LandladyMoves.TailSweep,
            Lands = AshworthClips.TailHits,
            Warning = 1.1f,
            Damage = 2.95f,
            KnockBack = 18,
            OnWarning = { _swing },
            OnStrike = { _swing },
        };

    /// <summary>Half of the time, a quick claw follows against players who have come close meanwhile.</summary>
    public TreeTask BreatheFire() =>
        new WeightTask
        {
            Weight = 2,
            Children =
            {
                new SequenceTask
                {
                    // The fire has to end before the choice is made. Claw and the short wait both
                    // weigh 3, which makes the odds even; if Claw weighed 6, it would follow two
                    // times out of three. The wait stands for doing nothing and ends the sequence
                    // almost at once.
                    Fire(),
                    new RandomSelectorTask
                    {
                        Claw(times: 1, warning: .75f),
                        new WeightTask { Weight = 3, Children = { new WaitTask { Seconds = .1f } } },
                    },
                },
            },
        };

    /// <summary>
    /// The stream lasts exactly from FireBegins to FireEnds, so retiming the clip also retimes the
    /// flames and the harm they do.
    /// </summary>
    private SpecialAttack Fire() =>
        new StreamAttack
        {
            Breath = LandladyMoves.LongFire,
            Ready = AshworthClips.FireBegins,
            Shape = AttackShape.Fan(13, 44),
            Stream = _fire,
            Flight = .25f,
            Seconds = AshworthClips.FireEnds - AshworthClips.FireBegins,
            Areas = LandladyShots.Flames,
            Damage = .6f,
            OnFlow = { _flame },
        };

    /// <summary>A contract that goes up in flames, and all its clauses with it.</summary>
    public SpecialAttack Surcharge() =>
        new VolleyAttack
        {
            Weight = 3,
            HealthBelow = .34f,
            Cooldown = 7,
            Movement = LandladyMoves.Roar,
            Lands = AshworthClips.RoarBegins,
            Shots = LandladyShots.Surcharges,
            Count = 1,
            Length = 14,
            Width = 2.6f,
            Damage = 2,
            OnStrike = { _flame },
        };

    /// <summary>
    /// Needs her below .68 of her health. It gets the same jet as Fire, but no movement or moments
    /// from here, so its timing must be looked up in its own class.
    /// </summary>
    public SpecialAttack ScratchAndFire() =>
        new ScratchAndFireAttack
        {
            Weight = 2,
            Within = 9,
            HealthBelow = .68f,
            Fire = _fire,
            Damage = 1.45f,
            KnockBack = 8,
            OnWarning = { _swing },
            OnFlow = { _flame },
        };

    /// <summary>Calls guests. It is a garden party, after all.</summary>
    public SpecialAttack Introduce() =>
        new SummonAttack
        {
            HealthBelow = .62f,
            Cooldown = 40,
            Movement = LandladyMoves.Roar,
            Lands = AshworthClips.RoarBegins,
            Minion = static lady => lady.Scaled(Cinders.Pool, GuestHealth, GuestDamage),
            OnWarning = { () => _voice.Say("talk_ashworth_guests") },
            OnStrike = { _roar },
        };

    /// <summary>The attack for which tenants know her. She keeps it for the end.</summary>
    public SpecialAttack Share() =>
        new ShareAttack
        {
            Voice = _voice,
            HealthBelow = .34f,
            Cooldown = 20,
            Damage = 2.6f,
            KnockBack = 6,
            OnWarning = { _roar },
            OnStrike = { _flame, static () => CameraRig.Main?.Shake(2.5f, .4f) },
        };

    /// <summary>
    /// Sets no weight, threshold or damage here; it only passes on the smoke and her voice.
    /// </summary>
    public SpecialAttack Sigh() => new SighAttack { Smoke = _smoke, Voice = _voice };

    /// <summary>
    /// She flies to a perch, brings the roof down, and comes after it. What is left of the roof can be sat on.
    /// </summary>
    public SequenceTask RaiseRent() => new() { RockFall(), Drop(belowHealth: 1) };

    /// <summary>
    /// RaiseRent passes 1, because RockFall before it has already asked for less than .8 of her
    /// health and a second threshold would only break the sequence. The fall takes as long as its
    /// clip, so she touches the ground as the movement ends. Crashes is asked with a place and
    /// answers whether she hit the rock.
    /// </summary>
    public SpecialAttack Drop(float belowHealth) =>
        new DropAttack
        {
            HealthBelow = belowHealth,
            Body = _body,
            TakeOff = LandladyMoves.TakeOff,
            Fall = LandladyMoves.Drop,
            Stunned = LandladyMoves.Stunned,
            Leaves = .45f,
            FallSeconds = AshworthClips.Drop.Length,
            Crashes = SitsOnRock,
            Damage = 2.9f,
            KnockBack = 18,
            OnWarning = { _wings },
            OnStrike = { _thud, Land },
        };

    /// <summary>
    /// Stands first in RaiseRent, so its threshold and cooldown hold back the whole sequence.
    /// Leaves is .45 here and in Drop because both use the same take-off; in the wings' clip that
    /// moment lies between .38 and .58, while they beat down.
    /// </summary>
    private SpecialAttack RockFall() =>
        new RockFallAttack
        {
            HealthBelow = .8f,
            Cooldown = 16,
            Body = _body,
            TakeOff = LandladyMoves.TakeOff,
            Descend = LandladyMoves.Descend,
            Roar = LandladyMoves.Roar,
            Leaves = .45f,
            RoarBegins = AshworthClips.RoarBegins,
            Rocks = LandladyShots.Rocks,
            Damage = 1.2f,
            OnWarning = { _wings },
            OnStrike = { _roar, Shout },
        };

    /// <summary>
    /// More than a question: a hit also breaks the rock and makes her cry out, so ask only once for
    /// each landing.
    /// </summary>
    private bool SitsOnRock(Vector3 place)
    {
        // Without an arena or a rock in it the answer is false and she lands as usual. The search
        // includes inactive objects, so a rock that is switched off is found as well, and Shatter
        // has the last word on whether place is within Seat.
        var hasCrashed =
            _lady.Need<Enemy>().Arena?.GetInChildren<BigRock>(inactive: true)?.Shatter(place, Seat) ?? false;
        if (hasCrashed)
            _voice.Say("talk_ashworth_ow");
        return hasCrashed;
    }

    private void Land()
    {
        // Reads her position at the moment of landing, since she has flown there since the attack
        // was made.
        Pools.Get(LandladyShots.Landings, at: _lady.Transform.Position);
        CameraRig.Main?.Shake(4, .5f);
    }

    /// <summary>
    /// Runs with the roar in RockFall only; the other attacks that use the roar's movement send out
    /// no shockwave.
    /// </summary>
    private void Shout()
    {
        Pools.Get(LandladyShots.Shockwaves, at: _lady.Transform.Position);
        CameraRig.Main?.Shake(3.5f, 1.4f);
    }
}
