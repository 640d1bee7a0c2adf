namespace Torvik.Places;

/// <summary>Knows the things of the town that are only there while the player is in the open air.</summary>
public sealed class TownModel : MonoSingleton<TownModel>
{
    public List<GameObject> MountainObjects { get; init; } = [];

    public void AddMountainObjects(GameObject mountainObject) => MountainObjects.Add(mountainObject);

    public void ToggleMountain(bool value)
    {
        foreach (var mountainObject in MountainObjects)
        {
            if (mountainObject.Exists())
                mountainObject.Active = value;
        }
    }
}
