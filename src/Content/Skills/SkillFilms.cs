/*
 * Builds a small stage away from the town and one short film for each skill. Stage gives
 * SkillStage a camera and a table from skill id to film method. Each film makes a FilmSet, puts
 * actors and things in it, and writes a timetable: At does something at one moment, and Lead moves
 * an object between two moments through a function of the part that has passed, from 0 to 1. Build
 * then closes the film with its length. The films only imitate the skills; timings and paths are
 * written here and do not come from the abilities.
 */
using Torvik.Content.Combat;
using Torvik.Content.Models;
using Torvik.Content.Town;
using Torvik.Skills;
using static Kits.Shape;

namespace Torvik.Content.Skills;

/// <summary>Films that show each skill, with its own things, to players who think of learning it.</summary>
[Content]
public static class SkillFilms
{
    /// <summary>
    /// Far below and behind the origin, because the stage shares the main scene with the town and
    /// must not stand in it.
    /// </summary>
    private static readonly Vector3 Place = new(0, -300, -800);

    /// <summary>
    /// Where the clerks stand in the kettle and hornet films. The index also sets the timing there,
    /// so the order here is the order in which they are hit.
    /// </summary>
    private static readonly (float X, float Z)[] Guests = [(.6f, 1.2f), (2.2f, -.6f), (3.8f, 1)];

    /// <summary>
    /// A changed copy; SceneLook.Town stays as it is. The fog has the same colour as the camera's
    /// background and is full at 40, before the far plane at 45, so nothing is seen to be cut off.
    /// Change both colours together.
    /// </summary>
    private static readonly SceneLook Look = SceneLook.Town with
    {
        Fog = new(.10f, .09f, .24f),
        FogStart = 22,
        FogEnd = 40,
        Vignette = .5f,
    };

    public static Model Boards { get; } = Modeller.Make(BuildBoards, name: "Film stage");

    /// <summary>
    /// The keys must equal the ids given to Teach in Lessons, and a new skill needs its own entry.
    /// The values are methods, so a film is not built along with the stage. The eye starts inactive
    /// and is handed to SkillStage.
    /// </summary>
    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Stage() =>
        new("Skill stage", at: Place)
        {
            new MeshRenderer { Model = Boards },
            new GameObject("Eye", at: new(0, 8.4f, -14.2f), turn: new(25.5f, 0, 0), active: false)
            {
                new Camera
                {
                    // From height 8.4 and 14.2 back, the far edge of the boards at 4.5 is about
                    // 20.5 away. That is nearer than the fog's start at 22, so the whole stage
                    // stays clear.
                    Fov = 24,
                    Far = 45,
                    Look = Look,
                    Background = new Color(.10f, .09f, .24f),
                }.As(out var eye),
            },
            new SkillStage
            {
                Camera = eye,
                Films = new Dictionary<string, Template>
                {
                    ["kettle_rain"] = KettleRain,
                    ["hornet_lamps"] = HornetLamps,
                    ["broom_storm"] = BroomStorm,
                    ["party_popper"] = PartyPopper,
                    ["echo_stomp"] = EchoStomp,
                    ["drill_dash"] = DrillDash,
                },
            },
        };

    private static GameObject KettleRain()
    {
        var film = new FilmSet();
        film.At(.3f, FilmSet.Act(film.Digger, "Cheer"));
        for (var i = 0; i < Guests.Length; i++)
        {
            // These locals belong to one round of the loop, so each function below keeps its own
            // guest. If they used i instead, all would see its final value, 3, when the film runs.
            var (x, z) = Guests[i];
            var clerk = film.Clerk(x, z);
            var kettle = film.Thing(new MeshRenderer { Model = Kettles.Kettle });
            // The kettles land at 1.1, 1.4 and 1.7, which leaves almost 2 for the last faint
            // before the film ends at 3.6.
            var lands = 1.1f + i * .3f;
            // Falls faster and faster, as the part is squared: height 7 at the start, 5.7 halfway
            // and 1.8 at the end, about a clerk's head.
            film.Lead(kettle, lands - .35f, lands, part => new(x, 7 - 5.2f * part * part, z));
            film.At(lands, () => kettle.Active = false);
            film.At(lands, film.Burst(Bursts.Steam(1.4f), () => new(x, 1.6f, z)));
            film.At(lands, FilmSet.Act(clerk, "Faint"));
        }
        return film.Build(3.6f);
    }

    private static GameObject HornetLamps()
    {
        var film = new FilmSet();
        film.At(.3f, FilmSet.Act(film.Digger, "Cheer"));
        for (var i = 0; i < Guests.Length; i++)
        {
            var (x, z) = Guests[i];
            // Spreads the lamps evenly over the circle in radians: 0, a third and two thirds of a
            // turn.
            var turn = i * MathF.Tau / Guests.Length;
            var clerk = film.Clerk(x, z);
            var lamp = film.Thing(
                new MeshRenderer { Model = Hornets.Lamp },
                new Halo { Radius = .9f, Color = Color.Hex(0xFFD45A) }
            );
            var leaves = 1.5f + i * .25f;
            // The angle ends at turn + leaves * 6, and the flight below starts from just that
            // angle. Change one without the other and the lamp jumps at the moment it leaves.
            film.Lead(lamp, .4f, leaves, part => Circle(turn + part * leaves * 6));
            film.Lead(
                lamp,
                leaves,
                leaves + .4f,
                part => Vector3.Lerp(Circle(turn + leaves * 6), new(x, 1.8f, z), part)
            );
            film.At(leaves + .4f, () => lamp.Active = false);
            film.At(
                leaves + .4f,
                film.Burst(Bursts.Splash(Color.Hex(0xFFD45A), Color.White, 20, 8, new Spark()), () => new(x, 1.8f, z))
            );
            film.At(leaves + .4f, FilmSet.Act(clerk, "Faint"));
        }
        return film.Build(4);

        // The centre is fixed at x -3.6 and not read from film.Digger, so the lamps do not follow
        // if the digger is placed elsewhere.
        static Vector3 Circle(float angle) => new(-3.6f + 1.7f * MathF.Cos(angle), 2.6f, 1.7f * MathF.Sin(angle));
    }

    private static GameObject BroomStorm()
    {
        const float Begins = .5f;
        const float Ends = 2.3f;

        var film = new FilmSet();
        var middle = film.Digger.Transform.LocalPosition;
        for (var i = 0; i < 3; i++)
        {
            // Degrees here, unlike the hornets' radians: the brooms stand at 0, 120 and 240.
            var turn = i * 120f;
            var broom = film.Thing(new MeshRenderer { Model = Brooms.Broom });
            film.Lead(
                broom,
                Begins,
                Ends,
                part =>
                {
                    // 1500 degrees are a little over four turns in 1.8 seconds. The function also
                    // turns the broom by the same angle as its place on the circle, so it keeps
                    // pointing outwards.
                    var angle = turn + part * 1500;
                    broom.Transform.LocalAngles = new(0, angle, 0);
                    return middle + Vector3.Transform(new(0, .1f, 1.7f), Angles.About(Vector3.UnitY, angle));
                }
            );
            film.At(Ends, () => broom.Active = false);
        }
        foreach (var (x, z) in ((float, float)[])[(-1.6f, .9f), (-2, -1.6f), (-1, -.3f)])
        {
            var clerk = film.Clerk(x, z);
            var (near, way) = (new Vector3(x, 0, z), new Vector3(x + 3.6f, 0, z));
            // Writes the starting place at the beginning, so the shove at 1 does not rest on where
            // the clerk stood before.
            film.Lead(clerk, 0, .1f, _ => near);
            // way is the direction from x -3.6 to the clerk, so each is pushed outwards, 3.4 far,
            // quickly at first: three quarters of the way at half time. The clerk at (-2, -1.6)
            // has the way (1.6, -1.6) and ends near (.4, -4). A clerk exactly at x -3.6, z 0 would
            // have no direction to normalise.
            film.Lead(clerk, 1, 1.5f, part => near + Vector3.Normalize(way) * 3.4f * (2 * part - part * part));
            film.At(1, FilmSet.Act(clerk, "Hurt"));
        }
        film.At(Begins, film.Burst(Bursts.Dust(3, 18), () => middle));
        film.At(1.4f, film.Burst(Bursts.Dust(3, 18), () => middle));
        return film.Build(3.4f);
    }

    private static GameObject PartyPopper()
    {
        const float Bang = 2;

        var film = new FilmSet();
        var goal = new Vector3(2.2f, 0, .2f);
        var barrel = film.Thing(new MeshRenderer { Model = Poppers.Barrel });
        film.At(.3f, FilmSet.Act(film.Digger, "Cheer"));
        // A straight line with an arc on top. The arc is 0 at both ends and 2 in the middle, so
        // the barrel flies from height 2 through 3 down to the floor, then lies there from 1.2
        // until the bang.
        film.Lead(
            barrel,
            .6f,
            1.2f,
            part => Vector3.Lerp(new(-3, 2, 0), goal, part) + new Vector3(0, 8 * part * (1 - part), 0)
        );
        film.At(Bang, () => barrel.Active = false);
        foreach (var rock in Rocks(film))
            film.At(Bang, () => rock.Active = false);
        // The same two colour pairs as Poppers.Paper, written out again; a new colour there has to
        // be copied here.
        foreach (var (color, other) in ((uint, uint)[])[(0xFF4F7B, 0xFFD23A), (0x2FE3C0, 0xA45CFF)])
            film.At(
                Bang,
                film.Burst(Bursts.Splash(Color.Hex(color), Color.Hex(other), 40, 12, new Shard()), () => goal)
            );
        film.At(Bang, film.Burst(Bursts.Dust(4, 26), () => goal));
        return film.Build(3.8f);
    }

    private static GameObject EchoStomp()
    {
        const float Lands = 1;

        var film = new FilmSet();
        var middle = film.Digger.Transform.LocalPosition;
        var boot = film.Thing(new MeshRenderer { Model = Stomps.Boot });
        var ring = new Decal
        {
            Color = Color.Hex(0x7CE8FF).WithAlpha(.8f),
            Hole = .9f,
            Added = .6f,
        };
        var wave = film.Thing(ring);
        film.At(.5f, FilmSet.Act(film.Digger, "Stamp"));
        // The height reaches 2.1 after about a third of the .6 that the move lasts, at .99, so the
        // boot touches down at Lands. Max then holds it there while the rest of the time passes.
        film.Lead(boot, Lands - .2f, Lands + .4f, part => middle + new Vector3(0, MathF.Max(2.1f, 5 - part * 9), 0));
        film.At(Lands + .45f, () => boot.Active = false);
        // The function returns the place, which never changes, and sets the ring's size on the
        // side. It grows by 9 in .9, which is 10 a second, the number the rocks below are timed
        // by.
        film.Lead(
            wave,
            Lands,
            Lands + .9f,
            part =>
            {
                ring.Size = new(9 * part);
                return middle;
            }
        );
        film.At(Lands + .95f, () => wave.Active = false);
        film.At(Lands, film.Burst(Bursts.Dust(5, 30), () => middle));
        foreach (var rock in Rocks(film))
        {
            var place = rock.Transform.LocalPosition;
            // Rocks break in the order of their distance, as the wave passes: one that lies 5 away
            // breaks half a second after the landing. Keep the 10 in step with the ring.
            var breaks = Lands + Vectors.FlatDistance(place, middle) / 10;
            film.At(breaks, () => rock.Active = false);
            film.At(breaks, film.Burst(Splinters(), () => place));
        }
        return film.Build(3.4f);
    }

    private static GameObject DrillDash()
    {
        const float Begins = .7f;
        const float Ends = 1.5f;

        var film = new FilmSet();
        var start = film.Digger.Transform.LocalPosition;
        var end = start with { X = 4.6f };
        var bit = film.Thing(new MeshRenderer { Model = Drills.Bit });
        bit.Transform.LocalAngles = new(0, 90, 0);
        film.At(0, FilmSet.Act(film.Digger, "Stand"));
        // Holds the digger at the start until the dash, so that the dash begins from a known
        // place.
        film.Lead(film.Digger, 0, .1f, _ => start);
        film.Lead(film.Digger, Begins, Ends, part => Vector3.Lerp(start, end, part));
        film.Lead(bit, Begins, Ends, part => Vector3.Lerp(start, end, part) + new Vector3(1.1f, 1.5f, 0));
        film.At(Begins, FilmSet.Act(film.Digger, "Run"));
        film.At(Ends, FilmSet.Act(film.Digger, "Cheer"));
        film.At(Ends, () => bit.Active = false);
        foreach (var x in (float[])[-.8f, 1, 2.8f])
        {
            var rock = film.Rock(x, 0);
            // Turns a place into a time: the moment when the digger is 1.8 short of the rock, with
            // the drill ahead of him. If start.X were -3.6, the rock at 1 would give 2.8 / 8.2 of
            // .8 seconds, so it breaks at about .97. A rock less than 1.8 from the start would
            // break before the dash begins.
            var breaks = Begins + (x - 1.8f - start.X) / (end.X - start.X) * (Ends - Begins);
            film.At(breaks, () => rock.Active = false);
            film.At(breaks, film.Burst(Splinters(), () => new(x, .6f, 0)));
        }
        return film.Build(3);
    }

    /// <summary>
    /// Each call makes five new rocks in the given film, so call it once a film and keep the
    /// result.
    /// </summary>
    private static GameObject[] Rocks(FilmSet film) =>
        [film.Rock(.4f, 1.3f), film.Rock(1.2f, -1.2f), film.Rock(3.2f, -1), film.Rock(3.8f, 1.3f), film.Rock(2, 2)];

    private static ParticleSystem Splinters() => Bursts.Splash(Paints.RockHigh, Paints.FreshBreak, 18, 8, new Shard());

    /// <summary>
    /// The outline ends at height 0 in the middle, so the floor lies at y 0, where the films place
    /// their feet and goals.
    /// </summary>
    private static Geometry BuildBoards() =>
        Lathe(28, Color.Hex(0x6A5A8C), (0, -.6f), (4.2f, -.6f), (4.5f, -.1f), (4.4f, 0), (0, 0)).Jitter(.02f);
}
