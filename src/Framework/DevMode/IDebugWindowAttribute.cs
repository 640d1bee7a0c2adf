namespace Velmora.DevMode;

/// <summary>Marks a static function for the debug window.</summary>
public interface IDebugWindowAttribute
{
    /// <summary>The name that testers read; the function's own name when empty.</summary>
    string Name { get; set; }
}
