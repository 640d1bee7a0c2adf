namespace Engine;

/// <summary>Keeps the object's pose the same for all players. The game that has the authority moves the Transform.</summary>
public partial class NetworkTransform : NetworkBehaviour
{
    [Networked]
    public partial Vector3 Place { get; private set; }

    [Networked]
    public partial Quaternion Turn { get; private set; }

    /// <summary>Moves without a way in between, which the others would see as a fast flight.</summary>
    public void Teleport(Vector3 position, Quaternion? rotation = null)
    {
        if (!HasStateAuthority)
            return;
        Transform.Position = position;
        if (rotation is { } turn)
            Transform.Rotation = turn;
        Share();
    }

    protected override void Spawned()
    {
        base.Spawned();
        Share();
    }

    protected override void NetworkTick()
    {
        base.NetworkTick();
        Share();
    }

    private void Share()
    {
        Place = Transform.Position;
        Turn = Transform.Rotation;
    }
}
