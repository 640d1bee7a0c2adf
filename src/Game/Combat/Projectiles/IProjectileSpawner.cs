namespace Torvik.Combat;

/// <summary>Shoots at a place.</summary>
public interface IProjectileSpawner
{
    void Spawn(Vector3 destination, HitInfo hitInfo);
}
