/*
 * Lays out the three halls, each as one chain of calls on a HallBuilder that ends by handing out
 * its Root. The doors share four places, an inner and an outer one on either side of the middle,
 * while props and lights get coordinates of their own. HubAndCondition is given these methods
 * themselves and not their results, so a hall is built only when its method is called.
 */
using Torvik.Content.Floors;
using Torvik.Content.Lighting;
using Torvik.Content.Models;

namespace Torvik.Content.Halls;

/// <summary>The three halls of doors. The middle stays free for the stairs of ivy.</summary>
[Content]
public static class Halls
{
    /// <summary>
    /// Distances of the doors from the middle; a minus puts a door on the other side. HallOfDoors
    /// writes the places of its walls as numbers of its own, such as 11.6 between these two, so
    /// they don't follow a change here.
    /// </summary>
    private const float Inner = 6.6f;
    private const float Outer = 14.7f;

    /// <summary>The outer doors stand nearer and look inwards, so that all are seen from the middle.</summary>
    private const float Nearer = -2.6f;
    /// <summary>
    /// Degrees. The sign is opposite to that of the door's place: a door at -14.7 turns by 20, one
    /// at 14.7 by -20.
    /// </summary>
    private const float Inwards = 20;

    /// <summary>
    /// Lamps in all three halls share this colour, so a change shows in each of them.
    /// </summary>
    private static readonly Color Candle = Color.Hex(0xFFB868);

    /// <summary>
    /// Root Cellar is the only door in the three halls marked as open from the start.
    /// </summary>
    public static GameObject GroundHall() =>
        new HallBuilder("Ground hall", HallLooks.GroundAir)
            .Seal(Color.Hex(0xC8705A))
            .Door(CaveList.RootCellar, -Inner, isOpenFromStart: true)
            .Door(CaveList.PostGallery, Inner)
            .Door(CaveList.RepossessionYard, -Outer, Nearer, Inwards)
            .Door(CaveList.Drains, Outer, Nearer, -Inwards)
            .Put(RootCellar.JarCandles, -10.4f, -.9f, room: .7f)
            .Light(-10.4f, 1.2f, -.9f, Candle, 4, 7)
            .Put(MineProps.Barrel, -10.9f, .6f, room: .7f, facing: 20)
            .Put(PostGallery.LetterBox, 10.5f, -.8f, room: .7f, facing: 10)
            .Put(PostGallery.LetterDriftLow, 11.4f, .7f, facing: 30)
            .Put(RepossessionYard.Armchair, -19.9f, -2.2f, room: 1, facing: 34)
            .Put(RepossessionYard.GrandfatherClock, -20.4f, .2f, room: .8f, facing: 14)
            .Put(MineProps.Crate, 20.2f, -.5f, room: .8f, facing: -20)
            .Root;

    /// <summary>
    /// A light isn't tied to the thing that seems to give it: whoever moves the brazier at 10.7
    /// must move the light at 10.7 too. The lights at -15.4 and 15.4 belong to no prop, but hang
    /// close to the outer doors.
    /// </summary>
    public static GameObject MiddleHall() =>
        new HallBuilder("Middle hall", HallLooks.MiddleAir)
            .Seal(Color.Hex(0xC9A46A))
            .Door(CaveList.Records, -Inner)
            .Door(CaveList.BoilerFloor, Inner)
            .Door(CaveList.ColdFloor, -Outer, Nearer, Inwards)
            .Door(CaveList.CountingHouse, Outer, Nearer, -Inwards)
            .Put(PostGallery.ReadingLamp, -10.7f, -1.1f, room: .5f, scale: 1.3f)
            .Light(-10.7f, 2.6f, -.7f, Candle)
            .Put(MineProps.Brazier, 10.7f, -1.1f, room: .7f)
            .Light(10.7f, 2, -1.1f, Color.Hex(0xFF8A3A), 3.5f, 9)
            .Put(RepossessionYard.QueueRope, 3.4f, -4.4f, facing: 90)
            .Put(RepossessionYard.QueueRope, 9, -4.4f, facing: 90)
            .Put(CaveStones.ColdFloor.Spikes[0], -20, -.6f, room: .8f)
            .Light(-15.4f, 2.4f, -2.6f, Color.Hex(0x9FD8FF), 4, 9)
            .Put(PostGallery.SortingDesk, 20.4f, -1, room: 1, facing: -24)
            .Light(15.4f, 2.4f, -2.6f, Color.Hex(0xFFD060), 2.5f, 9)
            .Root;

    /// <summary>
    /// This hall has three doors. The fountain takes the left outer place, at -15.6 where a door
    /// would stand at -14.7, so a fourth door there needs the fountain moved first.
    /// </summary>
    public static GameObject TopHall() =>
        new HallBuilder("Top hall", HallLooks.TopAir)
            .Seal(Color.Hex(0xD88A5C))
            .Door(CaveList.OldCrown, -Inner)
            .Door(CaveList.Cistern, Inner)
            .Door(CaveList.Penthouse, Outer, Nearer, -Inwards)
            .Put(TownProps.StreetLamp, -10.7f, -1.1f, room: .5f)
            .Light(-10.7f, 4, -1.1f, Candle, 3)
            .Put(TownProps.StreetLamp, 10.7f, -1.1f, room: .5f)
            .Light(10.7f, 4, -1.1f, Candle, 3)
            .Put(TownProps.Fountain, -15.6f, -2, room: 2.6f)
            .Put(HallFloor.Clouds, -15.6f, -10.6f, scale: 1.1f)
            .Put(HallFloor.Clouds, -10.4f, -12.6f, facing: 170, scale: .9f)
            .Put(HallFloor.Clouds, 10.6f, -12.6f, scale: .9f)
            .Put(HallFloor.Clouds, 16, -10.4f, facing: 190, scale: 1.1f)
            .Put(HallFloor.Clouds, -20.4f, -5, facing: 80, scale: 1.2f)
            .Put(HallFloor.Clouds, 20.6f, -5.6f, facing: 100, scale: 1.2f)
            .Put(TownProps.FlowerBed, -19.4f, -.4f, facing: 20)
            .Put(TownProps.FlowerBed, 20.4f, -1.4f, facing: -24)
            .Root;
}
