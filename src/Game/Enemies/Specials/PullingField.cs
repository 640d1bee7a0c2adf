using Torvik.Combat.Forces;
using Torvik.Enemies.Attacks;

namespace Torvik.Enemies.Specials;

/// <summary>
/// Draws everything in a field towards itself for as long as it is switched on: the nearer, the stronger. Whoever is no
/// longer in the field is free.
/// </summary>
public sealed class PullingField : Component
{
    /// <summary>What is left of the force at the far end of the field.</summary>
    private const float FarPart = .55f;

    private readonly List<IExternalForceManager> _prey = [];
    private AttackField _field = null!;
    private float _reach;
    private float _force;

    /// <param name="field">Shown by an attack.</param>
    /// <param name="reach">As far as the field.</param>
    /// <param name="force">World units a second; a negative one blows away.</param>
    public void StartPulling(AttackField field, float reach, float force)
    {
        (_field, _reach, _force) = (field, reach, force);
        Enabled = true;
    }

    public void StopPulling()
    {
        Enabled = false;
        _prey.Clear();
    }

    /// <summary>From now on it is drawn too, if it is in the field.</summary>
    public void Add(IExternalForceManager prey) => _prey.Add(prey);

    public void Remove(IExternalForceManager prey) => _prey.Remove(prey);

    protected override void OnCreate() => Enabled = false;

    protected override void OnPhysicsStep()
    {
        foreach (var prey in _prey)
        {
            if (!_field.IsShown || !_field.Covers(prey.Transform.Position))
                continue;

            var way = (Transform.Position - prey.Transform.Position).Flat();
            var strength = float.Lerp(1, FarPart, MathF.Min(1, way.Length() / _reach));
            prey.ApplyExternalForce(new OneUseForce(way.Normalized() * _force * strength));
        }
    }
}
