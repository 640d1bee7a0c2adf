/*
 * Holds the palette as fixed colours that the models read directly or shade with Times, Mix and
 * Gradient. A change here therefore reaches each model that uses the name, along with the shades
 * derived from it.
 */
namespace Torvik.Content.Models;

/// <summary>The colours that many models share. Only ore, eyes, lamps and flames are saturated or glow.</summary>
public static class Paints
{
    /// <summary>
    /// Low, plain and High name the dark, middle and light shade of one material; wood and iron
    /// follow the same pattern.
    /// </summary>
    public static readonly Color RockLow = Color.Hex(0x574C66);
    public static readonly Color Rock = Color.Hex(0x84778A);
    public static readonly Color RockHigh = Color.Hex(0xA89AA0);
    public static readonly Color FreshBreak = Color.Hex(0xB49A8C);
    public static readonly Color Dirt = Color.Hex(0x94735A);

    public static readonly Color WoodLow = Color.Hex(0x75503A);
    public static readonly Color Wood = Color.Hex(0xA9784C);
    public static readonly Color WoodHigh = Color.Hex(0xCDA06C);
    public static readonly Color IronLow = Color.Hex(0x474C61);
    public static readonly Color Iron = Color.Hex(0x79829A);
    public static readonly Color IronHigh = Color.Hex(0xC3CCDB);
    public static readonly Color Gold = Color.Hex(0xFFC23A);
    public static readonly Color Leather = Color.Hex(0x8A4F2C);
    public static readonly Color Paper = Color.Hex(0xF3E6C8);
    public static readonly Color Wax = Color.Hex(0xC8455A);
    /// <summary>
    /// Very dark rather than black. It serves for the eyes and for what should look like a hole,
    /// such as the keyhole and the letter racks.
    /// </summary>
    public static readonly Color Ink = Color.Hex(0x2A1D22);

    public static readonly Color Amber = Color.Hex(0xFFB02E);
    public static readonly Color Cyan = Color.Hex(0x2FE3F0);
    public static readonly Color Violet = Color.Hex(0xA45CFF);
    /// <summary>
    /// TopDoors.Roses writes this same number out for its red roses, so a change here reaches the
    /// crown's balls but not those.
    /// </summary>
    public static readonly Color Rose = Color.Hex(0xFF4F7B);
    public static readonly Color Flame = Color.Hex(0xFF9A2E);
    public static readonly Color FlameHigh = Color.Hex(0xFFE27A);
    public static readonly Color LampLight = Color.Hex(0xFFF3B0);
    public static readonly Color WindowLight = Color.Hex(0xFFD67A);

    public static readonly Color Skin = Color.Hex(0xF6B98E);
    public static readonly Color Grass = Color.Hex(0x9CC05A);
    public static readonly Color GrassLow = Color.Hex(0x6FA04E);
    public static readonly Color Path = Color.Hex(0xE2C597);
    public static readonly Color Plaster = Color.Hex(0xFBE9C9);
    /// <summary>
    /// The wheel in GroundDoors.Pipes and the mittens in MiddleDoors.Ice repeat this number and do
    /// not follow a change here.
    /// </summary>
    public static readonly Color RoofRed = Color.Hex(0xE2603F);
    public static readonly Color RoofBlue = Color.Hex(0x4489C8);
    public static readonly Color RoofYellow = Color.Hex(0xF0A93C);
    public static readonly Color CutStone = Color.Hex(0xB3ABB3);
    public static readonly Color Leaf = Color.Hex(0x6BBB47);
    public static readonly Color LeafHigh = Color.Hex(0xB4DC53);
}
