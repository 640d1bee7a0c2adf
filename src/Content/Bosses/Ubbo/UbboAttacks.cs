/*
 * Builds King Ubbo's attacks as configured objects, which take the moments of their hits from
 * UbboClips and their dust from UbboEffects. The constructor hangs the snore, a pair of hands and
 * the sounds on the king, and keeps the sounds as delegates that the methods plug into hooks such
 * as OnWarning and OnStrike. TuckIn and SendHands hang further objects on him when they are
 * called, so a second call adds a second set. The returned objects do the choosing and the timing;
 * here they get their numbers.
 */
using Oskel;
using Torvik.Bosses;
using Torvik.Combat;
using Torvik.Content.Enemies;
using Torvik.Content.Sounds;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Content.Bosses;

/// <summary>What King Ubbo does with his bed linen, and what his hands do without him.</summary>
internal sealed class UbboAttacks
{
    /// <summary>A boss has the health of thirty clerks, and each guard whom he calls has half of one's.</summary>
    private const float GuardHealth = .5f / 30;
    /// <summary>
    /// Scaled gets this factor as it stands, while GuardHealth is divided by thirty first: .5 / 30
    /// is about .017.
    /// </summary>
    private const float GuardDamage = .45f;

    private readonly GameObject _king;
    private readonly BossVoice _voice;
    private readonly GameObject _snore;
    /// <summary>
    /// The right hand comes first. This pair goes to Nap; SendHands builds two of its own with
    /// TornadoHand.
    /// </summary>
    private readonly GameObject[] _hands = [UbboFigures.RightHand(), UbboFigures.LeftHand()];
    /// <summary>
    /// Several attacks hold the same delegate, so they share one sound player on the king.
    /// </summary>
    private readonly Action _swing;
    private readonly Action _thud;
    private readonly Action _hush;
    private readonly Action _snort;
    private readonly Action _whirl;

    public UbboAttacks(GameObject king, BossVoice voice)
    {
        (_king, _voice) = (king, voice);
        _snore = UbboEffects.Snore();
        // Relative to its parent: once it hangs on the king, it stays 2.6 above his origin
        // wherever he goes.
        _snore.Transform.LocalPosition = new(0, 2.6f, 0);
        foreach (var part in (GameObject[])[_snore, .. _hands])
        {
            // Hidden before it becomes his child, so that neither the snore nor a hand shows
            // before something turns it on.
            part.Active = false;
            king.Add(part);
        }
        // ToObject returns the object to hang on the king and hands out its player, whose
        // PlaySound becomes the delegate below.
        king.Add(GameSounds.HeavySwing.ToObject(out var swing, pitchDeviation: .08f));
        king.Add(GameSounds.RamThud.ToObject(out var thud, pitchDeviation: .1f));
        king.Add(GameSounds.Notice.ToObject(out var hush));
        king.Add(UbboSounds.UbboSnores.ToObject(out var snort));
        king.Add(GameSounds.Wings.ToObject(out var whirl, volume: .6f, pitchDeviation: .1f));
        (_swing, _thud, _hush, _snort) = (swing.PlaySound, thud.PlaySound, hush.PlaySound, snort.PlaySound);
        _whirl = whirl.PlaySound;
    }

    /// <summary>His fist strikes the carpet in front of him.</summary>
    public SpecialAttack Punch(int times)
    {
        // Shared by the hit circle and the dust. The circle's two numbers, 4.4 + 3.6, add up to
        // the 8 of Within, so change them together. The dust appears nearer to him, 3.6 / 1.3 or
        // about 2.8 ahead, measured from where he stands when the blow lands.
        const float Ahead = 3.6f;

        return new BlowAttack
        {
            Weight = 3,
            Within = 8,
            Shape = AttackShape.Circle(4.4f, Ahead),
            Warning = 1.15f,
            Times = times,
            NextWarning = 1.1f,
            Movement = UbboMoves.Punch,
            Lands = UbboClips.PunchHits,
            Damage = 2.6f,
            KnockBack = 14,
            OnWarning = { _swing },
            OnStrike =
            {
                _thud,
                () => Pools.Get(UbboEffects.PunchDustPool, at: _king.Transform.ToWorldPoint(new(0, 0, Ahead / 1.3f))),
                static () => CameraRig.Main?.Shake(2.5f, .3f),
            },
        };
    }

    /// <summary>The floor runs in waves, as a sheet does. The player can stand between them.</summary>
    public SpecialAttack MakeBed() => Waves(count: 3, angle: 88);

    /// <summary>The same waves all round him, once he has had enough.</summary>
    public SpecialAttack ShakeSheets()
    {
        // Waves makes a new object at each call, so the health bound set here does not reach the
        // attack of MakeBed, which has none.
        var waves = Waves(count: 6, angle: 300);
        waves.HealthBelow = .5f;
        return waves;
    }

    public SpecialAttack TuckIn()
    {
        // The roll is still inactive when it becomes the king's child. The search for "Trail"
        // below relies on the name that LinenRoll gives that child: rename it in one place alone,
        // and building the attack fails.
        _king.Add(LinenRoll().Out(out HitTrigger roll));
        return new TuckAttack
        {
            Weight = 2,
            Damage = 1.2f,
            Roll = roll,
            Trail = roll.GameObject.Find("Trail")!.Transform,
            Voice = _voice,
            OnWarning = { _swing },
            OnStrike = { _swing },
        };
    }

    /// <summary>Sleepwalkers get about: he falls to dust, and comes together again behind his opponent.</summary>
    public TreeTask WalkAsDust()
    {
        // Both dissolves take this long, so he gathers as slowly as he fell apart.
        const float Seconds = .9f;

        // The order matters: he dissolves, changes his place as dust, and then the dissolve runs
        // from 1 back to 0. Without the last step he would stay dust. The ambush has 0 seconds for
        // vanishing and rising, since the dissolves show both.
        return new SequenceTask
        {
            new DissolveAttack
            {
                // The health bound and the cooldown stand on the step that opens the sequence; the
                // two steps after it have a weight of 0.
                HealthBelow = .85f,
                Cooldown = 24,
                Seconds = Seconds,
            },
            new AmbushAttack
            {
                Weight = 0,
                Vanish = UbboMoves.Walks,
                VanishSeconds = 0,
                Rise = UbboMoves.Walks,
                RiseSeconds = 0,
                Distance = 6,
                Puff = UbboEffects.PunchDustPool,
                OnStrike = { _snort },
            },
            new DissolveAttack
            {
                Weight = 0,
                StartValue = 1,
                TargetValue = 0,
                Seconds = Seconds,
            },
        };
    }

    public SpecialAttack SendHands()
    {
        const int Count = 2;

        var hands = new HitTrigger[Count];
        // Each hand hangs on the king, and its HitTrigger goes into the array that the attack gets
        // as Things.
        for (var i = 0; i < Count; i++)
            _king.Add(TornadoHand().Out(out hands[i]));
        return new OrbitAttack
        {
            Weight = 2,
            HealthBelow = .7f,
            Movement = UbboMoves.SendsHands,
            Afterwards = UbboMoves.TakesHands,
            Lands = UbboClips.HandsLeave,
            Things = hands,
            Strike = "Grab",
            KnockBack = 12,
            Puff = UbboEffects.PunchDustPool,
            OnStrike = { _swing },
            OnFlow = { _whirl },
        };
    }

    /// <summary>He knocks on the floor, and the guards of his sleep get up, too. They are not awake either.</summary>
    public SpecialAttack CallGuards() =>
        new SummonAttack
        {
            HealthBelow = .9f,
            Cooldown = 36,
            Movement = UbboMoves.Punch,
            Lands = UbboClips.PunchHits,
            Minion = static king => king.Scaled(Paperweights.Pool, GuardHealth, GuardDamage),
            OnWarning = { () => _voice.Say("talk_ubbo_guards") },
            OnStrike = { _thud, static () => CameraRig.Main?.Shake(2, .25f) },
        };

    /// <summary>
    /// An infinite cooldown does not run out, so an attack made here is good for one nap, and
    /// another nap needs another call with its own threshold. Naps from several calls share the
    /// same hands and snore.
    /// </summary>
    public SpecialAttack Nap(float below) =>
        new NapAttack
        {
            HealthBelow = below,
            Cooldown = float.PositiveInfinity,
            Damage = 1.55f,
            KnockBack = 14,
            Hands = _hands,
            Snore = _snore,
            Voice = _voice,
            // Heard when he sits down, and again when he is on his feet.
            OnStrike = { _thud },
            OnSnore = { _snort },
            OnListen = { _hush },
            OnSlap = { _thud, static () => CameraRig.Main?.Shake(2, .25f) },
        };

    /// <summary>
    /// The common part of MakeBed, with 3 waves over an angle of 88, and ShakeSheets, with 6 over
    /// 300. A new damage, length or pace here changes both.
    /// </summary>
    private VolleyAttack Waves(int count, float angle) =>
        new()
        {
            Weight = 2,
            Movement = UbboMoves.MakesBed,
            Lands = UbboClips.MakesBedHits,
            Shots = UbboShots.LinenWaves,
            Count = count,
            Angle = angle,
            Length = 17,
            Width = 4.8f,
            Damage = 2,
            Warning = 1.1f,
            SecondsBetween = .2f,
            KnockBack = 10,
            OnWarning = { _swing },
            OnStrike = { _thud },
        };

    /// <summary>The roll of linen, which hits players on its way.</summary>
    private static GameObject LinenRoll() =>
        new("Linen Roll", active: false, layer: WorldLayers.Detectors)
        {
            new SphereCollider
            {
                // The sphere spans heights from -.2 to 1.8. It sits on the root, while the rotator
                // sits on the child "Roll", so neither the collider nor the trail spins with the
                // linen.
                Radius = 1,
                Centre = new(0, .8f, 0),
                IsTrigger = true,
            },
            new Rigidbody { Kinematic = true },
            new HitTrigger { HitMask = Layers.Mask(PlayerFacade.BodyLayer) },
            new GameObject("Roll", at: new(0, .6f, 0), size: new(1.3f))
            {
                new MeshRenderer { Model = UbboThings.LinenRoll },
                new ObjectRotator { Speed = new(900, 0, 0) },
            },
            new GameObject("Trail") { new MeshRenderer { Model = UbboThings.LinenTrail } },
        };

    /// <summary>
    /// The same recipe as LinenRoll, applied to a finished figure: inactive, on the detectors'
    /// layer, with a trigger that looks for the player's body.
    /// </summary>
    private static GameObject TornadoHand()
    {
        var hand = UbboFigures.TornadoHand();
        hand.Active = false;
        hand.Layer = WorldLayers.Detectors;
        // This sphere spans heights from .2 to 1.8 above the hand's origin.
        hand.Add(
            new SphereCollider
            {
                Radius = .8f,
                Centre = new(0, 1, 0),
                IsTrigger = true,
            }
        );
        // Kinematic, so code moves the hand, and forces and gravity do not.
        hand.Add(new Rigidbody { Kinematic = true });
        hand.Add(new HitTrigger { HitMask = Layers.Mask(PlayerFacade.BodyLayer) });
        return hand;
    }
}
