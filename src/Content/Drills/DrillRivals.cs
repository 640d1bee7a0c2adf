/*
 * Builds the rival who runs the course and the badge that shows his level. Norbert borrows a
 * villager's body, moves by a navigation agent, and gets his badge through a pool that LevelBadge
 * fills. The speech bubble, the badge's colour and the DrillRival component are added afterwards,
 * because they need the object or its components to exist.
 */
using Torvik.Combat;
using Torvik.Content.Clips;
using Torvik.Content.Economy;
using Torvik.Content.Models;
using Torvik.Content.Town;
using Torvik.Drills;
using Torvik.Hero;
using Torvik.Strolling;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.Drills;

/// <summary>Norbert, who has done the course before, and will tell you.</summary>
[Content]
public static class DrillRivals
{
    private const float Speed = 5.6f;

    /// <summary>
    /// The pace blends the clips: 0 stands idle, 1 runs, and values between mix the two.
    /// </summary>
    private static readonly AnimatorController Running = new()
    {
        ["Move"] = new(Blend.Line(WalkingPace.Pace, (0, HumanClips.Idle), (1, HumanClips.Run))),
    };

    public static PoolData LevelBadges => Assets.Asset<PoolData>(pool => pool.Reference = LevelBadge);

    /// <summary>Says that its number is a level. Otherwise it would seem to count something.</summary>
    public static GameObject LevelBadge()
    {
        var badge = HealthBars.Badge("Level Badge", 40, TextStyles.Number);
        badge.First().Add(Localized("level", TextStyles.Tiny).Size(90, 18).At(At.Top, 0, -16));
        return badge;
    }

    public static GameObject Norbert()
    {
        // Rig and model must come from the same look, or the skin would not fit its bones. The
        // index needs a list of at least two villagers.
        var look = Townspeople.Villagers[1];
        var norbert = new GameObject("Norbert")
        {
            new Animator
            {
                Rig = look.Rig,
                Controller = Running,
                Culling = AnimatorCulling.Pose,
            },
            new SkinnedRenderer { Model = look.Model, Tint = Color.Hex(0xE0503F) },
            new NavAgent
            {
                Speed = Speed,
                Acceleration = 16,
                AngularSpeed = 500,
                StoppingDistance = 1,
            },
            new WalkingPace(),
            new NavMeshMovement(),
            new LevelWorldSpaceUIPresenter { LevelElementPoolData = LevelBadges, Offset = new(0, 3.6f, 0) },
        };
        // The bubble needs Norbert's transform, so it cannot go into the initializer above. It is
        // then handed to DrillRival, which has to come after it.
        norbert.Add(Townsfolk.Bubble(norbert.Transform, out var bubble, height: 4.2f));
        norbert.Need<LevelWorldSpaceUIPresenter>().ModifyFillColor(Palette.Red);
        norbert.Add(
            new DrillRival
            {
                Level = LevelNodes.Main,
                Bubble = bubble,
                Lines = ("talk_norbert_0", "talk_norbert_1", "talk_norbert_2"),
            }
        );
        return norbert;
    }
}
