namespace Velmora.DevMode;

/// <summary>Shows the result of the static function in the debug window.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class DebugWindowInfoAttribute(string name = "") : Attribute, IDebugWindowAttribute
{
    public string Name { get; set; } = name;
}
