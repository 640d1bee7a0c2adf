namespace Engine;

/// <summary>Something that a character controller ran into or stands on.</summary>
/// <param name="Normal">The direction out of the surface.</param>
/// <param name="Motion">The move that was asked for.</param>
public readonly record struct ControllerHit(Collider Collider, Vector3 Point, Vector3 Normal, Vector3 Motion)
{
    public GameObject GameObject => Collider.GameObject;
    public string Tag => Collider.GameObject.Tag;
}
