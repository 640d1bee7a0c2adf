using Torvik.States;

namespace Torvik.Hud;

/// <summary>Keeps from new players what they can't use yet: it comes once the smithy stands.</summary>
public sealed class LateButtons : Component
{
    /// <summary>
    /// Stall and smithy have risen by then. The counter closes by itself when they are paid for: buttons that came at once
    /// would lie under the pointer of whoever was about to close it.
    /// </summary>
    private const float SecondsOfBuilding = 6.5f;

    public List<GameObject> Places { get; } = [];

    [Runtime]
    public bool AreHere { get; private set; }

    protected override void OnEnable()
    {
        Refresh();
        Beginning.Ended += RefreshLater;
    }

    protected override void OnDisable() => Beginning.Ended -= RefreshLater;

    private void RefreshLater() => Later(SecondsOfBuilding, Refresh);

    private void Refresh()
    {
        AreHere = Beginning.IsOver;
        foreach (var place in Places)
            place.Active = AreHere;
    }
}
