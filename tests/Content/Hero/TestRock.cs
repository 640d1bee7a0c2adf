/*
 * Offers a minable target that records the damage and the frame of each blow. Hit lowers Health
 * and calls Destroy once nothing is left; Destroy tells both kinds of listeners and switches the
 * object off.
 */
using Torvik.Combat;

namespace Torvik.Content.Hero.Tests;

/// <summary>A rock that only counts what is done to it.</summary>
public sealed class TestRock : Component, IDestructableMineable, IDetectable
{
    public int Health { get; set; } = 100;
    public bool IsHard { get; set; }
    public List<int> Hits { get; } = [];
    /// <summary>
    /// Runs parallel to Hits: the same index belongs to the same blow.
    /// </summary>
    public List<int> HitFrames { get; } = [];

    public bool IsDestroyed => Health <= 0;
    public bool IsDetectable => !IsDestroyed;

    public event Action<IDestructableMineable>? OnDestroyed;
    public event Action<IDetectable>? DetectionChanged;

    public static GameObject At(float x, float z, int health = 100) =>
        new("Rock", layer: 6, at: new(x, 0, z))
        {
            new SphereCollider { Radius = 1 },
            new TestRock { Health = health },
        };

    public DestructableMineableHitInfo Hit(int damage)
    {
        Hits.Add(damage);
        HitFrames.Add(Time.Frame);
        Health -= damage;
        if (IsDestroyed)
            Destroy();
        return new(IsHard, false, IsDestroyed);
    }

    public bool CanBeHitFrom(Vector3 position, out float distance)
    {
        distance = Vectors.FlatDistance(position, Transform.Position);
        return true;
    }

    /// <summary>
    /// Hides the inherited method, so a call through a Component reference doesn't come here.
    /// Health is zeroed first so that the handlers already see IsDestroyed.
    /// </summary>
    public new void Destroy()
    {
        Health = 0;
        OnDestroyed?.Invoke(this);
        DetectionChanged?.Invoke(this);
        GameObject.Active = false;
    }
}
