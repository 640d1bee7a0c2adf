using Torvik.Content.Enemies;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Mining;

namespace Torvik.Content.Floors;

/// <summary>
/// What differs from floor to floor wherever the game goes by floors. A new one that lacks any of it does not compile.
/// </summary>
internal sealed record FloorTraits
{
    public required CaveStone Stone { get; init; }

    /// <summary>The colour of its door, and the plants that have grown round the door.</summary>
    public required (uint Paint, Func<Geometry> Growth) Door { get; init; }

    /// <summary>Health and damage of its nibs: the measure for all other staff there.</summary>
    public required (int Health, int Damage) Nib { get; init; }

    /// <summary>The tint of its staff: the light of a floor stays on people who work there for long.</summary>
    public required uint StaffTint { get; init; }

    /// <summary>The badge that its staff wears.</summary>
    public required Func<TrophySettings> Badge { get; init; }
    public required FloorMood Mood { get; init; }

    /// <summary>
    /// The price of the floor's bridge in coins. Nothing behind it is needed to get on. The Root Cellar has no bridge.
    /// </summary>
    public required int BridgePrice { get; init; }

    /// <summary>All floors, from the Root Cellar up.</summary>
    public static IReadOnlyList<FloorTraits> All { get; } =
    [
        new()
        {
            Stone = CaveStones.RootCellar,
            Door = (0xA9784C, GroundDoors.Roots),
            Nib = (40, 6),
            StaffTint = 0xFFFFFF,
            Badge = static () => Trophies.RootCellarBadge,
            Mood = new(1, 0, WindInstrument.Flute(.1f)),
            BridgePrice = 0,
        },
        new()
        {
            Stone = CaveStones.PostGallery,
            Door = (0x3F8F6A, GroundDoors.Post),
            Nib = (75, 9),
            StaffTint = 0xFFF0D6,
            Badge = static () => Trophies.PostGalleryBadge,
            Mood = new(1.06f, 2, WindInstrument.Clarinet(.1f))
            {
                Own = (Percussion.RubberStamp(.4f), "........X.....x.", -33),
            },
            BridgePrice = 300,
        },
        new()
        {
            Stone = CaveStones.RepossessionYard,
            Door = (0x4F7291, GroundDoors.Wardrobes),
            Nib = (135, 12),
            StaffTint = 0xE6ECFF,
            Badge = static () => Trophies.YardBadge,
            Mood = new(.95f, -3, WindInstrument.Flute(.1f))
            {
                Own = (Percussion.Typewriter(-.4f), "o...x...o...x...", -35),
            },
            BridgePrice = 500,
        },
        new()
        {
            Stone = CaveStones.Drains,
            Door = (0x4FA39A, GroundDoors.Pipes),
            Nib = (240, 16),
            StaffTint = 0xE2FFEE,
            Badge = static () => Trophies.DrainsBadge,
            Mood = new(.92f, 3, ChimeInstrument.Kalimba(.1f)) { Own = (Percussion.Tom(-.3f), "....x.........o.", -34) },
            BridgePrice = 900,
        },
        new()
        {
            Stone = CaveStones.Records,
            Door = (0x9C6B4A, MiddleDoors.Cabinets),
            Nib = (420, 20),
            StaffTint = 0xFFE6CC,
            Badge = static () => Trophies.RecordsBadge,
            Mood = new(1, 0, WindInstrument.Clarinet(.1f)),
            BridgePrice = 1500,
        },
        new()
        {
            Stone = CaveStones.BoilerFloor,
            Door = (0x5A5560, MiddleDoors.Boilers),
            Nib = (720, 25),
            StaffTint = 0xFFD2BE,
            Badge = static () => Trophies.BoilerFloorBadge,
            Mood = new(1.08f, -2, WindInstrument.Clarinet(.1f)) { Own = (Percussion.Taiko(), "X..x............", -32) },
            BridgePrice = 2400,
        },
        new()
        {
            Stone = CaveStones.ColdFloor,
            Door = (0x7FB4DC, MiddleDoors.Ice),
            Nib = (1200, 30),
            StaffTint = 0xCFE4FF,
            Badge = static () => Trophies.ColdFloorBadge,
            Mood = new(.9f, 3, ChimeInstrument.Celesta(.1f))
            {
                Own = (Percussion.Shaker(.4f), "....x.......x..x", -35),
            },
            BridgePrice = 3600,
        },
        new()
        {
            Stone = CaveStones.CountingHouse,
            Door = (0x7A2F5E, MiddleDoors.Coins),
            Nib = (2000, 36),
            StaffTint = 0xFFEFB4,
            Badge = static () => Trophies.CountingHouseBadge,
            Mood = new(1.04f, 1, new PluckedString { Pan = .1f, Brightness = .8f })
            {
                Own = (Percussion.Hat(.4f), "x.x...x.x.x...x.", -37),
            },
            BridgePrice = 5500,
        },
        new()
        {
            Stone = CaveStones.OldCrown,
            Door = (0x2F5FB0, TopDoors.Crown),
            Nib = (3300, 43),
            StaffTint = 0xE8D4FF,
            Badge = static () => Trophies.OldCrownBadge,
            Mood = new(.92f, -2, FloorMood.Violins) { Own = (Percussion.Tom(.3f), "......x.....x.o.", -34) },
            BridgePrice = 8000,
        },
        new()
        {
            Stone = CaveStones.Cistern,
            Door = (0x3F7FA8, TopDoors.Water),
            Nib = (5400, 50),
            StaffTint = 0xC6F2F0,
            Badge = static () => Trophies.CisternBadge,
            Mood = new(.96f, 2, WindInstrument.Flute(.15f)) { Own = (Percussion.Brush(-.3f), "x.......o.......", -33) },
            BridgePrice = 12000,
        },
        new()
        {
            Stone = CaveStones.Penthouse,
            Door = (0xF3E6C8, TopDoors.Roses),
            Nib = (8800, 56),
            StaffTint = 0xFFCCE0,
            Badge = static () => Trophies.PenthouseBadge,
            Mood = new(1, 0, FloorMood.Violins),
            BridgePrice = 17000,
        },
    ];
}
