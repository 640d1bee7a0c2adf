namespace Torvik.Combat.Forces;

/// <summary>Adds up all forces on a character, up to a limit, and lets the character move by the sum.</summary>
public abstract class BaseExternalForceManager : Component, IExternalForceManager
{
    private readonly List<IForce> _forces = [];
    private bool _areForcesEnabled = true;

    /// <summary>The highest speed in world units a second, however many forces there are.</summary>
    public float ForceCap { get; set; } = 30;

    public void ApplyExternalForce(IForce force)
    {
        if (_areForcesEnabled)
            _forces.Add(force);
    }

    public void EnableExternalForces() => _areForcesEnabled = true;

    public void DisableExternalForces() => _areForcesEnabled = false;

    /// <summary>Moves the body by the force of this step.</summary>
    protected abstract void ForceUpdate(Vector3 force);

    protected override void OnPhysicsStep()
    {
        if (!_areForcesEnabled)
            _forces.Clear();
        var sum = Vector3.Zero;
        for (var i = 0; i < _forces.Count; i++)
        {
            sum += _forces[i].Evaluate();
            if (_forces[i].IsExpired)
                _forces.RemoveAt(i--);
        }
        ForceUpdate(sum.Length() > ForceCap ? sum.Normalized() * ForceCap : sum);
    }
}
