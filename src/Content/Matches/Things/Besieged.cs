using Torvik.Combat;

namespace Torvik.Content.Matches;

/// <summary>
/// Lets a building that somebody defends show how much of it is left. It follows the health beside or above it, if
/// there is one.
/// </summary>
public sealed class Besieged : Component
{
    /// <summary>The parts of its health below which the building looks worn, and fails.</summary>
    private const float Worn = .6f;
    private const float Failing = .3f;

    private IHealth? _health;

    public required GameObject Whole { get; init; }
    public required GameObject Battered { get; init; }

    /// <summary>The smoke for the time when the building fails.</summary>
    public required GameObject Smoke { get; init; }

    /// <param name="left">The part of its health that is left, from 0 to 1.</param>
    public void Show(float left)
    {
        Whole.Active = left > Worn;
        Battered.Active = left <= Worn;
        Smoke.Active = left <= Failing;
    }

    protected override void OnStart()
    {
        _health = GameObject.GetInParents<IHealth>(inactive: true);
        if (_health is null)
            return;

        _health.ValueChanged += Follow;
        Follow();
    }

    protected override void OnDestroy()
    {
        if (_health is not null)
            _health.ValueChanged -= Follow;
    }

    private void Follow() => Show(_health!.Percent);
}
