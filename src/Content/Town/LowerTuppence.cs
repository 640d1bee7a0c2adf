/*
 * Assembles the village as one tree of objects under a PlaceBuilder's root. TownPlace hands the
 * same builder to each step in turn: the ground, then things with fixed places, then hedges,
 * trees, stones and grass strewn by chance. The fixed steps also reserve room with Keep for things
 * that are added elsewhere, so they run before the strewing that has to go round them. Flat places
 * are given as x and z; where a Vector2 carries one, its Y is the z.
 */
using Torvik.Content.Halls;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;

namespace Torvik.Content.Town;

/// <summary>
/// The village at the foot of Mount Arrears. North, towards the doors, is +z; the portal stands at the origin.
/// </summary>
[Content]
public static class LowerTuppence
{
    public static GameObject TownPlace()
    {
        var town = new PlaceBuilder("Lower Tuppence", TownPlan.Ground, seed: 4);
        AddGround(town);
        AddBuildings(town);
        AddSquare(town);
        KeepProjects(town);
        AddOddments(town);
        AddMountain(town);
        AddEdge(town);
        AddGreen(town);
        // Comes last, when everything that can throw shade is standing. The direction is taken
        // from SceneLook.Town, which MainScene's daylight uses too, so the shade agrees with the
        // sun.
        town.ShadeFrom(SceneLook.Town.SunDirection);
        return town.Root;
    }

    /// <summary>
    /// Tiles and water hang under one "Ground" object and cast no shadows, as there is nothing
    /// beneath them to shade.
    /// </summary>
    private static void AddGround(PlaceBuilder town)
    {
        var ground = new GameObject("Ground");
        foreach (var tile in TownPlan.Tiles)
            ground.Add(
                new GameObject("Ground")
                {
                    new MeshRenderer { Model = tile, CastsShadow = false },
                }
            );
        foreach (var tile in TownPlan.Water)
            ground.Add(
                new GameObject("Water")
                {
                    new MeshRenderer { Model = tile, CastsShadow = false },
                }
            );
        town.Root.Add(ground);
        town.Root.Add(new TownFooting());
        town.AddColliders();
        town.AddPlan(isCave: false);
    }

    private static void AddBuildings(PlaceBuilder town)
    {
        // Stall and smithy are added with their people.
        town.Keep(16, -4, 4.5f);
        // Only reserves a circle; no model is put here. If the people or their building move, this
        // has to move with them.
        town.Keep(26, 8, 6.5f);
        town.PutWide(TownBuildings.Tavern, 33, -13, 7.4f, 6, facing: -38);
        town.Put(TownBuildings.NurseTent, 9.5f, 15, room: 2.7f, facing: -12);
        town.PutWide(TownBuildings.LostProperty, -19, 16, 6.4f, 5, facing: 14);
        town.Put(TownBuildings.Tower, -28, -2.5f, room: 2.6f, facing: 24);
        town.PutWide(TownBuildings.HouseRed, -6.5f, 23, 6, 5, facing: 12);
        town.PutWide(TownBuildings.HouseBlue, 17, 23, 6, 5, facing: -16);
        town.PutWide(TownBuildings.HouseYellow, 39.6f, 4.6f, 6, 5, facing: -50);
        town.PutWide(TownBuildings.HouseBlue, -32, 9, 6, 5, facing: 48);
    }

    private static void AddSquare(PlaceBuilder town)
    {
        town.Put(TownProps.Portal, 0, 0);
        town.Put(Nature.LimeTree, -7, 10.5f, room: 2.2f, facing: 20);
        // Players who follow the brook slide along them round the tree: there is no way between water and bench.
        town.PutWide(TownProps.Fence, -8.35f, 7.6f, 3.4f, .4f, facing: 27, scale: 1.3f);
        town.PutWide(TownProps.Fence, -8, 13.45f, 3.4f, .4f, facing: -33, scale: 1.3f);
        town.PutWide(TownProps.ChoreBoard, 7.5f, -10, 3.6f, .8f, facing: -14);
        town.PutWide(TownProps.BellFrame, -14, -18, 3, 1.4f, facing: 24);
        // The gum machine is added with its own parts.
        town.Keep(24.8f, -12.8f, .8f);
        // A sign stands here as long as Ida's Night Shift is closed.
        town.Keep(-16.2f, -15.4f, 1.8f);
        // NoticePlace is flat, so its Y goes in as z. Reading the place from DoubleRent keeps the
        // free spot under the notice when that moves.
        town.Keep(DoubleRent.NoticePlace.X, DoubleRent.NoticePlace.Y, 1.6f);
        town.Sign("sign_tower", -31.4f, -6.8f, facing: 16);
        town.Sign("sign_tavern", 33.4f, -19.6f, facing: -20);
        town.Sign("sign_lost_property", -15.9f, 9.2f, facing: 12);
        // Ambrose's cake, and the people who look at it.
        town.Keep(-32.2f, 2.4f, 2.6f);
        town.Keep(-32.2f, -1, 1.8f);
        town.Keep(TestRock.Place.X, TestRock.Place.Y, 2.6f);
        // The sign's place is an offset from the rock, so both circles follow when TestRock.Place
        // changes.
        town.Keep(TestRock.Place.X + TestRock.ToSign.X, TestRock.Place.Y + TestRock.ToSign.Y, 1.6f);
        // Edda's table, with the relics on it.
        for (var i = 0; i < 5; i++)
            town.Keep(-25 + i * 1.6f, 12 - i * .4f, 1.3f);
    }

    /// <summary>Keeps the places free where the town is going to build.</summary>
    private static void KeepProjects(PlaceBuilder town)
    {
        // Reads the same list that holds the projects, so a new project gets its room here without
        // a change to this method.
        foreach (var project in TownProjects.All)
        {
            town.Keep(project.Board.X, project.Board.Y, 1.8f);
            // Takes the largest of the thing's own room, half its width and .6, so that something
            // without a size still keeps a small circle. Room 0 and a width of 3 give 1.5. Unlike
            // the board, a thing has its z in Z.
            foreach (var thing in project.Things)
                town.Keep(thing.X, thing.Z, MathF.Max(MathF.Max(thing.Room, thing.Wide.X / 2), .6f));
        }
    }

    /// <summary>Adds the things that people have left standing about.</summary>
    private static void AddOddments(PlaceBuilder town)
    {
        town.Heap(21, 13.4f, .6f, MineProps.Barrel, MineProps.Crate, MineProps.Barrel);
        town.Heap(35.7f, -10, .65f, MineProps.Barrel, MineProps.Barrel, MineProps.Crate);
        town.Heap(-22.6f, 19, .6f, MineProps.Crate, MineProps.Crate);
        town.Heap(12.4f, -25, .7f, TownProps.Pumpkin, TownProps.Pumpkin, TownProps.Pumpkin);
        town.Heap(-5, 18.4f, .6f, TownProps.Pumpkin, MineProps.Crate);
        town.Heap(14.2f, 17.8f, .6f, MineProps.Barrel, TownProps.Pumpkin);
        // Four rails end to end along x, 3.94 apart: 6.5, 10.44, 14.38 and 18.32. The cart stands
        // on them and the buffer closes the line at 20.4.
        for (var i = 0; i < 4; i++)
            town.Put(MineProps.Rails, 6.5f + i * 3.94f, 29, facing: 90);
        town.Put(MineProps.Cart, 11, 29, room: 1.1f, facing: 90);
        town.Put(MineProps.Buffer, 20.4f, 29, room: .8f, facing: 90);
        // One circle over the whole track, x from 5.5 to 20.5, so that nothing strewn later lands
        // between the rails.
        town.Keep(13, 29, 7.5f);
    }

    private static void AddMountain(PlaceBuilder town)
    {
        // The z of the terrace face. IsDry stops at 33, just before it, so hedges do not grow up
        // against the wall.
        const float Front = 33.8f;
        const float Width = 5.4f;
        const float Height = 5;
        const float Depth = 2.6f;

        // 50.8 is the foot of the cliffs. The pines below are measured from the same number, in
        // metres turned into units, so both have to change together.
        foreach (var cliff in MountArrears.Cliffs)
            town.Put(cliff, 0, 50.8f);
        // Metres from the foot of the cliffs: beside, above and behind it.
        foreach (
            var (x, height, behind, scale) in ((float, float, float, float)[])
                [
                    (-4.9f, 5.4f, 2.4f, .7f),
                    (3.4f, 5.4f, 2.2f, .55f),
                    (10.8f, 5.5f, .8f, .7f),
                    (-9, 5.5f, .9f, .55f),
                    (-15, 6.7f, 0, .8f),
                ]
        )
            town.Put(
                Nature.Pines[x < 0 ? 0 : 1],
                x * WorldScale.UnitsPerMetre,
                50.8f + behind * WorldScale.UnitsPerMetre,
                scale: scale,
                lift: height * WorldScale.UnitsPerMetre
            );
        town.Lay(MountArrears.Stairs, 0, 29.8f);
        // Keeps the floor of the hall clear. Its radius is in metres and has to be turned into
        // units like the pines' places.
        town.Keep(0, 43, HallFloor.Radius * WorldScale.UnitsPerMetre);
        // Model and turn are worked out from the place: (-23.6, 46) gives 22.4, cut to 22, and 22
        // % 3 = 1. Moving a rock can therefore change its shape too.
        foreach (var (x, z) in ((float, float)[])[(-22, 37), (-23.6f, 46), (21.6f, 37), (24, 46)])
            town.Put(MountArrears.Rocks[(int)MathF.Abs(x + z) % 3], x, z, room: 2, facing: x * 7);

        // The face of the terrace, left and right of the stairs.
        for (var i = 0; i < 8; i++)
        {
            // Whole-number division puts the pieces in pairs, and the second factor is -1 for even
            // i and 1 for odd. So i = 0 and 1 give -6.3 and 6.3, and i = 7 gives 22.5. The step
            // equals Width, so the boxes meet without a gap, while the inner edges at ±3.6 leave
            // the stairs open.
            var x = (6.3f + i / 2 * 5.4f) * (i % 2 * 2 - 1);
            // Changes with each pair, so left and right show the same model at the same distance.
            var parapet = MountArrears.Parapets[i / 2 % 2];
            // The lift is the ground's height turned negative, which cancels the slope and keeps
            // the tops of the wall level. The box is centred at half its height so that it starts
            // at the foot of the piece.
            town.Put(parapet, x, Front, lift: -TownPlan.Ground.HeightAt(new(x, Front)))
                .Add(new BoxCollider { Centre = new(0, Height / 2, 0), Size = new(Width, Height, Depth) });
        }
    }

    private static void AddEdge(PlaceBuilder town)
    {
        // Hedges go on a little beside the first piece of a fence.
        const float HedgeEnd = -.07f;

        // Fence pieces go where the noise in IsFenced is above -.1, on dry ground south of z = 26;
        // the bushes below take the stretches left over.
        town.Border(TownProps.Fence, 2.55f, .2f, place => IsDry(place) && IsFenced(place) && place.Y < 26);
        // Negative distances lie outside the village's edge, so this wood starts 4.2 beyond it and
        // leaves a strip for the bushes.
        town.Scatter(
            [.. Nature.Trees, .. Nature.Pines],
            spacing: 4.2f,
            chance: .9f,
            from: -26,
            to: -4.2f,
            most: 1.4f,
            where: IsDry
        );
        town.Scatter(
            Nature.Bushes,
            spacing: 2.2f,
            chance: .8f,
            from: -2.6f,
            to: -.7f,
            most: 1.7f,
            where: place => IsDry(place) && !IsFenced(place)
        );
        // Bushes close the gaps that chance leaves: there the player would run against nothing.
        town.Border(Nature.Bushes[0], 2.3f, -.4f, IsOpen);
        // A second round with another bush, other spacing and a little further out, so the two
        // rows do not share the same gaps.
        town.Border(Nature.Bushes[2], 3.1f, -.7f, IsOpen, lift: .005f);

        // Asks IsTaken, so it only tells the truth after the fence and the strewn bushes are in.
        // HedgeEnd is higher than IsFenced's usual limit: a place with noise -.08 has a fence and
        // yet counts as open, which lets the hedge overlap the fence's end.
        bool IsOpen(Vector2 place) =>
            IsDry(place) && place.Y < 33 && !(IsFenced(place, HedgeEnd) && place.Y < 26) && !town.IsTaken(place, .4f);
    }

    private static void AddGreen(PlaceBuilder town)
    {
        // The place picks the tree: (11.6, 5.6) gives 40.4, and 40 % 4 = 0. This needs at least
        // four trees in the list, and moving one may change its kind and turn.
        foreach (
            var (x, z) in ((float, float)[])[(11.6f, 5.6f), (20.6f, 17.4f), (33.6f, 11), (-22, -11.4f), (21, -12.6f)]
        )
            town.Put(Nature.Trees[(int)MathF.Abs(x * 3 + z) % 4], x, z, room: .7f, facing: x * 20);
        town.Heap(9.4f, 8.4f, .5f, Nature.Bushes[0], Nature.Bushes[2]);
        // A positive distance lies inside the edge. The limit on RoomAt keeps these bushes clear
        // of the paths, and IsDry keeps them out of the brook.
        town.Scatter(
            Nature.Bushes,
            spacing: 6,
            chance: .3f,
            from: 1.5f,
            most: 1.3f,
            room: .7f,
            where: place => IsDry(place) && TownPlan.Paths.RoomAt(place) < -1.4f
        );
        town.Scatter(
            Nature.PathStones,
            spacing: 2.4f,
            chance: .5f,
            patchy: .6f,
            least: 1,
            most: 1.6f,
            where: TownPlan.IsTrodden
        );
        town.Scatter(
            Nature.Tufts,
            spacing: 1.9f,
            chance: .75f,
            patchy: .6f,
            least: .9f,
            most: 1.6f,
            where: TownPlan.IsGreen
        );
    }

    /// <summary>
    /// "&amp;&amp;" binds tighter than "||": north of z = 33 a place counts only if it lies more
    /// than 25 to the side and south of 49. So (30, 40) passes, while (0, 40), in front of the
    /// doors, does not.
    /// </summary>
    private static bool IsDry(Vector2 place) =>
        TownPlan.BrookAt(place) < -1.5f && (place.Y < 33 || MathF.Abs(place.X) > 25 && place.Y < 49);

    /// <summary>True where a fence stands: fences and hedges take turns.</summary>
    private static bool IsFenced(Vector2 place, float from = -.1f) =>
        Noise.At(new(place.X * .09f, 2, place.Y * .09f)) > from;
}
