namespace Torvik.Hero.Presence;

/// <summary>Binds the player to some tracks of the timeline on its object, by their names.</summary>
public sealed class PlayerFacadeTimelineBinder : Component
{
    public List<string> NamesToBind { get; set; } = [PlayerFacade.LocalTag];

    protected override void OnCreate() => PlayerFacade.OnInitialized(Bind);

    protected override void OnDestroy() => PlayerFacade.Forget(Bind);

    private void Bind()
    {
        var timeline = Need<TimelinePlayer>();
        foreach (var name in NamesToBind)
            timeline.Bind(name, PlayerFacade.Instance!.GameObject);
    }
}
