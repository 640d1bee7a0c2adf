using Torvik.Mining;

namespace Torvik.Enemies;

/// <summary>A piece of somebody brittle. Unlike that of a rock, it stays where it falls.</summary>
public sealed class BrokenPart : RockPart
{
    protected override void OnThrown() { }
}
