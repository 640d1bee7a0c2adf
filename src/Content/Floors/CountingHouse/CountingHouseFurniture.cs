using Torvik.Content.Bosses;
using Torvik.Content.Clips;
using Torvik.Content.Machines;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;

namespace Torvik.Content.Floors;

/// <summary>Puts coins, velvet and clerks' desks along the way through the Counting House.</summary>
internal sealed class CountingHouseFurniture(CaveBuilder cave)
{
    /// <summary>
    /// The number of the place to rest in front of the ballroom: from there the player is flung back to the scales.
    /// </summary>
    private const int Slingshot = 34;
    private const int RelicPlace = 16;

    /// <summary>The number of the second camp.</summary>
    private const int LongDivision = 11;

    private static readonly Vector2 Cushions = new(8.6f, -18.4f);
    private static readonly CaveStone Stone = CaveStones.CountingHouse;

    /// <summary>The things that stand between two chunks, in turn, with their width and depth.</summary>
    private static readonly (Model Model, float Width, float Depth)[] Sights =
    [
        (CountingHouse.Abacus, 5, .8f),
        (CountingHouse.HenBank, 1.8f, 1.8f),
        (CountingHouse.CountingDesk, 2.1f, 1.2f),
        (CountingHouse.Safe, 2, 1.7f),
        (CountingHouse.CoinColumn, 1.4f, 1.4f),
    ];

    /// <summary>The light of candles: warmer than brass, so that the floor stays brown between the velvet.</summary>
    private static readonly Color Candlelight = Stone.Lamps.Mix(Color.Hex(0xFF9A50), .45f);

    private FloorPlan Plan => cave.Plan;

    /// <summary>
    /// Furnishes the place where the player arrives: the scales across the chasm, and behind them what they weigh.
    /// </summary>
    public void FurnishScales()
    {
        cave.Home(13.4f, -13.4f);
        cave.Sign("sign_counting_house", -1, -18);
        Carpet(new(3, -13));
        // Players who are flung back from the ballroom land softly.
        cave.Put(CountingMachines.Cushions, Cushions.X, Cushions.Y, room: 1.6f);
        foreach (var x in (float[])[-3.4f, 3.4f, 15.4f])
            Candles(new(x, -6));
        // Things that fell out of the pans lie far below.
        foreach (var x in (float[])[-13, -4.5f, 4.5f, 13])
            cave.Shine(x, -1, 0, Candlelight, 4, 10);
        foreach (var side in (float[])[-1, 1])
            Recess(new(side * 13, 16.5f));
    }

    /// <summary>Places a way home, so that nobody has to walk all of the spiral back.</summary>
    public void FurnishEnd(Stop stop)
    {
        var place = stop.Near(0, 5);
        cave.Home(place.X, place.Y);
        Candles(place + new Vector2(-1, 6));
        Candles(place + new Vector2(2, -6));
    }

    public void Furnish(Leg leg, int number)
    {
        switch (leg.What)
        {
            case 'c':
                Recess(leg.Middle.Place);
                FurnishGap(leg.End, number);
                break;
            case 'o':
                FurnishCamp(leg.Middle, number);
                break;
            case 'w':
                FurnishRest(leg.Middle, number);
                break;
            case 's':
                FurnishSlide(leg.Middle);
                break;
            default:
                FurnishBallroom(leg.Middle.Place);
                break;
        }
    }

    public void Scatter()
    {
        cave.AlongWalls([CountingHouse.Drape], spacing: 3.4f, chance: .7f, width: 3.2f, depth: .5f);
        cave.AlongLowWalls(CountingHouse.VelvetKerb, length: 3.3f);
        cave.Scatter(
            [CountingHouse.CoinStacks, CountingHouse.MoneyBags],
            spacing: 6,
            chance: .6f,
            from: .7f,
            to: 2,
            room: .8f
        );
        cave.Scatter(
            [CountingHouse.Buttons, CountingHouse.Buttons, CountingHouse.Receipt],
            spacing: 4,
            chance: .5f,
            from: 1
        );
        cave.Scatter(Stone.Slabs, spacing: 4, chance: .4f, from: 1.2f, patchy: .5f, least: .8f, most: 1.6f);
    }

    /// <summary>
    /// Between two chunks there is room for a river, light and something to look at. Nothing tall stands towards the
    /// camera.
    /// </summary>
    private void FurnishGap(Stop stop, int number)
    {
        River(stop, number);
        var north = NorthOf(stop);
        Candles(stop.Near(-north * 4, 0));
        if (number % 2 == 0)
        {
            Chandelier(stop.Near(north * 4, 0), stop.Place);
            return;
        }
        var (model, width, depth) = Sights[number / 2 % Sights.Length];
        AtWall(model, stop.Near(north * 4, 0), width, depth);
    }

    /// <summary>The thing that is counted in a camp, the clerks round it, and the river that brings more.</summary>
    private void FurnishCamp(Stop stop, int number)
    {
        var middle = stop.Place;
        Carpet(middle);
        for (var ahead = -1; ahead <= 1; ahead++)
            River(stop with { Place = stop.Near(7.6f - ahead * ahead, ahead * 8.5f) }, number + ahead);
        var (main, width, depth, beside) = number switch
        {
            < LongDivision => (CountingHouse.Safe, 2, 1.7f, CountingHouse.HenBank),
            LongDivision => (CountingHouse.Abacus, 5, .8f, CountingHouse.CountingDesk),
            _ => (CountingHouse.AddingMachine, 4.6f, 3.4f, CountingHouse.Safe),
        };
        AtWall(main, middle + new Vector2(0, 8), width, depth);
        foreach (var side in (float[])[-1, 1])
        {
            AtWall(beside, middle + new Vector2(side * 5.4f, 7), 2.1f, 1.5f);
            cave.Light(middle.X + side * 5, 2.6f, middle.Y + 7, Candlelight, 3, 11, flicker: 0);
            AtWall(CountingHouse.CoinColumn, middle + new Vector2(side * 8, 4), 1.4f, 1.4f);
            Chandelier(middle + new Vector2(side * 9, -2), middle);
            Candles(middle + new Vector2(side * 4, -9));
        }
        if (number >= LongDivision)
            cave.Waypoint(middle.X, middle.Y - 6.4f);
    }

    private void FurnishRest(Stop stop, int number)
    {
        Waypoint(stop);
        River(stop with { Place = stop.Near(-NorthOf(stop) * 3.4f, 0) }, number);
        if (number == RelicPlace)
            cave.RelicRock(24, stop.Place.X - 2, stop.Place.Y - 2);
        Chandelier(stop.Place + new Vector2(-4, 4), stop.Place);
        Candles(stop.Place + new Vector2(3, -5));
        if (number < Slingshot)
            AtWall(CountingHouse.HenBank, stop.Place + new Vector2(4, 5), 1.8f, 1.8f);
        else if (number == Slingshot)
            cave.Slingshot(stop.Place, Cushions - new Vector2(2.6f, 0));
    }

    private void FurnishSlide(Stop stop)
    {
        var (x, z) = (stop.Place.X, stop.Place.Y);
        cave.Stand(CountingHouseMachines.ButtonSlide(), x, z, facing: Along(stop.Way));
        cave.Keep(x, z, 4);
        Chandelier(stop.Near(5, 0), stop.Place);
    }

    private void FurnishBallroom(Vector2 middle)
    {
        Ballroom.Furnish(cave, middle.X, middle.Y);
        cave.Reward(CaveList.OldCrown, middle.X, middle.Y + 6, chunk: 27);
    }

    private void Waypoint(Stop stop)
    {
        var place = Plan.BeforeWall(stop.Place + new Vector2(1, 4), 2.2f);
        cave.Waypoint(place.X, place.Y);
    }

    /// <summary>Lit money behind velvet, in the wall that the camera sees behind a chunk.</summary>
    private void Recess(Vector2 chunk)
    {
        const float Aside = 6;

        var place = Plan.BeforeWall(chunk + new Vector2(0, 8), .1f);
        if (MathF.Abs(place.X - chunk.X) > Aside)
            return;

        cave.Put(CountingHouse.DrapeOpen, place.X, place.Y, facing: Outwards(place));
        cave.Keep(place.X, place.Y, 1.7f);
        cave.Light(place.X, 2.4f, place.Y - 1.4f, Candlelight, 3.6f, 12, flicker: .04f);
    }

    private void AtWall(Model model, Vector2 place, float width, float depth)
    {
        place = Plan.BeforeWall(place, depth / 2 + .2f);
        cave.PutWide(model, place.X, place.Y, width, depth, Outwards(place));
    }

    /// <param name="over">The place over which it hangs. Its foot stands at the wall, where nobody runs.</param>
    private void Chandelier(Vector2 place, Vector2 over)
    {
        const float Foot = .5f;

        place = Plan.BeforeWall(place, Foot);
        var way = Vector2.Normalize(over - place);
        cave.Put(CountingHouse.Chandelier, place.X, place.Y, facing: MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
        cave.Keep(place.X, place.Y, Foot);
        var lamp = place - way * CountingHouse.ChandelierLightPlace.X;
        cave.Light(lamp.X, CountingHouse.ChandelierLightPlace.Y, lamp.Y, Candlelight, 5, 15, flicker: .08f);
    }

    private void River(Stop stop, int number)
    {
        var river = CountingHouse.ButtonRiver[number % CountingHouse.ButtonRiver.Count];
        cave.Put(river, stop.Place.X, stop.Place.Y, facing: Along(stop.Way));
        cave.Keep(stop.Place.X, stop.Place.Y, 2.4f);
    }

    private void Carpet(Vector2 place)
    {
        cave.Put(CountingHouse.Carpet, place.X, place.Y);
        cave.Keep(place.X, place.Y, 6.4f);
    }

    private void Candles(Vector2 place)
    {
        place = Plan.BeforeWall(place, .9f);
        cave.Put(CountingHouse.CoinCandles, place.X, place.Y, room: .7f);
        cave.Light(place.X, 2.2f, place.Y, Candlelight, 3.6f, 12);
    }

    /// <summary>The direction in which furniture faces open ground, but never turns its back to the camera.</summary>
    private float Outwards(Vector2 place)
    {
        const float Most = 42;

        var away = Plan.AwayFromWall(place);
        return Math.Clamp(MathF.Atan2(away.X, -away.Y) * 180 / MathF.PI, -Most, Most);
    }

    /// <returns>1 if the north lies to the right of somebody who walks there, else -1.</returns>
    private static int NorthOf(Stop stop) => stop.Near(1, 0).Y > stop.Place.Y ? 1 : -1;

    private static float Along(Vector2 way) => MathF.Atan2(way.X, -way.Y) * 180 / MathF.PI;
}
