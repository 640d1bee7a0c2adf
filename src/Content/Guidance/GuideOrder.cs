using Torvik.Guidance;

namespace Torvik.Content.Guidance;

/// <summary>
/// Where the small light leads first: of all <see cref="Goal"/>s that are due, to the one with the lowest number.
/// </summary>
public static class GuideOrder
{
    /// <summary>Goals in the Vault, from where no way leads to anything else.</summary>
    public const int Wheel = -5;
    public const int LeftInVault = -4;
    public const int OutOfVault = -3;

    /// <summary>The way from a storey that has no stairs.</summary>
    public const int WayDown = -2;

    /// <summary>
    /// The prize of a fight comes before all rocks and before the way home: it takes no room in the backpack.
    /// </summary>
    public const int Won = -1;

    /// <summary>Home with the ore, and to the people who buy it.</summary>
    public const int Ore = 0;
    public const int Smithy = 1;
    public const int Tea = 2;
    public const int Lesson = 3;

    /// <summary>Goals at the doors, on the way to the next floor.</summary>
    public const int Revelation = 40;
    public const int OtherHall = 45;
    public const int WayBack = 50;
    private const int LowestDoor = 100;

    /// <summary>
    /// The number of the rocks behind a bridge: after all whole heaps, before anybody goes back for leftovers.
    /// </summary>
    public const int BehindBridge = 79;

    /// <summary>The bridge to richer rocks, once no whole heap is left on this side.</summary>
    public const int Bridge = BehindBridge * Heap - Heap / 2;

    private const int Heap = 10;

    /// <param name="floor">The number of the floor: the highest comes first.</param>
    public static int Door(int floor) => LowestDoor - floor;

    /// <param name="number">From 1, in the order of the way.</param>
    public static int Rocks(int number) => Heap * number;

    /// <summary>The order of goals that are ahead as soon as those rocks are dug.</summary>
    public static int After(int number) => Rocks(number) + Heap / 2;
}
