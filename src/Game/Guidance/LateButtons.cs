using Torvik.States;
using Torvik.Travel;

namespace Torvik.Guidance;

/// <summary>
/// Hides buttons from new players who can't use them yet. The first comes once the smithy is built, the others one by
/// one when the player comes home.
/// </summary>
public sealed class LateButtons : Component
{
    /// <summary>
    /// Seconds until stall and smithy have risen. Their counter closes by itself when they are paid for. A button that
    /// came at once would lie under the pointer of a player who was about to close the counter.
    /// </summary>
    private const float SecondsOfBuilding = 6.5f;

    /// <summary>
    /// How often the player has come home since the smithy was built. It has its highest value for players who had the
    /// smithy before this was counted: they know all buttons.
    /// </summary>
    private readonly IDataProperty<int> _waysHome = DataSaveManager.Instance.GetProperty("late_buttons", int.MaxValue);

    /// <summary>How often the player has to come home before each button is shown.</summary>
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
