/*
 * Puts a message between an opening and a closing colour mark, through one shared helper.
 */
namespace Velmora;

/// <summary>Colours a text for labels that read marks.</summary>
public static class ColorLog
{
    public static string RedMessage(string message) => Paint("red", message);

    public static string YellowMessage(string message) => Paint("yellow", message);

    public static string GreenMessage(string message) => Paint("green", message);

    public static string BlueMessage(string message) => Paint("blue", message);

    /// <summary>
    /// The message goes in unchanged, marks included; null gives an empty pair.
    /// </summary>
    private static string Paint(string color, string message) => $"<color={color}>{message}</color>";
}
