/*
 * Builds a cage with a nailed-up door, four villagers and a hen, and the timed scene in which they
 * get out. Build hangs door and boards on the cage, puts the figures under a root of their own and
 * plans one Errand for each villager. The errands' running clocks decide when the hen is caught,
 * when each villager vanishes and when the scene ends, so they are planned before the timeline is
 * put together. The timeline's last signal calls Free on the scene component.
 */
using Oskel;
using Torvik.Cameras;
using Torvik.Content.Clips;
using Torvik.Content.Halls;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Town;

namespace Torvik.Content.Guidance;

/// <summary>
/// Four villagers in a cage that the office has forgotten to open. Door, run and hen are one scene; places are seen
/// from the cave.
/// </summary>
[Content]
public static class CageScene
{
    /// <summary>
    /// These times are seconds from the start of the timeline. The first villager leaves .4 seconds
    /// after the door gives, while it is still swinging, until 1.85.
    /// </summary>
    private const double DoorGives = 1.3;
    private const double FirstRuns = 1.7;
    private const double BetweenRunners = .42;
    /// <summary>
    /// The cut from the close to the wide shot. The villagers start at 1.7, 2.12, 2.54 and 2.96, so
    /// two are already running and the third is about to.
    /// </summary>
    private const double AllSeen = 2.5;
    private const double SecondsOfThought = .75;
    private const double SecondsToCatch = .4;
    private const float RunSpeed = 7.5f;
    private const float OpenDegrees = 128;

    /// <summary>
    /// Has to stand above Calling, which uses it: static fields are set in the order of the text,
    /// and below it the Carry state would get null.
    /// </summary>
    private static readonly Clip RunWithHen = new("Run with a hen", HumanClips.Run.Length, HoldHen);

    /// <summary>
    /// A villager shouts and waves at players who might have a key, until there is something to run for.
    /// </summary>
    private static readonly AnimatorController Calling = new()
    {
        ["Stand"] = new(HumanClips.Idle) { { When.After(1), "Call", .25f } },
        ["Call"] = new(HumanClips.WaveBoth) { { When.After(3), "Talk", .25f } },
        ["Talk"] = new(HumanClips.Talk) { { When.After(1), "Stand", .25f } },
        ["Run"] = new(HumanClips.Run),
        ["Think"] = new(HumanClips.WaveBoth),
        ["Catch"] = new(HumanClips.CarryIdle),
        ["Carry"] = new(RunWithHen),
    };

    /// <summary>
    /// The villagers' places, seen from the cage, and their shirts. The last one is the one with the hen.
    /// </summary>
    private static readonly (Vector3 Place, uint Shirt)[] Inmates =
    [
        (new(.85f, 0, .95f), 0x4F9BC8),
        (new(-.8f, 0, .8f), 0xD8694F),
        (new(.95f, 0, -.75f), 0x8A6BC0),
        (new(-.85f, 0, -.9f), 0xE0B045),
    ];

    public static VillagersAreFree IsEmpty => Assets.Asset<VillagersAreFree>(static _ => { });

    /// <param name="cage">The cage, which stands where it belongs, its door towards the open ground.</param>
    /// <param name="way">The way from in front of the door to the portal.</param>
    public static GameObject Build(GameObject cage, params Vector3[] way)
    {
        // The cage must have its place and turn before this call. Its local position is combined
        // with points of the way, so cage, way and the returned root need the same parent space.
        var place = cage.Transform.LocalPosition;
        // The last point of the way is the portal. An empty way throws here.
        var portal = way[^1];
        var door = new GameObject("Cage door", at: CaveMachines.CageDoorPlace)
        {
            new MeshRenderer { Model = CaveMachines.CageDoor },
        };
        cage.Add(door);
        var barricade = Barricade();
        cage.Add(barricade.GameObject);
        // The figures are no children of the cage, so their places are brought into the space of
        // the way, where Errand measures its steps.
        var villagers = Inmates
            .Select((inmate, i) => Villager(i, Inside(cage, inmate.Place), cage.Transform.LocalAngles))
            .ToArray();
        var hen = Hen(Inside(cage, new(.1f, 0, -.2f)));
        // There are two hens, the loose one and this one on the villager's chest, and they swap at
        // the catch. This one must hang on the villager whose errand turns back below.
        villagers[^1].Add(CaughtHen().As(out var caught));
        var speaker = Plead(villagers[0]);
        var root = new GameObject("Cage scene")
        {
            new GameObject("Captives") { villagers, hen }.As(out var captives),
            HallReveal
                .Shot(place + new Vector3(-5.4f, 8.5f, -14), place + new Vector3(-.6f, 1.2f, 0))
                .Out(out VirtualCamera close),
            HallReveal
                .Shot((place + portal) / 2 + new Vector3(0, 16, -22), (place + portal) / 2 + new Vector3(0, 2.2f, -.6f))
                .Out(out VirtualCamera wide),
            GameSounds.CageRattles.ToObject(out var rattle, reach: 40),
            GameSounds.RamThud.ToObject(out var bang, reach: 40),
            GameSounds.Portal.ToObject(out var journey, volume: .7f, reach: 40),
            HenSounds.HenFlees.ToObject(out var cackle, reach: 40),
            new GameObject("Dust", at: place + new Vector3(0, .6f, 0)) { Dust().As(out var dust) },
            new GameObject("Flash", at: portal + new Vector3(0, 1.6f, 0)) { Flash().As(out var flash) },
            new TimelinePlayer().As(out var timeline),
            new Cutscene { CutsceneState = ScreenStates.Cutscene, GameplayState = ScreenStates.Gameplay }.As(
                out var escape
            ),
            new TutorialCageScene
            {
                Escape = escape,
                Captives = captives,
                OreWanted = Guide.EnoughForTheFirstTools,
                Barricade = barricade,
                OnEmpty =
                {
                    () => door.Transform.LocalAngles = new(0, OpenDegrees, 0),
                    () => barricade.GameObject.Active = false,
                },
            }.As(out var scene),
        };

        // The speaker is silenced at 0, before the escape begins. Everything at DoorGives shares
        // one moment, so that bang, dust, boards and door come as one blow. The door turns to the
        // same angle that OnEmpty sets at once.
        var signals = new SignalTrack
        {
            { 0, () => speaker.Enabled = false },
            { 0, speaker.Bubble!.Hide },
            { 0, () => rattle.PlaySound() },
            { 0, () => cage.Transform.ShakePosition(.9f, .12f) },
            { .7, () => rattle.PlaySound() },
            { DoorGives, () => bang.PlaySound() },
            { DoorGives, dust.Play },
            { DoorGives, barricade.Break },
            { DoorGives, static () => CameraRig.Main?.Shake(2, .4f) },
            { DoorGives, () => door.Transform.LocalRotateTo(new(0, OpenDegrees, 0), .55f).SetEase(Ease.OutBounce) },
        };
        var errands = villagers.Select((villager, i) => new Errand(villager, FirstRuns + i * BetweenRunners)).ToArray();
        foreach (var errand in errands.SkipLast(1))
            errand.Run("Run", RunSpeed, way);

        var last = errands[^1];
        // Each call goes on from the time and place where the one before ended, so their order
        // matters. The states named here have no transitions in Calling and last until the next is
        // played.
        last.Run("Run", RunSpeed, way.SkipLast(1)).Stand("Think", SecondsOfThought);
        // With a way of A, B and portal, the villager stops at B, runs back over A to the hen,
        // then takes A, B and portal again. SkipLast(2) leaves out B, where he already stands: a
        // step of no length would make Errand divide zero by zero.
        last.Run("Run", RunSpeed * 1.2f, [.. way.SkipLast(2).Reverse(), hen.Transform.LocalPosition]);
        signals.Add(last.Time, () => cackle.PlaySound());
        last.Stand("Catch", SecondsToCatch);
        // Kept now, because the carrying run moves Time on. Both hens' tracks switch at this
        // moment.
        var isCaught = last.Time;
        last.Run("Carry", RunSpeed, way);
        var end = last.Time + .5;
        for (var i = 0; i < errands.Length; i++)
        {
            // A copy for each round. The lambda below runs after the loop, when i is already past
            // the end of the array.
            var villager = villagers[i];
            signals.Add(errands[i].Time, () => journey.PlaySound());
            signals.Add(errands[i].Time, flash.Play);
            signals.Add(errands[i].Time, () => villager.Active = false);
        }
        signals.Add(end, scene.Free);
        timeline.Timeline = new Timeline
        {
            signals,
            new CameraTrack { { 0, AllSeen, close, .8f }, { AllSeen, end, wide, 1 } },
            new ActivationTrack("Hen", hen) { { 0, isCaught } },
            new ActivationTrack("Caught hen", caught) { { isCaught, end } },
        };
        // The errands keep walks and animator states in tracks of their own. Without them the
        // villagers would vanish on time but never move.
        timeline.Timeline.Tracks.AddRange(errands.SelectMany(static errand => errand.Tracks));
        return root;
    }

    /// <summary>The boards with which somebody has nailed up the door as well. The highest board falls first.</summary>
    private static BuildingHealthHandler Barricade()
    {
        (float Height, float Turn)[] boards = [(.5f, -4), (.95f, 5), (1.4f, -7), (1.85f, 3)];
        // The planks reach the handler in the order of the list, from the lowest to the highest.
        GameObject[] planks =
        [
            .. boards.Select(static board => new GameObject(
                "Board",
                at: WorldScale.ToObject(new(0, board.Height, 1.4f)),
                turn: new(0, 0, board.Turn)
            )
            {
                new MeshRenderer { Model = CaveMachines.CageBoard },
            }),
        ];
        var glow = new GameObject("Glow", at: WorldScale.ToObject(new(0, 1.2f, 1.5f)))
        {
            new Halo
            {
                Color = Color.Hex(0xFFC83C),
                Brightness = .34f,
                Radius = 2.8f,
            },
            new Breathing { Share = .3f },
        };
        return new GameObject("Barricade")
        {
            planks,
            glow,
            GameSounds.ShovelClonk.ToObject(out var clonk, reach: 40),
            new BuildingHealthHandler
            {
                Planks = planks,
                Highlight = glow,
                Sound = clonk,
            },
        }.Need<BuildingHealthHandler>();
    }

    /// <summary>
    /// Turns the place with the cage, then adds the cage's position; scale is not applied. For a
    /// cage at (10, 0, 0) turned by 180 degrees about the vertical, (.85, 0, .95) becomes (9.15, 0,
    /// -.95).
    /// </summary>
    private static Vector3 Inside(GameObject cage, Vector3 place) =>
        cage.Transform.LocalPosition + Vector3.Transform(place, cage.Transform.LocalRotation);

    private static GameObject Villager(int number, Vector3 at, Vector3 turn)
    {
        // The same number picks the figure here and the shirt from Inmates, so there must be a
        // townsperson for each inmate.
        var who = Townspeople.Villagers[number];
        return new(who.Model.Name, at, turn)
        {
            new Animator
            {
                Rig = who.Rig,
                Controller = Calling,
                Culling = AnimatorCulling.Pose,
            },
            new SkinnedRenderer { Model = who.Model, Tint = Color.Hex(Inmates[number].Shirt) },
            new ContactShade { Radius = .8f },
        };
    }

    /// <summary>One of the villagers asks for all.</summary>
    private static Townsperson Plead(GameObject villager)
    {
        villager.Add(Townsfolk.Bubble(villager.Transform, out var bubble));
        var mouth = Townsfolk.Mouth();
        villager.Add(mouth);
        // Uses the Animator that the errand also plays states on, so the villager must already
        // have one.
        var speaker = new Townsperson
        {
            Animator = villager.Need<Animator>(),
            Voice = mouth,
            Bubble = bubble,
            Greetings =
            [
                Townsfolk.Line("talk_captive_1", Voices.Villager),
                Townsfolk.Line("talk_captive_2", Voices.Villager),
            ],
            GreetRadius = 10,
            SecondsBetweenGreetings = 14,
        };
        villager.Add(speaker);
        return speaker;
    }

    private static GameObject Hen(Vector3 at) =>
        new("Hen", at)
        {
            new Animator { Rig = Hens.Hen.Rig },
            new SkinnedRenderer { Model = Hens.Hen.Model },
        };

    /// <summary>
    /// Inactive until the timeline shows it at the catch. The outer object follows the chest, and
    /// the hen sits at its origin.
    /// </summary>
    private static GameObject CaughtHen() =>
        new("Caught hen", active: false)
        {
            new OnBone { Joint = J.Chest, Place = new(0, -.28f, .8f) },
            Hen(default),
        };

    private static void HoldHen(Pose pose, float phase)
    {
        // The run is sampled first and the arms are set over it. The other way round, the run's
        // own arm swing would replace the hold.
        HumanClips.Run.Sample(phase, pose);
        pose[J.ArmR] = new(-70, 0, 14);
        pose[J.ArmL] = new(-70, 0, -14);
        pose[J.ForeR] = pose[J.ForeL] = new(-48, 0, 0);
    }

    /// <summary>
    /// Does not play by itself: the signal at DoorGives starts it.
    /// </summary>
    private static ParticleSystem Dust() =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 30)],
            Duration = .3f,
            Lifetime = (.5f, 1.1f),
            Speed = (2, 6),
            Size = (.4f, 1),
            Drag = 2,
            Color = Color.Hex(0xD8C4A0).WithAlpha(.6f),
            Shape = new Ball { Radius = 1.8f },
        };

    /// <summary>The flash that people leave behind when they step into a portal.</summary>
    private static ParticleSystem Flash() =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 40)],
            Duration = .3f,
            Lifetime = (.3f, .8f),
            Speed = (2, 6),
            Gravity = -6,
            Size = (.06f, .14f),
            Color = Color.Hex(0x8FE8FF),
            Look = new Puff { Added = 1 },
            Shape = new Ring(1.1f),
        };
}
