/*
 * Builds the whole floor on one CaveBuilder and returns what CaveLife.Finish makes of it.
 * PenthouseCave drives the work: lifts, bridge and waypoints first, then kept ground, furniture,
 * chunks, edges, roses and camps, with Finish last. The methods it calls pass that builder along
 * and read their points and heights from PenthousePlan, where the Y of a Vector2 is the world's z.
 * Pianos, hedges and lift shafts go through the local Stand, which sets them on the ground and
 * blocks their room.
 */
using Oskel;
using Torvik.Caves;
using Torvik.Content.Bosses;
using Torvik.Content.Economy;
using Torvik.Content.Guidance;
using Torvik.Content.Hero;
using Torvik.Content.Lighting;
using Torvik.Content.Machines;
using Torvik.Content.Mining;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Levels;
using Torvik.Machines;
using Torvik.Places;
using Torvik.StandingStill;
using static Torvik.Content.Floors.PenthousePlan;

namespace Torvik.Content.Floors;

/// <summary>The eleventh floor: rose terraces above the clouds, up to the nest of the Landlady.</summary>
[Content]
public static class PenthouseFloor
{
    private static readonly CaveStone Stone = CaveStones.Penthouse;
    private const int ExperienceOfStar = 30;

    /// <summary>
    /// Shared by the lamps of the parapet, the keepsake lamp and the lights in the rooms, so that
    /// they all glow alike.
    /// </summary>
    private static readonly Color Globe = Color.Hex(0xFFC07A);

    /// <summary>
    /// Uses the same lamp and look that PenthouseCave hands to CaveLife and Finish. Change them
    /// together, or the last steps will differ from the rest of the floor.
    /// </summary>
    private static GraphicsSet Air =>
        new() { PlayerLightSettings = HelmetLamp.Low, RenderSettingsData = PlaceLooks.Penthouse };

    public static GameObject PenthouseCave()
    {
        var cave = new CaveBuilder("Penthouse", Floor, Slabs, Stone, seed: 11);
        Lift(cave, "penthouse_lift_garden", 14, 34.4f, height: 0);
        Lift(cave, "penthouse_lift_summit", 69, 108, height: Rise * 2);
        cave.PaidBridge("penthouse_bridge", floor: 10, 28, 163, facing: 180);
        // Waypoints come first, since rocks grow round them.
        foreach (var (x, z) in Waypoints)
            cave.Waypoint(x, z);
        // Keeps both ends of each way, with one unit to spare on either side: a way 6 wide keeps 4
        // round each end. This runs before any furniture is put down.
        foreach (var (from, to, width) in Ways)
        {
            cave.Keep(from.X, from.Z, width / 2 + 1);
            cave.Keep(to.X, to.Z, width / 2 + 1);
        }
        cave.Root.Add(PenthouseSky.Clouds());
        LayWays(cave);
        FurnishEntrance(cave);
        FurnishCamps(cave);
        FurnishMusicRoom(cave);
        FurnishCorners(cave);
        FurnishGate(cave);
        FurnishSummit(cave);
        var life = new CaveLife("penthouse", cave, floor: 10, side: 9)
        {
            HasRowBehindBridge = true,
            Lamp = HelmetLamp.Low,
            Dress = [RockDress.Rosy],
            Keepsakes =
            [
                new(Penthouse.GlobeLamp, Room: .7f, Light: Globe),
                new(Penthouse.TopiaryHen, Scale: 1.3f),
                new(Penthouse.PlasterClerk, Scale: 1.3f),
                new(Penthouse.Parasol),
                new(Penthouse.RoseUrn, Scale: 1.3f),
                new(Penthouse.Cake, Room: 1.3f, Scale: .8f),
                new(Penthouse.Telescope),
            ],
        };
        // The rich chunks are one unbroken run in Chunks, from FirstRich up to but not including
        // FirstRich + RichCount. Reordering Chunks therefore changes which ones count as aside.
        // FurnishSummit passes FirstRich to the guide as well.
        for (var i = 0; i < Chunks.Length; i++)
            life.Chunk(Chunks[i].X, Chunks[i].Y, isAside: i is >= FirstRich and < FirstRich + RichCount);
        LineEdges(cave);
        ScatterRoses(cave);
        PenthouseCamps.Furnish(cave);
        return life.Finish(PlaceLooks.Penthouse, entrance: new(0, -1));
    }

    /// <summary>
    /// Lays stairs on the first three ways only, though ground is kept for all of them. The order
    /// of Ways in the plan thus decides which ones are climbed.
    /// </summary>
    private static void LayWays(CaveBuilder cave)
    {
        foreach (var (from, to, _) in Ways[..3])
        {
            // Zero points towards falling z, and the angle grows towards rising x: a way that runs
            // straight east gives atan2(d, 0), which is 90, and one towards rising z gives 180.
            var facing = MathF.Atan2(to.X - from.X, from.Z - to.Z) * 180 / MathF.PI;
            // The flight that arrives at the third rise or higher gets a model of its own.
            var isLast = to.Y >= Rise * 3;
            cave.Lay(isLast ? PenthouseWorks.LastStairs : PenthouseWorks.Stairs, from.X, from.Z, facing);
        }
    }

    /// <summary>
    /// The piano here is a second one, apart from that of the music room. It gets neither a seat
    /// nor a listener for its applause; FurnishMusicRoom adds those to its own piano.
    /// </summary>
    private static void FurnishEntrance(CaveBuilder cave)
    {
        cave.Home(-4, 4.6f);
        cave.Sign("sign_penthouse", 3.6f, 6, facing: -8);
        cave.Put(Penthouse.TopiaryHen, 7, 6.6f, room: 1, facing: -24);
        cave.Put(Penthouse.RoseUrn, -7, -6.8f, room: .9f);
        cave.Put(Penthouse.PlasterClerk, -6.8f, -3.4f, room: .6f, facing: 50);
        cave.Telescope(-7, 0, facing: -90);
        RollingHedge(cave, "penthouse_hedge_0", 9.6f, -6.6f);
        // Everybody who digs on this floor hears the piano at once.
        Stand(cave, PenthouseMachines.Piano(), 33.5f, -5.6f, room: 2.9f);
        cave.Light(33.5f, 4, -7, Globe, 6, 13, flicker: 0);
    }

    /// <summary>The camps of the doormen, the garden party and the private secretary.</summary>
    private static void FurnishCamps(CaveBuilder cave)
    {
        const float Medallion = .36f;

        // The casts in these loops give the collection expressions a type, which foreach cannot
        // infer by itself.
        foreach (var place in (Vector2[])[Doormen, GardenParty, Secretary])
            cave.Put(Penthouse.RoseFloor, place.X, place.Y, lift: .04f, scale: Medallion);
        foreach (var x in (float[])[-4, 4])
            cave.PutWide(RepossessionYard.QueueRope, Doormen.X + x, Doormen.Y + 9, 4, .6f);
        // Multiplying by the offset turns the two hens in opposite directions: the one at -10.4
        // faces 41.6 and the one at 10.4 faces -41.6.
        foreach (var x in (float[])[-10.4f, 10.4f])
            cave.Put(Penthouse.TopiaryHen, Doormen.X + x, Doormen.Y - 9, room: 1, facing: x * -4);

        Parasol(cave, GardenParty.X - 8, GardenParty.Y + 8.6f);
        Parasol(cave, GardenParty.X + 9, GardenParty.Y - 2);
        cave.Put(Penthouse.TeaFountain, GardenParty.X + 7.6f, GardenParty.Y + 7.6f, room: 3.2f);
        cave.Light(GardenParty.X + 7.6f, 3, GardenParty.Y + 6, Globe, 6, 12);
        SellTea(cave, GardenParty + new Vector2(5.2f, 2.8f));
        cave.Put(Penthouse.Cake, GardenParty.X - 1, GardenParty.Y + 9, room: 1.7f);
        cave.Heap(GardenParty.X - 9, GardenParty.Y - 8, .6f, Penthouse.PlasterClerk, Penthouse.PlasterClerk);

        // A row of three bushes along z, 2.3 apart: at -10.4, -8.1 and -5.8 from the middle of the
        // party.
        for (var i = 0; i < 3; i++)
            cave.Put(Penthouse.RoseBushes[i], GardenParty.X + 10.6f, GardenParty.Y - 10.4f + i * 2.3f, room: 1);

        cave.PutWide(PostGallery.SortingDesk, Secretary.X - 6, Secretary.Y + 7.6f, 3.4f, 1.5f, facing: 20);
        cave.Telescope(Secretary.X - 10.4f, Secretary.Y, facing: -90);
        cave.Put(Penthouse.TopiaryHen, Secretary.X - 11.4f, Secretary.Y + 11.2f, room: 1, facing: 30);
        cave.Put(Penthouse.RoseUrn, Secretary.X - 10, Secretary.Y - 10, room: .9f);
    }

    /// <summary>The tea is for the Landlady's guests. Players who dig here pay for it, and are healed, too.</summary>
    private static void SellTea(CaveBuilder cave, Vector2 place)
    {
        const int Price = 400;
        const float SignHeight = 2.4f;

        // One transaction ties the parts together: the ring carries it beside the heal offer, its
        // OnBought plays the gulp, and the easel below shows its price.
        var sale = new UiTriggerTransaction { CurrencyNode = Currencies.Coins, Price = Price };
        // The sign's condition is true only while a player exists whose health is not full;
        // without a player the pattern fails and gives false. The trigger rests during a fight.
        var ring = StandingPlaces
            .Make(cave.OnGround(place), radius: 1.4f, new UiTrigger { RestsDuring = Unrest.Fight })
            .WithSign("heart", SignHeight, static () => PlayerFacade.Instance is { Health.IsFull: false })
            .With(new UiTriggerHealOffer())
            .With(sale);
        ring.Add(GameSounds.Potion.ToObject(out var gulp));
        sale.OnBought.Add(gulp.PlaySound);
        cave.Root.Add(ring);
        // The easel hands out its price text, which must then be given to the sale. It stands
        // beside the ring, 2 to the west and 3.2 along z.
        cave.Stand(Easels.Price(null, default, facing: 0, out var price), place.X - 2, place.Y + 3.2f);
        sale.PriceText = price;
    }

    /// <summary>A room with a piano that plays what the player mines. Its listeners cannot leave.</summary>
    private static void FurnishMusicRoom(CaveBuilder cave)
    {
        // Held in a variable because the seat and the applause both need the OrePiano of this very
        // machine.
        var piano = PenthouseMachines.Piano();
        Stand(cave, piano, Piano.X, Piano.Y + 4, room: 2.9f);
        cave.Put(PenthouseWorks.PianoStool, Piano.X, Piano.Y - .4f, room: .7f);
        // The seat is a standing place in front of the keys, 1.6 before the middle of the room.
        // Choosing it calls PlayTune on the piano.
        var seat = new UiTrigger { RestartOnSelected = true, OnSelected = { piano.Need<OrePiano>().PlayTune } };
        cave.Root.Add(StandingPlaces.Make(cave.OnGround(Piano - new Vector2(0, 1.6f)), radius: 1.7f, seat));
        var audience = new PlayerDetector();
        // Five clerks in a row along the west side, at z from -6 to 2.8 relative to the room's
        // middle. Their facing goes from 70 to 98 and their turning speed from 1.2 to 2.8, so they
        // do not move as one.
        for (var i = 0; i < 5; i++)
        {
            var clerk = cave.Put(
                Penthouse.PlasterClerk,
                Piano.X - 9.6f,
                Piano.Y - 6 + i * 2.2f,
                room: .6f,
                facing: 70 + i * 7
            );
            // Declared inside the loop, so that each pair of handlers below captures the look of
            // its own clerk.
            var look = new LookAtTarget { RotationSpeed = 1.2f + i * .4f };
            clerk.Add(look);
            // Without a player the target is null, the same value that losing the player sets.
            audience.Detected.Add(() => look.SetTarget(PlayerFacade.Instance?.Transform));
            audience.DetectionLost.Add(() => look.SetTarget(null));
        }
        // The detector and the trigger box sit on one object in the middle of the room. The box is
        // 26 wide and deep, reaching 13 to each side, so the row of clerks at -9.6 stands inside
        // it. Applause also hands out the dropper, which is wired to the piano afterwards.
        cave.Root.Add(
            new GameObject("Audience", at: cave.OnGround(Piano))
            {
                new BoxCollider { Size = new(26, 8, 26), IsTrigger = true },
                audience,
                Applause(out var stars),
            }
        );
        piano.Need<OrePiano>().OnApplause.Add(() => stars.DropExp(ExperienceOfStar));
        piano.Need<OrePiano>().OnApplause.Add(() => stars.DropExp(ExperienceOfStar));
        cave.Put(Penthouse.TopiaryHen, Piano.X + 9.4f, Piano.Y + 9.4f, room: 1, facing: -30);
        cave.Put(Penthouse.RoseUrn, Piano.X - 9.6f, Piano.Y + 9.6f, room: .9f);
        cave.Light(Piano.X, 4, Piano.Y - 1, Globe, 6, 13, flicker: 0);
    }

    /// <summary>The applause of the listeners. They cannot clap, so they throw what they have.</summary>
    private static GameObject Applause(out LevelCollectableDropper stars)
    {
        // Offsets from the Applause object, which itself hangs off Audience at -9.6, 2, -1. The
        // first place thus lies 12.6 west of the room's middle and 4 before it, close to the
        // clerks.
        GameObject[] places =
        [
            new("Place", at: new(-3, 0, -3)),
            new("Place", at: new(2, 0, -4.5f)),
            new("Place", at: new(4, 0, -2)),
        ];
        stars = new LevelCollectableDropper
        {
            ObjectsPool = LooseStars.Pool,
            DropPoints = [.. places.Select(static place => place.Transform)],
        };
        // The three places have to be children here as well as drop points above; as children they
        // take their position from the applause, and so from the room.
        return new("Applause", at: new(-9.6f, 2, -1)) { stars, places[0], places[1], places[2] };
    }

    /// <summary>Furnishes the corners of the terraces: with a view, or with a hedge in it.</summary>
    private static void FurnishCorners(CaveBuilder cave)
    {
        cave.Telescope(202, -6, facing: 40);
        cave.LoosePrize("corner_purse_1", ChunkPrizes.LooseGems(3), new(24, 74));
        cave.LoosePrize("corner_purse_2", ChunkPrizes.LooseGems(3), new(63, 50));
        Parasol(cave, 201, 5.4f);
        cave.Put(Penthouse.RoseUrn, 22, 22, room: .9f);
        cave.Put(Penthouse.TopiaryHen, 34, 33.6f, room: 1, facing: -20);
        // These two hedges roll side by side without meeting: with 2.4 to each side, one strip
        // covers z from 31 to 35.8 and the other from 20.6 to 25.4.
        RollingHedge(cave, "penthouse_hedge_1", 162, 33.4f);
        RollingHedge(cave, "penthouse_hedge_2", 168, 23);
        Parasol(cave, 173.4f, 181);
        cave.Put(Penthouse.PlasterClerk, 163, 182, room: .6f);
        cave.Put(Penthouse.TopiaryHen, 22, 182, room: 1, facing: 26);
        cave.Telescope(145.6f, 145.6f, facing: 150);
        cave.Put(Penthouse.RoseUrn, 134.4f, 145.8f, room: .9f);
    }

    /// <summary>A hedge that hides gems until it has rolled west.</summary>
    private static void RollingHedge(CaveBuilder cave, string name, float x, float z)
    {
        const float Way = 12;
        const float Half = 2.4f;

        // Made before the hedge, because the hedge receives its Reveal as the callback that
        // uncovers the gems. The gems lie 2 behind the hedge along z.
        var prize = cave.HiddenGems(name, gems: 10, new(x, z + 2));
        // Room 0 blocks nothing, and the default facing turns the machine by 180 degrees, so the
        // clip's movement along its own rising x goes west in the cave.
        Stand(cave, PenthouseMachines.Hedge(prize.Reveal), x, z, room: 0);
        // Keeps the lane free in steps of 3, at 0, 3, 6 and 9 west of the hedge. Each step is
        // shorter than twice Half, so the kept pieces overlap and leave no gap.
        for (var away = 0f; away < Way; away += 3)
            cave.Keep(x - away, z, Half);
    }

    /// <summary>The last steps, between roses. There is a lift for those who are expected.</summary>
    private static void FurnishGate(CaveBuilder cave)
    {
        cave.Span(Penthouse.RoseArch, 62, 98, half: 3.6f, facing: 90);
        // The urns lie evenly about z 98, the line of the arch, with 12 units open between the
        // middle two for those who walk through.
        foreach (var z in (float[])[86, 92, 104, 110])
            cave.Put(Penthouse.RoseUrn, 49.4f, z, room: .9f);
        cave.Put(Penthouse.TopiaryHen, 62, 88, room: 1, facing: 30);
        cave.Put(Penthouse.DeckChair, 52, 72, room: .9f, facing: 30);
        Parasol(cave, 55, 66);
        cave.Home(56, 53);
        cave.Root.Add(LastSteps(cave));
    }

    /// <summary>
    /// The camera travels with a player who climbs the last steps, and sinks until the nest stands against the sky.
    /// </summary>
    private static GameObject LastSteps(CaveBuilder cave)
    {
        // Height of the terrace below the summit, two rises up; the lift to the summit starts from
        // the same height.
        const float Terrace = Rise * 2;
        const float Arrival = 25;

        // From the last step back to the terrace.
        var way = new CameraPath(new(88, 19, 56), new(76, 22, 53), new(64, 27, 52));
        // Takes its x and z from the summit but its height from the terrace, not from the ground
        // up there.
        var middle = new GameObject("Middle", at: new(Summit.X, Terrace, Summit.Y));
        // The order of the children matters: Approach hands out its trigger, which the camera
        // after it takes as CurrentCaveTrigger. The box of Approach spans x from 47.5 to 72.5 and
        // z from 91 to 105, while the lower points of the lift lie on z 108.
        return new GameObject("Last steps")
        {
            middle,
            new GameObject("Approach", at: new(60, Terrace + 2, 98))
            {
                // Ends short of the lift's stop: players who stand there climb nothing.
                new BoxCollider { Size = new(25, 14, 14), IsTrigger = true },
                new CaveTrigger { Set = Air }.As(out var approach),
            },
            new GameObject("Camera")
            {
                new VirtualCamera
                {
                    Blend = 1.6f,
                    // Things further away are lost in the haze.
                    Far = 76,
                    AimDamping = new(.5f),
                    // The player stands at the edge: the rest of the picture is for the summit.
                    AimScreen = new(.22f, .3f),
                    Body = new Dolly(way) { Ground = cave.Root.Transform, Damping = .8f },
                },
                new EighteenCaveCam
                {
                    Middle = middle.Transform,
                    DepthOffset = Arrival,
                    CurrentCaveTrigger = approach,
                    CameraOffStates = [ScreenStates.Minimap, ScreenStates.Death, ScreenStates.Inventory],
                },
            },
        };
    }

    /// <summary>A lift in the gap between a terrace and the higher one east of it.</summary>
    private static void Lift(CaveBuilder cave, string name, float x, float z, float height)
    {
        // Hides the plan's Floor within this method, so the ground's height cannot be asked for
        // here; callers pass height instead.
        const float Floor = .1f;
        const float Aside = 7.4f;
        const float Inland = 10.4f;

        var cab = PenthouseMachines.LiftCab();
        var animator = cab.Need<Animator>();
        // Matches the shaft: Stand turns that by 180 - 270, which is also -90. Turning only one of
        // them would leave the cab askew in its shaft.
        cab.Transform.LocalAngles = new(0, -90, 0);
        // The height is given because the shaft stands in a gap between terraces, and room is 0 so
        // that players can walk in.
        Stand(cave, PenthouseMachines.LiftShaft(), x, z, room: 0, facing: 270, height: height);
        // The two ends mirror each other: the lower one has its points to the west, the upper one
        // to the east and one Rise higher. For the lift at x 69 they are 61.6 and 58.6 below, 76.4
        // and 79.4 above.
        var lift = cave.Ride(
            name,
            cab,
            GameSounds.CageRattles,
            seconds: 2.4f,
            fare: null,
            new(new(x, height + Floor, z), new(x - Aside, z), new(x - Inland, z)),
            new(new(x, height + Floor + Rise, z), new(x + Aside, z), new(x + Inland, z))
        );
        // The cab's animator follows the ride through this one flag, set on departure and cleared
        // on arrival.
        lift.OnDeparture.Add(() => animator.Set(PenthouseMachines.IsRidden, true));
        lift.OnArrival.Add(() => animator.Set(PenthouseMachines.IsRidden, false));
        // One of its stops is in the Landlady's court. It would carry off a player who catches his breath there during
        // the fight.
        foreach (var stop in lift.TravelPoints)
            stop.Trigger.RestsDuring = Unrest.Fight;
    }

    /// <summary>Furnishes the summit: eleven floors of contracts, tea for two, and nothing in the middle.</summary>
    private static void FurnishSummit(CaveBuilder cave)
    {
        cave.Put(Penthouse.RoseFloor, Summit.X, Summit.Y, lift: .04f);
        // The court is kept in a variable because the guide needs its CombatZone, and is added to
        // it before the court is placed.
        var court = MrsAshworth.Court();
        // No rune and no door wait behind her: she herself is the last goal.
        court.Add(Guide.Boss(court.Need<CombatZone>(), FirstRich));
        cave.Stand(court, Summit.X, Summit.Y, facing: 180);
        cave.Put(LandladyProps.Nest, Summit.X, Summit.Y + 17, room: 4.4f, scale: 1.15f);
        cave.Put(LandladyProps.TeaTable, Summit.X - 10, Summit.Y + 18, room: 1.8f);
        cave.Put(LandladyProps.Perch, Summit.X - 18, Summit.Y + 5, facing: 20);
        cave.Put(LandladyProps.Perch, Summit.X + 18, Summit.Y - 2, facing: -30);
        cave.Put(LandladyProps.Rocks[0], Summit.X + 14, Summit.Y + 18, room: 1.9f);
        cave.Put(LandladyProps.Rocks[1], Summit.X - 19, Summit.Y - 18, room: 1.9f);
        // Only three corners get an urn; the second rock, at -19 and -18, takes up the fourth.
        foreach (var (x, z) in ((float, float)[])[(-21, 21), (21, 21), (21, -21)])
            cave.Put(Penthouse.RoseUrn, Summit.X + x, Summit.Y + z, room: .9f, scale: 1.3f);
    }

    /// <summary>A parapet with lamps on it, roses on it and roses below it.</summary>
    private static void LineEdges(CaveBuilder cave)
    {
        const float Inside = .3f;
        const int Pattern = 8;

        // Each edge comes with its way, the direction that points out of the terrace. Every edge
        // gets a balustrade; the pattern below then adds at most one kind of ornament.
        foreach (var (edge, way) in Edges)
        {
            // Moved inwards by .3, so that the parapet stands on the terrace. Windows and cascades
            // use the edge itself, since they hang on the outside.
            var place = edge - way * Inside;
            // Zero looks towards rising z; a way of (1, 0) gives -90. Ornaments below the edge add
            // 180 to this.
            var facing = MathF.Atan2(-way.X, way.Y) * 180 / MathF.PI;
            cave.Put(Penthouse.Balustrade, place.X, place.Y, facing: facing);
            // Takes the coordinate that runs along the edge: x where way points along z, and z
            // where it points along x. The cast comes before the division, so halves are cut
            // towards zero: 8 gives 4, and 9 gives 4 too.
            var number = (int)MathF.Round(edge.X * MathF.Abs(way.Y) + edge.Y * MathF.Abs(way.X)) / 2;
            // True for edges that look towards falling z. Only these carry windows and cascades,
            // and only the others carry rose boxes.
            var isSeenFromBelow = way.Y < 0;
            // The condition after when covers both numbers of a pattern. Slot 4 therefore gets a
            // rose box on most sides and falls through to the cascade on edges seen from below;
            // slot 3 there stays bare, as do 1, 5 and 7 everywhere. Abs keeps the index of the
            // model valid for negative numbers: -4 picks 1.
            switch (Numbers.IndexInBounds(number, Pattern))
            {
                case 0:
                    cave.Put(Penthouse.GlobeLamp, place.X, place.Y);
                    cave.Light(place.X, 3, place.Y, Globe, 3.6f, 11, flicker: 0);
                    break;
                case 3 or 4 when !isSeenFromBelow:
                    cave.Put(Penthouse.RoseBoxes[Math.Abs(number) % 3], place.X, place.Y, facing: facing);
                    break;
                // Needs ground above zero, so the lowest terraces get no windows.
                case 2 or 6 when isSeenFromBelow && Floor.HeightAt(place) > 0:
                    cave.Put(Penthouse.Window, edge.X, edge.Y, facing: facing + 180);
                    break;
                case 4 when isSeenFromBelow:
                    cave.Put(Penthouse.Cascades[Math.Abs(number) % 3], edge.X, edge.Y, facing: facing + 180);
                    break;
            }
        }
    }

    private static void ScatterRoses(CaveBuilder cave)
    {
        cave.Scatter([Penthouse.Petals], spacing: 3.6f, chance: .5f, from: .8f, patchy: .75f);
        cave.Scatter(Stone.Pebbles, spacing: 4, chance: .3f, from: .6f, to: 4);
    }

    /// <summary>
    /// Takes more ground than its point suggests: the chair stands 2.6 west of the parasol and
    /// needs .9 of its own, so callers must leave space on that side.
    /// </summary>
    private static void Parasol(CaveBuilder cave, float x, float z)
    {
        cave.Put(Penthouse.Parasol, x, z, room: 1);
        cave.Put(Penthouse.DeckChair, x - 2.6f, z - .6f, room: .9f, facing: 24);
    }

    /// <param name="room">The room that it takes; 0 for machines that people walk into.</param>
    /// <param name="height">Its height, for machines that stand between two terraces.</param>
    private static void Stand(
        CaveBuilder cave,
        GameObject machine,
        float x,
        float z,
        float room,
        float facing = 0,
        float? height = null
    )
    {
        // A given height wins even when it is 0, as for the garden lift; only null asks the plan
        // for the ground.
        machine.Transform.LocalPosition = new(x, height ?? Floor.HeightAt(new(x, z)), z);
        // Models are turned by half a circle against facing: the default 0 gives 180, and 270
        // gives -90.
        machine.Transform.LocalAngles = new(0, 180 - facing, 0);
        cave.Root.Add(machine);
        if (room > 0)
            cave.Block(x, z, room);
    }
}
