using Torvik.Combat;
using Torvik.Machines;
using Torvik.Mining;

namespace Torvik.Relics;

/// <summary>Lets out what a relic rock hid, once the rock is broken.</summary>
public sealed class RelicRockSpawner : Component
{
    public required RelicRock Rock { get; init; }

    public required HiddenPrize Prize { get; init; }

    protected override void OnEnable() => Rock.OnDestroyed += Show;

    protected override void OnDisable() => Rock.OnDestroyed -= Show;

    private void Show(IDestructableMineable rock) => Prize.Reveal();
}
