using Torvik.Town;

namespace Torvik.Hud;

/// <summary>Keeps from new players what they can't use yet: it comes once the smithy stands.</summary>
public sealed class LateButtons : Component
{
    public List<GameObject> Places { get; } = [];

    protected override void OnCreate()
    {
        Refresh();
        Blacksmith.Built += Refresh;
    }

    protected override void OnDestroy() => Blacksmith.Built -= Refresh;

    private void Refresh()
    {
        foreach (var place in Places)
            place.Active = Blacksmith.IsBuild;
    }
}
