using Torvik.Combat;
using Torvik.Places;

namespace Torvik.Mining;

/// <summary>
/// Dynamite that lies among the rocks. One blow sets it off, and all rocks round it break, one after the other. It is
/// there once at each level of difficulty.
/// </summary>
public sealed class DynamiteBonus : Component, IDestructableMineable, IDetectable
{
    private const float MaxHitDistance = 5;
    private const float SecondsOfFuse = .3f;
    private const float Trembling = .2f;

    /// <summary>Seconds until the broken rocks are saved. By then nothing is heard any more, either.</summary>
    private const float SecondsToSave = 4.2f;

    private IDataProperty<bool> _isUsed = null!;
    private Collider _body = null!;

    /// <summary>The object that is gone after the explosion.</summary>
    public required GameObject Visible { get; init; }

    public float ExplosionRadius { get; set; } = 10;

    /// <summary>The number of rocks that break in each frame after the first.</summary>
    public int ExplosionPropagationSpeed { get; set; } = 2;

    public Signal OnLit { get; } = [];
    public Signal OnExploded { get; } = [];

    public event Action<IDestructableMineable>? OnDestroyed;
    public event Action<IDetectable>? DetectionChanged;

    [Runtime]
    public bool IsDestroyed { get; private set; }

    public bool IsDetectable => !IsDestroyed;

    /// <summary>Removes it without an explosion.</summary>
    void IDestructableMineable.Destroy() => GameObject.Destroy();

    public bool CanBeHitFrom(Vector3 position, out float distance) =>
        RockUtility.CanBeHit(Transform, position, MaxHitDistance, out distance);

    public DestructableMineableHitInfo Hit(int damage)
    {
        if (IsDestroyed)
            return default;

        IsDestroyed = true;
        _body.Enabled = false;
        OnDestroyed?.Invoke(this);
        DetectionChanged?.Invoke(this);
        OnLit.Raise();
        Transform.ShakePosition(SecondsOfFuse, Trembling);
        Run(Explode());
        return default;
    }

    protected override void OnCreate()
    {
        _body = Need<Collider>();
        _isUsed = DataSaveManager.Instance.GetProperty(CaveKeys.Of(this, "dynamite"), false);
    }

    protected override void OnStart()
    {
        if (_isUsed.Value)
            GameObject.Destroy();
    }

    /// <summary>
    /// Saves that it is gone, but not before its rocks are saved as broken. Otherwise a player whose program is killed
    /// would find all rocks again, and no dynamite.
    /// </summary>
    protected override void OnDestroy()
    {
        if (!Visible.Active)
            _isUsed.Value = true;
    }

    private IEnumerator<Wait> Explode()
    {
        yield return Wait.Seconds(SecondsOfFuse);
        Visible.Active = false;
        OnExploded.Raise();
        var here = Transform.Position;
        var touched = new List<Collider>();
        Game.Current.Physics.Overlap(here, ExplosionRadius, touched, Layers.Mask(WorldLayers.Rocks));
        touched.Sort((a, b) => Distance(a).CompareTo(Distance(b)));
        for (var i = 0; i < touched.Count; i++)
        {
            if (touched[i].Exists() && touched[i].Get<IDestructableMineable>() is { IsDestroyed: false } rock)
                rock.Destroy();
            if (i % Math.Max(1, ExplosionPropagationSpeed) == 0)
                yield return Wait.Frame;
        }
        yield return Wait.Seconds(SecondsToSave);
        GameObject.Destroy();

        float Distance(Collider rock) => Vector3.DistanceSquared(rock.Transform.Position, here);
    }
}
