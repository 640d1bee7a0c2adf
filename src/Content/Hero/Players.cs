using Torvik.Collectables;
using Torvik.Combat;
using Torvik.Content.Economy;
using Torvik.Content.Mining;
using Torvik.Content.Models;
using Torvik.Hero;
using Torvik.Hero.Attacks;

namespace Torvik.Content.Hero;

/// <summary>The digger that the player steers.</summary>
[Content]
public static class Players
{
    private const int EnemyLayer = 15;
    private const float Height = 2.6f;
    private const float Girth = .65f;

    /// <summary>A metre of ours is 1.64 units.</summary>
    private const float Gravity = -16;

    public static GameObject Player() =>
        new("Player", tag: PlayerFacade.LocalTag, layer: PlayerFacade.BodyLayer)
        {
            new Collector { CollectMask = Layers.Mask(WorldLayers.Collectables) },
            new CharacterController
            {
                Radius = Girth,
                Height = Height,
                Centre = new(0, Height / 2, 0),
                StepHeight = Girth,
            },
            new Rigidbody { Kinematic = true },
            new Animator { Rig = Digger.Rig, Controller = DiggerAnimation.Pickaxe },
            new PlayerFacade(),
            new PlayerMovement
            {
                Type = PlayerMoveType.Joystick,
                GravityForce = Gravity,
                SpeedTransitionSmoothing = 30,
            },
            new PlayerAnimator(),
            new PlayerAttack { CurrentMode = PlayerAttack.Mode.Mining },
            new PlayerAttackBehaviour(),
            new PlayerMining { Upgrade = Upgrades.Pickaxe },
            new PlayerCombat { Upgrade = Upgrades.Weapon },
            Figure(),
            Detectors(),
            PlayerEffects.Lamp(),
            PlayerEffects.Shine(),
            PlayerEffects.Blow,
            PlayerEffects.Steps,
            Town.PlayerInTown.Abilities,
        };

    private static GameObject Figure()
    {
        var figure = new GameObject("Figure");
        Model[] worn =
        [
            Digger.Body,
            Digger.Helmet,
            Digger.Waistcoat,
            Digger.Boots,
            Digger.Backpack,
            Pickaxes.HandMeDown,
        ];
        foreach (var model in worn)
            figure.Add(new SkinnedRenderer { Model = model, Tint = Color.Hex(0x2FA6A0) });
        return figure;
    }

    private static GameObject Detectors() =>
        new("Detectors")
        {
            Detector("Rocks in reach", WorldLayers.Rocks, new(0, 1, .7f), 1.55f).Out(out TriggerDetector reach),
            Detector("Rocks near", WorldLayers.Rocks, new(0, 1, 0), 4).Out(out TriggerDetector near),
            Detector("Rocks around", WorldLayers.Rocks, new(0, 1, 0), 9).With<PlayerLargeAttackRange>(),
            Detector("Enemies in sight", EnemyLayer, new(0, 1, 0), 9).Out(out TriggerDetector sight),
            Detector("Enemies in reach", EnemyLayer, default, 1).Out(out TriggerDetector blow),
            new PlayerAttackRangeDetector
            {
                MiningHitDetector = reach,
                NearRocksDetector = near,
                EnemyDetector = sight,
                CombatHitDetector = blow,
            },
        };

    private static GameObject Detector(string name, int watched, Vector3 at, float radius) =>
        new(name, at: at, layer: WorldLayers.Detectors)
        {
            new SphereCollider { Radius = radius, IsTrigger = true },
            new TriggerDetector { Mask = Layers.Mask(watched) },
        };
}
