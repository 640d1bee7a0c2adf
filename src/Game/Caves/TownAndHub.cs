namespace Torvik.Caves;

/// <summary>The root of the town and the halls of doors, which stay while caves come and go.</summary>
public sealed class TownAndHub : MonoSingleton<TownAndHub>
{
    [Runtime]
    public CaveHubSwitch? CaveHubSwitch { get; private set; }

    /// <summary>Takes the town away while the player is indoors elsewhere.</summary>
    public void FadeOut() => GameObject.Active = false;

    public void FadeIn() => GameObject.Active = true;

    protected override void OnCreate()
    {
        base.OnCreate();
        CaveHubSwitch = GetInChildren<CaveHubSwitch>(inactive: true);
    }
}

/// <summary>Where the loaded cave stands.</summary>
public sealed class CaveLoadPoint : MonoSingleton<CaveLoadPoint>;
