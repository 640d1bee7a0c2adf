using Torvik.Guidance;

namespace Torvik.Hud;

/// <summary>Keeps from new players what they can't use yet: it comes once the smithy stands.</summary>
public sealed class LateButtons : Component
{
    public List<GameObject> Places { get; } = [];

    protected override void OnCreate()
    {
        Refresh();
        Beginning.Ended += Refresh;
    }

    protected override void OnDestroy() => Beginning.Ended -= Refresh;

    private void Refresh()
    {
        foreach (var place in Places)
            place.Active = Beginning.IsOver;
    }
}
