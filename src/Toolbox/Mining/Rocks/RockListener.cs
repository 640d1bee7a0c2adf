namespace Torvik.Mining;

/// <summary>Raises a signal when the rock on its object is destroyed.</summary>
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
