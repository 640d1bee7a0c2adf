namespace Torvik.Caves;

/// <summary>The root of the town and the halls of doors, which stay while caves come and go.</summary>
public sealed class TownAndHub : MonoSingleton<TownAndHub>
{
    [Runtime]
    public CaveHubSwitch? CaveHubSwitch { get; private set; }

    /// <summary>What of the town stands beside this object.</summary>
    public List<GameObject> Surroundings { get; } = [];

    /// <summary>Takes the town away while the player is indoors elsewhere.</summary>
    public void FadeOut() => Show(false);

    public void FadeIn() => Show(true);

    protected override void OnCreate()
    {
        base.OnCreate();
        CaveHubSwitch = GetInChildren<CaveHubSwitch>(inactive: true);
    }

    private void Show(bool isShown)
    {
        GameObject.Active = isShown;
        foreach (var part in Surroundings)
            part.Active = isShown;
    }
}

/// <summary>Where the loaded cave stands.</summary>
public sealed class CaveLoadPoint : MonoSingleton<CaveLoadPoint>;
