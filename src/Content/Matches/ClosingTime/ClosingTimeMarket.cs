/*
 * Builds the market's ground, buildings, rocks, lights and cameras on one PlaceBuilder and returns
 * its root. Market lays the ground and then calls the Add methods in turn, each furnishing one
 * part of the place. Points that matter to the game, such as the till, the ways, the guards' posts
 * and the shop, come from ClosingTimePlan, which ClosingTimeFights and BotPlaces read as well;
 * much of the decoration has its coordinates here. Positions are pairs of X and Z, with the plan's
 * Y as Z.
 */
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Town;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>The market of Lower Tuppence at five past ten, furnished.</summary>
[Content]
public static class ClosingTimeMarket
{
    private static readonly Color LampGold = Color.Hex(0xFFB45A);
    private static readonly Color WindowGold = Color.Hex(0xFFC878);

    public static GameObject Market()
    {
        var market = new PlaceBuilder("Closing Time", ClosingTimePlan.Ground, seed: 10);
        foreach (var tile in ClosingTimePlan.Tiles)
            market.Root.Add(
                new GameObject("Ground")
                {
                    new MeshRenderer { Model = tile, CastsShadow = false },
                }
            );
        market.AddColliders();
        market.AddPlan(isCave: false);
        AddTill(market);
        AddWays(market);
        AddRocks(market);
        AddElites(market);
        AddComforts(market);
        AddHouses(market);
        AddSouth(market);
        market.Stand(Daybreak.Prize(), ClosingTimePlan.Prize.X, ClosingTimePlan.Prize.Y);
        market.Root.Add(MatchViews.Overview(width: 68, north: 3.4f));
        market.Root.Add(MatchViews.PlayAhead(from: -8, follows: new(.74f, .72f)));
        market.Root.Add(MatchViews.Play(follows: new(.74f, .72f)));
        return market.Root;
    }

    private static void AddTill(PlaceBuilder market)
    {
        const int Posts = 16;

        var (x, z) = (ClosingTimePlan.Till.X, ClosingTimePlan.Till.Y);
        market.Stand(Tills.Till(), x, z);
        market.Keep(x, z, 4);
        for (var i = 0; i < Posts; i++)
        {
            // The half step puts the first post at 11.25 degrees and the others 22.5 degrees
            // apart, so none stands exactly on an axis. Where QueueAt finds a queue the post is
            // left out, which opens the ring for those who walk there.
            var (sine, cosine) = MathF.SinCos((i + .5f) / Posts * MathF.Tau);
            var place = ClosingTimePlan.Till + new Vector2(cosine, sine) * ClosingTimePlan.HomeRadius;
            if (ClosingTimePlan.QueueAt(place) < 0)
                market.PutSlim(MarketProps.QueuePost, place.X, place.Y);
        }
        foreach (var turret in ClosingTimePlan.Turrets)
        {
            // The turn follows the side: a turret at X 5 is turned by 20 degrees, one at X -5 by
            // -20.
            market.Stand(LampPosts.Post(), turret.X, turret.Y, facing: turret.X * 4);
            market.Keep(turret.X, turret.Y, 1.4f);
            market.Light(turret.X, 4, turret.Y - 1, LampGold, 3.6f, 12, flicker: .03f);
        }
        foreach (var start in ClosingTimePlan.Starts)
            market.Put(MarketProps.Doormat, start.X, start.Y).Need<MeshRenderer>().Tint = LampGold;
    }

    private static void AddWays(PlaceBuilder market)
    {
        const float BetweenSteps = 2.3f;

        // A queue of n points has n - 1 sections, and one with a single point gets no steps.
        foreach (var queue in ClosingTimePlan.Queues)
            for (var i = 0; i + 1 < queue.Length; i++)
            {
                var way = queue[i + 1] - queue[i];
                // A section towards greater Y gives 180 degrees, one towards greater X gives 90.
                var facing = 180 - MathF.Atan2(way.X, way.Y) * 180 / MathF.PI;
                // Starts half a gap in, so that steps keep their distance across a straight joint.
                // A section of 6 units gets them at 1.15, 3.45 and 5.75. One of 1.15 units or less
                // gets none, so a section without length never reaches Normalize, which would give
                // NaN. Steps inside the till's ring are skipped.
                for (var away = BetweenSteps / 2; away < way.Length(); away += BetweenSteps)
                {
                    var place = queue[i] + Vector2.Normalize(way) * away;
                    if (Vector2.Distance(place, ClosingTimePlan.Till) > ClosingTimePlan.HomeRadius)
                        market.Put(MatchWays.Steps, place.X, place.Y, facing: facing);
                }
            }

        var alley = ClosingTimePlan.Alley;
        market.Put(MatchWays.AlleyArch, alley.X - 1.2f, alley.Y, facing: 90);
        // ClosingTimeNight calls a sign only if a spawn point of the wave is less than 6 units
        // away. This one is put about 4.3 units from the alley, and those of the drain and the
        // roofs about 4.2 and 4. A sign moved much farther off may stay silent when its enemies
        // come.
        Mark(market, QueueSigns.Alley(), alley + new Vector2(1, -4.2f), MatchWays.AlleyLight, lightAt: alley);
        var drain = ClosingTimePlan.Drain;
        market.Put(MatchWays.Drain, drain.X, drain.Y, facing: -40);
        market.Put(MatchWays.DrainLid, drain.X + 3.8f, drain.Y - .6f, room: 1, facing: 20);
        Mark(market, QueueSigns.Drain(), drain + new Vector2(-1.2f, 4), MatchWays.DrainLight, lightAt: drain);
        var roofs = ClosingTimePlan.Roofs;
        market.Put(MatchWays.RoofSlide, roofs.X, roofs.Y + 1.6f, facing: -10);
        market.Block(roofs.X + .6f, roofs.Y + 5.6f, 1.6f);
        Mark(market, QueueSigns.Roofs(), roofs + new Vector2(3.8f, -1.4f), MatchWays.RoofLight, lightAt: roofs);
        // The boss's spawner is at the plan's Gate itself; the model stands 2.4 units behind it.
        market.Stand(MarketGates.Gate(), ClosingTimePlan.Gate.X, ClosingTimePlan.Gate.Y + 2.4f);
        market.Light(0, 6.4f, 20.4f, WindowGold, 6, 12);
    }

    /// <summary>
    /// The sign stands beside the way, but its light hangs over the way's own point, so both places
    /// are kept.
    /// </summary>
    private static void Mark(PlaceBuilder market, GameObject sign, Vector2 place, Color color, Vector2 lightAt)
    {
        market.Stand(sign, place.X, place.Y);
        market.Keep(place.X, place.Y, 1);
        market.Light(lightAt.X, 3, lightAt.Y, color, 2.6f, 12, flicker: .05f);
        market.Keep(lightAt.X, lightAt.Y, 3);
    }

    private static void AddRocks(PlaceBuilder market)
    {
        var large = ClosingTimePlan.LargeRock;
        market.Put(MarketProps.Basin, large.X, large.Y);
        market.Stand(MatchRocks.Large(), large.X, large.Y);
        market.Keep(large.X, large.Y, 4.4f);
        // Offsets count from the plan's point, and X also sets the turn: 0, -144 and -24 degrees,
        // so that equal rocks don't look alike.
        foreach (var (x, z) in ((float, float)[])[(0, 0), (-3.6f, 2.6f), (-.6f, 4.4f)])
            Stand(market, MatchRocks.Medium(), ClosingTimePlan.MediumRocks + new Vector2(x, z), 1.9f, x * 40);
        foreach (var (x, z) in ((float, float)[])[(0, 0), (2.9f, -1.4f), (-2.6f, -1.7f), (.5f, -3.3f), (-3.4f, 1.4f)])
        {
            // Crate and rock share the place but turn by different factors: at X 2.9 the crate by
            // 69.6 degrees, the rock by 145.
            var place = ClosingTimePlan.SmallRocks + new Vector2(x, z);
            market.Put(MarketProps.OpenCrate, place.X, place.Y, facing: x * 24);
            Stand(market, MatchRocks.Small(), place, 1.2f, x * 50);
        }
        // Reaches all rocks that hang on the root by now, the large one too. A rock added after
        // this loop would miss the number of players.
        foreach (var rock in market.Root.GetAllInChildren<MultiplayerRock>())
            rock.PlayersMeant = ClosingTimeNumbers.Players;
    }

    private static void Stand(PlaceBuilder market, GameObject rock, Vector2 place, float room, float facing)
    {
        market.Stand(rock, place.X, place.Y, facing: facing);
        market.Keep(place.X, place.Y, room);
    }

    private static void AddElites(PlaceBuilder market)
    {
        // The guards' spawners use these same two points, so the furniture is set 2 units behind
        // them.
        var (post, stand) = (ClosingTimePlan.SergeantsPost, ClosingTimePlan.ChemistsStand);
        market.PutWide(MarketProps.SergeantsPost, post.X, post.Y + 2, 6.4f, 2, facing: 20);
        market.Light(post.X, 3, post.Y, LampGold, 3, 8);
        market.PutWide(MarketProps.ChemistsStand, stand.X, stand.Y + 2, 3.6f, 1.8f, facing: -8);
        market.Light(stand.X, 3.4f, stand.Y, Color.Hex(0x8CF0A0), 4, 9);
    }

    private static void AddComforts(PlaceBuilder market)
    {
        // BotPlaces puts its detectors at the same two points of the plan. Move the shop or the
        // tea table there and not here, or bots will look for them at the old place.
        var (shop, tea) = (ClosingTimePlan.Shop, ClosingTimePlan.TeaTable);
        market.PutWide(TownBuildings.Stall, shop.X, shop.Y, 5.6f, 2.2f, facing: 10);
        // Barnaby sleeps. Ida doesn't.
        market.Stand(Townsfolk.IdaAtWork(), shop.X, shop.Y + .3f, facing: 10);
        market.Light(shop.X, 4, shop.Y - 1.6f, WindowGold, 7, 11);
        var counter = ClosingTimePlan.Counter;
        // Team 0 is the one that ClosingTime.Colors gives a colour to.
        market.Stand(MatchStalls.Tools(team: 0), counter.X, counter.Y);
        market.Keep(counter.X, counter.Y, 2);
        market.Put(MarketProps.TeaTable, tea.X, tea.Y, room: 1.5f, facing: -12);
        market.Light(tea.X, 3, tea.Y, LampGold, 5, 9);
        market.Stand(Townsfolk.Nettle(), tea.X + .4f, tea.Y + 2.6f, facing: -6);
        market.Stand(NurseTent.Bedside(), tea.X, tea.Y);
    }

    private static void AddHouses(PlaceBuilder market)
    {
        // Counts on through both loops, so the side houses continue the row of models: the six in
        // the north take 0, 1, 2, 3, 0, 1 and the next begins with 2. MarketHouses.All needs at
        // least four entries for this.
        var house = 0;
        foreach (var x in (float[])[-24.4f, -16.6f, -9, 9, 16.6f, 24.4f])
        {
            // Houses turn slightly against their X, about 4.9 degrees at -24.4 and -4.9 at 24.4,
            // which mirrors the two halves of the row.
            market.PutWide(MarketHouses.All[house++ % 4], x, 23.8f, 6.4f, 4.4f, facing: -x * .2f);
            market.Light(x, 4.6f, 20.6f, WindowGold, 2.6f, 9);
        }
        foreach (
            var (x, z) in ((float, float)[])
                [(-30.6f, 13.6f), (-30.6f, -4), (-30.6f, -12), (30.6f, 9), (30.6f, 1), (30.6f, -7)]
        )
            market.PutWide(MarketHouses.All[house++ % 4], x, z, 6.4f, 4.4f, facing: x < 0 ? 90 : -90);
        // Each garland hangs about midway between two neighbouring houses of the north row; the
        // wide gap round X 0 gets none, as the gate's light is there.
        foreach (var x in (float[])[-20.4f, -12.8f, 12.8f, 20.4f])
            market.Put(MarketProps.Garland, x, 20.4f);
        // A house that closes the alley.
        market.PutWide(MarketHouses.All[1], -38.4f, 4.6f, 6.4f, 4.4f, facing: 90);
        market.PutWide(MarketHouses.All[2], -38.8f, 12.2f, 6.4f, 4.4f, facing: 90);
        market.PutWide(MarketHouses.ShutStall, -7.4f, 17.4f, 4, 2, facing: 8);
        market.PutWide(MarketHouses.ShutStall, 25.6f, -12.4f, 4, 2, facing: -60);
        market.PutWide(MarketHouses.ShutStall, -26, -3, 4, 2, facing: 74);
    }

    private static void AddSouth(PlaceBuilder market)
    {
        // The filters keep both to the south: the balustrade begins below -15, the bushes only
        // below -19.
        market.Border(MarketProps.Balustrade, 2.52f, -.35f, static place => place.Y < -15);
        market.Scatter(
            Nature.Bushes,
            spacing: 2.4f,
            chance: .8f,
            from: -4.4f,
            to: -1.4f,
            where: static place => place.Y < -19
        );
        foreach (var x in (float[])[-21, -1, 19])
        {
            market.Put(TownProps.StreetLamp, x, -22.6f);
            market.Light(x, 4.4f, -22.6f, WindowGold, 3.4f, 9);
        }
        market.Heap(-14, -17, .6f, MineProps.Barrel, MineProps.Crate, MineProps.Barrel);
        market.Heap(24, 15.4f, .6f, MineProps.Crate, MineProps.Barrel);
        market.Heap(12.4f, -17.4f, .6f, MineProps.Crate, TownProps.Pumpkin);
    }
}
