namespace Velmora.DevMode;

/// <summary>What the static function returns can be read in the debug window.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class DebugWindowInfoAttribute(string name = "") : Attribute, IDebugWindowAttribute
{
    public string Name { get; set; } = name;
}
