/*
 * Builds the walking spool, its young and the tape it throws. Make gives both sizes the blows, the
 * spit and the leap, and RedTaper alone adds the summon that brings in the young. The spit sends a
 * wad from Wads, the wad leaves a tangle from Tangles, and the tangle lays the effect Tape on
 * players in it, with a stun to follow. Moments such as Lands come from RedTaperClips, so that
 * attacks keep in step with their clips.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Bosses;
using Torvik.Content.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Hero;

namespace Torvik.Content.Enemies;

/// <summary>
/// A spool on eight pins. It spits tape that sticks to the player's boots, and then it comes from above.
/// </summary>
[Content]
public static class RedTapers
{
    /// <summary>
    /// The wrap goes in under index -1, and Make lists 0 and -1 as NormalIndexes, so the numbers
    /// must agree in both places. The Specials ask for their clips by name through Movement; a new
    /// special needs its clip in WithSpecials too.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Fighter(
            RedTaperClips.Idle,
            RedTaperClips.Walk,
            RedTaperClips.Hurt,
            RedTaperClips.TieUp,
            StaffMoves.Swing(RedTaperClips.Stab, RedTaperClips.StabHits),
            StaffMoves.Swing(RedTaperClips.Wrap, RedTaperClips.WrapHits, index: -1)
        )
        .WithSpecials(RedTaperClips.Spit, RedTaperClips.Swing, RedTaperClips.Multiply);

    private static StaffVoice Voice =>
        new()
        {
            Threat = StaffSounds.Tape,
            Blow = GameSounds.Staple,
            Cry = StaffSounds.Paper,
            LastCry = GameSounds.NibGivesUp,
            Size = 1.2f,
            IsHandy = false,
        };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = RedTaper);
    public static PoolData Young => Assets.Asset<PoolData>(pool => pool.Reference = YoungRedTaper);
    public static PoolData Wads => Assets.Asset<PoolData>(pool => pool.Reference = TapeWad);
    public static PoolData Tangles => Assets.Asset<PoolData>(pool => pool.Reference = TapeTangle);

    /// <summary>Tape on the player's boots: he is slower.</summary>
    public static EffectInfo Tape =>
        Assets.Asset<EffectInfo>(effect =>
        {
            // The tangle applies this with .25 s between rounds, so .95 s spans more than three of
            // them and the slowness has no gaps while the player stands in the tape.
            effect.Slow("red_tape", seconds: .95f, TapeSlow);
            effect.SmallIcon = Kits.Icons.Boots;
        });

    public static BuffInfo TapeSlow => Assets.Asset<BuffInfo>(static buff => buff.SlowBy("red_tape_slow", .45f));

    public static EnemyTemplate OnFloor(int floor) =>
        StaffNumbers.Make("red_taper", Pool, floor, health: 2, damage: 1.2f);

    public static GameObject RedTaper()
    {
        // At half its health it multiplies, and the endless Cooldown keeps that from coming round
        // again. The taper inside Minion is the lambda's own parameter, the summoner, and not this
        // local, which a static lambda couldn't capture.
        var taper = Make("Red taper");
        taper.Add(
            new Special
            {
                StartDelay = 1,
                Attack = new SummonAttack
                {
                    HealthBelow = .5f,
                    Cooldown = float.PositiveInfinity,
                    Movement = RedTaperClips.Multiply.Name,
                    Lands = RedTaperClips.MultiplyBursts,
                    Minion = static taper => taper.Scaled(Young, health: .2f, damage: .4f),
                    Distance = 4,
                },
            }
        );
        return taper;
    }

    /// <summary>
    /// Made without the summon, so the young can't multiply in turn. The scale shrinks what hangs
    /// on the body, such as the spool's height from 1.6 to .88, but the numbers in StaffBody, such
    /// as Speed, stay as Make wrote them.
    /// </summary>
    public static GameObject YoungRedTaper()
    {
        var young = Make("Young red taper");
        young.Transform.LocalScale = new(.55f);
        return young;
    }

    /// <summary>
    /// Order counts here: the trigger, the spool, the thread and both sounds are made first,
    /// because the attack state and the Specials below take them from their out variables. Both
    /// blows share one trigger. The thread starts inactive and is handed to the leap.
    /// </summary>
    private static GameObject Make(string name) =>
        new(name)
        {
            new StaffBody
            {
                Character = Enemies.RedTaper.Body,
                Moves = Moves,
                Voice = Voice,
                Height = 2.1f,
                Girth = 1,
                Speed = 5.2f,
                AttackRange = 2.8f,
                Stride = 2.6f,
                Weight = 2,
            }.AddTo,
            StaffBody.Fist(at: new(0, .8f, 1.6f), radius: 1).Out(out HitTrigger pins),
            new EnemyMeleeAttackState
            {
                TriggerOne = pins,
                TriggerTwo = pins,
                NormalIndexes = [0, -1],
            },
            new GameObject("Spool", at: new(0, 1.6f, .6f)).As(out var spool),
            new GameObject("Tied")
            {
                new OnBone { Joint = J.Chest, Place = new(0, .6f, 0) },
                new GameObject("Thread", active: false) { new RedThread { Height = 14 } }.As(out var thread),
            },
            GameSounds.Spit.ToObject(out var spit, reach: 30),
            GameSounds.RamThud.ToObject(out var thud, reach: 30),
            new Special
            {
                StartDelay = 2.4f,
                StartDistance = 12,
                Attack = new LobAttack
                {
                    Movement = RedTaperClips.Spit.Name,
                    Lands = RedTaperClips.SpitLetsGo,
                    Shots = Wads,
                    From = spool.Transform,
                    Damage = .4f,
                    Rest = .3f,
                    OnStrike = { spit.PlaySound },
                },
            },
            new Special
            {
                StartDelay = 2,
                StartDistance = 12,
                Attack = new LeapAttack
                {
                    Movement = RedTaperClips.Swing.Name,
                    Leaves = RedTaperClips.SwingLeaves,
                    Lands = RedTaperClips.SwingLands,
                    Damage = 1.4f,
                    KnockBack = 12,
                    Thread = thread,
                    OnStrike = { thud.PlaySound, static () => CameraRig.Main?.Shake(1.5f, .25f) },
                },
            },
        };

    /// <summary>
    /// Pool is where the wad itself came from, AreaPool what it leaves behind. Its Radius of 2.6
    /// equals the tangle's, so that burst and tape cover the same ground; change both together.
    /// </summary>
    public static GameObject TapeWad() =>
        new("Tape wad")
        {
            StaffShots.Tumbling(Enemies.RedTaper.Wad, size: 1.4f).As(out var body),
            StaffSounds.Tape.ToObject(out var rip, reach: 30),
            new LobbedShot
            {
                Pool = Wads,
                Body = body,
                Radius = 2.6f,
                AreaPool = Tangles,
                OnBurst = { rip.PlaySound },
            },
        };

    /// <summary>
    /// Tape that is sticky at first. Players who are still in it when it draws tight are tied up like parcels.
    /// </summary>
    public static GameObject TapeTangle()
    {
        var tangle = StaffShots.Tape(
            "Tape tangle",
            StaffEffects.RedTape(),
            new AreaEffects
            {
                Pool = Tangles,
                Radius = 2.6f,
                Lifetime = 5,
                SecondsBetween = .25f,
                Effect = Tape,
            }
        );
        // The sound has to exist before the stun, whose OnCaught binds PlaySound to this very
        // object.
        tangle.Add(GameSounds.Spit.ToObject(out var twang, reach: 30));
        tangle.Add(new StunEffect { OnCaught = { twang.PlaySound } });
        return tangle;
    }
}
