/*
 * Assembles the weapons that the digger holds, by way of two builders. Melee joins a model to its
 * animations, a swing and a hit sound, a pool of impacts and the figures for WeaponFeel. Ranged
 * instead joins it to a pool of projectiles and a single sound, for there the shot brings its own
 * effects on landing. WeaponItems passes these methods on as templates.
 */
using Oskel;
using Torvik.Content.Hero;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Hero.Presence;
using Torvik.Items;

namespace Torvik.Content.Items;

/// <summary>Weapons as they lie in the hand, each with a movement, a sound and a weight of its own.</summary>
[Content]
public static class WeaponModels
{
    /// <summary>
    /// The lightest of the melee weapons. Bite rises along with weight, from .05 and .7 here to .1
    /// and 2 for the Doorbreaker; keep the two in step when tuning.
    /// </summary>
    public static GameObject TinShovel() =>
        Melee(
            Weapons.TinShovel,
            DiggerAnimation.Weapon,
            (GameSounds.Swing, GameSounds.ShovelClonk),
            WeaponImpacts.ShovelPool,
            Color.Hex(0xBFE4F2),
            bite: .05f,
            weight: .7f
        );

    /// <summary>
    /// Moves like the shovel, and is the only one to pass a daze; the others keep the default of 0.
    /// </summary>
    public static GameObject FryingPan() =>
        Melee(
            Weapons.FryingPan,
            DiggerAnimation.Weapon,
            (GameSounds.Swing, GameSounds.PanBong),
            WeaponImpacts.PanPool,
            Color.Hex(0xFFE27A),
            bite: .06f,
            weight: .9f,
            daze: 1.6f
        );

    public static GameObject Doorbreaker() =>
        Melee(
            Weapons.Doorbreaker,
            DiggerAnimation.HeavyWeapon,
            (GameSounds.HeavySwing, GameSounds.RamThud),
            WeaponImpacts.RamPool,
            Color.Hex(0xB57CFF),
            bite: .1f,
            weight: 2
        );

    public static GameObject TheLastWord() =>
        Melee(
            Weapons.TheLastWord,
            DiggerAnimation.Sword,
            (GameSounds.HeavySwing, GameSounds.SwordRing),
            WeaponImpacts.WordPool,
            Color.Hex(0xFFC23A),
            bite: .07f,
            weight: 1.4f
        );

    public static GameObject PeaCannon() => Ranged(Weapons.PeaCannon, WeaponShots.Peas, GameSounds.PeaPop);

    public static GameObject Boomstapler() => Ranged(Weapons.Boomstapler, WeaponShots.Staples, GameSounds.Staple);

    private static GameObject Melee(
        Model model,
        AnimatorController movements,
        (OskelSoundAsset Swing, OskelSoundAsset Hit) sounds,
        PoolData impact,
        Color trail,
        float bite,
        float weight,
        float daze = 0
    )
    {
        // The sounds have to be made before WeaponFeel, because ToObject gives back the object to
        // hang on the weapon and, through its out parameter, the player of the sound that
        // WeaponFeel needs.
        var weapon = Gear.Wear(model, new InventoryWeaponPrefab { OverrideAnimator = movements });
        weapon.Add(sounds.Swing.ToObject(out var whoosh, volume: .8f, pitchDeviation: .07f, Players.Earshot));
        weapon.Add(sounds.Hit.ToObject(out var hit, volume: .7f, pitchDeviation: .05f, Players.Earshot));
        weapon.Add(
            new WeaponFeel
            {
                Whoosh = whoosh,
                Impact = hit,
                ImpactPool = impact,
                TrailColor = trail.WithAlpha(.75f),
                Bite = bite,
                Weight = weight,
                Daze = daze,
            }
        );
        return weapon;
    }

    /// <summary>
    /// Every ranged weapon shares one set of movements and one muzzle flash; only model, shots and
    /// sound differ.
    /// </summary>
    private static GameObject Ranged(Model model, PoolData shots, OskelSoundAsset sound)
    {
        var weapon = Gear.Wear(
            model,
            new InventoryRangeWeaponPrefab { OverrideAnimator = DiggerAnimation.RangedWeapon, ProjectilePool = shots }
        );
        weapon.Add(sound.ToObject(out var bang, volume: .9f, pitchDeviation: .07f, Players.Earshot));
        // The bang takes the place of the whoosh. Impact, ImpactPool, Bite, Weight and Daze are
        // left as WeaponFeel has them, since what happens at the target is set up in WeaponShots.
        weapon.Add(new WeaponFeel { Whoosh = bang, MuzzlePool = WeaponImpacts.MuzzlePool });
        return weapon;
    }
}
