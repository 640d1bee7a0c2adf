namespace Torvik.Mining;

/// <summary>Lets content answer to the end of the rock beside it.</summary>
public sealed class RockListener : Component
{
    private ManagedRock _rock = null!;

    public Signal OnDestructed { get; } = [];

    protected override void OnCreate()
    {
        _rock = Need<ManagedRock>();
        _rock.OnDestroyed += _ => OnDestructed.Raise();
    }
}
