using Torvik.Content.Economy;
using Torvik.Content.Floors;
using Torvik.Content.Guidance;
using Torvik.Content.Hero;
using Torvik.Content.Machines;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Town;
using Torvik.Drills;
using Torvik.Economy;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Lighting;
using Torvik.Machines;
using Torvik.Places;
using Torvik.StandingStill;
using Velmora.Levels;
using Velmora.Levels.LevelChunks;

namespace Torvik.Content.Drills;

/// <summary>
/// Builds a level of Ambrose's course: a row of halls, each behind a chasm. Slingshots send players across. Where there
/// are no clerks, things come out of the floor and the walls.
/// </summary>
internal sealed class DrillCourse
{
    /// <summary>World units from one chunk to the next.</summary>
    private const float Length = 46;
    private const float HallMiddle = 25;
    private const float HallDepth = 26;
    private const float HallWidth = 17;
    private const float Finish = 40;

    /// <summary>
    /// Nobody walks between these: the ground sinks a little in front of the chasm, and players who run on stop in the
    /// slingshot's ring.
    /// </summary>
    private const float Brink = 1.9f;
    private const float FarBrink = 13.2f;

    /// <summary>World units from the middle of a pad to its slingshot.</summary>
    private const float Sling = 1.6f;

    /// <summary>The course lies so far away that it isn't seen from the town, nor the town from here.</summary>
    private static readonly Vector3 Place = new(-600, 0, 0);

    private readonly CaveBuilder _cave;
    private readonly List<LevelChunk> _chunks = [];
    private readonly GameObject _clerks = new("Clerks");

    private DrillCourse(CaveBuilder cave) => _cave = cave;

    private static UpgradeNodesGroup Strength =>
        Assets.Asset<UpgradeNodesGroup>(static group => group.UpgradeNodes = [Upgrades.Weapon]);

    public static FloorPlan Plan(int chunks)
    {
        var plan = new FloorPlan().Way(9, new(0, -5), new(0, chunks * Length));
        for (var i = 0; i < chunks; i++)
            plan.Room(0, i * Length, 6)
                .Hall(0, i * Length + HallMiddle, HallWidth, HallDepth)
                .Chasm(6, new(-12, i * Length + 8.2f), new(12, i * Length + 8.2f));
        return plan.Room(0, chunks * Length, 8);
    }

    /// <returns>The roots of its scene.</returns>
    public static IEnumerable<GameObject> Build(
        LevelConfig level,
        FloorPlan plan,
        CaveGround ground,
        CaveStone stone,
        RenderSettingsData look
    )
    {
        var cave = new CaveBuilder(level.SavePrefix, plan, ground, stone, seed: 7);
        var course = new DrillCourse(cave);
        for (var i = 0; i < level.LevelChunksSettings.Count; i++)
            course.AddChunk(i * Length, level.LevelChunksSettings[i].Crowd);
        course.AddEnd(level.LevelChunksSettings.Count * Length);
        cave.ScatterStones();
        cave.Root.Transform.LocalPosition = Place;
        cave.Root.Add(new LevelChunksManager { Chunks = course._chunks, LevelConfig = level });
        cave.Root.Add(Machine());
        cave.Root.Add(Air(plan, look));
        return [cave.Root, course._clerks, DrillRivals.Norbert()];
    }

    private void AddChunk(float z, int clerks)
    {
        var chunk = new LevelChunk { ChunkFinish = new ChunkFinish() };
        var goal = new GameObject("Finish", at: new(0, 0, Finish - Sling), layer: WorldLayers.Detectors, active: false)
        {
            new SphereCollider { Radius = 2.6f, IsTrigger = true },
            chunk.ChunkFinish,
            new ObjectiveBeamController { BeamColor = Paints.Flame },
        };
        _cave.Root.Add(new GameObject("Chunk", at: new(0, 0, z + Sling)) { goal, chunk });
        Bar(z + Brink, z + FarBrink);
        _chunks.Add(chunk);
        _cave.Keep(0, z, 5);
        _cave.Keep(0, z + Finish, 3);
        _cave.Keep(0, z + DrillRival.Landing.Z + Sling, 3);
        foreach (var side in (float[])[-1, 1])
        {
            Fire(side * 4.6f, z - 2);
            Fire(side * 7, z + HallMiddle - 10);
            Fire(side * 7, z + HallMiddle + 10);
        }
        if (clerks > 0)
            AddClerks(chunk, z + HallMiddle, clerks);
        else
            AddTraps(z + HallMiddle);
    }

    /// <summary>The clerks are at home where they stand, and the course's own place doesn't change that.</summary>
    private void AddClerks(LevelChunk chunk, float z, int count)
    {
        var crowd = new GameObject("Crowd");
        for (var i = 0; i < count; i++)
        {
            var (sine, cosine) = MathF.SinCos((i + .5f) * MathF.Tau / count);
            crowd.Add(PracticeTarget.Build(Place + new Vector3(sine * 5, 0, z + cosine * 7), health: 100, damage: 1));
        }
        _clerks.Add(
            new GameObject("Clerks")
            {
                crowd,
                new DrillClerks
                {
                    Chunk = chunk,
                    Crowd = crowd,
                    Strength = Strength,
                },
            }
        );
    }

    private void AddTraps(float z)
    {
        const float Radius = 1.9f;

        var delay = 0f;
        for (var row = -2; row <= 2; row++)
        for (var column = -1; column <= 1; column++)
            if ((row + column) % 2 == 0 && (column == 0 || column == row))
                _cave.Stand(
                    Traps.Spikes(RepossessionYard.Silver, RepossessionYard.SilverHeight, Radius, delay += .35f),
                    column * 4.6f,
                    z + row * 4.2f
                );
        foreach (var side in (float[])[-1, 1])
        {
            _cave.Stand(TurningCandles.Build(), side * 4.4f, z - side * 4.2f);
            _cave.Keep(side * 4.4f, z - side * 4.2f, TurningCandles.Radius);
            _cave.Stand(OldCrownMachines.FireballLion(), side * 7.4f, z + side * 4.2f, room: 1, facing: side * -90);
            _cave.Keep(side * 7.4f, z + side * 4.2f, 1.6f);
        }
    }

    /// <summary>An unseen wall.</summary>
    private void Bar(float from, float to) =>
        _cave.Root.Add(
            new GameObject("Bar", at: new(0, 0, (from + to) / 2), layer: WorldLayers.Walls)
            {
                new BoxCollider { Size = new(HallWidth * 2, 12, to - from) },
            }
        );

    private void AddEnd(float z)
    {
        const float Home = 5;

        // A player who has run past the last clerks would take the portal for the finish, and go home with nothing.
        var portal = _cave.Home(0, z + Home);
        portal.Active = false;
        _cave.Root.Add(Celebrations.Confetti(new(0, 3, z - 5), out var confetti));
        var last = _chunks[^1];
        last.ChunkFinish.Finished += () =>
        {
            last.DisableChunk();
            portal.Active = true;
            confetti.Play();
        };
        // Players who run on stop in the portal.
        Bar(z + Home + 1.5f, z + Home + 4);
        _cave.Heap(-5, z + 2, .65f, MineProps.Barrel, MineProps.Crate, MineProps.Barrel);
        _cave.Heap(5, z + 2, .65f, MineProps.Crate, MineProps.Barrel);
        Fire(-3.4f, z - 3);
        Fire(3.4f, z - 3);
    }

    private void Fire(float x, float z)
    {
        _cave.Put(MineProps.Brazier, x, z, room: .7f);
        _cave.Put(MineProps.Flames, x, z);
        _cave.Light(x, 2.4f, z, Paints.Flame, 8, 15, flicker: .2f);
    }

    /// <summary>The slingshot. It stands wherever somebody is to be sent off.</summary>
    private static GameObject Machine()
    {
        var landing = new GameObject("Landing", at: DrillRival.Landing);
        var machine = Slingshots.Machine(landing);
        machine.Add(landing);
        machine.Add(
            new SlingshotReferencer
            {
                PlanePosition = new(0, 1, -5.6f),
                RightArm = AddArm(Slingshots.Column),
                LeftArm = AddArm(-Slingshots.Column),
            }
        );
        machine.Need<Slingshot>().OnReleased.Add(static () => FireDrill.Instance?.StartClock());
        // A player who runs up to the chasm has the ring behind him: a sign shows it.
        machine
            .GetInChildren<UiTrigger>()!
            .GameObject.WithSign("down", height: 1.6f, IsUnknown)
            .Add(new Goal { Order = GuideOrder.Won, IsDue = () => IsBefore(machine) });
        return machine;

        CapsuleCollider AddArm(float x)
        {
            var arm = new CapsuleCollider { Radius = Slingshots.ColumnRadius, Height = 4 };
            machine.Add(new GameObject("Arm", at: new(x, 0, 0)) { arm });
            return arm;
        }

        static bool IsUnknown() =>
            FireDrill.Instance is { Elapsed: 0 } && PlayerFacade.Instance is { Control.IsLocked: false };

        static bool IsBefore(GameObject machine) =>
            PlayerFacade.Instance is { } player && player.Transform.Position.Z < machine.Transform.Position.Z + Brink;
    }

    private static GameObject Air(FloorPlan plan, RenderSettingsData look)
    {
        const float Margin = 40;

        var middle = (plan.Min + plan.Max) / 2;
        var size = plan.Max - plan.Min;
        return new GameObject("Air", at: new(middle.X, 0, middle.Y))
        {
            new BoxCollider { Size = new(size.X + Margin, Margin, size.Y + Margin), IsTrigger = true },
            new GraphicsChangeVolume
            {
                GraphicsSet = Assets.Create<GraphicsSetSo>(
                    "Fire drill",
                    set =>
                        set.Set = new()
                        {
                            PlayerLightSettings = HelmetLamp.On,
                            Vignette = true,
                            RenderSettingsData = look,
                        }
                ),
            },
        };
    }
}
