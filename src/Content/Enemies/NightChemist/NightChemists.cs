/*
 * Puts the chemist's models, clips and sounds together into three pooled objects: the body, the
 * flask it throws and the fog it conjures. The body's ranged attack draws on Flasks and its
 * special on Fogs, so both reach the other builders through their pools. The body builder also
 * serves NightStaff, which adds an egg to what it returns; a change here therefore shows by day as
 * well.
 */
using Oskel;
using Torvik.Bosses;
using Torvik.Content.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Hero;

namespace Torvik.Content.Enemies;

/// <summary>On duty at night. His remedies help against standing about.</summary>
[Content]
public static class NightChemists
{
    /// <summary>
    /// One controller, shared by the bodies built here. ThrowLetsGo goes to Throw and to Shot,
    /// which ties the flask in the hand and the one in the air to one moment.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Fighter(
            NightChemistClips.Stand,
            NightChemistClips.Shuffle,
            NightChemistClips.Hurt,
            NightChemistClips.Dose.On(NightChemistClips.DoseLands, nameof(EnemyHurtFeel.Land)),
            StaffMoves.Shot(
                StaffMoves.Throw(
                    NightChemistClips.Throw,
                    NightChemist.HeldFlask,
                    takes: .1f,
                    NightChemistClips.ThrowLetsGo
                ),
                NightChemistClips.ThrowLetsGo
            )
        )
        .WithSpecials(NightChemistClips.Chant);

    /// <summary>
    /// Makes a new voice at each read, so bodies don't share one through this property.
    /// </summary>
    private static StaffVoice Voice =>
        new()
        {
            Threat = StaffSounds.Flask,
            Blow = GameSounds.Swing,
            Cry = GameSounds.Shatter,
            LastCry = GameSounds.Burp,
            Size = 1.8f,
            IsArmed = true,
        };

    /// <summary>
    /// Reference takes the builder itself, not an object it has built. That is how FlyingFlask can
    /// name Flasks as its pool while Flasks names FlyingFlask, without the two calling each other
    /// in a circle.
    /// </summary>
    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = NightChemistBody);
    public static PoolData Flasks => Assets.Asset<PoolData>(pool => pool.Reference = FlyingFlask);
    public static PoolData Fogs => Assets.Asset<PoolData>(pool => pool.Reference = NightFog);

    public static EnemyTemplate OnFloor(int floor) => StaffNumbers.MakeElite("night_chemist", Pool, floor);

    /// <summary>
    /// Order matters in this list: hand and gurgle are declared by the entries that create them,
    /// and the attack and the special below use them. A throw comes every 1.8, which leaves room
    /// for the clip's length of 1.15.
    /// </summary>
    public static GameObject NightChemistBody() =>
        new("Night Chemist")
        {
            new StaffBody
            {
                // Look already contains the pestle. The flask gets a renderer of its own further
                // down, and Belongings knows it by the model's name, so it can vanish without the
                // rest of him.
                Character = NightChemist.Body,
                Look = NightChemist.Armed,
                Moves = Moves,
                Voice = Voice,
                Title = "elite_night_chemist",
                Height = 3.4f,
                Girth = 1,
                Speed = 4,
                AttackRange = 10,
                Stride = 3,
                Weight = 6,
            }.AddTo,
            new SkinnedRenderer { Model = NightChemist.HeldFlask },
            new Belongings { PutAway = [NightChemist.HeldFlask.Name] },
            new GameObject("Hand") { new OnBone { Joint = J.HandL } }.As(out var hand),
            new EnemyRangeAttackState
            {
                ProjectileSpawnPoint = hand.Transform,
                ProjectilesPool = Flasks,
                IsLobbing = true,
                SecondsBetweenBlows = 1.8f,
            },
            GameSounds.Burp.ToObject(out var gurgle, reach: 36),
            new Special
            {
                StartDelay = 4,
                StartDistance = 10,
                Attack = new CloudAttack
                {
                    Movement = NightChemistClips.Chant.Name,
                    Areas = Fogs,
                    Radius = 4,
                    Distance = 5,
                    Warning = 1.2f,
                    IsBlow = true,
                    IsInvincible = true,
                    OnStrike = { gurgle.PlaySound },
                },
            },
        };

    /// <summary>
    /// The tumbling body and the shatter sound come first, because LobbedShot refers to both.
    /// </summary>
    public static GameObject FlyingFlask() =>
        new("Flying flask")
        {
            StaffShots.Tumbling(NightChemist.Flask).As(out var body),
            GameSounds.Shatter.ToObject(out var shatter, reach: 30),
            new LobbedShot
            {
                Pool = Flasks,
                Body = body,
                BurstPool = StaffBursts.GlassPool,
                OnBurst = { shatter.PlaySound },
            },
        };

    /// <summary>
    /// A lifetime of 6 holds ten intervals of .6, so somebody who stays inside meets about 10 * .35
    /// = 3.5 damage. The radius of 4 is also written in the CloudAttack; change both together, or
    /// the attack and its fog no longer agree in size.
    /// </summary>
    public static GameObject NightFog() =>
        new("Night fog")
        {
            StaffWeather.NightFog(),
            new AreaEffects
            {
                Pool = Fogs,
                Radius = 4,
                Lifetime = 6,
                SecondsBetween = .6f,
                Damage = .35f,
                Icon = Icons.Cloud,
                NumberColor = Color.Hex(0xB7A0FF),
            },
        };
}
