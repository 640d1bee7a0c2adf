using Torvik.Combat;
using Torvik.Machines;
using Torvik.Mining;

namespace Torvik.Relics;

/// <summary>Reveals what a relic rock has hidden, once the rock is broken.</summary>
public sealed class RelicRockSpawner : Component
{
    public required RelicRock Rock { get; init; }

    public required HiddenPrize Prize { get; init; }

    protected override void OnEnable() => Rock.OnDestroyed += Show;

    protected override void OnDisable() => Rock.OnDestroyed -= Show;

    private void Show(IDestructableMineable rock) => Prize.Reveal();
}
