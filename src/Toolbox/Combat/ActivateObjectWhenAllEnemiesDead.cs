namespace Torvik.Combat;

/// <summary>
/// Waits until all of some characters are dead. A character that is dead from the start counts as well.
/// </summary>
public sealed class ActivateObjectWhenAllEnemiesDead : Component
{
    /// <summary>The time in which the last character falls over.</summary>
    private const float SecondsToFall = 1;

    public required IReadOnlyList<IHealth> HealthsList { get; init; }

    /// <summary>The objects that <see cref="TurnOnObjects"/> shows and hides.</summary>
    public IReadOnlyList<GameObject> ObjectLists { get; init; } = [];

    /// <summary>Raised a moment after the last character has died.</summary>
    public Signal AllDied { get; } = [];

    public void TurnOnObjects(bool isOn)
    {
        foreach (var shown in ObjectLists)
            shown.Active = isOn;
    }

    protected override void OnStart()
    {
        foreach (var health in HealthsList)
            health.Died += OnDied;
    }

    protected override void OnDestroy()
    {
        foreach (var health in HealthsList)
            health.Died -= OnDied;
    }

    private void OnDied(IHealth dead)
    {
        dead.Died -= OnDied;
        if (HealthsList.All(static health => health.IsDead))
            Later(SecondsToFall, AllDied.Raise, real: true);
    }
}
