/*
 * Builds the villagers and the hens that wander about the main scene. Both methods get a body from
 * Walker, which brings the animator, the navigation and the pace, and then add a task tree that
 * decides where it goes. Villagers share one list of errands; hens keep to places in their yard
 * and run when the player is near.
 */
using Oskel;
using Torvik.Content.Clips;
using Torvik.Content.Models;
using Torvik.Content.Town;
using Torvik.Strolling;

namespace Torvik.Content.Places;

/// <summary>Who has time in Lower Tuppence: four villagers, and hens.</summary>
[Content]
public static class Strollers
{
    /// <summary>
    /// Blends by pace from standing at 0 to walking at 1. Villagers and hens share it, each with
    /// its own rig.
    /// </summary>
    static readonly AnimatorController Walking = new()
    {
        ["Move"] = new(Blend.Line(WalkingPace.Pace, (0, HumanClips.Idle), (1, HumanClips.Walk))),
    };

    static readonly Vector3[] Errands =
    [
        new(3, 0, -6),
        new(12, 0, -9),
        new(21, 0, 2),
        new(4, 0, 14),
        new(26, 0, -8),
        new(10, 0, -18),
        new(-7, 0, -13),
        new(-4, 0, 5),
        new(-19, 0, 6),
        new(2, 0, 25),
    ];

    /// <summary>
    /// Taken by the villager's index, so there must be at least as many colours as villagers.
    /// </summary>
    static readonly uint[] Shirts = [0x4F9BC8, 0xD8694F, 0x8A6BC0, 0xE0B045];

    [InScene(MainScene.Key)]
    public static IEnumerable<GameObject> Villagers()
    {
        for (var i = 0; i < Townspeople.Villagers.Count; i++)
        {
            // The starts are the errands 1, 3, 5 and 7 for four villagers, so no two begin on the
            // same spot.
            var villager = Walker(Townspeople.Villagers[i], Errands[i * 2 + 1], 3.2f, Color.Hex(Shirts[i]));
            villager.Add(new TaskTree { Root = new Wander { Places = Errands } });
            villager.Add(new MakesWay());
            yield return villager;
        }
    }

    [InScene(MainScene.Key)]
    public static IEnumerable<GameObject> HenYard()
    {
        const int Count = 7;
        const int SilentArrivals = 3;
        var yard = new Vector3(18, 0, -24);

        var places = new Vector3[9];
        // Each place lies 137 degrees further round and .55 further out, from 1.5 to 5.9, which
        // spreads them in a spiral instead of rows. The hens start on the first seven; the last
        // two are only walked to.
        for (var i = 0; i < places.Length; i++)
            places[i] =
                yard + Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(new(0, i * 137, 0))) * (1.5f + i * .55f);
        for (var i = 0; i < Count; i++)
        {
            // The variables cluck and find are new on each pass, so the lambdas below play the
            // sounds of their own hen.
            var fright = HenSounds.HenFlees.ToObject(out var cluck, volume: .5f, pitchDeviation: .1f, reach: 26);
            var hen = Walker(i % 3 == 2 ? Hens.BrownHen : Hens.Hen, places[i], 1.8f, Color.White);
            hen.Add(fright);
            hen.Add(HenSounds.HenClucks.ToObject(out var find, volume: .6f, pitchDeviation: .1f, reach: 26));
            hen.Add(
                new TaskTree
                {
                    Repeats = true,
                    Root = new SelectorTask
                    {
                        // A fright that has begun lasts until the hen is away, however near the player still is.
                        new SequenceTask
                        {
                            // Lets a player who comes near break into the wandering, which stands
                            // later in the selector, instead of being noticed only when a walk is
                            // over.
                            Aborts = TaskAborts.Later,
                            Children =
                            {
                                new PlayerNear { Radius = 2.4f },
                                new RunFromPlayer { OnStartled = { () => cluck.PlaySound() } },
                            },
                        },
                        new Wander
                        {
                            Places = places,
                            OnArrived =
                            {
                                () =>
                                {
                                    // The one added to SilentArrivals is the arrival that is
                                    // heard: on average three silent ones go with each cluck.
                                    if (Dice.Range(0, SilentArrivals + 1) == 0)
                                        find.PlaySound();
                                },
                            },
                        },
                    },
                }
            );
            yield return hen;
        }
    }

    static GameObject Walker(Character who, Vector3 at, float speed, Color shirt) =>
        new(who.Model.Name, at)
        {
            new Animator
            {
                Rig = who.Rig,
                Controller = Walking,
                Culling = AnimatorCulling.Pose,
            },
            new SkinnedRenderer { Model = who.Model, Tint = shirt },
            new NavAgent
            {
                Speed = speed,
                Acceleration = 12,
                AngularSpeed = 400,
            },
            new WalkingPace(),
        };
}
