/*
 * CisternCave builds the floor by passing one CaveBuilder through the private methods, which place
 * most things by degrees and distance round the lake, with At, On and Along. The order counts:
 * waypoints, ferries and rocks come before the furniture, and LayDrains asks which ground is taken
 * before it adds its covers. The levers are only wired here; their handlers run later, in play,
 * and tie the machines of CisternMachines to the timings of CisternClips. The sinking water also
 * brings up the lift, through an action that FurnishBadWeather returns and FurnishFloatValve hooks
 * up.
 */
using Oskel;
using Torvik.Content.Bosses;
using Torvik.Content.Cameras;
using Torvik.Content.Halls;
using Torvik.Content.Lighting;
using Torvik.Content.Machines;
using Torvik.Content.Mining;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Enemies.Zones.Rewards;
using Torvik.Hud;
using Torvik.Machines;
using Torvik.Manipulators;
using Torvik.StandingStill;
using static Torvik.Content.Floors.CisternPlan;

namespace Torvik.Content.Floors;

/// <summary>The tenth floor: quays that wind down to a lake. The Water Board meets in the middle of it.</summary>
[Content]
public static class CisternFloor
{
    /// <summary>
    /// Has to stay above Ground: static fields are set in the order of the text, and Ground takes
    /// this one.
    /// </summary>
    private static readonly CaveStone Stone = CaveStones.Cistern;
    private static readonly CaveGround Ground = new("Cistern floor", Floor, Stone);
    private static readonly Color Warm = Color.Hex(0xFF9E56);

    /// <summary>
    /// The chunks in their order: the ring, the first one's degrees, how many, and the units from one to the next.
    /// </summary>
    private static readonly (int Ring, float From, int Count, float Spacing)[] Rows =
    [
        (0, 10.9f, 3, 31),
        (0, 67.2f, 9, 31),
        (0, 214.6f, 6, 31),
        (0, 307.3f, 1, 31),
        (1, 353.5f, 13, 32),
        (2, 322, 5, 26),
        (2, 472, 6, 26),
    ];

    /// <summary>The chunks behind the bridge are counted before this row.</summary>
    private const int CornerAfter = 3;

    /// <summary>The chunks behind the bridge, in degrees.</summary>
    private static readonly float[] CornerRocks = [306.5f, 317.5f, 328.5f];

    public static GameObject CisternCave()
    {
        // Floor is the shape from CisternPlan that knows the heights, not the number of the floor,
        // which the calls below pass as 9.
        var cave = new CaveBuilder("Cistern", Floor, Ground, Stone, seed: 10) { HasKerbs = true };
        var bridge = At(CisternPlan.Bridge, CornerCanalRadius);
        // The view goes to the first of the CornerRocks, which lie behind this bridge and which
        // LayRocks marks as aside.
        cave.PaidBridge(
            "cistern_bridge",
            floor: 9,
            bridge.X,
            bridge.Y,
            facing: CisternPlan.Bridge + 180,
            view: At(CornerRocks[0], CornerRadius)
        );
        // Wraps the same cave. LayRocks lays the chunks through it, and Finish turns it into the
        // result, so both must use this one object.
        var life = new CaveLife("cistern", cave, floor: 9, side: 9)
        {
            Dress = [RockDress.Overgrown],
            Keepsakes =
            [
                new(Cistern.DivingLamp, Room: .8f, Scale: 1.3f, Light: Stone.Lamps),
                new(Cistern.WetBoots, Scale: 1.7f),
                new(Cistern.SunkenCabinet, Room: 1.4f, Scale: 1.4f),
                new(Cistern.RubberHen, Room: 1.2f, Scale: 1.5f),
                new(Cistern.Umbrellas, Scale: 1.6f),
                new(Cistern.Columns[0]),
            ],
        };
        // Waypoints and ferries come first: rocks grow round them.
        SetWaypoints(cave);
        foreach (var (name, from, to) in Ferries)
            CisternWaters.Ferry(cave, name, from, to);
        LayRocks(life);
        // Fill returns the water of the canal as an object of its own, because the float valve has
        // to move it.
        var canal = CisternWaters.Fill(cave);
        FurnishEntrance(cave);
        // The argument is worked out before the call, so the lift and its prize stand before the
        // lever is wired to them.
        FurnishFloatValve(cave, canal, sunken: FurnishBadWeather(cave));
        FurnishSpillway(cave);
        FurnishPlug(cave);
        LayWays(cave);
        SetTable(cave);
        LightWalls(cave);
        // Follows the furniture, whose ground it must leave alone, and precedes the scattering,
        // since each drain claims ground of its own.
        LayDrains(cave);
        ScatterWetThings(cave);
        CisternCamps.Furnish(cave);
        return life.Finish(PlaceLooks.Cistern, entrance: new(0, -1));
    }

    /// <summary>
    /// Lays the chunks in the order in which they are counted. Moving a row in Rows shifts the
    /// count of the chunks after it.
    /// </summary>
    private static void LayRocks(CaveLife life)
    {
        for (var i = 0; i < Rows.Length; i++)
        {
            // Rows 0 to 2 hold 3 + 9 + 6 = 18 chunks, so the three behind the bridge are laid as
            // the 19th to the 21st. A row added before this point means a new CornerAfter.
            if (i == CornerAfter)
                foreach (var degrees in CornerRocks)
                {
                    var place = At(degrees, CornerRadius);
                    life.Chunk(place.X, place.Y, isAside: true);
                }
            var (ring, from, count, spacing) = Rows[i];
            foreach (var place in Along(ring, from, count, spacing))
                life.Chunk(place.X, place.Y);
        }
    }

    /// <summary>
    /// The entrance is placed by plain coordinates, unlike the camps, which go by degrees on a
    /// ring.
    /// </summary>
    private static void FurnishEntrance(CaveBuilder cave)
    {
        cave.Home(-12.4f, 2.6f);
        cave.PutWide(Cistern.DepthBoard, -4, 7.6f, 3, .8f);
        cave.Sign("sign_cistern", 3.4f, 6.4f, facing: -8);
        Lamp(cave, -7.8f, 7);
        Lamp(cave, 7.6f, 7.4f);
        Lamp(cave, -16.8f, -2.4f);
        cave.Heap(-9.6f, -6.2f, .55f, Cistern.Umbrellas, Cistern.WetBoots);
        // A prize where the quay ends and the player can only turn round.
        cave.LoosePrize("corner_purse", ChunkPrizes.LooseGems(3), new(-61, 17));
    }

    /// <summary>The lever that lets the water sink, and the five damps who guard it.</summary>
    /// <param name="canal">The water of the canal.</param>
    /// <param name="sunken">Called as the water sinks.</param>
    private static void FurnishFloatValve(CaveBuilder cave, GameObject canal, Action sunken)
    {
        // In degrees on ring 0, the same spot as the camp at x 97, z 50 in CisternCamps. LayDrains
        // repeats the number as well.
        const float Middle = 54.7f;
        const float NextWater = 36;
        const float Behind = 4.2f;
        const float Depth = 2.6f;

        // The canal is set to its sunken level, 2.6 down, while Starting holds level 0. These are
        // the two ends of the move, which takes 5 seconds.
        canal.Transform.LocalPosition = new(0, -Depth, 0);
        var water = new MoveObject { Starting = new(Quaternion.Identity, default, Vector3.One), Duration = 5 };
        canal.Add(water);
        var pump = CisternMachines.Pump();
        // Rests during a pursuit, unlike the trigger of the plug, which has no camp round it.
        var trigger = new UiTrigger { RestsDuring = Unrest.Pursuit };
        // The place is measured from the pump, not from the cave, so the ring turns along when
        // Machine turns the pump.
        var ring = StandingPlaces.Make(new(0, 0, -Behind), radius: 1.6f, trigger);
        var valve = new Lever { Trigger = trigger, Highlight = ring };
        pump.Name = "cistern_lever";
        pump.Add(ring);
        pump.Add(valve);
        pump.Add(GameSounds.Lever.ToObject(out var clank));
        pump.Add(GameSounds.Rumble.ToObject(out var gurgle));
        // The far bank, where the player sees how much of the wall comes out.
        var seen = At(NextWater, CanalRadii[0] - CanalWidth / 2);
        // The camera stands 17 units above the spot it looks at and 13 to the side of smaller z.
        // It stays for 3.6 of the 5 seconds in which the water sinks.
        cave.Root.Add(
            CloseUp.Make(new(seen.X, 19, seen.Y - 13), new(seen.X, 2, seen.Y), out var moment, seconds: 3.6f)
        );
        // The handlers of LeverMoved belong to the pull itself: hand, camera, note and sounds.
        // None of them is repeated for a lever that was pulled earlier.
        valve.LeverMoved.Add(() => HallLever.TakeInHand(pump.Transform));
        valve.LeverMoved.Add(moment.Show);
        valve.LeverMoved.Add(() => PassingNote.Instance?.SayAtOnce("water_sinks"));
        valve.LeverMoved.Add(clank.PlaySound);
        valve.LeverMoved.Add(gurgle.PlaySound);
        valve.LeverMoved.Add(() => water.Triggered(shakesCamera: false));
        // For players who pulled the lever before the water itself remembered that.
        valve.WasPulled.Add(() => water.Triggered(shakesCamera: false));
        // The pump and the lift hang on the water, not on the lever, so they follow whether
        // LeverMoved or WasPulled has set it going.
        water.OnTriggered.Add(() => pump.Need<Animator>().Play("Pulled", .1f));
        water.OnTriggered.Add(sunken);
        Machine(cave, pump, On(0, Middle + 1, -7), 2.4f, Middle + 180);
        // Must come after Machine: only then is the pump placed and turned, and the position of
        // the ring in the world is the one to keep free. The 2 units leave a margin round its
        // radius of 1.6.
        cave.Keep(ring.Transform.Position.X, ring.Transform.Position.Z, 2);
        LightCamp(cave, 0, Middle);
        PutOn(cave, 0, Middle - 1.7f, -1, Cistern.Puddle, scale: 1.8f);
        PutOn(cave, 0, Middle + 1, 11.4f, Cistern.Umbrellas, room: .7f);
    }

    /// <returns>An action that brings up the lift, and what it was sent for.</returns>
    private static Action FurnishBadWeather(CaveBuilder cave)
    {
        // Degrees on ring 0, the same spot as the camp at x -44, z 227.
        const float Middle = 202;
        const float Before = 4;

        cave.Root.Add(CisternWaters.FullShaft(LiftShaft));
        var lift = CisternMachines.SunkenLift();
        Machine(cave, lift, LiftShaft, 2.4f, 0);
        // The gems lie 4 units from the shaft, on the side of smaller z, and stay hidden until the
        // action below reveals them.
        var prize = cave.HiddenGems("cistern_lift", gems: 20, LiftShaft - new Vector2(0, Before));
        LightCamp(cave, 0, Middle);
        PutOn(cave, 0, Middle - 2.4f, 11, Cistern.Umbrellas, room: .7f);
        PutOn(cave, 0, Middle + 5.2f, 0, Cistern.Umbrellas, room: .7f);
        PutOn(cave, 0, Middle - 2, 1, Cistern.Puddle, scale: 2);
        // Nothing in here runs while the cave is built. The action keeps hold of lift and prize
        // until the water sinks.
        return () =>
        {
            var animator = lift.Need<Animator>();
            animator.Play("ComesUp", .1f);
            // The gems appear after 3.6 seconds. By then the cab has settled, at 2.7, and the
            // doors, which start at 2.9, are fully open.
            animator.Later(CisternClips.LiftOpens, prize.Reveal);
        };
    }

    /// <summary>
    /// The water that the quays above cannot hold comes out here. It takes along everybody who stands in its way.
    /// </summary>
    private static void FurnishSpillway(CaveBuilder cave)
    {
        // Degrees on ring 1, the same spot as the camp at x -35, z 39.
        const float Middle = 336;
        const float Between = 3.6f;
        // The delays for i = 0, 1 and 2 are 0, 5.4 and 2.7 seconds: i / 2 divides whole numbers,
        // so it gives 0 for the first and 1 for the last.
        const float SecondsBetween = 2.7f;

        LightCamp(cave, 1, Middle);
        for (var i = 0; i < 3; i++)
        {
            // Spreads the three falls evenly about the middle, at 332.4, 336 and 339.6 degrees.
            var degrees = Middle + (i - 1) * Between;
            PutOn(cave, 1, degrees, -11.2f, CisternWorks.Fall, turned: 0, lift: 3.4f);
            // The middle one comes last, so that nobody just goes round in a circle.
            var surge = CisternMachines.Surge(delay: SecondsBetween * (i == 1 ? 2 : i / 2));
            var mouth = On(1, degrees, -9.4f);
            // Runs from the mouth, 9.4 units inside the middle of the quay, straight outwards
            // across it. Only its direction is used, to turn the surge.
            var way = On(1, degrees) - mouth;
            // The height is taken at the middle of the quay and not at the mouth, so that the wave
            // is level with the ground it runs over.
            surge.Transform.LocalPosition = new(mouth.X, Floor.HeightAt(On(1, degrees)), mouth.Y);
            surge.Transform.LocalRotation = Angles.Look(new(way.X, 0, way.Y));
            cave.Root.Add(surge);
        }
        PutOn(cave, 1, Middle, -8.4f, Cistern.Puddle, scale: 2.6f);
        PutOn(cave, 1, Middle - 6, -8.6f, Cistern.SunkenCabinet, room: .8f);
        PutOn(cave, 1, Middle + 5, -8.6f, Cistern.WetBoots, room: .5f);
    }

    /// <summary>The plug. Do not pull it.</summary>
    private static void FurnishPlug(CaveBuilder cave)
    {
        const float Before = 6.6f;

        // The basin carries the plug and its Animator in a child, while its own MeshRenderer is
        // the surface that gets hidden below.
        var basin = CisternWaters.PlugBasin();
        var plug = basin.GetInChildren<Animator>()!;
        var water = basin.Need<MeshRenderer>();
        var trigger = new UiTrigger();
        var ring = StandingPlaces.Make(default, radius: 1.5f, trigger);
        var chain = new Lever { Trigger = trigger, Highlight = ring };
        // The prize lies 6.6 units from the plug towards smaller x, and the place to pull from is
        // as far towards smaller z, so the two do not overlap.
        var prize = cave.HiddenGems("cistern_below_plug", gems: 25, Plug + new Vector2(-Before, 0));
        cave.Root.Add(basin);
        cave.Root.Add(
            new GameObject("cistern_plug", at: cave.OnGround(Plug - new Vector2(0, Before)))
            {
                ring,
                chain,
                GameSounds.Burp.ToObject(out var burp),
                GameSounds.Rumble.ToObject(out var whirl),
            }
        );
        // A little wider than the ring with its radius of 1.5, so that nothing crowds the player
        // who stands there.
        cave.Keep(Plug.X, Plug.Y - Before, 2);
        chain.LeverMoved.Add(() => plug.Play("Pulled", .1f));
        chain.LeverMoved.Add(whirl.PlaySound);
        // After the pull the burp comes at .9 seconds, the surface vanishes at 1.44 and the gems
        // appear at 1.8, just before the whirl reaches its full size at 1.9. All three follow
        // PlugLeaves.
        chain.LeverMoved.Add(() => prize.Later(CisternClips.PlugLeaves * 2, prize.Reveal));
        chain.LeverMoved.Add(() => chain.Later(CisternClips.PlugLeaves, burp.PlaySound));
        // The whirl reaches far below the level of the water, so its surface is hidden.
        chain.LeverMoved.Add(() => chain.Later(CisternClips.PlugLeaves * 1.6f, () => water.Enabled = false));
        // A plug pulled earlier goes straight to the end of the scene: no surface, the whirl
        // turning, the gems out, without waits or sounds. A lasting effect added to LeverMoved
        // needs its match here.
        chain.WasPulled.Add(() => water.Enabled = false);
        chain.WasPulled.Add(() => plug.Play("Whirls"));
        chain.WasPulled.Add(prize.Reveal);
        var crane = Plug + new Vector2(0, 4.8f);
        cave.Put(CisternWorks.PlugCrane, crane.X, crane.Y, room: 1.1f);
        cave.Sign("sign_plug", Plug.X + 6.6f, Plug.Y + 3, facing: -14);
        LampOn(cave, 1, 263.4f, -6);
        LampOn(cave, 1, 273, 6);
        Brighten(cave, Plug);
    }

    /// <summary>Stairs between the rings, the causeway to the table, and the bridge.</summary>
    private static void LayWays(CaveBuilder cave)
    {
        // Stairs and CanalRadii are read side by side: flight i crosses canal i, so a new flight
        // needs a radius at the same index.
        for (var i = 0; i < Stairs.Length; i++)
        {
            var middle = At(Stairs[i], CanalRadii[i]);
            cave.Lay(CisternWorks.Stairs, middle.X, middle.Y, facing: Stairs[i] + 180);
        }
        // Seven slabs, from 25 to 43.9 units from the middle of the lake, taking the first three
        // models in turn.
        for (var i = 0; i < 7; i++)
        {
            var place = At(Causeway, 25 + i * 3.15f);
            cave.Lay(CisternWorks.Slabs[i % 3], place.X, place.Y, facing: Causeway);
        }
    }

    /// <summary>The table is laid for nine. A member who comes late sits in the water.</summary>
    private static void SetTable(CaveBuilder cave)
    {
        // Steps of 36 degrees give ten places. The two named below get no chair, blotter or name
        // plate, so eight are set.
        const float Seats = 36;
        const float Late = 288;
        const float Chair = 180;

        cave.Put(BoardProps.Table, Lake.X, Lake.Y, lift: .04f);
        for (var degrees = 0f; degrees < 360; degrees += Seats)
        {
            // Halfway between two places, and set before the check below, so the gaps in the
            // seating have their lamps too.
            var lamp = At(degrees + Seats / 2, 22.9f);
            Lamp(cave, lamp.X, lamp.Y);
            // Compares floats exactly. This works because multiples of 36 add up without rounding;
            // a step with a fraction could miss both places.
            if (degrees is Late or Chair)
                continue;
            Put(cave, At(degrees, 27.6f), BoardProps.Chair, degrees + 180);
            Put(cave, At(degrees, 20.4f), BoardProps.Blotter, degrees + 180, lift: .06f);
            Put(cave, At(degrees + 6, 21.6f), BoardProps.NamePlate, degrees + 180, lift: .06f);
        }
        cave.Put(BoardProps.Carafe, Lake.X - 12, Lake.Y + 7, room: 1.6f, lift: .06f);
        cave.Put(BoardProps.Carafe, Lake.X + 13, Lake.Y - 4, room: 1.6f, lift: .06f);
        cave.Put(BoardProps.Pencil, Lake.X + 8, Lake.Y + 12, facing: 24, lift: .06f);
        cave.Put(BoardProps.Agenda, Lake.X - 8, Lake.Y - 11, facing: -12, lift: .06f);
        foreach (var degrees in (float[])[45, 135, 225, 315])
            Brighten(cave, At(degrees, 11));
        var court = BossCourt.Zone(
            "water_board",
            AuntBilge.Template,
            new(0, 0, BoardTable.ToMiddle),
            turn: 180,
            side: TableRadius * 2
        );
        // Players who have beaten her stand at the edge of the table. They neither see nor get any farther than that.
        court.Need<CombatZoneChestReward>().Aside = new(0, 0, 13);
        // Found by name, which begins with the name given to the zone above. The result is used
        // without a check, so the two names must stay in step.
        court.Find("water_board_nest_egg")!.Transform.LocalPosition = new(-6.2f, 0, 15);
        cave.Stand(court, Lake.X, Lake.Y, facing: 180);
        cave.Reward(CaveList.Penthouse, Lake.X, Lake.Y + 5, chunk: 35);
    }

    /// <summary>Sets one waypoint every five chunks, on the side of the next ones.</summary>
    private static void SetWaypoints(CaveBuilder cave)
    {
        (int Ring, float Degrees)[] places =
        [
            (0, 89.7f),
            (0, 165),
            (0, 237),
            (0, 314),
            (1, 341.4f),
            (1, 449.3f),
            (1, 555.8f),
            (2, 304),
            (2, 452.3f),
            (2, 629),
        ];
        // Degrees may run past 360: 449.3 points the same way as 89.3.
        foreach (var (ring, degrees) in places)
        {
            var place = On(ring, degrees);
            cave.Waypoint(place.X, place.Y);
        }
    }

    /// <summary>Lamps on the rock round the highest quay, where it does not stand in front of the camera.</summary>
    private static void LightWalls(CaveBuilder cave)
    {
        const float Spacing = 7.2f;
        const float Height = 4;
        const float South = 62;

        for (var degrees = South; degrees < CornerCanal.From; degrees += Spacing)
        {
            var place = On(0, degrees, QuayWidth / 2);
            // The lift counts from the ground at the lamp, so the height of that ground is taken
            // off again. Where it lies 3 above the quay, the lift is 1, and the lamp still hangs 4
            // above the quay.
            var lift = Rings[0].Height - Floor.HeightAt(place) + Height;
            cave.Put(Cistern.WallLamp, place.X, place.Y, facing: degrees + 180, lift: lift);
            // The light stands 1.4 units nearer to the middle of the quay than its lamp, out in
            // front of the rock.
            var light = On(0, degrees, QuayWidth / 2 - 1.4f);
            cave.Light(light.X, lift + .6f, light.Y, Warm, 6, 13, flicker: .04f);
        }
    }

    /// <summary>
    /// Covers between the chunks and in the camps, each unlike the last: the water below shines through.
    /// </summary>
    private static void LayDrains(CaveBuilder cave)
    {
        // Grows only when a drain is really laid. It picks both the model and the side, so a place
        // that is taken uses up neither.
        var count = 0;
        foreach (var (ring, from, chunks, spacing) in Rows)
        {
            // Half the way to the next chunk, turned from units into degrees. With a spacing of 31
            // and a radius of 100 it would be about 8.9. The last drain of a row thus lies half a
            // step beyond its last chunk.
            var half = spacing / 2 / Rings[ring].Radius * 180 / MathF.PI;
            // Moves the place 4.6 units away from the lake or towards it, by turns.
            foreach (var place in Along(ring, from + half, chunks, spacing))
                LayDrain(place + Vector2.Normalize(place - Lake) * (count % 2 == 0 ? 4.6f : -4.6f));
        }
        // The middles of the three camps again, with two drains each. They have to change together
        // with Middle in the methods above.
        foreach (var (ring, degrees) in ((int, float)[])[(0, 54.7f), (0, 202), (1, 336)])
        foreach (var (along, outwards) in ((float, float)[])[(-2, 5), (3, -1)])
            LayDrain(On(ring, degrees + along, outwards));
        LayDrain(new(4, -3));

        void LayDrain(Vector2 place)
        {
            const float Room = 1.2f;

            if (cave.IsTaken(place, Room))
                return;
            // The turn comes from the place, so it varies without chance: x = 4 gives 124 % 90 =
            // 34 degrees. Left of zero it is negative, as % keeps the sign.
            cave.Put(Cistern.Drains[count++ % Cistern.Drains.Count], place.X, place.Y, facing: place.X * 31 % 90);
            cave.Light(place.X, .8f, place.Y, Stone.Lamps, 3.4f, 8, flicker: .1f);
            cave.Keep(place.X, place.Y, Room);
        }
    }

    /// <summary>
    /// Comes after the furniture and the drains have claimed their ground.
    /// </summary>
    private static void ScatterWetThings(CaveBuilder cave)
    {
        cave.AlongWalls(Cistern.Pipes, spacing: 3.9f, chance: .6f, width: 3.4f, depth: .9f);
        cave.Scatter([Cistern.Puddle], spacing: 8, chance: .3f, from: 1, most: 1.7f);
        cave.Scatter([Cistern.Umbrellas, Cistern.WetBoots], spacing: 6, chance: .5f, from: .2f, to: .9f);
        cave.ScatterStones();
        cave.LightUpRock([Cistern.DivingLamp], [Cistern.WetBoots, Cistern.Umbrellas, Cistern.RubberHen]);
    }

    /// <summary>
    /// For objects with moving parts, which do not go through cave.Put. So it looks up the height
    /// of the ground and blocks the place itself.
    /// </summary>
    private static void Machine(CaveBuilder cave, GameObject machine, Vector2 place, float room, float facing)
    {
        machine.Transform.LocalPosition = new(place.X, Floor.HeightAt(place), place.Y);
        // The turn runs against the facing: the pump, facing 234.7, gets -54.7 degrees, and the
        // lift, facing 0, gets 180.
        machine.Transform.LocalAngles = new(0, 180 - facing, 0);
        cave.Root.Add(machine);
        cave.Block(place.X, place.Y, room);
    }

    /// <param name="outwards">World units from the middle of its ring.</param>
    private static void PutOn(
        CaveBuilder cave,
        int ring,
        float degrees,
        float outwards,
        Model model,
        float room = 0,
        float scale = 1,
        float turned = 0,
        float lift = 0
    ) => Put(cave, On(ring, degrees, outwards), model, degrees + turned, room, scale, lift);

    /// <summary>
    /// Passes its values on in another order: here a facing is required and the room may be left
    /// out. PutOn adds the degrees on the ring to it, so things turn with the quay.
    /// </summary>
    private static void Put(
        CaveBuilder cave,
        Vector2 place,
        Model model,
        float facing,
        float room = 0,
        float scale = 1,
        float lift = 0
    ) => cave.Put(model, place.X, place.Y, room, facing, scale, lift);

    /// <summary>Four lamps at its walls, and enough light in the middle to see who is coming.</summary>
    private static void LightCamp(CaveBuilder cave, int ring, float degrees)
    {
        const float Beside = 8;

        // Turns 8 units along the quay into degrees, about 4.6 at a radius of 100, so the lamps
        // stand equally far apart on every ring.
        var aside = Beside / Rings[ring].Radius * 180 / MathF.PI;
        foreach (var side in (float[])[-aside, aside])
        foreach (var outwards in (float[])[-6, 8])
            LampOn(cave, ring, degrees + side, outwards);
        Brighten(cave, On(ring, degrees, 1));
    }

    /// <summary>Light from the water, thrown back by the roof.</summary>
    private static void Brighten(CaveBuilder cave, Vector2 place)
    {
        // With a range of 20, a light 11 units up still reaches the ground below it.
        const float Height = 11;

        cave.Root.Add(
            new GameObject("Light", new(place.X, Floor.HeightAt(place) + Height, place.Y))
            {
                new FixedLight
                {
                    Color = Color.Hex(0xD6E6F2),
                    Intensity = 4.2f,
                    Range = 20,
                },
            }
        );
    }

    private static void LampOn(CaveBuilder cave, int ring, float degrees, float outwards)
    {
        var place = On(ring, degrees, outwards);
        Lamp(cave, place.X, place.Y);
    }

    private static void Lamp(CaveBuilder cave, float x, float z)
    {
        // Turns each lamp a little differently by its x: 7.6 gives 98.8 % 40 - 20 = -1.2 degrees.
        // Since % keeps the sign, a negative x leads to turns between -60 and -20.
        cave.Put(Cistern.DivingLamp, x, z, room: .5f, facing: x * 13 % 40 - 20);
        cave.Light(x, 2.8f, z, Warm, 9, 16, flicker: .04f);
    }
}
