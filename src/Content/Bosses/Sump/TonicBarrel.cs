using Torvik.Combat;
using Torvik.Places;

namespace Torvik.Content.Bosses;

/// <summary>What Uncle Sump drinks to feel better. A player who breaks it first keeps him from it.</summary>
public sealed class TonicBarrel : Component
{
    private const float SecondsToGo = 1;

    /// <summary>Metres from the barrel's middle to the edge of the ooze.</summary>
    private const float Dry = .4f;
    private const float Wet = 1.5f;

    private readonly Action<IHealth> _fall;
    private LegacyHealth _health = null!;
    private Collider _collider = null!;
    private float _out;
    private float _flow;

    public TonicBarrel() => _fall = _ => Break();

    public required PoolData Pool { get; init; }
    public required JunkLook Look { get; init; }

    /// <summary>The liquid that runs out when somebody thirsty comes. When it is drunk up, so is the barrel.</summary>
    public required GameObject Ooze { get; init; }

    public Signal OnBroken { get; } = [];

    [Runtime]
    public bool IsWhole { get; private set; }

    /// <summary>The part that is left, from 0 to 1.</summary>
    public float Left => IsWhole ? _health.Percent : 0;

    /// <param name="health">The damage that breaks the barrel.</param>
    public void Stand(int health)
    {
        IsWhole = true;
        (_out, _flow) = (0, 0);
        _health.Setup(health, health);
        _health.WorldBar.Toggle(true);
        _collider.Enabled = true;
    }

    /// <param name="seconds">Seconds until all of it has run out; below 0, until all of it is back.</param>
    public void Pour(float seconds) => _flow = 1 / seconds;

    public void Break()
    {
        if (!IsWhole || !GameObject.IsActive)
            return;

        IsWhole = false;
        _collider.Enabled = false;
        Ooze.Active = false;
        _health.WorldBar.Return();
        Look.Break();
        OnBroken.Raise();
        Later(SecondsToGo, () => Pools.TryReturn(Pool, GameObject));
    }

    protected override void OnCreate()
    {
        GameObject.Layer = WorldLayers.Enemies;
        _health = Need<LegacyHealth>();
        _collider = Need<Collider>();
        _health.Died += _fall;
    }

    protected override void OnFrame()
    {
        if (!IsWhole)
            return;

        _out = Math.Clamp(_out + _flow * Time.Delta, 0, 1);
        Ooze.Active = _out > 0;
        var reach = float.Lerp(Dry, Wet, _out);
        Ooze.Transform.LocalScale = new(reach, 1, reach);
    }

    protected override void OnDestroy() => _health.Died -= _fall;
}
