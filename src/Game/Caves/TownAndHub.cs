namespace Torvik.Caves;

/// <summary>The root of the town and the halls of doors, which stay while caves come and go.</summary>
public sealed class TownAndHub : MonoSingleton<TownAndHub>
{
    [Runtime]
    public CaveHubSwitch? CaveHubSwitch { get; private set; }

    /// <summary>The parts of the town that surround this object.</summary>
    public List<GameObject> Surroundings { get; } = [];

    /// <summary>Hides the town while the player is inside another place.</summary>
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

/// <summary>The place of the loaded cave.</summary>
public sealed class CaveLoadPoint : MonoSingleton<CaveLoadPoint>;
