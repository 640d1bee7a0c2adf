/*
 * Fills the town of the main scene with people and hens, and makes single guests for the tavern.
 * Villagers and HenYard are the entries for the scene; both yield finished objects one by one, and
 * nearly everyone in them is put together by Walker and then given a way to spend the day. A
 * villager's number ties his parts together: it picks his look, shirt, first position, the
 * condition that brings him home and his place at a party. Villagers live by the task tree from
 * Day, which either sends them to a place from FindPlace or lets them wander between Errands; one
 * jogger has no such tree.
 */
using Oskel;
using Torvik.Caves;
using Torvik.Conditions;
using Torvik.Content.Clips;
using Torvik.Content.Floors;
using Torvik.Content.Guidance;
using Torvik.Content.Models;
using Torvik.Enemies.Deciding;
using Torvik.Hero;
using Torvik.Performance;
using Torvik.Places;
using Torvik.Strolling;
using Torvik.Tavern;
using Torvik.Town.Hens;

namespace Torvik.Content.Town;

/// <summary>The people who have time in Lower Tuppence: four villagers, and hens.</summary>
[Content]
public static class Strollers
{
    /// <summary>
    /// WalkingPace.Pace mixes standing at 0 with walking at 1, which is why Walker also adds a
    /// WalkingPace. The state "Cheer" is named as text in Day, so the two names must change
    /// together. It returns to "Move" by itself after 6 seconds.
    /// </summary>
    private static readonly AnimatorController Walking = new()
    {
        ["Move"] = new(Blend.Line(WalkingPace.Pace, (0, HumanClips.Idle), (1, HumanClips.Walk)), WalkingPace.Haste),
        ["Cheer"] = new(HumanClips.Cheer) { { When.After(6), "Move", .3f } },
    };

    private static readonly AnimatorController Running = new()
    {
        ["Move"] = new(Blend.Line(WalkingPace.Pace, (0, HumanClips.Idle), (1, HumanClips.Run))),
    };

    /// <summary>The hen's movements. Its clips carry it: forward at (0, 1), round on the spot at the sides.</summary>
    private static readonly AnimatorController Scurrying = new()
    {
        ["Move"] = new(
            Blend.Plane(
                AvatarController.Side,
                AvatarController.Speed,
                (0, 0, HumanClips.Idle),
                (0, 1, HumanClips.Run.Travel((0, default, 0), (HumanClips.Run.Length, new(0, 0, 1.5f), 0))),
                (-1, 0, HumanClips.Walk.Travel((0, default, 0), (HumanClips.Walk.Length, default, -300))),
                (1, 0, HumanClips.Walk.Travel((0, default, 0), (HumanClips.Walk.Length, default, 300)))
            )
        ),
    };

    /// <summary>
    /// Serves twice: as the places for Wander and, in Villager, as the first positions. The length
    /// enters into the sum for the first positions, so adding or removing an errand moves most
    /// villagers' starts as well.
    /// </summary>
    private static readonly Vector3[] Errands =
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
    /// Where EndPoint gathers the villagers before and after the first floor is won. Both are
    /// middles of a crowd; EndPoint scatters the single villagers around them.
    /// </summary>
    private static readonly Vector3 BeforeMountain = new(-2.5f, 0, 27);
    private static readonly Vector3 BeforeTavern = new(27, 0, -16.8f);

    /// <summary>The number of the villager who came out of a cage and has been running ever since.</summary>
    private const int Jogger = 4;

    /// <summary>
    /// The length of this list is the number of villagers, and the index is the villager's number.
    /// One more colour means one more villager, who needs one more floor in CaveList.All.List to
    /// bring him home.
    /// </summary>
    private static readonly uint[] Shirts =
    [
        0x4F9BC8,
        0xD8694F,
        0x8A6BC0,
        0xE0B045,
        0x5FA86A,
        0xE08AA8,
        0x4FB8B0,
        0xC9853E,
        0x7A8FD8,
        0xB8C24A,
        0xD0605F,
        0x9A7FB8,
        0x58A0E0,
        0xE8C878,
    ];

    /// <summary>
    /// Four come out of the first cellar with the digger; with each floor that is won another one comes home.
    /// </summary>
    [InScene(MainScene.Key)]
    public static IEnumerable<GameObject> Villagers()
    {
        for (var i = 0; i < Shirts.Length; i++)
        {
            var villager = Villager(i);
            var isFirst = i < Townspeople.Villagers.Count;
            // The first group shares one condition; after it each villager waits for a floor of
            // his own, beginning with index 1 of the list. With four looks, villager 4 waits for
            // List[1] and villager 13 for List[10], so the list must hold at least eleven floors.
            Condition isHome = isFirst
                ? CageScene.IsEmpty
                : Opened(CaveList.All.List[i - Townspeople.Villagers.Count + 1]);
            // Two switches may decide about the same villager, so each has its own object to
            // switch: ShownWhileMet the villager inside "Home", and QualityObjectActivator the
            // whole "Home" inside "Homecomer". Giving both the same object would let one undo what
            // the other has decided.
            var home = new GameObject("Home")
            {
                villager,
                new ShownWhileMet { Condition = isHome, Met = villager },
            };
            // Plain pictures are for machines that a full square would slow down: there every second one stays indoors.
            var root =
                isFirst || i % 2 == 0
                    ? home
                    : new GameObject("Homecomer")
                    {
                        home,
                        new QualityObjectActivator { ObjectToShow = home },
                    };
            root.Add(new OnlyInTown());
            yield return root;
        }
    }

    /// <summary>Met once the floor below that one is won.</summary>
    public static CaveCompletedCondition Opened(CaveLoadSettings floor) =>
        Assets.Asset<CaveCompletedCondition>(condition => condition.CaveLoadSettings = floor, $"{floor.Id}_opened");

    /// <summary>A guest who has time for a drink.</summary>
    public static GameObject TavernGuest()
    {
        // One number picks both look and shirt, by the same rule as in Villager, so a guest looks
        // like one of the villagers. The remainder lets the few looks go round the longer list of
        // shirts: with four looks, number 9 wears shirt 9 on look 1.
        var number = Dice.Range(0, Shirts.Length);
        var guest = Walker(
            Townspeople.Villagers[number % Townspeople.Villagers.Count],
            default,
            2.2f,
            Color.Hex(Shirts[number])
        );
        // Two guests who want to stand on the same spot would wait for each other for ever.
        guest.Need<NavAgent>().StoppingDistance = 1.4f;
        guest.Add(new TavernBot());
        return guest;
    }

    /// <summary>
    /// Builds the villager with this number, which must be a valid index into Shirts. Whether and
    /// when he is shown is not decided here but by the objects that Villagers wraps around him.
    /// </summary>
    private static GameObject Villager(int number)
    {
        // The remainder makes the looks go round, as there are more shirts than looks; the shirt's
        // colour tells apart those who share one.
        var look = Townspeople.Villagers[number % Townspeople.Villagers.Count];
        // Several villagers begin at the same errand, side by side.
        var start =
            Errands[(number * 2 + 1) % Errands.Length] - new Vector3(0, 0, number / (Errands.Length / 2) * 1.6f);
        var villager = Walker(look, start, 3.2f, Color.Hex(Shirts[number]));
        // The jogger's controller replaces the one that Walker has set, and he runs at 4.8 instead
        // of 3.2. Running has no "Cheer" and he gets no tree from Day, so he takes no part in
        // parties; giving him the tree would need that state too.
        if (number == Jogger)
        {
            villager.Need<Animator>().Controller = Running;
            villager.Need<NavAgent>().Speed = 4.8f;
            villager.Add(
                new Pedestrian
                {
                    LeftPoints = [new(-15, 0, 8), new(-9, 0, -11)],
                    RightPoints = [new(23, 0, 0), new(24, 0, -6)],
                    DistanceCheck = 1.5f,
                }
            );
        }
        else
            villager.Add(Day(villager.Transform, number));
        villager.Add(new MakesWay());
        villager.Add(new StaysOutOfPicture());
        return villager;
    }

    /// <summary>A villager does errands, unless there is a party: for that anybody leaves everything.</summary>
    private static TaskTree Day(Transform villager, int number)
    {
        // The same shared value must stand among the tree's variables and in CheckForCutscene
        // below, for that is how a call to the party reaches the check. Likewise one audience task
        // is filled in by FindPlace and then run by the tree, so each villager needs a tree of his
        // own.
        var isAsked = new Shared<bool>(CheckForCutscene.Trigger);
        var audience = new NpcStopAndRotate { IdleAnimationName = "Cheer" };
        return new()
        {
            Repeats = true,
            Variables = { isAsked },
            Root = new InterruptSelectorTask
            {
                new SequenceTask
                {
                    // The order counts: FindPlace writes position and rotation into the audience
                    // task, so it has to run before that task starts. The timeout limits the task
                    // to 9 seconds, so that a villager who can't finish it isn't held there for
                    // ever.
                    new CheckForCutscene { PlayCutsceneTrigger = isAsked },
                    new CallTask { OnRun = { () => FindPlace(villager, number, audience) } },
                    new TimeoutTask { Seconds = 9, Children = { audience } },
                    new WaitForAnimationEvent { EventToWaitFor = WaitForAnimationEvent.EventName.AnimationEnd },
                },
                new Wander
                {
                    Places = Errands,
                    Whims = .3f,
                    EndPoint = EndPoint,
                },
            },
        };
    }

    /// <summary>
    /// The place where villagers meet. Until the first floor is won, they look out for the digger at the foot of the
    /// mountain. Then they meet at the tavern.
    /// </summary>
    private static Vector3 EndPoint()
    {
        const float Crowd = 1.8f;

        // Wander gets this method itself and not a point, so the condition is read at each call
        // and a floor won in the meantime moves the meeting to the tavern. The offset is drawn
        // anew too, up to 1.8 units each way along x and z, so that they don't all make for one
        // spot.
        var point = Opened(CaveList.PostGallery).IsMet ? BeforeTavern : BeforeMountain;
        return point + new Vector3(Dice.Range(-Crowd, Crowd), 0, Dice.Range(-Crowd, Crowd));
    }

    /// <summary>
    /// Finds a villager's place at a party: behind the hens, on his own side of the guest of honour. Several who come
    /// together stand side by side, in two rows.
    /// </summary>
    private static void FindPlace(Transform villager, int number, NpcStopAndRotate audience)
    {
        const float Ring = 7;
        const float Row = 1.8f;
        const float Apart = 17;

        var guest = PlayerFacade.Instance!.Transform.Position;
        // The integer division puts three numbers in a row and the remainder by 2 alternates two
        // rows, 7 and 8.8 units from the guest. The next line turns the outer two of each three by
        // 17 degrees to either side. Number 5 gets row 5 / 3 % 2 = 1, so 8.8 units, and 5 % 3 - 1
        // = 1, so 17 degrees. Numbers six apart get the same row and angle and differ only by the
        // side they come from.
        var way = (villager.Position - guest).Flat().Normalized() * (Ring + number / 3 % 2 * Row);
        way = Vector3.Transform(way, Angles.About(Vector3.UnitY, (number % 3 - 1) * Apart));
        // The computed spot may lie in a wall or in the brook, so walkable ground is looked for
        // within 1.8 units of it. If there is none, the villager celebrates where he is. Either
        // way he is turned to face the guest.
        if (!Game.Current.Navigation.Sample(guest + way, Row, out var place))
            place = villager.Position;
        (audience.OriginalPosition, audience.OriginalRotation) = (place, Angles.Look((guest - place).Flat()));
    }

    [InScene(MainScene.Key)]
    public static IEnumerable<GameObject> HenYard()
    {
        const int Count = 7;
        const int Chicks = 3;
        const int SilentArrivals = 3;
        var yard = new Vector3(18, 0, -24);

        // Places on a spiral round the yard: each is 137 degrees further and .55 units further
        // out, from 1.5 units to 5.9, which spreads them without rows. Hens start on the first
        // ones, so Count must not exceed the length of this array.
        var places = new Vector3[9];
        for (var i = 0; i < places.Length; i++)
            places[i] =
                yard + Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(new(0, i * 137, 0))) * (1.5f + i * .55f);
        Transform? mother = null;
        for (var i = 0; i < Count; i++)
        {
            var fright = HenSounds.HenFlees.ToObject(out var cluck, volume: .5f, pitchDeviation: .1f, reach: 26);
            var hen = Walker(i % 3 == 2 ? Hens.BrownHen : Hens.Hen, places[i], 1.8f, Color.White);
            hen.Need<NavAgent>().Radius = .4f;
            hen.Add(fright);
            hen.Add(PaperHat(out var hat));
            hen.Add(new GameObject("Feathers", at: new(0, .5f, 0)) { Feathers().As(out var feathers) });
            hen.Add(new Chicken { Hat = hat, OnKick = { () => cluck.PlaySound(), feathers.Play } });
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
                                    // The draw is among four numbers, so about one arrival in four
                                    // is heard.
                                    if (Dice.Range(0, SilentArrivals + 1) == 0)
                                        find.PlaySound();
                                },
                            },
                        },
                    },
                }
            );
            // Keeps the first hen only. The chicks below follow her, and each chick then becomes
            // the mother of the next, so they start 1.3, 2.6 and 3.9 units behind her.
            mother ??= hen.Transform;
            yield return hen;
        }
        for (var i = 0; i < Chicks; i++)
        {
            var chick = Chick(mother!);
            // Chicks go in a row.
            mother = chick.Transform;
            yield return chick;
        }
    }

    /// <summary>
    /// Hens use Walker's controller, but a chick moves by Scurrying, whose clips also turn it. The
    /// agent therefore must not turn it as well, hence UpdateRotation is off.
    /// </summary>
    private static GameObject Chick(Transform mother) =>
        new("Chick", mother.LocalPosition - new Vector3(0, 0, 1.3f), size: new(.6f))
        {
            new Animator
            {
                Rig = Hens.Chick.Rig,
                Controller = Scurrying,
                Culling = AnimatorCulling.Pose,
            },
            new SkinnedRenderer { Model = Hens.Chick.Model },
            new NavAgent { Radius = .2f, UpdateRotation = false },
            new AvatarController { Target = mother },
            new StaysOnGround(),
        };

    private static GameObject PaperHat(out GameObject hat) =>
        hat = new GameObject("Paper hat", active: false)
        {
            new OnBone { Joint = J.Head, Place = new(0, .5f, .02f) },
            new MeshRenderer { Model = Hens.PaperHat },
        };

    /// <summary>
    /// Waits for Play, which a kick calls. A burst has nine feathers, so the limit of 20 leaves
    /// room for two bursts in the air at once.
    /// </summary>
    private static ParticleSystem Feathers() =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 9)],
            Duration = .2f,
            Lifetime = (.8f, 1.6f),
            Speed = (1, 3),
            Gravity = 1.6f,
            Drag = 1.8f,
            Size = (.1f, .18f),
            Spin = (-200, 200),
            Color = Color.White,
            Look = new Shard(),
            MaxCount = 20,
        };

    private static GameObject Walker(Character who, Vector3 at, float speed, Color shirt) =>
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
