/*
 * Puts Gnaw together as an enemy: his animations, sounds, body, normal bite and two specials, with
 * the wad he lobs and the patch it leaves. Three pools tie the objects to each other: the lob
 * draws on Wads, and a wad that bursts draws on Mashes. Times of impact come from GnawClips and
 * not from numbers here, so blows stay with their pictures.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Hero;

namespace Torvik.Content.Enemies;

/// <summary>Postmaster Gnaw has swallowed more letters than he has delivered, and keeps none of them down.</summary>
[Content]
public static class Gnaws
{
    /// <summary>
    /// Spit and Bite are listed as specials because the attacks below call for them by clip name; a
    /// clip named in a Movement belongs in this list. Bite appears twice, as the normal swing and
    /// as the special.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Fighter(
            GnawClips.Idle,
            GnawClips.Walk,
            GnawClips.Hurt,
            GnawClips.Sit,
            StaffMoves.Swing(GnawClips.Bite, GnawClips.BiteHits)
        )
        .WithSpecials(GnawClips.Spit, GnawClips.Bite);

    private static StaffVoice Voice =>
        new()
        {
            Threat = GameSounds.RatChatter,
            Blow = GameSounds.Staple,
            Cry = GameSounds.RatChatter,
            LastCry = GameSounds.Burp,
            Talk = GameSounds.RatChatter,
            Size = 2,
            IsHandy = false,
        };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = PostmasterGnaw);
    /// <summary>
    /// Reference takes the method itself and not its result. LetterWad reads this pool in turn, so
    /// calling it here could send the two round in a circle.
    /// </summary>
    public static PoolData Wads => Assets.Asset<PoolData>(pool => pool.Reference = LetterWad);
    public static PoolData Mashes => Assets.Asset<PoolData>(pool => pool.Reference = LetterMash);

    public static EnemyTemplate OnFloor(int floor) =>
        StaffNumbers.MakeGuard("postmaster_gnaw", Pool, floor, health: 25);

    /// <summary>
    /// Order counts in this list: teeth, mouth, spit and snap are declared by earlier entries and
    /// used by later ones. The lob sends 4 wads .14 apart, so the last follows .42 after the first,
    /// at 1.84 in the clip, before it ends at 2.1. The bite starts from 4.5, just inside the 4.6
    /// that its fan reaches, so change those two together.
    /// </summary>
    public static GameObject PostmasterGnaw() =>
        new("Postmaster Gnaw")
        {
            new StaffBody
            {
                Character = Gnaw.Body,
                Moves = Moves,
                Voice = Voice,
                Title = "elite_postmaster_gnaw",
                Height = 3.4f,
                Girth = 1.1f,
                Speed = 5,
                AttackRange = 3,
                Stride = 3.4f,
                Weight = 6,
            }.AddTo,
            StaffBody.Fist(at: new(0, 1.2f, 1.7f), radius: 1.2f).Out(out HitTrigger teeth),
            new EnemyMeleeAttackState { TriggerOne = teeth, KnockBack = 8 },
            new GameObject("Mouth")
            {
                new OnBone { Joint = J.Head, Place = new(0, .25f, 1.4f) },
            }.As(out var mouth),
            GameSounds.Spit.ToObject(out var spit, reach: 40),
            GameSounds.Staple.ToObject(out var snap, reach: 36),
            new Special
            {
                StartDelay = 3,
                StartDistance = 13,
                Attack = new LobAttack
                {
                    Movement = GnawClips.Spit.Name,
                    Lands = GnawClips.SpitLetsGo,
                    Warning = 1.6f,
                    Shots = Wads,
                    From = mouth.Transform,
                    Count = 4,
                    Ring = 3,
                    Scatter = 1.4f,
                    SecondsBetween = .14f,
                    Rest = 1,
                    OnStrike = { spit.PlaySound },
                },
            },
            new Special
            {
                StartDelay = 3,
                StartDistance = 4.5f,
                Attack = new BlowAttack
                {
                    Shape = AttackShape.Fan(4.6f, 100),
                    Movement = GnawClips.Bite.Name,
                    Lands = GnawClips.BiteHits,
                    Times = 3,
                    Warning = .9f,
                    NextWarning = .55f,
                    Lunge = 8,
                    Rest = 1,
                    OnStrike = { snap.PlaySound },
                },
            },
        };

    /// <summary>
    /// The wad carries its own pool as well as that of the mash it leaves behind. Its Radius of 2
    /// matches the one in LetterMash, so the burst and the patch cover the same ground; keep them
    /// equal.
    /// </summary>
    public static GameObject LetterWad() =>
        new("Letter wad")
        {
            StaffShots.Tumbling(Gnaw.Wad, size: 1.2f).As(out var body),
            GameSounds.Splash.ToObject(out var splash, reach: 30),
            new LobbedShot
            {
                Pool = Wads,
                Body = body,
                Radius = 2,
                AreaPool = Mashes,
                OnBurst = { splash.PlaySound },
            },
        };

    /// <summary>
    /// Holds the lasting half of the lob: the patch stays for 5 and does its own small damage,
    /// apart from the burst of the wad.
    /// </summary>
    public static GameObject LetterMash() =>
        StaffShots.Patch(
            "Letter mash",
            StaffEffects.DeadLetters(),
            new AreaEffects
            {
                Pool = Mashes,
                Radius = 2,
                Lifetime = 5,
                Damage = .3f,
                Icon = Icons.Letter,
                NumberColor = Color.Hex(0xD2F03C),
            }
        );
}
