namespace Torvik.Town.TownPoints;

/// <summary>A town point that is registered as long as it is active.</summary>
public abstract class TownPoint : Component, ITownPoint
{
    public Vector3 Position => Transform.Position;

    public abstract void Activate();

    protected override void OnEnable() => TownPointRegistry.Instance.Register(this);

    protected override void OnDisable() => TownPointRegistry.Instance.Unregister(this);
}
