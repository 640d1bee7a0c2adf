/*
 * Builds the particles, sounds, lights and marks that hang on the player, and hands each to the
 * component that works with it. Some methods return one finished object for the caller to add.
 * Those that take the player add several pieces to it, and Blow and Power also fill fields of
 * components that must be there already. Pieces reach their component through out variables, so a
 * piece has to be built before the component that names it. Every particle system here has
 * PlaysAtOnce off and waits to be played.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Bosses;
using Torvik.Content.Economy;
using Torvik.Content.Shop;
using Torvik.Content.Sounds;
using Torvik.Enemies.Attacks;
using Torvik.Hero;
using Torvik.Hero.Attacks;
using Torvik.Hero.Presence;
using Torvik.Hero.Reactions;

namespace Torvik.Content.Hero;

/// <summary>What the player's steps and blows look and sound like.</summary>
internal static class PlayerEffects
{
    private static readonly Color Dust = Color.Hex(0xB9A08C);
    /// <summary>
    /// Shared by the sparks and the waves of a blow, so a change here shows in both.
    /// </summary>
    private static readonly Color Ember = Color.Hex(0xFFB84A);
    /// <summary>
    /// The light partner of the other colours: fountains, aura and sparks mix it in as OtherColor,
    /// and the glow of a blow is made of it. The milestone fountain gets it twice, as Color and as
    /// OtherColor.
    /// </summary>
    private static readonly Color Glare = Color.Hex(0xFFF2C0);

    /// <summary>The colours of a finer band: copper, brass, and then whatever Hetta has been saving for best.</summary>
    private static readonly Color[] FinerBands =
    [
        Color.Hex(0xFF9A4A),
        Color.Hex(0xFFD23C),
        Color.Hex(0x6AF0B0),
        Color.Hex(0x5FC8FF),
        Color.Hex(0xB98CFF),
        Color.Hex(0xFF7AB0),
    ];

    /// <summary>
    /// Moonlight round the digger and all that it wears: nothing else among the rocks has it. At this depth it runs
    /// only along the outer edge; along arms and pack it would flicker with every step.
    /// </summary>
    public static Surface Edge() => new() { Outline = Color.Hex(0xD8F6FF), OutlineDepth = .3f };

    /// <summary>A mark under the digger's feet in a fight, so that the player finds himself in a crowd.</summary>
    public static GameObject Standing() =>
        new("Standing")
        {
            new GameObject("Ring", at: new(0, AttackField.Lift, 0), active: false)
            {
                // Only this ring starts switched off. ShownInFights sits on the parent, outside
                // that switch, and holds the ring.
                new Decal
                {
                    Size = new(1.25f),
                    Hole = .74f,
                    Color = Color.Hex(0xFFF4D0).WithAlpha(.85f),
                },
            }.As(out var ring),
            new ShownInFights { Ring = ring },
        };

    /// <summary>
    /// The two sounds go to different components: the thump to PlayerHurtFeel for a hit, the fall
    /// to DeathSoundsPlayer. Only the thump varies in pitch.
    /// </summary>
    public static void Hurt(GameObject player)
    {
        player.Add(GameSounds.HitBody.ToObject(out var thump, volume: .9f, pitchDeviation: .08f, Players.Earshot));
        player.Add(new PlayerHurtFeel { Thump = thump });
        player.Add(GameSounds.Faint.ToObject(out var fall, reach: Players.Earshot));
        player.Add(new DeathSoundsPlayer { Sound = fall });
    }

    /// <summary>
    /// Builds all that a stroke shows and sounds like, then shares it out between two components.
    /// The sparks go to both PlayerMining and PlayerBlowFeel; splinters and waves go only to the
    /// first; flash, trail and sounds only to the second.
    /// </summary>
    public static void Blow(GameObject player)
    {
        player.Add(GameSounds.Swing.ToObject(out var whoosh, volume: .8f, pitchDeviation: .07f, Players.Earshot));
        player.Add(GameSounds.PickOnStone.ToObject(out var clank, volume: .9f, pitchDeviation: .06f, Players.Earshot));
        player.Add(Band().Out(out Trail trail));
        // The sparks and the flash come out of the same object, so they sit at one spot and move
        // together.
        player.Add(Spot(out var sparks, out var flash));
        player.Add(new GameObject("Splinters", at: new(0, 1.3f, .9f)) { Splinters().As(out var splinters) });
        player.Add(new GameObject("Middle Wave", at: new(0, .3f, 0)) { Wave(reach: 8).As(out var middle) });
        player.Add(new GameObject("Far Wave", at: new(0, .3f, 0)) { Wave(reach: 11).As(out var far) });
        // PlayerMining is already on the player and only gets its particles here, so this method
        // has to come after it in the player's list.
        var mining = player.Need<PlayerMining>();
        mining.HitParticle = sparks;
        mining.RockShardsParticle = splinters;
        mining.MediumRangeParticle = middle;
        mining.FarRangeParticle = far;
        player.Add(
            new PlayerBlowFeel
            {
                Sparks = sparks,
                Flash = flash,
                Trail = trail,
                Whoosh = whoosh,
                Clank = clank,
                FinerBands = FinerBands,
            }
        );
    }

    /// <summary>The light round the digger when it has grown stronger.</summary>
    /// <param name="body">The digger's body, which sparkles all over while it has more power than usual.</param>
    public static GameObject Shine(MeshRenderer body) =>
        new("Shine", at: new(0, .1f, 0))
        {
            Fountain("Pickaxe", Color.Hex(0xFFC23A)).Out(out ParticleSystem pickaxe),
            Fountain("Weapon", Color.Hex(0xFF6A5A)).Out(out ParticleSystem weapon),
            Fountain("Helmet", Color.Hex(0x5FE3F0)).Out(out ParticleSystem helmet),
            new GameObject("Power") { Aura(body) }.Out(out ParticleSystem power),
            new PlayerParticles
            {
                PickaxeUpgrade = pickaxe,
                WeaponUpgrade = weapon,
                HelmetUpgrade = helmet,
                PowerUp = power,
            },
        };

    /// <summary>A sound tells that the pickaxe reaches further, since the player looks at the rocks.</summary>
    public static void Power(GameObject player)
    {
        // As with any sound here, the object goes under the player and the out variable is what
        // the component plays. PlayerPowerUp must have been added earlier.
        player.Add(GameSounds.LampOn.ToObject(out var sound));
        player.Need<PlayerPowerUp>().Sound = sound;
    }

    /// <summary>An arrow that points ahead while the digger walks.</summary>
    public static GameObject Way() =>
        new("Way", at: new(0, .07f, 1.5f), turn: new(90, 0, 0))
        {
            new SpriteRenderer
            {
                // The drawing points up; the turn of 90 degrees about x lays it on the floor with
                // its tip ahead. FacesEye has to stay off, or the arrow would turn to the camera
                // and stand up again.
                Sprite = Pointer,
                // The figures of fellows have nothing that would let the arrow fade in, so only the player's own way is
                // shown.
                Color = Color.Clear,
                Size = .42f,
                FacesEye = false,
            },
            new PlayerMoveIndicator { TargetColor = Color.White.WithAlpha(.38f) },
        };

    /// <summary>
    /// An initializer, not a getter body, so the arrow is drawn once and then shared. The stroke,
    /// 14 wide, climbs from (20, 66) to its tip at (50, 36) and falls to (80, 66). It is white so
    /// that the renderer's colour alone decides how it looks.
    /// </summary>
    private static Sprite Pointer { get; } =
        Icons.Draw(static pen => pen.Flat(Shapes.Stroke("M20 66 L50 36 L80 66", 14), 0xFFFFFF), "way pointer");

    /// <summary>The ceremony for a tool with which the smith has outdone herself.</summary>
    public static void Milestones(GameObject player)
    {
        player.Add(GameSounds.Victory.ToObject(out var song, volume: .7f));
        player.Add(Fountain("Milestone", Glare).Out(out ParticleSystem burst));
        // Fires for these three upgrades only; another tool gets its ceremony by joining the list.
        player.Add(
            new MilestoneCeremony
            {
                Upgrades = [Upgrades.Pickaxe, Upgrades.Weapon, Upgrades.Backpack],
                Burst = burst,
                Sound = song,
            }
        );
    }

    /// <summary>The air that a digger in good shoes leaves behind, and the stars round a stunned one.</summary>
    public static void Condition(GameObject player)
    {
        // Turned half round and set .3 behind the middle, so that the streaks leave from the
        // digger's back.
        player.Add(
            new GameObject("Haste", at: new(0, 1, -.3f), turn: new(0, 180, 0), active: false)
            {
                new ParticleSystem
                {
                    // Streaks come by the way covered, 2.4 for each unit, and no Rate is set, so a
                    // digger who stands still leaves none.
                    PlaysAtOnce = false,
                    Loops = true,
                    RateByWay = 2.4f,
                    Shape = new Cone(3, .7f),
                    Lifetime = (.25f, .45f),
                    Speed = (1.5f, 3),
                    Size = (.025f, .04f),
                    Color = Color.White.WithAlpha(.6f),
                    Look = new Spark { Length = .3f },
                    MaxCount = 24,
                }.As(out var streaks),
            }
        );
        // One StatusEffectParticlePlayer serves both conditions. It is made together with the
        // stars, so the streaks have to exist first and are passed in.
        player.Add(Dizziness(streaks));
    }

    /// <summary>
    /// The burst puts three stars up at once, instead of one every fifth of a second. After that, 5
    /// a second living .9 seconds keep four or five in the air. InWorld is off so that they go
    /// along with the head.
    /// </summary>
    private static GameObject Dizziness(ParticleSystem streaks) =>
        new("Dizziness")
        {
            new OnBone { Joint = J.Head, Place = new(0, 1.1f, 0) },
            new ParticleSystem
            {
                PlaysAtOnce = false,
                Loops = true,
                Rate = 5,
                Bursts = [new(0, 3)],
                InWorld = false,
                Shape = new Ring(.75f),
                Lifetime = .9f,
                Speed = (.1f, .3f),
                Size = (.24f, .36f),
                SizeOverLife = static age => MathF.Sin(age * MathF.PI),
                Spin = (-160, 160),
                Look = new Picture(Icons.Star),
                MaxCount = 10,
            }.As(out var stars),
            new StatusEffectParticlePlayer
            {
                StunStars = stars,
                SpeedStreaks = streaks,
                Haste = Boosts.GoodShoesEffect,
            },
        };

    /// <summary>The ice in which a frozen digger is stuck.</summary>
    public static GameObject Frost() =>
        new("Frost")
        {
            new GameObject("Ice", active: false) { new MeshRenderer { Model = FrostProps.IceBlock } }.As(out var ice),
            new GameObject("Splinters", at: new(0, 1, 0))
            {
                new ParticleSystem
                {
                    // One burst of 22 fills MaxCount exactly, so raise both together or pieces
                    // will be missing. Only shattering plays it; freezing gets just the softer
                    // crackle, at volume .45 against .8.
                    PlaysAtOnce = false,
                    Bursts = [new(0, 22)],
                    Duration = .1f,
                    Shape = new Ball(.7f),
                    Lifetime = (.4f, .8f),
                    Speed = (2, 5),
                    Gravity = 14,
                    Bounce = .3f,
                    Size = (.08f, .18f),
                    Spin = (-400, 400),
                    Color = Color.Hex(0x8CC4EC),
                    OtherColor = Color.Hex(0xE6F9FF),
                    Look = new Shard { Glow = .4f },
                    MaxCount = 22,
                }.As(out var splinters),
            },
            GameSounds.Shatter.ToObject(out var crackle, volume: .45f, pitchDeviation: .08f, Players.Earshot),
            GameSounds.Shatter.ToObject(out var crack, volume: .8f, pitchDeviation: .08f, Players.Earshot),
            new FreezeSolidEffect
            {
                Ice = ice,
                OnFreezing = { crackle.PlaySound },
                OnShattering = { splinters.Play, crack.PlaySound },
            }.As(out var effect),
            new PlayerFreezeHandler { FreezeSolidEffect = effect },
        };

    /// <summary>
    /// The same shower and halo for each upgrade and for the milestone; only name and colour
    /// differ. The shower sits on the object itself and the halo on a child, so that each has a
    /// particle system of its own.
    /// </summary>
    private static GameObject Fountain(string name, Color color) =>
        new(name)
        {
            new ParticleSystem
            {
                // Four bursts of 14 leave at 0, .12, .24 and .36 seconds. The shortest life is .5
                // seconds, so all 56 can be in the air together; MaxCount 64 leaves room for them,
                // and Duration .6 outlasts the last burst.
                PlaysAtOnce = false,
                Bursts = [new(0, 14, Times: 4, Every: .12f)],
                Duration = .6f,
                InWorld = false,
                Shape = new Box(new(1.7f, .2f, 1.7f)),
                Lifetime = (.5f, 1),
                Speed = (3, 6.5f),
                Drag = 1.5f,
                Size = (.07f, .14f),
                Color = color,
                OtherColor = Glare,
                Look = new Spark { Length = .09f },
                MaxCount = 64,
            },
            new GameObject("Halo", at: new(0, 1.6f, 0))
            {
                new ParticleSystem
                {
                    // Two puffs, .18 seconds apart, each living .5 seconds: they overlap, which is
                    // why MaxCount is 2. As age goes from 0 to 1, each swells from .85 to its full
                    // 1.7.
                    PlaysAtOnce = false,
                    Bursts = [new(0, 1, Times: 2, Every: .18f)],
                    Duration = .4f,
                    InWorld = false,
                    Lifetime = .5f,
                    Speed = 0,
                    Size = 1.7f,
                    SizeOverLife = static age => .5f + age * .5f,
                    // The light of several upgrades at once must not hide the player who got them.
                    Color = color.WithAlpha(.3f),
                    Look = new Puff { Added = 1 },
                    MaxCount = 2,
                },
            },
        };

    /// <summary>
    /// Sparks rise from the surface of the body for as long as the system plays, since it loops. At
    /// 80 a second and at most .8 seconds of life, no more than 64 are alive, which is just
    /// MaxCount; a higher rate or longer life needs a higher cap.
    /// </summary>
    private static ParticleSystem Aura(MeshRenderer body) =>
        new()
        {
            PlaysAtOnce = false,
            Loops = true,
            Rate = 80,
            Shape = new Skin(body),
            Lifetime = (.4f, .8f),
            Speed = (.1f, .5f),
            Gravity = -4,
            Size = (.07f, .14f),
            Color = Color.Hex(0x5FE3F0),
            OtherColor = Glare,
            Look = new Spark(),
            MaxCount = 64,
        };

    // The band from the fist to the tip of the head.
    private static GameObject Band() =>
        new("Band")
        {
            new OnBone { Joint = J.Tool },
            new Trail
            {
                Lifetime = .12f,
                Blade = new(0, -.35f, 1.35f),
                Color = Color.Hex(0xFFE2A8) with { A = .5f },
            },
        };

    /// <summary>
    /// Each assignment in brackets does two things: it sets the out parameter and adds the
    /// component to the object. Without the brackets C# would not take it as an element of the
    /// list. Glow, cloud and chips sit on children, one system each, and are not handed out.
    /// </summary>
    private static GameObject Spot(out ParticleSystem sparks, out PointLight flash) =>
        new("Spot")
        {
            (sparks = Sparks()),
            (
                flash = new PointLight
                {
                    Color = Color.Hex(0xFFCE80),
                    Intensity = 3.6f,
                    Range = 6.5f,
                }
            ),
            new GameObject("Glare") { Glow() },
            new GameObject("Cloud") { Cloud() },
            new GameObject("Chips") { Chips() },
        };

    /// <summary>
    /// A burst has at most 30 sparks, so MaxCount holds five full bursts when blows follow quickly.
    /// </summary>
    private static ParticleSystem Sparks() =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, (22, 30))],
            Duration = .2f,
            Shape = new Cone(62, .1f),
            Lifetime = (.18f, .42f),
            Speed = (5, 13),
            Gravity = 17,
            Size = (.035f, .065f),
            Color = Ember,
            OtherColor = Glare,
            Look = new Spark { Length = .085f },
            MaxCount = 150,
        };

    /// <summary>
    /// One still puff for .09 seconds, growing from .57 to 1.14 units. The with expression copies
    /// Glare, so the thinner alpha stays here and the shared colour is untouched.
    /// </summary>
    private static ParticleSystem Glow() =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 1)],
            Duration = .1f,
            Lifetime = .09f,
            Speed = 0,
            Size = .95f,
            SizeOverLife = static age => .6f + age * .6f,
            Color = Glare with { A = .34f },
            Look = new Puff { Added = 1 },
            MaxCount = 3,
        };

    /// <summary>
    /// Slow dust that outlives the sparks: gravity below zero makes it rise, drag holds it back,
    /// and each puff grows from half its size to 1.4 times.
    /// </summary>
    private static ParticleSystem Cloud() =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, (4, 6))],
            Duration = .1f,
            Shape = new Cone(80, .3f),
            Lifetime = (.4f, .8f),
            Speed = (.8f, 2.4f),
            Drag = 3,
            Gravity = -.8f,
            Size = (.25f, .5f),
            SizeOverLife = static age => .5f + age * .9f,
            Color = Dust with { A = .3f },
            MaxCount = 24,
        };

    /// <summary>Splinters that fly over the digger's head in the colour of the rock that is struck.</summary>
    private static ParticleSystem Splinters() =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, (6, 9))],
            Duration = .1f,
            Shape = new Ball(.2f) { Upwards = true },
            Lifetime = (.4f, .8f),
            Speed = (4, 8.5f),
            Gravity = 18,
            Bounce = .35f,
            Size = (.06f, .13f),
            Spin = (-600, 600),
            Look = new Shard { Glow = .8f },
            MaxCount = 40,
        };

    /// <summary>A wave that runs over the floor as far as a mighty blow reaches.</summary>
    private static ParticleSystem Wave(float reach)
    {
        // The wave starts as a ring of this radius, so the specks only have to cover what is left
        // of the reach.
        const float Start = 1.2f;
        // Lifetime and divisor of the speed at once, so each wave ends at its reach after the same
        // time. For reach 8 the speed is (8 - 1.2) / .34 = 20 units a second, for reach 11 about
        // 28.8. Drag would make the wave stop short of what it is meant to show.
        const float Seconds = .34f;
        // At reach 8 the 72 specks, if evenly spread, lie about .7 apart, so they grow to 2.3
        // times their size, .69 to 1.15 units, to keep the ring closed. MaxCount 150 holds two
        // whole waves, 144 specks.
        return new ParticleSystem
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 72)],
            Duration = .1f,
            Shape = new Ring(Start),
            Lifetime = Seconds,
            Speed = (reach - Start) / Seconds,
            Size = (.3f, .5f),
            SizeOverLife = static age => .6f + age * 1.7f,
            Color = Ember with { A = .34f },
            Look = new Puff { Added = 1 },
            MaxCount = 150,
        };
    }

    /// <summary>
    /// Heavier than the sparks and longer lived: they fall, bounce and spin. Two fixed stone
    /// colours are mixed, whereas the splinters have no colour set here.
    /// </summary>
    private static ParticleSystem Chips() =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, (5, 8))],
            Duration = .1f,
            Shape = new Cone(55, .2f),
            Lifetime = (.45f, .8f),
            Speed = (3, 7),
            Gravity = 20,
            Bounce = .35f,
            Size = (.07f, .16f),
            Spin = (-500, 500),
            Color = Color.Hex(0x9A8CA6),
            OtherColor = Color.Hex(0xB49A8C),
            Look = new Shard(),
            MaxCount = 40,
        };
}
