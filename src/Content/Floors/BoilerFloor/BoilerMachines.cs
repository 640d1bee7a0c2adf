/*
 * Builds the animated machines that BoilerFloorPlace stands in the cave. Each public method
 * returns a new tree of objects, and the clips move its children by name, so the names in a tree
 * and in its clip have to agree. Clips and controllers are static and shared by the machines of a
 * kind; only the coal on a belt gets a clip of its own. Furnaces, belts and bellows loop by
 * themselves, while number machines and vents rest until Work is fired, by a player detector or by
 * a floor trap.
 */
using Oskel;
using Torvik.Content.Sounds;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Machines;
using Torvik.Mining;

namespace Torvik.Content.Floors;

/// <summary>The machines of the sixth floor.</summary>
[Content]
public static class BoilerMachines
{
    /// <summary>Makes a machine work once: a number machine, a vent.</summary>
    public static readonly AnimTrigger Work = new("Work");

    /// <summary>Seconds from <see cref="Work"/> until the number machine shows its ticket.</summary>
    public const float TicketComes = .95f;

    /// <summary>Seconds for which the leaves of a vent tremble before it blows.</summary>
    private const float VentWarns = .8f;

    /// <summary>
    /// Seconds from the strike until the leaves begin to close. It also sets how long the burst of
    /// steam lasts, so that both end together.
    /// </summary>
    private const float VentBlows = .9f;

    /// <summary>
    /// Seconds of one whole breath: the glow swells for 1.7 and sinks for the remaining 1.9. It
    /// must stay above 2.96, where the last key of the blink lies.
    /// </summary>
    private const float Breath = 3.6f;

    /// <summary>Seconds in which a belt moves by one slat.</summary>
    private const float SlatTime = .5f;
    /// <summary>
    /// Turns metres into world units. Not every length here goes through it: the reach of the
    /// number machine and the radius of a vent's trap are given in world units directly.
    /// </summary>
    private const float Metre = WorldScale.UnitsPerMetre;

    private static readonly Color Fire = Color.Hex(0xFF7A2E);
    /// <summary>
    /// Lets a clip drive the brightness of a halo as it drives a position or a turn, by way of this
    /// getter and setter.
    /// </summary>
    private static readonly Channel GlowOfHalo = Channel.Of<Halo>(
        halo => halo.Brightness,
        (halo, to) => halo.Brightness = to
    );
    /// <summary>
    /// Kept apart from the halo's channel because the scales differ: in one breath the light goes
    /// from 2.2 to 6, the halo only from .2 to .46.
    /// </summary>
    private static readonly Channel GlowOfLight = Channel.Of<PointLight>(
        light => light.Intensity,
        (light, to) => light.Intensity = to
    );

    /// <summary>
    /// Fire, halo and light peak together at 1.7 s, when the jaw is lowest, and end on their first
    /// values, so the loop shows no jump. The lids stay still except for one blink: they drop by .3
    /// m at 2.82 s and are back at 2.96 s.
    /// </summary>
    private static readonly Clip Breathing = new Clip("Breathing", Breath, loop: true)
        .Move(Channel.Size, "Fire", (0, .9f, .72f, 1), (1.7f, 1, 1, 1), (Breath, .9f, .72f, 1))
        .Move(GlowOfHalo, "Glow", (0, .2f), (1.7f, .46f), (Breath, .2f))
        .Move(GlowOfLight, "Glow", (0, 2.2f), (1.7f, 6), (Breath, 2.2f))
        .Move(
            Channel.Position,
            "Jaw",
            At(Furnaces.JawPlace, 0, .04f),
            At(Furnaces.JawPlace, 1.7f, -.05f),
            At(Furnaces.JawPlace, Breath, .04f)
        )
        .Move(
            Channel.Position,
            "Lids",
            At(Furnaces.LidsPlace, 0, 0),
            At(Furnaces.LidsPlace, 2.7f, 0),
            At(Furnaces.LidsPlace, 2.82f, -.3f),
            At(Furnaces.LidsPlace, 2.96f, 0)
        );

    /// <summary>
    /// Moves nothing. It gives number machines and vents a state in which to wait for Work.
    /// </summary>
    private static readonly Clip Resting = new("Resting", 1);

    /// <summary>
    /// The lever is down at .3 s, the bell swings from .4 to .72 s, and the ticket slides out from
    /// .6 s until TicketComes. The clip then runs on to 2.2 s, which leaves the ticket in view for
    /// 1.25 s before the state goes back to Resting.
    /// </summary>
    private static readonly Clip Printing = new Clip("Printing", 2.2f)
        .Move(Channel.Turn, "Lever", E.In, (0, 0, 0, 0), (.3f, 62, 0, 0), (.55f, 62, 0, 0), (1.2f, 0, 0, 0))
        .Move(
            Channel.Turn,
            "Bell",
            (.4f, 0, 0, 0),
            (.46f, 0, 0, 12),
            (.54f, 0, 0, -10),
            (.62f, 0, 0, 7),
            (.72f, 0, 0, 0)
        )
        .Move(
            Channel.Position,
            "Ticket",
            At(QueueMachines.TicketPlace, 0, 0),
            At(QueueMachines.TicketPlace, .6f, 0),
            At(QueueMachines.TicketPlace, TicketComes, 0, .34f)
        );

    /// <summary>
    /// Moves the slats by exactly one slat and starts again. As each slat then lies where its
    /// neighbour lay, the belt seems to run on without end; any other distance would show as a
    /// jerk.
    /// </summary>
    private static readonly Clip Running = new Clip("Running", SlatTime, loop: true).Move(
        Channel.Position,
        "Slats",
        E.Lin,
        (0, 0, 0, 0),
        (SlatTime, 0, 0, QueueMachines.SlatStep)
    );

    /// <summary>
    /// Top and folds share their key times, so the cloth stretches just as the lid rises: up in 1.7
    /// s, down in 1.1 s. Both end as they began, for the loop.
    /// </summary>
    private static readonly Clip Pumping = new Clip("Pumping", 2.8f, loop: true)
        .Move(Channel.Turn, "Top", (0, 0, 0, 4), (1.7f, 0, 0, 19), (2.8f, 0, 0, 4))
        .Move(Channel.Size, "Folds", (0, 1, .2f, 1), (1.7f, 1, .98f, 1), (2.8f, 1, .2f, 1));

    /// <summary>
    /// Static fields are set in the order in which they are written, so the controllers have to
    /// stay below the clips and the trigger they use; above them they would be given null.
    /// </summary>
    private static readonly AnimatorController FurnaceStates = new() { ["Breathing"] = new(Breathing) };
    private static readonly AnimatorController BeltStates = new() { ["Running"] = new(Running) };
    private static readonly AnimatorController BellowsStates = new() { ["Pumping"] = new(Pumping) };

    /// <summary>
    /// Work leads to Printing from any state, and the end of the clip leads back to Resting, so
    /// nobody has to reset the machine.
    /// </summary>
    private static readonly AnimatorController NumberStates = new()
    {
        ["Resting"] = new(Resting),
        ["Printing"] = new(Printing) { { When.End, "Resting" } },
        Any = { { Work, "Printing" } },
    };

    /// <summary>
    /// Built like NumberStates. Blowing() runs once, when the class is initialised, and all vents
    /// share its clip.
    /// </summary>
    private static readonly AnimatorController VentStates = new()
    {
        ["Resting"] = new(Resting),
        ["Blowing"] = new(Blowing()) { { When.End, "Resting" } },
        Any = { { Work, "Blowing" } },
    };

    /// <summary>A living furnace: the floor's light pulses with its breath.</summary>
    public static GameObject Furnace() =>
        new("Furnace")
        {
            new MeshRenderer { Model = Furnaces.Body },
            new Animator { Controller = FurnaceStates, Culling = AnimatorCulling.Completely },
            Piece("Fire", Furnaces.Fire, Furnaces.FirePlace),
            Piece("Jaw", Furnaces.Jaw, Furnaces.JawPlace),
            Piece("Lids", Furnaces.Lids, Furnaces.LidsPlace),
            new GameObject("Glow", at: new(0, 1.4f, 3.2f))
            {
                new Halo { Color = Fire, Radius = 3.2f },
                new PointLight { Color = Fire, Range = 11 },
            },
        };

    /// <summary>A machine that gives a number to players who come near.</summary>
    public static GameObject NumberMachine()
    {
        // World units around the machine within which a player sets it off.
        const float Reach = 4;

        // Made before the tree, since the detector further down needs this same animator to fire
        // Work on.
        var animator = new Animator { Controller = NumberStates };
        return new("Number machine")
        {
            new MeshRenderer { Model = QueueMachines.NumberMachine },
            animator,
            Piece("Lever", QueueMachines.Lever, QueueMachines.LeverPlace),
            Piece("Bell", QueueMachines.Bell, QueueMachines.BellPlace),
            Piece("Ticket", QueueMachines.Ticket, QueueMachines.TicketPlace),
            GameSounds.Notice.ToObject(out var bell, reach: 24),
            new GameObject("Reach")
            {
                new SphereCollider { Radius = Reach, IsTrigger = true },
                new PlayerDetector { Detected = { () => animator.Fire(Work), bell.PlaySound } },
            },
        };
    }

    public static GameObject NumberBoard() => NumberBoard("4,000,000,012");

    /// <param name="number">Figures and commas; there is room for thirteen.</param>
    public static GameObject NumberBoard(string number)
    {
        const float Figure = .36f;
        const float Comma = .17f;

        var board = new GameObject("Number board") { new MeshRenderer { Model = QueueMachines.NumberBoard } };
        // Starts at the left edge of the centred number. "4,000,000,012" has ten figures and three
        // commas: 10 * .36 + 3 * .17 = 4.11, so x begins at -2.055.
        var x = -number.Sum(sign => sign == ',' ? Comma : Figure) / 2;
        foreach (var sign in number)
        {
            // Signs are placed by their middle, so x moves on by half a width before the sign and
            // by the rest after it.
            var half = (sign == ',' ? Comma : Figure) / 2;
            var place = QueueMachines.FigurePlace(x + half) - (sign == ',' ? new Vector3(0, .36f, 0) : default);
            // Index 10 holds the comma, 0 to 9 the figures. Another sign would miss them: a space,
            // for instance, gives -16.
            board.Add(Piece("Figure", QueueMachines.Figures[sign == ',' ? 10 : sign - '0'], place));
            x += half * 2;
        }
        return board;
    }

    /// <summary>A belt that runs towards +z and takes along coal and people.</summary>
    /// <param name="pieces">The number of pieces. Each is <see cref="QueueMachines.ConveyorLength"/> long.</param>
    /// <param name="ore">The ore that it can bring instead of coal.</param>
    public static GameObject Conveyor(int pieces, RockSettings? ore = null)
    {
        // The slats hang under an object of their own, so that Running moves them with a single
        // track while the frames of the belt stand still.
        var slats = new GameObject("Slats");
        var belt = new GameObject("Conveyor")
        {
            slats,
            new Animator { Controller = BeltStates, Culling = AnimatorCulling.Completely },
            new ConveyorBelt { Width = 2.9f, Length = pieces * QueueMachines.ConveyorLength },
        };
        for (var i = 0; i < pieces; i++)
        {
            // Centres the row on the belt: four pieces lie at -1.5, -.5, .5 and 1.5 lengths. The
            // 2f matters, because whole-number division would shift an even count by half a piece.
            var place = new Vector3(0, 0, (i - (pieces - 1) / 2f) * QueueMachines.ConveyorLength);
            belt.Add(Piece("Piece", QueueMachines.Conveyor, place));
            slats.Add(Piece("Piece", QueueMachines.Slats, place));
            // One load for each piece, evenly spread: with four pieces they start at .125, .375,
            // .625 and .875 of the belt. The half keeps the start off both ends, where two keys of
            // the load's clip would fall on the same time or beyond its end.
            var load = Load(pieces * QueueMachines.ConveyorLength, (i + .5f) / pieces);
            // Only belts with an ore get a BeltOre. TurnBelts in BoilerFloorPlace turns every belt
            // but calls Bring on these alone, so the belts at the folds go on carrying coal.
            if (ore is not null)
                load.Add(new BeltOre { Ore = ore, Load = load.Need<MeshRenderer>() });
            belt.Add(load);
        }
        return belt;
    }

    public static GameObject Conveyor() => Conveyor(pieces: 3);

    public static GameObject SteamVent() => SteamVent(delay: 0);

    /// <summary>A vent. Its leaves tremble, then it scalds everybody who stands on it.</summary>
    /// <param name="delay">Seconds by which it begins later than others.</param>
    public static GameObject SteamVent(float delay)
    {
        var animator = new Animator { Controller = VentStates };
        // Given a duration, this steam waits until the trap's OnStrike plays it. The wisps below
        // pass none and therefore rise all the time.
        var steam = Steam(rate: 46, speed: 8, size: .8f, VentBlows);
        // The trap sets the pace: its warning fires Work, which starts the trembling, and its
        // strike plays steam and hiss. WarningTime and the clip both use VentWarns, so the leaves
        // fly open at the moment of the blow.
        var vent = new GameObject("Steam vent")
        {
            new MeshRenderer { Model = QueueMachines.SteamVent, CastsShadow = false },
            animator,
            GameSounds.Splash.ToObject(out var hiss, volume: .5f, reach: 22),
            new FloorTrap
            {
                Radius = 1.6f,
                WarningTime = VentWarns,
                StartingDelay = delay,
                OnWarning = { () => animator.Fire(Work) },
                OnStrike = { steam.Play, hiss.PlaySound },
            },
            new GameObject("Wisps", at: new(0, .2f, 0), turn: new(-90, 0, 0))
            {
                Steam(rate: 5, speed: 1.6f, size: .9f),
            },
            new GameObject("Steam", at: new(0, .2f, 0), turn: new(-90, 0, 0)) { steam },
        };
        // Each leaf hangs in a holder turned by another quarter, so the same keys open all four in
        // different directions. Blowing() looks for "Side 0/Leaf" to "Side 3/Leaf"; names and
        // count must match there.
        for (var i = 0; i < 4; i++)
            vent.Add(
                new GameObject($"Side {i}", turn: new(0, i * 90, 0))
                {
                    Piece("Leaf", QueueMachines.VentLeaf, new(0, .12f, .56f * Metre)),
                }
            );
        return vent;
    }

    /// <summary>A grate that burns the soles of players who stay on it. In a camp, only until that is won.</summary>
    public static GameObject HotGrate()
    {
        const float Size = 1.6f * Metre;

        // A short burst that waits for OnHurt, so steam shows only when somebody is being burnt.
        var steam = Steam(rate: 60, speed: 4, size: 1.1f, seconds: .4f);
        // What hurts sits in the child "Heat", apart from the model, so that the toggler can
        // switch it off after the fight while the grate itself stays.
        return new("Hot grate")
        {
            new MeshRenderer { Model = BoilerFloor.EmberGrate, CastsShadow = false },
            TroddenProps.Find(BoilerFloor.EmberGrate)!,
            GameSounds.Splash.ToObject(out var hiss, volume: .35f, pitchDeviation: .1f, reach: 18),
            new GameObject("Steam", at: new(0, .2f, 0), turn: new(-90, 0, 0)) { steam },
            new GameObject("Heat")
            {
                new BoxCollider
                {
                    // Half the height of 1, which puts the bottom of the box level with the grate.
                    Centre = new(0, .5f, 0),
                    Size = new(Size, 1, Size),
                    IsTrigger = true,
                },
                new DamagingObstacle
                {
                    DamagePercent = .02f,
                    Bearable = .8f,
                    OnHurt = { steam.Play, hiss.PlaySound },
                },
            }.As(out var heat),
            new CombatZoneCompletedObjectsToggler { Objects = [heat], Invert = true },
        };
    }

    /// <summary>Bellows that feed a furnace at +x with air.</summary>
    public static GameObject Bellows() =>
        new("Bellows")
        {
            new MeshRenderer { Model = QueueMachines.Bellows },
            new Animator { Controller = BellowsStates, Culling = AnimatorCulling.Completely },
            Piece("Top", QueueMachines.BellowsTop, QueueMachines.BellowsPlace),
            Piece("Folds", QueueMachines.BellowsFolds, QueueMachines.BellowsPlace),
        };

    /// <summary>Coal that travels along a belt, again and again.</summary>
    /// <param name="start">The place where it begins, as a part of the belt.</param>
    private static GameObject Load(float length, float start)
    {
        const float Height = .15f * Metre;

        // Gives the coal the speed of the slats, one SlatStep in each SlatTime, so that it seems
        // to lie on them. A longer belt takes longer, not faster.
        var seconds = length / QueueMachines.SlatStep * SlatTime;
        // The time at which the coal reaches the far end. With start .125 it has .875 of the way
        // before it, and so needs .875 of the time.
        var end = seconds * (1 - start);
        var from = (start - .5f) * length;
        // From its start to the far end, back to the near end within .01 s, then on to its start,
        // where the loop closes. For start .125 that is -.375 to .5 of the length, a leap to -.5,
        // and the last .125. The empty path means the object that carries the animator.
        var carrying = new Clip("Carrying", seconds, loop: true).Move(
            Channel.Position,
            "",
            E.Lin,
            (0, 0, Height, from),
            (end, 0, Height, length / 2),
            (end + .01f, 0, Height, -length / 2),
            (seconds, 0, Height, from)
        );
        return new("Coal", at: new(0, Height, from))
        {
            new MeshRenderer { Model = BoilerFloor.HotCoal },
            new Animator
            {
                Controller = new() { ["Carrying"] = new(carrying) },
                Culling = AnimatorCulling.Pose,
            },
        };
    }

    /// <summary>
    /// The name is the path by which clips find the piece; renaming "Jaw" or "Bell" here alone
    /// would leave its track without a target.
    /// </summary>
    private static GameObject Piece(string name, Model model, Vector3 at) =>
        new(name, at) { new MeshRenderer { Model = model } };

    /// <summary>The key of a piece that moves by some metres from where it belongs.</summary>
    private static (float At, float X, float Y, float Z) At(Vector3 place, float time, float up, float forwards = 0) =>
        (time, place.X, place.Y + up * Metre, place.Z + forwards * Metre);

    /// <summary>
    /// The leaves tremble three times, each time wider (9, 13, 16 degrees), then fly open within
    /// .08 s. Key times must rise, so VentWarns has to stay above .6.
    /// </summary>
    private static Clip Blowing()
    {
        // Degrees. While the steam blows, the leaves sink a little, from -74 to -66.
        const float Open = -74;
        // A time, unlike Open: .8 + .9 = 1.7 s, when the leaves start to fall. They are shut at 2
        // s, and the clip ends at 2.1 s.
        const float Shut = VentWarns + VentBlows;

        var clip = new Clip("Blowing", Shut + .4f);
        for (var i = 0; i < 4; i++)
            clip = clip.Move(
                Channel.Turn,
                $"Side {i}/Leaf",
                (0, 0, 0, 0),
                (.2f, -9, 0, 0),
                (.3f, 0, 0, 0),
                (.5f, -13, 0, 0),
                (.6f, 0, 0, 0),
                (VentWarns, -16, 0, 0),
                (VentWarns + .08f, Open, 0, 0),
                (Shut, Open + 8, 0, 0),
                (Shut + .3f, 0, 0, 0)
            );
        return clip;
    }

    /// <param name="seconds">Seconds for which it steams; 0 goes on for ever.</param>
    private static ParticleSystem Steam(float rate, float speed, float size, float seconds = 0) =>
        new()
        {
            PlaysAtOnce = seconds == 0,
            Loops = seconds == 0,
            Duration = seconds == 0 ? 1 : seconds,
            Rate = rate,
            Shape = new Cone(9, .3f),
            Lifetime = (.8f, 1.5f),
            Speed = (speed * .7f, speed),
            Drag = 1.2f,
            Size = (size * .6f, size),
            SizeOverLife = static age => .5f + age * 1.2f,
            Color = Color.Hex(0xF2E4DA).WithAlpha(.3f),
            Look = new Puff(),
            MaxCount = 60,
        };
}
