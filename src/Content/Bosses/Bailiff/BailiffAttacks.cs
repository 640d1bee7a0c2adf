/*
 * Makes the Bailiff's attacks, each as an object filled with numbers, movements and sounds, for
 * MrKnell to put into the boss's mind. Methods that take knell often hang a helper on him first,
 * such as a beam or a trigger, and give the attack its component. The private methods build these
 * helpers, mostly hidden or switched off until needed. Sounds come in as actions, so attacks can
 * share them. HealthBelow holds back the harder attacks until he has lost health.
 */
using Oskel;
using Torvik.Bosses;
using Torvik.Combat;
using Torvik.Content.Enemies;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Content.Bosses;

/// <summary>
/// What the Bailiff does. Near him the player dodges the scythe, further away what he sends; standing still is wrong
/// everywhere.
/// </summary>
internal static class BailiffAttacks
{
    /// <summary>Half a lane minus the player's girth: players who have left the lane are safe.</summary>
    private const float BladeRadius = 1.3f;

    /// <summary>
    /// Used for the single and the double sweep, which differ in times alone. NextWarning is set
    /// for both, but matters when there is a second blow.
    /// </summary>
    public static SpecialAttack Sweep(Action swing, int times) =>
        new BlowAttack
        {
            Weight = 3,
            Within = 6,
            Times = times,
            NextWarning = .8f,
            Shape = AttackShape.Fan(5.8f, 120),
            Movement = BailiffMoves.Sweep,
            Lands = KnellClips.SweepHits,
            Damage = 1.4f,
            KnockBack = 12,
            OnStrike = { swing },
        };

    /// <summary>The answer to players who stay close to him.</summary>
    public static SpecialAttack Spin(Action swing) =>
        new BlowAttack
        {
            WhenCrowded = 5,
            Within = 6,
            Shape = AttackShape.Circle(5.4f),
            Movement = BailiffMoves.Spin,
            Warning = 1.1f,
            Damage = 1.9f,
            KnockBack = 16,
            OnStrike = { swing },
        };

    /// <summary>
    /// Hangs a second, inactive scythe on the boss and gives the attack both: the one in his hand
    /// and the one that flies. Another call would add another flying scythe.
    /// </summary>
    public static SpecialAttack ThrowScythe(GameObject knell, Component inHand, Action swing)
    {
        knell.Add(FlyingScythe().Out(out HitTrigger flying));
        return new ThrowAttack
        {
            Weight = 2,
            Movement = BailiffMoves.Throw,
            Lands = KnellClips.ThrowLetsGo,
            InHand = inHand,
            Thrown = flying,
            Damage = 1.5f,
            OnStrike = { swing },
        };
    }

    /// <summary>When he loses much health at once, he withdraws and sends reminders instead.</summary>
    public static SequenceTask Adjourn(GameObject knell, Action growl, Action rustle)
    {
        // Five reminders over 120 degrees instead of the usual three over 80. Escape is null
        // because the retreat in front of it has already taken him away from the player.
        var post = Reminders(knell, growl, rustle, escape: null, count: 5, angle: 120);
        // Raises the .8 that the shared method sets, for this volley alone.
        post.Damage = 1;
        return new()
        {
            new RetreatAttack
            {
                // The condition and the cooldown stand on the first step. The volley sets none of
                // its own and follows as the second.
                WhenHurt = .1f,
                Cooldown = 9,
                Smoke = BailiffSmoke.Pool,
                OnWarning = { growl },
            },
            post,
        };
    }

    /// <summary>
    /// The everyday form: three reminders over 80 degrees, with a rush as the way out.
    /// </summary>
    public static SpecialAttack Reminders(GameObject knell, Action growl, Action rustle) =>
        Reminders(knell, growl, rustle, BailiffMoves.Rush, count: 3, angle: 80);

    /// <summary>
    /// Shared by the everyday volley and the one in Adjourn. Each call conjures a reminder of its
    /// own on the boss, so the two attacks don't share one. It returns the VolleyAttack itself,
    /// which lets Adjourn adjust it.
    /// </summary>
    private static VolleyAttack Reminders(
        GameObject knell,
        Action growl,
        Action rustle,
        string? escape,
        int count,
        float angle
    ) =>
        new()
        {
            Escape = escape,
            Count = count,
            Movement = BailiffMoves.Summon,
            Lands = KnellClips.SummonCalls,
            Missile = Conjure(knell, BailiffShots.ReminderTint, BailiffShots.ReminderLight),
            Shots = BailiffShots.Reminders,
            Angle = angle,
            Damage = .8f,
            OnWarning = { growl },
            OnStrike = { rustle },
        };

    /// <summary>
    /// Takes the movement and the letting go from the scythe throw, but sends five cheques over 130
    /// degrees. It sets no Missile, so nothing grows in front of him as a sign; the throw has to
    /// give it away.
    /// </summary>
    public static SpecialAttack BouncedCheques(Action swing) =>
        new VolleyAttack
        {
            HealthBelow = .75f,
            Escape = BailiffMoves.Rush,
            Movement = BailiffMoves.Throw,
            Lands = KnellClips.ThrowLetsGo,
            Shots = BailiffShots.Cheques,
            Count = 5,
            Angle = 130,
            Damage = .8f,
            OnStrike = { swing },
        };

    /// <summary>
    /// Sets neither Count nor Angle, so those of VolleyAttack hold. One hit counts 1.75 against .8
    /// for a common reminder, which is why tint and light differ: the player has to tell them apart
    /// in time.
    /// </summary>
    public static SpecialAttack FinalReminders(GameObject knell, Action growl, Action rustle) =>
        new VolleyAttack
        {
            HealthBelow = .45f,
            Escape = BailiffMoves.Rush,
            Movement = BailiffMoves.Summon,
            Lands = KnellClips.SummonCalls,
            Missile = Conjure(knell, BailiffShots.FinalTint, BailiffShots.FinalLight),
            Shots = BailiffShots.FinalReminders,
            Damage = 1.75f,
            OnWarning = { growl },
            OnStrike = { rustle },
        };

    /// <summary>
    /// Three rushes in a row. The trigger on his shoulder and the stars for the daze are hung on
    /// him here, once, and used again for each rush.
    /// </summary>
    public static SpecialAttack DeathRush(GameObject knell, Action swing)
    {
        knell.Add(Shoulder().Out(out HitTrigger shoulder));
        knell.Add(StaffParticles.Stars(size: 2).Out(out ParticleSystem stars));
        return new RushAttack
        {
            Weight = 3,
            HealthBelow = .75f,
            Movement = BailiffMoves.Rush,
            Daze = BailiffMoves.Daze,
            Stars = stars,
            Body = shoulder,
            Times = 3,
            Leash = 20,
            Warning = .95f,
            Damage = 1.2f,
            KnockBack = 18,
            OnStrike = { swing },
        };
    }

    /// <summary>
    /// A late attack, from below .45 of his health. Beam and shield both start unseen, and the
    /// attack gets them to show while it lasts.
    /// </summary>
    public static SpecialAttack Drain(GameObject knell)
    {
        knell.Add(Beam().Out(out Line beam));
        // Kept in a variable because the attack takes the whole object, not one of its components
        // as with the beam.
        var shield = Shield();
        knell.Add(shield);
        return new DrainAttack
        {
            Weight = 2,
            Within = 8,
            HealthBelow = .45f,
            Radius = 6.5f,
            Movement = BailiffMoves.Drain,
            Beam = beam,
            Shield = shield,
            Damage = .35f,
        };
    }

    /// <summary>What he does to buildings. Somebody has to take his mind off them.</summary>
    public static SpecialAttack Foreclose(GameObject knell, Action growl)
    {
        // A beam of its own, apart from the one in Drain, so neither attack can switch off or move
        // the other's.
        knell.Add(Beam().Out(out Line beam));
        knell.Add(GameSounds.Fireball.ToObject(out var hiss, reach: 36));
        return new SiegeAttack
        {
            Aim = BailiffMoves.Summon,
            Burn = BailiffMoves.Drain,
            Beam = beam,
            Damage = 1.4f,
            OnWarning = { growl },
            OnStrike = { hiss.PlaySound },
        };
    }

    /// <summary>
    /// The lights of the calling hand are hung on him here and given to the attack. Minion is a
    /// function, so the clerk's numbers are worked out when it is called and not while the boss is
    /// built.
    /// </summary>
    public static SpecialAttack Clerks(GameObject knell, Action growl)
    {
        knell.Add(BailiffNotice.CallingHand(out var lights));
        return new SummonAttack
        {
            Lights = lights,
            HealthBelow = .8f,
            Cooldown = 25,
            Movement = BailiffMoves.Summon,
            Lands = KnellClips.SummonCalls,
            // Juniors: half a clerk each.
            Minion = static _ => StaffNumbers.MakeHelper("junior_clerk", Nibs.Pool, floor: 2, health: .4f, damage: .6f),
            OnWarning = { growl },
        };
    }

    /// <summary>
    /// With an endless cooldown it can't come back after its first use. The stamp is heard first,
    /// then the camera shakes for .4 seconds; without a main camera the shake is left out.
    /// </summary>
    public static SpecialAttack Impound(BossVoice voice, Action stamp) =>
        new ImpoundAttack
        {
            HealthBelow = .5f,
            Cooldown = float.PositiveInfinity,
            Voice = voice,
            OnStamp = { stamp, static () => CameraRig.Main?.Shake(4, .4f) },
        };

    /// <summary>
    /// What he is about to send grows in front of him, where no bar hides it: the player sees which kind it is.
    /// </summary>
    private static GameObject Conjure(GameObject knell, Color tint, Color light)
    {
        // Inactive until the attack shows it. As a part of knell it goes where he goes, 2.4 up and
        // 1.9 ahead of him.
        var reminder = new GameObject("Next reminder", at: new(0, 2.4f, 1.9f), size: new(1.8f), active: false)
        {
            new MeshRenderer { Model = Knell.Reminder, Tint = tint },
            new Halo { Color = light, Radius = 1.6f },
        };
        knell.Add(reminder);
        return reminder;
    }

    /// <summary>
    /// The trigger sits on the outer object and the fast turning on the blade inside, so the spin
    /// leaves the hit area alone. That area has a radius of 1.3 while the trail reaches out to 2.6:
    /// the scythe looks wider than it hits. The body is kinematic, so forces and gravity don't move
    /// it.
    /// </summary>
    private static GameObject FlyingScythe() =>
        new("Flying Scythe", active: false, layer: WorldLayers.Detectors)
        {
            new SphereCollider { Radius = BladeRadius, IsTrigger = true },
            new Rigidbody { Kinematic = true },
            new HitTrigger { HitMask = Layers.Mask(PlayerFacade.BodyLayer) },
            new GameObject("Blade")
            {
                new MeshRenderer { Model = Knell.FlyingScythe },
                new ObjectRotator { Speed = new(0, 1300, 0) },
                new Trail
                {
                    Blade = new(0, 0, 2.6f),
                    Lifetime = .14f,
                    Color = Paints.Paper.WithAlpha(.6f),
                },
            },
        };

    /// <summary>The part of him that runs people down.</summary>
    private static GameObject Shoulder() =>
        new("Shoulder", at: new(0, 1.5f, .6f), layer: WorldLayers.Detectors)
        {
            new SphereCollider { Radius = BladeRadius, IsTrigger = true },
            new HitTrigger { HitMask = Layers.Mask(PlayerFacade.BodyLayer) },
        };

    /// <summary>Reminders that go round him, and let nothing through.</summary>
    private static GameObject Shield()
    {
        // The sheets share one parent, which turns at 150 degrees a second: a full round takes 2.4
        // seconds.
        const int Sheets = 7;
        const float Distance = 2.7f;

        var shield = new GameObject("Shield", at: new(0, 2.2f, 0), active: false)
        {
            new ObjectRotator { Speed = new(0, 150, 0) },
            new Halo
            {
                Color = Paints.Gold,
                Brightness = .3f,
                Radius = 4,
            },
        };
        for (var i = 0; i < Sheets; i++)
        {
            // Spreads the sheets evenly: the first is straight ahead, the second at about 51.4
            // degrees. The same angle sets both place and turn, so each sheet stands square to its
            // own direction and the ring stays regular with another count.
            var turn = i * 360f / Sheets;
            var way = Vector3.Transform(Vector3.UnitZ, Angles.About(Vector3.UnitY, turn));
            shield.Add(
                new GameObject("Sheet", at: way * Distance, turn: new(0, turn, 0), size: new(1.5f))
                {
                    new MeshRenderer { Model = Knell.Reminder },
                }
            );
        }
        return shield;
    }

    /// <summary>A beam from his left hand. There it is seen beside him.</summary>
    private static GameObject Beam() =>
        new("Beam", at: new(-1.9f, 4.2f, .6f))
        {
            new Line
            {
                // The line narrows from .32 to .14 and goes from pale to gold. It starts disabled,
                // so nothing is seen until the attack that holds it switches it on.
                InWorld = true,
                Width = .32f,
                EndWidth = .14f,
                Color = Color.Hex(0xFFF6C8),
                EndColor = Paints.Gold,
                Added = .5f,
                Enabled = false,
            },
        };
}
