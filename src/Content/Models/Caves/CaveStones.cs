/*
 * Builds one palette of stone for each floor, as static properties that are filled when the class
 * is initialised. The six colours go by position: dark, middle and light for the walls, then
 * floor, lamps and accent. All are plain numbers, so the compiler cannot notice two that are
 * swapped. The CaveStone constructor turns them into paints and models, and the name starts the
 * name of each model.
 */
namespace Torvik.Content.Models;

/// <summary>The stone of all floors of Mount Arrears.</summary>
[Content]
public static class CaveStones
{
    public static CaveStone RootCellar { get; } =
        new("root_cellar", 0x3A2F48, 0x5C4E66, 0x7F7083, 0x7E6A5C, 0xFFB060, 0xC8455A);

    public static CaveStone PostGallery { get; } =
        new("post_gallery", 0x2F3350, 0x4E5675, 0x7480A0, 0x6F6A70, 0xFFD37A, 0xE2603F);

    public static CaveStone RepossessionYard { get; } =
        new("repossession_yard", 0x33303F, 0x57505F, 0x7E7480, 0x77695F, 0x9FB4FF, 0xD9A441);

    /// <summary>
    /// The middle colour, here 0x3F5F68, is also Rock, from which door frames mix their blocks.
    /// </summary>
    public static CaveStone Drains { get; } = new("drains", 0x263B46, 0x3F5F68, 0x648A8C, 0x56666A, 0x7FE8C8, 0xFF9EC4);

    public static CaveStone Records { get; } =
        new("records", 0x3B2E3A, 0x614A55, 0x8A6F74, 0x7A6252, 0xFFC27A, 0xD8324A);

    public static CaveStone BoilerFloor { get; } =
        new("boiler_floor", 0x3A2730, 0x5E3B3C, 0x85574C, 0x6B4F48, 0xFF7A2E, 0xD9A441);

    public static CaveStone ColdFloor { get; } =
        new("cold_floor", 0x2B3E5C, 0x4A6B90, 0x86A9C8, 0x8FA3B5, 0x9FD8FF, 0xE2603F);

    public static CaveStone CountingHouse { get; } =
        new("counting_house", 0x2E2A44, 0x4B4468, 0x746A92, 0x6A5F58, 0xFFD060, 0x7A2F5E);

    public static CaveStone OldCrown { get; } =
        new("old_crown", 0x43364A, 0x6E5966, 0xA08779, 0xA98B66, 0xFFCF8A, 0x2F5FB0);

    public static CaveStone Cistern { get; } =
        new("cistern", 0x1F3248, 0x35536E, 0x5D8098, 0x4E6270, 0x4FB8E8, 0xC97B4A);

    public static CaveStone Penthouse { get; } =
        new("penthouse", 0x4A3350, 0x7A5070, 0xB07F90, 0xB59A86, 0xFF9A6A, 0xFF4F7B);
}
