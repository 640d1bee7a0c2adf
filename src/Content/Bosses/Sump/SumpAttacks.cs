/*
 * Builds the special attacks of the boss, one factory method for each, as objects full of settings
 * whose callback lists play sounds, shake the camera and show effects. Waves, Swallow and Tonic
 * also add helpers to the boss while they build and hand them to the attack, so a second call
 * would add a second set. Spit, Swallow and Damps take their landing moment from SumpClips, which
 * ties the strike to a key of the clip. Show and Thump supply the shared effects and do their work
 * only when a callback runs.
 */
using Oskel;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>
/// What Uncle Sump does. In front of him players are slammed or swallowed, behind him the water comes round. They walk
/// round him and look for the slice of floor that stays dry.
/// </summary>
internal static class SumpAttacks
{
    /// <summary>Minions of bosses have .4 of a nib's health, and a boss that of thirty.</summary>
    private const float DampHealth = .4f / 30;
    private const float DampDamage = .45f;

    /// <summary>
    /// Sets Within to 9 and leaves Count at its default; GreatSlam does the reverse, with a Count
    /// of 3 and 2.6 damage for 2.3. The callbacks of both are the same, so a change to the splash
    /// or the shake belongs in both.
    /// </summary>
    public static SpecialAttack Slam(GameObject sump, Action roar, Action crash) =>
        new SlamAttack
        {
            Weight = 3,
            Within = 9,
            WavePool = SumpShots.Waves,
            Damage = 2.3f,
            KnockBack = 14,
            OnWarning = { roar },
            OnStrike = { crash, Thump, Show(sump, SumpEffects.SplashPool, ahead: 3) },
        };

    /// <summary>The same attack, once he is angry.</summary>
    public static SpecialAttack GreatSlam(GameObject sump, Action roar, Action crash) =>
        new SlamAttack
        {
            Weight = 3,
            WavePool = SumpShots.Waves,
            Count = 3,
            Damage = 2.6f,
            KnockBack = 14,
            OnWarning = { roar },
            OnStrike = { crash, Thump, Show(sump, SumpEffects.SplashPool, ahead: 3) },
        };

    public static SpecialAttack Waves(GameObject sump, Action splash)
    {
        // The ring starts inactive, so it stays unseen until it is activated. The attack gets hold
        // of it through the out variable, which is why it has to be added first.
        sump.Add(
            new GameObject("Ring", active: false)
            {
                new MeshRenderer { Model = SumpThings.Ring, CastsShadow = false },
                new RunningRing(),
            }.As(out var ring)
        );
        return new WavesAttack
        {
            Weight = 2,
            HealthBelow = .85f,
            Ring = ring,
            Damage = 1.2f,
            KnockBack = 10,
            OnStrike = { splash, Thump, Show(sump, SumpEffects.SplashPool, ahead: 0) },
        };
    }

    /// <summary>
    /// Lands is the constant that also times the key in SumpClips.Spit where his head is thrown
    /// back. A plain number here would part from the pose as soon as the clip is retimed.
    /// </summary>
    public static SpecialAttack Spit(GameObject sump, Action spit) =>
        new VolleyAttack
        {
            Weight = 1,
            Movement = SumpMoves.Spit,
            Lands = SumpClips.SpitLetsGo,
            Shots = SumpShots.Furniture,
            Count = 3,
            Angle = 70,
            Length = 15,
            Width = 3.1f,
            Warning = 1.1f,
            Damage = .5f,
            KnockBack = 8,
            OnStrike = { spit, Show(sump, SumpEffects.SpitPool, ahead: 2, height: 3) },
        };

    public static SpecialAttack Swallow(GameObject sump, Action invite, Action breath, Action gulp, Action spit)
    {
        // How far in front of him the wind stands. It is turned by 180 degrees, so that from local
        // z 10 it faces back towards him.
        const float Start = 10;

        sump.Add(new PullingField().As(out var pull));
        sump.Add(
            new GameObject("Wind", at: new(0, 2.6f, Start), turn: new(0, 180, 0), active: false)
            {
                SumpEffects.Breath(),
            }.As(out var wind)
        );
        sump.Add(new GameObject("Sofa", active: false) { new JunkLook { Things = [SumpHome.Sofa] }.As(out var sofa) });
        sump.Add(SumpSounds.SumpBreath.ToObject(out var draught));
        // Uses the movement, landing moment and shots of Spit, but with 5 shots at an angle of 100
        // instead of 3 at 70.
        return new SwallowAttack
        {
            HealthBelow = .7f,
            Cooldown = 22,
            Breath = pull,
            Wind = wind,
            Things = SumpShots.LooseFurniture,
            Sofa = sofa,
            Movement = SumpMoves.Spit,
            Lands = SumpClips.SpitLetsGo,
            Shots = SumpShots.Furniture,
            Count = 5,
            Angle = 100,
            Length = 15,
            Width = 3.1f,
            KnockBack = 8,
            OnInvitation = { invite },
            OnWarning = { breath },
            OnFlow = { draught.PlaySound },
            OnSwallowed = { gulp },
            OnSpat = { spit, Thump, Show(sump, SumpEffects.SpitPool, ahead: 2, height: 3) },
        };
    }

    public static SpecialAttack Tonic(GameObject sump, Action drink)
    {
        // Sits on the boss himself and starts disabled, so the straw stays hidden until its
        // renderer is enabled.
        sump.Add(new SkinnedRenderer { Model = Sump.Straw, Enabled = false }.As(out var straw));
        return new TonicAttack
        {
            HealthBelow = .5f,
            Cooldown = 45,
            Barrels = SumpShots.TonicBarrels,
            Puddles = SumpShots.AcidPuddles,
            Straw = straw,
            OnDrink = { drink },
        };
    }

    /// <summary>
    /// Needs no boss as a parameter: the lambda is static, captures nothing and is given him when a
    /// minion is made. DampHealth comes to about .0133.
    /// </summary>
    public static SpecialAttack Damps(Action splash) =>
        new SummonAttack
        {
            HealthBelow = .8f,
            Cooldown = 30,
            Movement = SumpMoves.Shake,
            Lands = SumpClips.DropsFly,
            Minion = static sump => sump.Scaled(Enemies.Damps.SoapyPool, DampHealth, DampDamage),
            OnStrike = { splash },
        };

    /// <summary>
    /// Returns a callback that reads his position and turn when it runs, not when the attack is
    /// built, so the effect follows him about. Standing at (4, 0, 0) and facing along z, ahead 3
    /// puts it at (4, 0, 3). The height is added along the world's up axis.
    /// </summary>
    private static Action Show(GameObject sump, PoolData effect, float ahead, float height = 0) =>
        () =>
            Pools.Get(
                effect,
                at: sump.Transform.Position + sump.Transform.Forward * ahead + new Vector3(0, height, 0),
                turn: sump.Transform.Rotation
            );

    /// <summary>
    /// Does nothing while there is no main camera rig.
    /// </summary>
    private static void Thump() => CameraRig.Main?.Shake(2.4f, .4f);
}
