/*
 * Lists the hall's doors once, on creation, then starts or stops their eye particles together,
 * passing over doors that have none.
 */
namespace Torvik.Caves;

/// <summary>The root of a hall of doors.</summary>
public sealed class CaveHubModel : Component
{
    private readonly List<CaveDoor> _doors = [];

    public IReadOnlyList<CaveDoor> Doors => _doors;

    public void PlayEyesParticles()
    {
        foreach (var door in _doors)
            door.Eyes.OrNull()?.Play();
    }

    public void StopEyesParticles()
    {
        foreach (var door in _doors)
            door.Eyes.OrNull()?.Stop();
    }

    /// <summary>
    /// Inactive doors are included, so one that is activated later is already in the list.
    /// </summary>
    protected override void OnCreate() => GameObject.GetAllInChildren(_doors, inactive: true);
}
