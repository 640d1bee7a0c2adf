namespace Velmora.DevMode;

/// <summary>
/// Makes the static function a row of the debug window: a button, or a field for its one parameter, a number or a bool.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class DebugWindowPropertyAttribute(string name = "") : Attribute, IDebugWindowAttribute
{
    public string Name { get; set; } = name;

    /// <summary>The lowest number. With both ends given, a number is set by a slider.</summary>
    public float From { get; set; }

    /// <inheritdoc cref="From"/>
    public float To { get; set; }
}
