using Torvik.Combat.Forces;
using Torvik.Enemies.Attacks;

namespace Torvik.Enemies.Specials;

/// <summary>
/// Pulls everybody in a field towards itself for as long as it is switched on: the nearer, the stronger. A player who
/// has left the field is free.
/// </summary>
public sealed class PullingField : Component
{
    /// <summary>The part of the force that is left at the far end of the field.</summary>
    private const float FarPart = .55f;

    private readonly List<IExternalForceManager> _prey = [];
    private AttackField _field = null!;
    private float _reach;
    private float _force;

    /// <param name="field">A field that the attack shows.</param>
    /// <param name="reach">The distance to the far end of the field.</param>
    /// <param name="force">In world units a second; a negative force blows away.</param>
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

    /// <summary>Pulls another thing from now on, if it is in the field.</summary>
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
