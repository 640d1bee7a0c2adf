/*
 * Builds the objects that Uncle Sump's fight throws, drops or leaves behind, and a pool for each
 * kind. A pool holds the method that builds its object, and the object in turn carries that pool
 * in its Pool field, so the two must always name each other. What strikes the player is a trigger
 * on the detector layer with a HitTrigger that looks only for the player's body; the barrel of
 * tonic is instead solid and has health. Parts caught with As or ToObject are wired into the last
 * component, and so have to be listed before it.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Enemies;
using Torvik.Content.Items;
using Torvik.Content.Sounds;
using Torvik.Enemies.Specials;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Content.Bosses;

/// <summary>What comes out of Uncle Sump: waves, furniture, and acid wherever he goes in a hurry.</summary>
[Content]
public static class SumpShots
{
    /// <summary>
    /// The method is handed over and not called here, since the object that it builds asks for this
    /// same pool.
    /// </summary>
    public static PoolData Waves => Assets.Asset<PoolData>(pool => pool.Reference = SlopWave);
    public static PoolData Furniture => Assets.Asset<PoolData>(pool => pool.Reference = FlyingFurniture);
    public static PoolData LooseFurniture => Assets.Asset<PoolData>(pool => pool.Reference = FallingFurniture);
    public static PoolData TonicBarrels => Assets.Asset<PoolData>(pool => pool.Reference = Tonic);
    public static PoolData AcidPuddles => Assets.Asset<PoolData>(pool => pool.Reference = AcidPuddle);

    /// <summary>
    /// The shot travels at Height 1 and the model hangs 1 below it, so the wave rolls along the
    /// ground; change the two together. At a steady 13 units a second, .85 seconds carry it about
    /// 11 units.
    /// </summary>
    public static GameObject SlopWave() =>
        new("Slop wave", layer: WorldLayers.Detectors)
        {
            new SphereCollider { Radius = 1.2f, IsTrigger = true },
            new Rigidbody { Kinematic = true },
            new HitTrigger { HitMask = Layers.Mask(PlayerFacade.BodyLayer) },
            new GameObject("Wave", at: new(0, -1, 0), size: new Vector3(.7f))
            {
                new MeshRenderer { Model = SumpThings.Wave },
                SumpEffects.Drips(),
            }.As(out var wave),
            new EnemyShot
            {
                Pool = Waves,
                Body = wave,
                Speed = 13,
                Height = 1,
                Lifetime = .85f,
                IsWave = true,
                Growth = new(1.9f, 1.7f, 1.6f),
            },
        };

    /// <summary>
    /// JunkLook supplies the visible thing from SumpHome.All, and its Whole is the body that the
    /// shot moves. At the end of the flight the crash sounds and the thing bursts, whichever piece
    /// it was.
    /// </summary>
    public static GameObject FlyingFurniture() =>
        new("Flying furniture", layer: WorldLayers.Detectors)
        {
            new SphereCollider { Radius = .9f, IsTrigger = true },
            new Rigidbody { Kinematic = true },
            new HitTrigger { HitMask = Layers.Mask(PlayerFacade.BodyLayer), HitEffectPool = WeaponImpacts.RamPool },
            new JunkLook { Things = SumpHome.All, Spin = new(320, 60, 0) }.As(out var look),
            GameSounds.Shatter.ToObject(out var crash, pitchDeviation: .1f, reach: 40),
            new EnemyShot
            {
                Pool = Furniture,
                Body = look.Whole,
                Speed = 15,
                Lifetime = 1.6f,
                OnEnd = { crash.PlaySound, look.Burst },
            },
        };

    public static GameObject FallingFurniture() =>
        new("Falling furniture", layer: WorldLayers.Detectors)
        {
            new SphereCollider
            {
                // The furniture is modelled upwards from the floor, so the sphere is raised by 1
                // and covers heights from .1 to 1.9.
                Radius = .9f,
                Centre = new(0, 1, 0),
                IsTrigger = true,
            },
            new Rigidbody { Kinematic = true },
            new HitTrigger { HitMask = Layers.Mask(PlayerFacade.BodyLayer), HitEffectPool = WeaponImpacts.RamPool },
            new JunkLook { Things = SumpHome.All }.As(out var look),
            GameSounds.ItemLands.ToObject(out var thud, pitchDeviation: .2f, reach: 40),
            new MovableByExternalForce
            {
                Pool = LooseFurniture,
                Body = look.Whole,
                OnLanded = { thud.PlaySound },
                OnBroken = { look.Burst },
            },
        };

    /// <summary>
    /// The mesh is about 1 in radius while the effect reaches 3.2, so the size of one cannot be
    /// read from the other.
    /// </summary>
    public static GameObject AcidPuddle() =>
        StaffShots.Patch(
            "Acid puddle",
            new GameObject("Acid")
            {
                new MeshRenderer { Model = SumpThings.Puddle, CastsShadow = false },
                SumpEffects.Bubbles(),
            },
            new AreaEffects
            {
                Pool = AcidPuddles,
                Radius = 3.2f,
                Lifetime = 7,
                Damage = .1f,
                Icon = Icons.Drop,
                NumberColor = Color.Hex(0xD2F03C),
            }
        );

    /// <summary>
    /// Has no HitTrigger, because it is there to be hit. Breaking only plays the crash from here:
    /// the look and the ooze are handed to TonicBarrel, which has both in its care.
    /// </summary>
    public static GameObject Tonic() =>
        new("Tonic")
        {
            new CapsuleCollider
            {
                // Half the height as centre puts the foot of the capsule on the ground and its top
                // at 2.4, below the health bar at 3.
                Radius = .9f,
                Height = 2.4f,
                Centre = new(0, 1.2f, 0),
            },
            new LegacyHealth
            {
                HealthBarPool = HealthBars.EnemyBars,
                BarOffset = new(0, 3, 0),
                ShowOnStart = false,
                NotLoadingTurboMode = true,
            },
            new Halo { Color = SumpEffects.SlimeHigh, Radius = 2.4f },
            GameSounds.Shatter.ToObject(out var crash, reach: 40),
            new JunkLook { Things = [SumpThings.Tonic] }.As(out var look),
            new GameObject("Ooze")
            {
                new MeshRenderer { Model = SumpThings.Ooze, CastsShadow = false },
            }.As(out var ooze),
            new TonicBarrel
            {
                Pool = TonicBarrels,
                Look = look,
                Ooze = ooze,
                OnBroken = { crash.PlaySound },
            },
        };
}
