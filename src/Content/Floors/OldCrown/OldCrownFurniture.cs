using Torvik.Content.Bosses;
using Torvik.Content.Doors;
using Torvik.Content.Hero;
using Torvik.Content.Machines;
using Torvik.Content.Mining;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Machines;

namespace Torvik.Content.Floors;

/// <summary>Furnishes the avenue and the chapels of the Old Crown, breakfast included.</summary>
internal sealed class OldCrownFurniture(CaveBuilder cave)
{
    /// <summary>Half the width of a square on the avenue, without the things that stand there.</summary>
    private const float Roadside = 6.4f;

    private static readonly CaveStone Stone = CaveStones.OldCrown;

    /// <summary>The middles of the rings where the player turns the statues.</summary>
    private readonly List<Vector2> _ringsOfStatues = [];

    private int _rooms;

    private FloorPlan Plan => cave.Plan;

    public void FurnishReception()
    {
        cave.PutWide(OldCrown.Reception, 4.6f, 6.4f, 5, 2.2f, facing: 8);
        cave.PutWide(OldCrown.Luggage, 8, -1.4f, 2.6f, 1.2f, facing: -20);
        cave.Home(-6, 3.4f);
        cave.Sign("sign_old_crown", -3.4f, -5.8f);
        Runner(-5, 9);
        Fire(-3.2f, 9, isHigh: true);
        Fire(6.6f, -4.6f, isHigh: false);
        Beam(0, 1);
    }

    /// <summary>
    /// The room with the things that the king forgot when he walled up its door. A portal leads there.
    /// </summary>
    public void FurnishTreasury(Vector2 middle, Vector2 door)
    {
        var (x, z) = (middle.X, middle.Y);
        var inside = new GameObject("Treasury", at: cave.OnGround(new(x, z - 2.4f)));
        cave.Root.Add(inside);
        cave.Stand(Portals.ThereAndBack(inside.Transform), door.X, door.Y, facing: 180);
        cave.Keep(door.X, door.Y, 2.6f);
        cave.Keep(x, z - 1, 3.4f);
        cave.PutWide(OldCrown.BuriedCrown, x, z + 5, 6.4f, 5);
        cave.Put(OldCrown.Jars, x - 4.4f, z + 1.6f, room: 1);
        cave.Put(OldCrown.Jars, x + 4.6f, z + .6f, room: 1);
        Fire(x - 4, z - 2, isHigh: false);
        Fire(x + 4, z - 2.4f, isHigh: false);
        cave.LoosePrize("old_crown_treasury_1", ChunkPrizes.LooseGems(6), new(x - 3, z - 3.9f));
        cave.LoosePrize("old_crown_treasury_2", ChunkPrizes.LooseGems(6), new(x - .6f, z - 5));
        // Somebody who leaves biscuits knows the way, too.
        cave.Stand(TeaBiscuits.Plate("old_crown_treasury_biscuits"), x + 3, z - 4);
    }

    /// <summary>The avenue widens between two crossings; something watches on each side.</summary>
    public void FurnishSquare(float z, int number)
    {
        // Nothing else stands where the player turns the statues.
        var hasStatues = number % 3 == 2;
        Runner(z - 5, z + 5);
        Beam(.5f, z);
        foreach (var side in (int[])[-1, 1])
        {
            cave.Put(OldCrown.Column, side * Roadside, z + 3.4f, room: .8f);
            switch (number % 3)
            {
                case 0:
                    cave.Stand(
                        OldCrownMachines.SleepingGuard($"guard_mumbles_{(number + side + 3) % 3 + 1}"),
                        side * (Roadside - .4f),
                        z,
                        room: .8f,
                        facing: -side * 24
                    );
                    break;
                case 1:
                    cave.Stand(
                        OldCrownMachines.FireballLion(),
                        side * (Roadside + .6f),
                        z,
                        room: 1.6f,
                        facing: -side * 62
                    );
                    break;
            }
            Fire(side * 5, hasStatues ? z + 4.2f : z - 3.6f, isHigh: false);
        }
        if (hasStatues)
            StandStatues(z, number);
        if (number % 3 == 1)
        {
            cave.Stand(OldCrownMachines.CrownSpikes(), 0, z);
            cave.Keep(0, z, 2);
        }
        if (number == 6)
            cave.Waypoint(3.4f, z + 3);
    }

    /// <summary>Two kings with lanterns. Once they look at each other, both see what lies between them.</summary>
    private void StandStatues(float z, int number)
    {
        const int Gems = 12;

        var prize = cave.HiddenGems($"old_crown_statues_{number}", Gems, new(0, z));
        TurningStatue[] statues = [StandStatue(-1, rightWay: 3), StandStatue(1, rightWay: 1)];
        foreach (var statue in statues)
            statue.OnTurned.Add(() =>
            {
                if (!Array.TrueForAll(statues, static king => king.LooksRight))
                    return;
                prize.Reveal();
                foreach (var king in statues)
                    king.Rest();
            });

        TurningStatue StandStatue(int side, int rightWay)
        {
            var statue = OldCrownMachines.TurningStatue(rightWay, prize);
            cave.Stand(statue, side * Roadside, z, room: 1.7f);
            _ringsOfStatues.Add(new(side * Roadside, z - OldCrownMachines.BeforeStatue));
            return statue.Need<TurningStatue>();
        }
    }

    public void FurnishFirstCamp(float z)
    {
        cave.PutWide(OldCrown.BuriedCrown, 5.6f, z + 5, 6.4f, 5);
        cave.PutWide(OldCrown.Sarcophagus, -6.6f, z + 5, 2.4f, 5, facing: 30);
        cave.RelicRock(27, 7, z - 6);
        FurnishCamp(z);
        cave.Stand(OldCrownMachines.CrownSpikes(), 0, z);
    }

    public void FurnishSideChapel(float z)
    {
        foreach (var x in (float[])[-6.8f, 6.8f])
            cave.PutWide(OldCrown.Sarcophagus, x, z + 4.4f, 2.4f, 5, facing: -x * 3);
        FurnishCamp(z);
    }

    public void FurnishMill(float z)
    {
        cave.Stand(OldCrownMachines.CoffeeMill(), 6, z + 5, room: 2, facing: -16);
        cave.PutWide(OldCrown.Luggage, -6.4f, z + 6, 2.6f, 1.2f, facing: 14);
        FurnishCamp(z);
    }

    /// <summary>Furnishes the king's bedroom. Players who get this far should be quiet.</summary>
    public void FurnishBedroom(float z)
    {
        var bedside = RoyalBedroom.Furnish(cave, 0, z) - new Vector3(0, 0, z);
        cave.Stand(BossCourt.Zone("ubbo", KingUbbo.Template, bedside, turn: 180), 0, z, facing: 180);
        foreach (var (x, away) in ((float, float)[])[(-28, 5), (-51, 5), (41, 5), (27.6f, 5)])
            PassageFire(new(x, z + away));
        cave.Reward(CaveList.Cistern, 0, z + 6, chunk: 31);
        cave.Vista(0, z - 28, new(17, 13), ahead: 5);
    }

    /// <summary>Furnishes the avenue behind the bedroom, which goes on to the back door.</summary>
    public void FurnishEnd(float from, float to)
    {
        Runner(from - 4, to - 4);
        Beam(0, from);
        foreach (var side in (float[])[-1, 1])
        {
            cave.Put(OldCrown.Column, side * 6, from, room: .8f);
            PassageFire(new(side * 6, to + 3));
        }
        cave.Home(0, to);
        cave.Waypoint(5.4f, to - 2);
    }

    public void FurnishPassage(Vector2 middle)
    {
        PassageFire(middle + new Vector2(0, 4.5f));
        // Nobody has dusted for centuries.
        cave.DayShaft(middle.X, middle.Y, brightness: 2.6f, Color.Hex(0xFFC468), haze: 4);
    }

    /// <summary>Puts a guest's room into the wall that the camera sees. There is always somebody in it.</summary>
    public void FurnishChapel(Vector2 middle)
    {
        var place = Plan.BeforeWall(middle + new Vector2(0, 9), .3f);
        if (middle.X == 0 || place.Y < middle.Y + 6)
            return;

        var door = cave.PutWide(OldCrown.RoomDoorLit, place.X, place.Y, 4, .8f);
        // Of some thirty guests a few complain: there are three things to say.
        if (_rooms % 4 == 0)
        {
            var guest = new GameObject("Guest");
            Signs.LetRead(guest, $"room_taken_{_rooms / 4 % 3 + 1}");
            door.Add(guest);
        }
        _rooms++;
        cave.Light(place.X, 2.4f, place.Y - 1.6f, Stone.Lamps, 3.6f, 12, flicker: .03f);
    }

    /// <summary>A built edge, so that the avenue is seen to be one.</summary>
    public void LayKerbs()
    {
        const float Length = 2.8f;
        const float Aside = 12;

        cave.Border(OldCrown.Kerb, Length, room: .35f, place => MathF.Abs(place.X) < Aside);
    }

    public void Scatter()
    {
        cave.AlongWalls([OldCrown.RoomDoor], spacing: 5, chance: .35f, width: 4, depth: .7f);
        cave.AlongLowWalls(OldCrown.Kerb, length: 2.8f);
        cave.Scatter([OldCrown.Jars, OldCrown.ColumnBroken], spacing: 7, chance: .5f, from: .8f, to: 1.5f, room: .8f);
        // The rings are kept free only now: rocks may lie there, but sand would hide them for good.
        foreach (var ring in _ringsOfStatues)
            cave.Keep(ring.X, ring.Y, 3);
        cave.Scatter([OldCrown.SandDrift], spacing: 5, chance: .5f, from: -.2f, to: 2);
        cave.Scatter(Stone.Slabs, spacing: 4, chance: .4f, from: 1.2f, patchy: .5f, least: .8f, most: 1.6f);
    }

    private void FurnishCamp(float z)
    {
        // Its carpets lie between those of the squares: where two lie in each other, they flicker.
        Runner(z - 5.5f, z + 5.5f);
        Beam(0, z);
        cave.Waypoint(-6, z - 4);
        Fire(-8.6f, z - 2, isHigh: false);
        Fire(8.6f, z - 2, isHigh: false);
    }

    /// <summary>A fire at the wall, where nobody runs.</summary>
    private void PassageFire(Vector2 place)
    {
        place = Plan.BeforeWall(place, 1);
        Fire(place.X, place.Y, isHigh: true);
    }

    private void Beam(float x, float z) => cave.Stand(OldCrownMachines.DustBeam(), x, z);

    private void Runner(float from, float to)
    {
        for (var z = from + OldCrown.RunnerLength / 2; z < to; z += OldCrown.RunnerLength)
        {
            cave.Put(OldCrown.Runner, 0, z);
            cave.Keep(0, z - 1.6f, 2.2f);
            cave.Keep(0, z + 1.6f, 2.2f);
        }
    }

    private void Fire(float x, float z, bool isHigh)
    {
        cave.Put(isHigh ? OldCrown.FireBowl : OldCrown.FireBowlLow, x, z, room: .7f);
        cave.Light(x, isHigh ? 3.4f : 2, z, Paints.Flame.Mix(Stone.Lamps, .3f), 2.8f, 12, flicker: .15f);
    }
}
