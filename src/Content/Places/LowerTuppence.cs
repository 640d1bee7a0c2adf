/*
 * Assembles the village as one object tree. TownPlace makes a single PlaceBuilder over
 * TownPlan.Ground, passes it through the helper steps and returns its root; that builder is what
 * the steps share. Ground, buildings, square and mountain go down at fixed places before trees,
 * bushes and tufts are scattered, because scattering takes what is still free. The tiles and the
 * plan come from TownPlan, so the shape of the ground is changed there.
 */
using Torvik.Content.Models;

namespace Torvik.Content.Places;

/// <summary>The village at the foot of Mount Arrears. North, towards the doors, is +z; the portal stands at the origin.</summary>
[Content]
public static class LowerTuppence
{
    public static GameObject TownPlace()
    {
        var town = new PlaceBuilder("Lower Tuppence", TownPlan.Ground, seed: 4);
        AddGround(town);
        AddBuildings(town);
        AddSquare(town);
        AddMountain(town);
        AddEdge(town);
        AddGreen(town);
        return town.Root;
    }

    static void AddGround(PlaceBuilder town)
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
        town.AddColliders();
        town.AddPlan(isCave: false);
    }

    static void AddBuildings(PlaceBuilder town)
    {
        town.PutWide(TownBuildings.Stall, 16, -4, 5.4f, 2.6f, facing: -8);
        town.PutWide(TownBuildings.Smithy, 26, 10, 6.6f, 5, facing: -14);
        town.PutWide(TownBuildings.Tavern, 33, -13, 7.4f, 6, facing: -38);
        town.Put(TownBuildings.NurseTent, 9.5f, 15, room: 2.7f, facing: -12);
        town.PutWide(TownBuildings.LostProperty, -19, 16, 6.4f, 5, facing: 14);
        town.Put(TownBuildings.Tower, -28, -3, room: 2.6f, facing: 24);
        town.PutWide(TownBuildings.HouseRed, -6.5f, 23, 6, 5, facing: 12);
        town.PutWide(TownBuildings.HouseBlue, 17, 23, 6, 5, facing: -16);
        town.PutWide(TownBuildings.HouseYellow, 38.5f, 3, 6, 5, facing: -50);
        town.PutWide(TownBuildings.HouseBlue, -32, 9, 6, 5, facing: 48);
    }

    static void AddSquare(PlaceBuilder town)
    {
        town.Put(TownProps.Portal, 0, 0);
        town.Put(Nature.LimeTree, -7, 10.5f, room: 1.2f, facing: 20);
        town.PutWide(TownProps.ChoreBoard, 7.5f, -10, 3.6f, .8f, facing: -14);
        town.PutWide(TownProps.BellFrame, -14, -18, 3, 1.4f, facing: 24);
        town.Put(TownProps.GumMachine, 27.2f, -14.5f, room: .8f);
        town.Put(TownProps.BrookBridge, -13.2f, 4.4f, facing: 90);
    }

    static void AddMountain(PlaceBuilder town)
    {
        // The cliffs are put at one and the same point, so their offsets from each other lie in
        // the models. Moving one of them here would shift it against the rest.
        foreach (var cliff in MountArrears.Cliffs)
            town.Put(cliff, 0, 50.8f, lift: TownPlan.HallHeight);
        town.Put(MountArrears.Stairs, 0, 29.8f);
    }

    static void AddEdge(PlaceBuilder town)
    {
        // Bounds below 0 lie beyond the open ground, as in FloorPlan.RoomAt. Trees end at -4.2 and
        // bushes begin at -2.4, so a strip 1.8 wide stays between the two belts.
        town.Scatter(
            [.. Nature.Trees, .. Nature.Pines],
            spacing: 4.2f,
            chance: .9f,
            from: -26,
            to: -4.2f,
            most: 1.4f,
            where: IsDry
        );
        town.Scatter(Nature.Bushes, spacing: 2.2f, chance: .8f, from: -2.4f, to: -.4f, most: 1.6f, where: IsDry);
    }

    static void AddGreen(PlaceBuilder town)
    {
        town.Scatter(Nature.Tufts, spacing: 2.4f, chance: .7f, patchy: .5f, where: place => !TownPlan.IsPath(place));
    }

    /// <summary>
    /// Y holds the plan's z. Both conditions must hold: a place at z 40 is refused however far it
    /// is from the brook, which keeps the belts out of the north, where the cliffs stand.
    /// </summary>
    static bool IsDry(Vector2 place) => TownPlan.BrookAt(place) < -1.5f && place.Y < 34;
}
