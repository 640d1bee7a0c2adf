namespace Torvik.Combat;

/// <summary>Does something when a <see cref="ProjectileBehaviour"/> is fired.</summary>
public interface IProjectileFireComponent
{
    void OnFire();
}

/// <summary>Does something in each physics step of its flight.</summary>
public interface IProjectileFlyComponent
{
    void OnMovementUpdate();
}

/// <summary>Does something once when it has hit.</summary>
public interface IProjectileHitComponent
{
    void OnHit();
}
