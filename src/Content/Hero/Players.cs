/*
 * Assembles the player's object: body, controls, mining and fighting, health, detectors, and the
 * effects and gear that other classes add. Player lists everything in order, and later entries use
 * what earlier ones made, either through out variables or by asking the player for a component.
 * Trigger spheres on child objects tell the fighting parts what is near: Detectors feeds the
 * choice of target and the range checks, Blow feeds PlayerCombat, and Hands and Pickup gather what
 * lies about. Equipment comes near the end because it needs the backpack.
 */
using Torvik.Collectables;
using Torvik.Combat;
using Torvik.Content.Clips;
using Torvik.Content.Combat;
using Torvik.Content.Economy;
using Torvik.Content.Items;
using Torvik.Content.Models;
using Torvik.Enemies.Attacks;
using Torvik.Hero;
using Torvik.Hero.Attacks;
using Torvik.Hero.Presence;
using Torvik.Hero.Reactions;
using Torvik.Hero.Spawning;
using Torvik.Hero.Stats;
using Torvik.Items;
using Torvik.Places;
using Torvik.Statistics;

namespace Torvik.Content.Hero;

/// <summary>The digger that the player steers.</summary>
[Content]
public static class Players
{
    /// <summary>
    /// In world units; at 1.64 to the metre this is about 1.6 metres.
    /// </summary>
    private const float Height = 2.6f;
    /// <summary>
    /// The radius of the body, so it is 1.3 wide. The step height uses it too: a wider digger would
    /// also climb higher steps.
    /// </summary>
    private const float Girth = .65f;

    /// <summary>
    /// World units over which others hear its steps and blows. Its own player's ears are where it stands.
    /// </summary>
    internal const float Earshot = 30;

    /// <summary>A metre of ours is 1.64 units.</summary>
    private const float Gravity = -16;

    /// <summary>
    /// Leaves .8 units above the top of the body. Health and its presenter both take it, so that
    /// they agree on where the bar is.
    /// </summary>
    private static readonly Vector3 BarOffset = new(0, 3.4f, 0);

    /// <summary>
    /// A property with a body, so each read calls Assets.Asset again; nothing is kept here.
    /// </summary>
    public static EffectInfo PowerUp =>
        Assets.Asset<EffectInfo>(effect =>
        {
            effect.Id = "power_up";
            effect.SmallIcon = Kits.Icons.Get("pickaxe");
            // Endless, so time alone does not end the effect.
            effect.EffectParams = new() { EffectTime = EffectParamsStruct.Endless };
        });

    /// <summary>
    /// The order of this list matters. Entries that are methods, such as PlayerEffects.Blow, take
    /// the player and add to it, and some ask for a component from further up. Blow needs
    /// PlayerMining, Power needs PlayerPowerUp, and Equipment and Nightwear need the Backpack and
    /// the DressHop that PlayerPack.AddTo brings. Moving one above what it needs leaves it without
    /// its component.
    /// </summary>
    public static GameObject Player() =>
        new("Player", tag: PlayerFacade.LocalTag, layer: PlayerFacade.BodyLayer)
        {
            new CharacterController
            {
                // The centre lies at half the height, 1.3, so the body reaches from 0 to 2.6 and
                // the object's own position is at the feet. Marks on the floor and the heights of
                // the children count from there.
                Radius = Girth,
                Height = Height,
                Centre = new(0, Height / 2, 0),
                StepHeight = Girth,
            }.As(out var body),
            new Rigidbody { Kinematic = true },
            new Animator { Rig = Digger.Rig, Controller = DiggerAnimation.Pickaxe },
            new RootMotionController(),
            new GameObject("Figure")
            {
                new SkinnedRenderer
                {
                    // The renderer is used again further down: Shine lets its sparkles rise from
                    // this skin. The whole figure goes to PlayerFacade as CharacterModel.
                    Model = Digger.Body,
                    Tint = Color.Hex(0x2FA6A0),
                    Surface = PlayerEffects.Edge(),
                }.As(out var skin),
            }.As(out var figure),
            new PlayerFacade
            {
                BodyCollider = body,
                CharacterModel = figure,
                Currency = new(
                    Currencies.Coins,
                    Currencies.Gems,
                    Currencies.NestEggs,
                    Currencies.Tea,
                    Currencies.Tickets
                ),
            },
            new PlayerMovement
            {
                Type = PlayerMoveType.Joystick,
                GravityForce = Gravity,
                SpeedTransitionSmoothing = 30,
            },
            // This comes before everything that bends the body, so that the others bend this pose too.
            new StandingModel { Clip = HumanClips.Idle },
            new PlayerAnimator(),
            new PlayerAttack { CurrentMode = PlayerAttack.Mode.Mining },
            new PlayerAttackBehaviour(),
            new PlayerMining { Upgrade = Upgrades.Pickaxe },
            new PlayerPowerUp { Effect = PowerUp },
            Hands(),
            Blow().Out(out HitTrigger reach),
            Breech().Out(out OnBone breech),
            new PlayerCombat
            {
                Upgrade = Upgrades.Weapon,
                HitTrigger = reach,
                ProjectileSpawnPoint = breech.Transform,
            },
            new HealthBlockSystem { ParticlePool = BlockEffects.Shields },
            new LegacyHealth
            {
                ShowBar = false,
                BarOffset = BarOffset,
                DamageLook = new() { IsOwn = true },
            },
            new HealthPresenter
            {
                HealthBarPool = HealthBars.PlayerBars,
                BarOffset = BarOffset,
                ShowOnStart = false,
                ReturnBarToPoolAfterDeath = false,
            },
            new PlayerExternalForceManager(),
            new PlayerPushManager(),
            new PlayerStunEffect(),
            new BuffsAndDebuffsHandler(),
            new DetectPlayerPushbackCollision(),
            new PositionOnNavMesh(),
            PlayerEffects.Condition,
            PlayerEffects.Frost(),
            new PlayerPulsateHealthBarController(),
            new PlayerDiedBehaviour { PlayerDeadState = ScreenStates.Death },
            new PlayerDefaultRespawn { RespawnState = ScreenStates.Death },
            new CallToArms
            {
                Pages =
                [
                    ScreenStates.Inventory,
                    ScreenStates.GemShop,
                    ScreenStates.Pass,
                    ScreenStates.Chores,
                    ScreenStates.Achievements,
                    ScreenStates.Leaders,
                ],
                PlayState = ScreenStates.Gameplay,
            },
            Detectors(),
            Reach().As(out var ring),
            new PlayerRangeIndicator { Indicator = ring },
            HelmetLamp.AddTo,
            Doors.CarriedRune.AddTo,
            PlayerEffects.Standing(),
            PlayerEffects.Way(),
            PlayerEffects.Shine(skin),
            PlayerEffects.Power,
            PlayerEffects.Blow,
            PlayerSteps.AddTo,
            PlayerEffects.Hurt,
            PlayerEffects.Milestones,
            HealingTea.AddTo,
            Skills.Lessons.AddTo,
            TurboBottles.AddTo,
            new PlayerIdleBehaviour { StoryConditionMet = Town.TownBridge.BridgeIsMended },
            Town.PlayerInTown.Abilities,
            PlayerPack.AddTo,
            Equipment,
            Nightwear.AddTo,
        };

    /// <summary>
    /// Adds gear, pickup, inventory and statistics. It is a method and not a row of entries because
    /// two of the pieces need the Backpack, which exists only once PlayerPack.AddTo has run.
    /// </summary>
    private static void Equipment(GameObject player)
    {
        var backpack = player.Need<Backpack>();
        player.Add(GearSlots.AddTo(player, backpack));
        player.Add(Pickup(backpack));
        player.Add(new PlayerInventory());
        player.Add(new InventoryLoader());
        player.Add(new StatisticsManager());
        player.Add(new EffectsHandler { IsPlayer = true });
        player.Add(new PlayerHealthSaver());
        player.Add(
            new PlayerStatisticsHandler
            {
                // At the stalls of a match the fight goes on.
                StatesAllowedToShowBar = [ScreenStates.Gameplay, ScreenStates.MatchTools, ScreenStates.Temps],
            }
        );
    }

    /// <summary>A mark under the feet of the enemy to whom the digger would turn.</summary>
    public static GameObject TargetMark() =>
        new("Target Mark")
        {
            new GameObject("Ring", at: new(0, AttackField.Lift, 0))
            {
                // PlayerTargetSelector gets this method itself as its prefab, not an object made
                // from it. Unlike the ring under the digger, this one starts switched on.
                new Decal
                {
                    // A little smaller than the digger's own ring of 1.25, and blue where that one
                    // is pale yellow, so the two can be told apart in a crowd.
                    Size = new(1.15f),
                    Hole = .8f,
                    // Red on the floor is danger.
                    Color = Color.Hex(0x8FD0FF).WithAlpha(.7f),
                },
            },
        };

    /// <summary>
    /// The digger's hands are an object of their own: the body hears of everything that its wide detectors touch.
    /// </summary>
    private static GameObject Hands() =>
        new("Hands", at: new(0, .8f, 0), layer: WorldLayers.Detectors)
        {
            new SphereCollider { Radius = 1.3f, IsTrigger = true },
            new Collector { CollectMask = Layers.Mask(WorldLayers.Collectables) },
        };

    /// <summary>
    /// Kept apart from Hands, though at the same height: its sphere is wider, 2.2 against 1.3, so
    /// drops are noticed from further off than collectables. It also needs the backpack, which
    /// isn't there yet when Hands is made.
    /// </summary>
    private static GameObject Pickup(Backpack backpack) =>
        new("Pickup", at: new(0, .8f, 0), layer: WorldLayers.Detectors)
        {
            new SphereCollider { Radius = 2.2f, IsTrigger = true },
            new PickupDrops { Backpack = backpack },
        };

    // Beside the head, not at the mouth of the barrel, which can stick in the rock that its owner leans against. High
    // enough to shoot over things that lie about.
    private static GameObject Breech() =>
        new("Breech")
        {
            new OnBone { Joint = J.Tool, Place = new(0, .88f, -.03f) },
        };

    // This sphere is as wide as the weapon reaches.
    private static GameObject Blow() =>
        new("Blow", layer: WorldLayers.Detectors)
        {
            new SphereCollider { Radius = 1, IsTrigger = true },
            new HitTrigger { HitMask = Layers.Mask(WorldLayers.Enemies) },
        };

    /// <summary>A mark on the floor that shows how far the weapon in hand reaches.</summary>
    private static GameObject Reach() =>
        new("Reach", at: new(0, AttackField.Lift, 0), active: false)
        {
            new Decal { Hole = .965f, Color = Color.White.WithAlpha(.5f) },
        };

    /// <summary>
    /// Several spheres round the digger, each for one question. The reach for rocks is centred .65
    /// ahead with radius 1.75, so it goes 2.4 forward but only 1.1 back. The sight of enemies,
    /// radius 9, serves both the target selector and the range detector, so changing it moves both.
    /// Enemies in reach starts with radius 1, like the sphere in Blow. The mark from TargetMark is
    /// made for the target selector alone.
    /// </summary>
    private static GameObject Detectors() =>
        new("Detectors")
        {
            // Further ahead than behind: the pickaxe strikes whatever it touches.
            Detector("Rocks in reach", WorldLayers.Rocks, new(0, 1, .65f), 1.75f).Out(out TriggerDetector reach),
            Detector("Rocks near", WorldLayers.Rocks, new(0, 1, 0), 4).Out(out TriggerDetector near),
            Detector("Rocks around", WorldLayers.Rocks, new(0, 1, 0), 9).With<PlayerLargeAttackRange>(),
            Detector("Enemies in sight", WorldLayers.Enemies, new(0, 1, 0), 9).Out(out TriggerDetector sight),
            Detector("Enemies in reach", WorldLayers.Enemies, default, 1).Out(out TriggerDetector blow),
            new PlayerTargetSelector { Detector = sight, TargetSelectorPrefab = TargetMark },
            new PlayerAttackRangeDetector
            {
                MiningHitDetector = reach,
                NearRocksDetector = near,
                EnemyDetector = sight,
                CombatHitDetector = blow,
            },
        };

    /// <summary>
    /// The object itself is on the Detectors layer; watched is the layer it looks for, given as a
    /// number and made into a mask here. One sphere and one TriggerDetector to an object keep the
    /// touches of different radii from mixing.
    /// </summary>
    private static GameObject Detector(string name, int watched, Vector3 at, float radius) =>
        new(name, at: at, layer: WorldLayers.Detectors)
        {
            new SphereCollider { Radius = radius, IsTrigger = true },
            // A player who is away from a match doesn't see who leaves meanwhile.
            new TriggerDetector { Mask = Layers.Mask(watched), ClearOnDisabled = true },
        };
}
