using Torvik.States;
using Torvik.Travel;

namespace Torvik.Guidance;

/// <summary>
/// Keeps from new players what they can't use yet. The first button comes once the smithy stands, the others one by one as
/// they come home.
/// </summary>
public sealed class LateButtons : Component
{
    /// <summary>
    /// Stall and smithy have risen by then. The counter closes by itself when they are paid for. A button that came at once
    /// would lie under the pointer of a player who was about to close it.
    /// </summary>
    private const float SecondsOfBuilding = 6.5f;

    /// <summary>Since the smithy stands. Nobody counts for those who had it before this was counted: they know them all.</summary>
    private readonly IDataProperty<int> _waysHome = DataSaveManager.Instance.GetProperty("late_buttons", int.MaxValue);

    /// <summary>After how many ways home each comes.</summary>
    public Dictionary<GameObject, int> Places { get; } = [];

    public bool IsTimeFor(int waysHome) => Beginning.IsOver && _waysHome.Value >= waysHome;

    protected override void OnEnable()
    {
        Refresh();
        Beginning.Ended += Begin;
    }

    protected override void OnStart()
    {
        if (TeleportController.Instance is { } journey)
            journey.OnTeleport += Count;
    }

    protected override void OnDisable() => Beginning.Ended -= Begin;

    protected override void OnDestroy()
    {
        if (TeleportController.Instance is { } journey)
            journey.OnTeleport -= Count;
    }

    private void Begin()
    {
        _waysHome.Value = 0;
        Later(SecondsOfBuilding, Refresh);
    }

    private void Count(bool hasEnded)
    {
        if (!hasEnded || _waysHome.Value == int.MaxValue)
            return;

        _waysHome.Value++;
        Refresh();
    }

    private void Refresh()
    {
        foreach (var (place, waysHome) in Places)
            place.Active = IsTimeFor(waysHome);
    }
}
