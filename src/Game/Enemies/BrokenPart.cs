using Torvik.Mining;

namespace Torvik.Enemies;

/// <summary>A piece of a brittle body. Unlike a piece of a rock, it stays where it falls.</summary>
public sealed class BrokenPart : RockPart
{
    protected override void OnThrown() { }
}
