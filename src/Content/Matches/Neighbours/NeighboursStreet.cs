/*
 * Furnishes the ground of NeighboursPlan and returns it as one object, which both the match and
 * the rehearsal use. Street lays the tiles, then runs AddGarden once for each side, AddMiddle for
 * what both sides share and AddEdge for the surroundings. They all work on the same PlaceBuilder,
 * which collects the objects and the places kept free. Garden places are written once, for
 * positive x, and Garden.At mirrors them, while angles are mirrored by multiplying them by
 * Garden.Side.
 */
using Torvik.Content.Clips;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;

namespace Torvik.Content.Matches;

/// <summary>Two gardens on a Sunday, furnished.</summary>
[Content]
public static class NeighboursStreet
{
    /// <summary>
    /// Both owners share this controller, which has a single state.
    /// </summary>
    private static readonly AnimatorController Staring = new() { ["Stare"] = new(HumanClips.Idle) };

    public static GameObject Street()
    {
        var street = new PlaceBuilder("Neighbours", NeighboursPlan.Ground, seed: 7);
        foreach (var tile in NeighboursPlan.Tiles)
            street.Root.Add(
                new GameObject("Ground")
                {
                    new MeshRenderer { Model = tile, CastsShadow = false },
                }
            );
        street.AddColliders();
        street.AddPlan(isCave: false);
        foreach (var garden in Garden.Both)
            AddGarden(street, garden);
        AddMiddle(street);
        AddEdge(street);
        street.Root.Add(MatchViews.Overview(width: 98));
        // The picture follows the player less than fully, so that he sees what the neighbour is doing.
        street.Root.Add(MatchViews.Play(follows: new(.84f, .78f)));
        // Shading comes last, when everything that can throw a shade is in place.
        street.ShadeFrom(MatchLooks.Sunday.SunDirection);
        return street.Root;
    }

    private static void AddGarden(PlaceBuilder street, Garden garden)
    {
        var stove = garden.IsRound ? Stoves.Round() : Stoves.Pointed();
        var hut = garden.IsRound ? GardenHuts.Round() : GardenHuts.Pointed();
        // The hut's place, seen from the stove, which looks south.
        var way = garden.At(NeighboursPlan.Stove) - garden.At(NeighboursPlan.Hut);
        // The stove's half turn flips both signs, so the offset is taken from hut to stove. In the
        // pointed garden (32, 4) - (39.4, -6) gives (-7.4, 10), which puts the hut 7.4 east and 10
        // south of the stove.
        hut.Transform.LocalPosition = new(way.X, 0, way.Y);
        hut.Transform.LocalAngles = new(0, garden.Side * 60, 0);
        // The clerks of the hut grow up with the fire.
        stove.Add(hut);
        Stand(street, stove, garden.At(NeighboursPlan.Stove), 2.6f);
        // The hut comes in as a child of the stove, whose own room reaches only 2.6, so its ground
        // has to be kept separately. Mirroring changes only x, so Y is read straight from the
        // plan.
        street.Keep(garden.At(NeighboursPlan.Hut).X, NeighboursPlan.Hut.Y, 2);
        var house = garden.At(NeighboursPlan.House);
        street.PutWide(
            garden.IsRound ? GardenModels.RoundHouse : GardenModels.PointedHouse,
            house.X,
            house.Y,
            6,
            5,
            facing: garden.Side * -8
        );
        var agency = garden.At(NeighboursPlan.Agency);
        street.PutWide(GardenModels.Agency, agency.X, agency.Y, 4.2f, 2, facing: 0).Need<MeshRenderer>().Tint =
            garden.Color;
        // The exit points towards the street: its x is -4 in the garden on the right and 4 in the
        // one on the left.
        street.Stand(MatchStalls.Agency(garden.Team, exit: new(garden.Side * -4, 0, 1)), agency.X, agency.Y - 3.4f);
        var turret = garden.At(NeighboursPlan.Turret);
        Stand(street, LampPosts.Post(garden.Team), turret, 1.4f, facing: garden.Side * -60);
        // Players begin on these mats, so they take no room.
        foreach (var start in NeighboursPlan.Starts)
            Put(street, MarketProps.Doormat, garden, garden.At(start), room: 0);
        AddPrize(street, garden);
        AddRockeries(street, garden);
        AddHedge(street, garden);
        AddFlowers(street, garden);
        var bed = garden.At(new(38.6f, -13.4f));
        var vegetables = garden.IsRound ? GardenModels.RoundVegetables : GardenModels.PointedVegetables;
        street.Put(vegetables, bed.X, bed.Y, facing: garden.Side * 8);
        street.Keep(bed.X, bed.Y, 2.6f);
        var barrow = garden.At(NeighboursPlan.Barrow);
        Put(street, GardenModels.Wheelbarrow, garden, barrow, room: 1.1f, facing: garden.Side * 60);
        street.Stand(MatchStalls.Tools(garden.Team), barrow.X, barrow.Y + 2.8f);
        street.Stand(Owner(garden), garden.Side * 13.4f, 4.8f, facing: garden.Side * -90);
    }

    /// <summary>The owner, who looks over the hedge, where somebody looks back.</summary>
    private static GameObject Owner(Garden garden)
    {
        // The team number serves as an index here, so Villagers needs an entry for both teams.
        var look = Townspeople.Villagers[garden.Team];
        return new("Owner")
        {
            new Animator { Rig = look.Rig, Controller = Staring },
            new SkinnedRenderer { Model = look.Model, Tint = garden.Color },
            new ContactShade { Radius = .6f },
        };
    }

    private static GameObject Put(
        PlaceBuilder street,
        Model model,
        Garden garden,
        Vector2 place,
        float room,
        float facing = 0
    )
    {
        // The tint goes on the placed object's renderer, so both gardens can use one model in
        // different colours. The model must yield a MeshRenderer.
        var thing = street.Put(model, place.X, place.Y, room, facing);
        thing.Need<MeshRenderer>().Tint = garden.Color;
        return thing;
    }

    private static void AddRockeries(PlaceBuilder street, Garden garden)
    {
        // Offsets are added before mirroring, so the whole group flips with its garden: (2.9,
        // -1.5) gives (28.3, -15.1) or (-28.3, -15.1). The x offset also sets the turn, here 145
        // degrees, so that the rocks do not look alike.
        foreach (var (x, z) in ((float, float)[])[(0, 0), (2.9f, -1.5f), (-2.7f, -1.2f), (.4f, -3.2f)])
            Stand(street, MatchRocks.Small(), garden.At(NeighboursPlan.Rockery + new Vector2(x, z)), 1.3f, x * 50);
        foreach (var (x, z) in ((float, float)[])[(0, 0), (-3.5f, 2)])
            Stand(street, MatchRocks.Medium(), garden.At(NeighboursPlan.GuardedRockery + new Vector2(x, z)), 2, x * 40);
    }

    /// <summary>The prize. The winners get theirs in front of their own stove.</summary>
    private static void AddPrize(PlaceBuilder street, Garden garden)
    {
        // The light is made inactive and handed to the chest with the team; nothing here switches
        // it on.
        var light = new GameObject("Prize light", at: new(1.5f, 5, 3), active: false)
        {
            new PointLight
            {
                Color = garden.Color.Lighter(.5f),
                Intensity = 4,
                Range = 12,
            },
        };
        var place = garden.At(NeighboursPlan.Prize);
        street.Stand(WinnersChests.Place(light, garden.Team), place.X, place.Y);
    }

    private static void Stand(PlaceBuilder street, GameObject thing, Vector2 place, float room, float facing = 0)
    {
        street.Stand(thing, place.X, place.Y, facing: facing);
        street.Keep(place.X, place.Y, room);
    }

    private static void AddHedge(PlaceBuilder street, Garden garden)
    {
        const float Piece = 2.46f;
        const float End = 25;
        // Half the width of the gaps that the plan cuts for its gates, 5.4; the two have to change
        // together.
        const float HalfGate = 2.7f;

        var (hedge, topiary) = garden.IsRound
            ? (GardenModels.RoundHedge, GardenModels.RoundTopiary)
            : (GardenModels.PointedHedge, GardenModels.PointedTopiary);
        var x = garden.Side * NeighboursPlan.HedgeX;
        var from = -End;
        // The stretches are laid from south to north, so the gates, listed from the north, are
        // sorted first. The extra entry at 27.7 is no gate: less HalfGate it gives 25, where the
        // last stretch ends.
        foreach (var gate in NeighboursPlan.Gates.Order().Append(End + HalfGate))
        {
            var length = gate - HalfGate - from;
            // Pieces are spread evenly rather than cut. The first stretch, from -25 to -14.3, is
            // 10.7 long; 10.7 / 2.46 rounds to 4 pieces, 2.675 apart.
            var count = Math.Max(1, (int)MathF.Round(length / Piece));
            for (var i = 0; i < count; i++)
                street.Put(hedge, x, from + (i + .5f) * length / count, facing: 90);
            from = gate + HalfGate;
            // Only the extra entry gets past End, so it leaves before a threshold is laid. A real
            // gate north of 22.3 would stop here too.
            if (from > End)
                break;

            Put(street, StreetModels.Threshold, garden, new(x, gate), room: 0);
            // At 3.3 from the middle of the gate the bushes stand .6 beyond its edge, more than
            // their room of .54, so the way stays open.
            foreach (var side in (float[])[-1, 1])
                Put(street, topiary, garden, new(x + garden.Side * 1.6f, gate + side * 3.3f), room: .54f);
        }
    }

    private static void AddFlowers(PlaceBuilder street, Garden garden)
    {
        var flowers = garden.IsRound ? GardenModels.Sunflowers : GardenModels.Delphiniums;
        foreach (
            var (x, z, facing) in ((float, float, float)[])
                [
                    (29.4f, 11.6f, 0),
                    (40.6f, 11.4f, 0),
                    (42.6f, 4, 70),
                    (42.8f, 1, 80),
                    (13.6f, 8.2f, 90),
                    (31, -17.6f, 0),
                    (34, -17.8f, 0),
                    (37, -17.6f, 0),
                    (14.4f, 17.6f, 0),
                ]
        )
        {
            var place = garden.At(new(x, z));
            street.PutSlim(flowers, place.X, place.Y, facing * garden.Side);
        }
    }

    private static void AddMiddle(PlaceBuilder street)
    {
        var (hens, well, bus, works) = (
            NeighboursPlan.HenHouse,
            NeighboursPlan.Well,
            NeighboursPlan.BusStop,
            NeighboursPlan.RoadWorks
        );
        // The washing places lie exactly on the plan's points, and the landmark of each stands 4.8
        // to 6 units north, behind it as the camera sees it.
        street.PutWide(Hens.Houses[0], hens.X, hens.Y + 6, 3, 2.4f);
        Stand(street, WashingPlaces.Place(), hens, WashingPlaces.Radius + .5f);
        street.Put(TownProps.Well, well.X, well.Y + 4.8f, room: 1.4f);
        Stand(street, WashingPlaces.Place(), well, WashingPlaces.Radius + .5f);
        street.PutWide(StreetModels.BusStop, bus.X, bus.Y + 5, 5, 2);
        Stand(street, WashingPlaces.Place(), bus, WashingPlaces.Radius + .5f);
        Stand(street, MatchRocks.Large(), works, 4.4f, 0);
        // Angles run from east towards north: 28 degrees at 5.3 is about 4.7 east and 2.5 north of
        // the rock. The widest gap, from 28 to 152, opens north to the guard's tent.
        foreach (var (angle, away) in ((float, float)[])[(28, 5.3f), (152, 5.3f), (208, 5.2f), (332, 5.2f), (270, 5)])
        {
            var (sine, cosine) = MathF.SinCos(angle * MathF.PI / 180);
            street.PutSlim(StreetModels.Barrier, works.X + cosine * away, works.Y + sine * away, angle + 90);
        }
        // The guard of the road works sleeps on them.
        var guard = NeighboursPlan.RoadWorksGuard;
        street.Put(StreetModels.WorkersTent, guard.X, guard.Y);
    }

    private static void AddEdge(PlaceBuilder street)
    {
        // The house of the council, which looks on.
        street.PutWide(TownBuildings.HouseYellow, 0, 32, 6, 5);
        // The whole part of x picks the tree: 8.4 gives 8 % 3 = 2. Abs keeps the index from going
        // negative on the left.
        foreach (var (x, z) in ((float, float)[])[(-8.4f, 31), (8.6f, 30.6f), (-5.4f, 37), (6, 37.4f)])
            street.Put(Nature.Trees[(int)MathF.Abs(x) % 3], x, z, scale: 1.3f);
        // The street's ground reaches z = 26 either way, the gardens' only 20, so each needs its
        // own limits. Beyond 12 from the middle the fence is allowed up to 24; nearer, only past
        // the gardens' ends.
        street.Border(
            TownProps.Fence,
            2.55f,
            .1f,
            static place => MathF.Abs(place.X) > 12 ? MathF.Abs(place.Y) < 24 : place.Y is > 20 or < -24
        );
        // The whole street has to be seen at once, and not only on fast machines.
        street.Scatter(
            [.. Nature.Trees, .. Nature.Pines],
            spacing: 7,
            chance: .95f,
            from: -13,
            to: -3.6f,
            least: 1.1f,
            most: 1.5f,
            where: static place => MathF.Abs(place.X) > 13 && place.Y > 0
        );
        // Unlike the trees, bushes have no limit on z, so these lower plants also grow in the
        // south, on the camera's side.
        street.Scatter(
            Nature.Bushes,
            spacing: 3.8f,
            chance: .7f,
            from: -3,
            to: -1,
            most: 1.4f,
            where: static place => MathF.Abs(place.X) > 13
        );
        // The limit of 14 keeps tufts off the street and clear of the hedges at 10.4.
        street.Scatter(
            Nature.Tufts,
            spacing: 3,
            chance: .5f,
            patchy: .6f,
            from: 1,
            where: static place => MathF.Abs(place.X) > 14
        );
    }
}
