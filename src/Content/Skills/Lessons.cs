/*
 * Defines six player skills in two chains, from kettle rain to broom storm and from party popper
 * to drill dash, and builds the objects through which they are learnt and used. Each skill
 * property goes through Teach, which fills one asset; a skill names its predecessor by asking for
 * that property, so a chain resolves from its last skill back to its first. AddTo equips the
 * player, Classroom leads to the skills screen, Screen holds the tree and Belt the buttons. AddTo
 * and Belt share SlotPrices, so slots and buttons follow one array.
 */
using Oskel;
using Torvik.Conditions;
using Torvik.Content.Economy;
using Torvik.Content.Guidance;
using Torvik.Content.Matches;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Multiplayer;
using Torvik.Places;
using Torvik.Skills;
using Torvik.StandingStill;
using Torvik.States;
using Torvik.Ui;
using Velmora.Levels.LevelChunks;

namespace Torvik.Content.Skills;

/// <summary>All that Ambrose teaches, and where. The first skill is a gift, whichever it is.</summary>
[Content]
public static class Lessons
{
    /// <summary>World units over which others hear skills in a match, from the place where they are used.</summary>
    internal const float Earshot = 60;

    /// <summary>The prices of the places on the belt, in gems.</summary>
    private static readonly int[] SlotPrices = [0, 0, 0, 120];

    public static PlayerSkillsCollection All =>
        Assets.Asset<PlayerSkillsCollection>(static all =>
        {
            // A skill defined below but left out here is unknown to the player, the tree and the
            // checks in CanBegin and HasNoSkill, as they all read this list.
            all.Skills = [KettleRain, HornetLamps, BroomStorm, PartyPopper, EchoStomp, DrillDash];
            all.Habits = [Habits.SecondCup, Habits.LongBreath, Habits.LongWick];
        });

    /// <summary>
    /// First of the fight chain: with no requirement it can be learnt before any other. Its count
    /// grows by one a level, 5, 6, 7, and the scald grows with it.
    /// </summary>
    public static PlayerAbilitySkill KettleRain =>
        Teach(
            "kettle_rain",
            SkillKind.Fight,
            after: null,
            Kettles.Rains,
            MeteorRainAbility.FindArea,
            new(15, 1.5f, 4, 14, Count: 5, Aftermath.Scald(1)),
            new(35, 2, 5, 12, Count: 6, Aftermath.Scald(2)),
            new(55, 2.5f, 6, 10, Count: 7, Aftermath.Scald(3))
        );

    /// <summary>
    /// Needs KettleRain. Asking for this property also asks for that one, so a requirement must
    /// never point forward in the chain, or the two would call each other without end.
    /// </summary>
    public static PlayerAbilitySkill HornetLamps =>
        Teach(
            "hornet_lamps",
            SkillKind.Fight,
            KettleRain,
            Hornets.Swarms,
            SkillArea.Around,
            new(45, 1.2f, 8, 12, Count: 3, Aftermath.Stings(1)),
            new(65, 1.5f, 8, 11, Count: 4, Aftermath.Stings(2)),
            new(85, 1.8f, 8, 10, Count: 5, Aftermath.Stings(3))
        );

    public static PlayerAbilitySkill BroomStorm =>
        Teach(
            "broom_storm",
            SkillKind.Fight,
            HornetLamps,
            Brooms.Storms,
            SkillArea.Around,
            new(75, .8f, 3.5f, 12, Count: 5, Aftermath.Bristles(1)),
            new(95, 1, 4, 11, Count: 5, Aftermath.Bristles(2)),
            new(115, 1.2f, 4.5f, 10, Count: 5, Aftermath.Bristles(3))
        );

    /// <summary>
    /// First of the dig chain, so a player can start here or with KettleRain. Its levels set
    /// Effect, while those of DrillDash set OwnEffect.
    /// </summary>
    public static PlayerAbilitySkill PartyPopper =>
        Teach(
            "party_popper",
            SkillKind.Dig,
            after: null,
            Poppers.Barrels,
            DynamiteThrowAbility.FindArea,
            new(25, 4, 4, 30, Effect: Aftermath.RingingEars(1)),
            new(45, 5, 4.5f, 26, Effect: Aftermath.RingingEars(2)),
            new(65, 6, 5, 22, Effect: Aftermath.RingingEars(3))
        );

    public static PlayerAbilitySkill EchoStomp =>
        Teach(
            "echo_stomp",
            SkillKind.Dig,
            PartyPopper,
            Stomps.Waves,
            SkillArea.Around,
            new(55, 1.5f, 5, 16, Effect: Aftermath.WobblyKnees(1)),
            new(75, 2, 6, 14, Effect: Aftermath.WobblyKnees(2)),
            new(95, 2.5f, 7, 12, Effect: Aftermath.WobblyKnees(3))
        );

    public static PlayerAbilitySkill DrillDash =>
        Teach(
            "drill_dash",
            SkillKind.Dig,
            EchoStomp,
            Drills.Dashes,
            DodgeAndAttackAbility.FindArea,
            new(85, 2, 6, 12, OwnEffect: Aftermath.WarmDrill(1)),
            new(105, 2.5f, 7, 10, OwnEffect: Aftermath.WarmDrill(2)),
            new(125, 3, 8, 8, OwnEffect: Aftermath.WarmDrill(3))
        );

    /// <summary>
    /// The manager and RetiredSkills get the same collection, so both work on one set of skills.
    /// </summary>
    internal static void AddTo(GameObject player)
    {
        player.Add(new PlayerSkillsManager { Collection = All, SlotPrices = SlotPrices });
        player.Add(new RetiredSkills { Collection = All, Gems = Currencies.Gems });
        player.Add(Aim());
    }

    /// <summary>The circle where a skill will work. Red on the floor is danger, so it is blue.</summary>
    private static GameObject Aim()
    {
        // The wide hole leaves only a rim of this decal, and the faint one below fills the circle.
        // SkillAim gets both, so they must be the same two objects that are added here.
        var line = new Decal { Color = Color.Hex(0xE4F8FF).WithAlpha(.95f), Hole = .9f };
        var ground = new Decal { Color = Color.Hex(0x3FA8FF).WithAlpha(.2f) };
        return new("Skill aim")
        {
            line,
            ground,
            new SkillAim { Line = line, Ground = ground },
        };
    }

    /// <summary>The place in front of Ambrose's tower where the player learns.</summary>
    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Classroom() =>
        StandingPlaces
            .Make(new(-20.6f, 0, -5.8f), radius: 2.2f, new UiTrigger { State = ScreenStates.Skills })
            .WithSign("kettle_rain", height: 4.6f, CanBegin)
            .With(Guide.FirstLesson(CanBegin));

    /// <summary>
    /// True if the player could learn something, and knows at most the skill that was thrown to him over the brook.
    /// </summary>
    private static bool CanBegin() =>
        Beginning.IsOver
        && All.Skills.Sum(static skill => skill.Level) < 2
        && All.Skills.Any(static skill => skill.CanBeUpgraded);

    /// <summary>
    /// Handed to each skill as IsGift and asked at that moment: true while all skills are locked,
    /// false for all of them once one is unlocked. That is how the gift can be any skill, but only
    /// one.
    /// </summary>
    private static bool HasNoSkill() => All.Skills.All(static skill => !skill.IsUnlocked);

    [InScene(MainScene.Key)]
    public static GameObject Screen()
    {
        var screen = SkillScreen.Build(out var page);
        // The sound object goes into the screen as a child, and the tree's OnHung plays it through
        // the captured variable.
        GameSounds.Key.ToObject(out var hung);
        return screen[hung.GameObject]
            .With(
                new SkillTree
                {
                    Page = page,
                    Anim = screen.GetInChildren<UiAnimScalable>(inactive: true)!,
                    OnHung = { () => hung.PlaySound() },
                }
            );
    }

    /// <summary>
    /// Stands in both scenes where the player may fight, so what it uses must exist in each.
    /// </summary>
    [InScene(MainScene.Key)]
    [InScene(ClosingTime.Scene)]
    public static GameObject Belt()
    {
        // One button for each price, at present four. An empty SlotPrices would make buttons[0]
        // below throw.
        var canvas = SkillButtons.Build(SlotPrices.Length, out var buttons);
        var belt = buttons[0].GameObject.Parent!;
        belt.Add(new UISkillSlotManager { Buttons = buttons });
        // The watcher sits on the canvas and shows or hides the belt beneath it, so it is not part
        // of what it switches off.
        return canvas.With(new ShownWhile { Shown = belt, IsSo = IsAnythingToStrike });
    }

    /// <summary>
    /// True where there is something to strike. In town the belt would only lie over people who walk there.
    /// </summary>
    private static bool IsAnythingToStrike() =>
        CaveTrigger.IsPlayerInCave
        || BonusCaveTrigger.IsPlayerIn
        || LevelChunksManager.InstanceExists
        || NetworkMapGameFlow.Instance is { IsPlaying: true };

    /// <summary>
    /// Fills one skill asset. The id serves as the asset's name and as the skill's own Id, and the
    /// same text is used for the classroom sign and as the key of the skill's film, so a new name
    /// must be changed in all of them. A null in after marks the start of a chain. The order of
    /// levels is the order in which they are given, weakest first.
    /// </summary>
    private static PlayerAbilitySkill Teach(
        string id,
        SkillKind kind,
        PlayerAbilitySkill? after,
        PoolData ability,
        Func<SkillCast, SkillArea> findArea,
        params PlayerAbilityLevel[] levels
    ) =>
        Assets.Asset<PlayerAbilitySkill>(
            skill =>
            {
                skill.Id = id;
                skill.Kind = kind;
                skill.PriceCurrency = Currencies.Gems;
                skill.Requirement = after;
                // The method itself is stored, not its answer; calling it here would freeze the
                // state of the moment in which the asset is filled, and would ask for All while a
                // skill of it is still being made.
                skill.IsGift = HasNoSkill;
                skill.Ability = ability;
                skill.FindArea = findArea;
                skill.Levels = levels;
            },
            id
        );
}
