using Torvik.Caves;
using Torvik.Mining;
using Torvik.StandingStill;

namespace Torvik.Machines;

/// <summary>
/// A lever that starts something for good: pulled once in each difficulty, it stays pulled. The things that it moves
/// are told at every visit.
/// </summary>
public sealed class Lever : Component
{
    private BoolSaveContextProperty _isPulled = null!;

    public required UiTrigger Trigger { get; init; }

    /// <summary>A sign that asks to pull the lever. It is there until that was done.</summary>
    public required GameObject Highlight { get; init; }

    /// <summary>The handle; null if something else shows that it is pulled.</summary>
    public GenericLever? Handle { get; init; }

    /// <summary>
    /// Raised when the player has just pulled it. Everything that listeners save then, such as a gift, is saved together
    /// with that.
    /// </summary>
    public Signal LeverMoved { get; } = [];

    /// <summary>Raised at a later visit, if it was pulled before.</summary>
    public Signal WasPulled { get; } = [];

    public bool IsPulled => _isPulled.Value;

    public void DisableLever()
    {
        if (IsPulled)
            return;

        DataSaveManager.Instance.Together(
            () =>
            {
                _isPulled.Settle(true);
                Show();
                LeverMoved.Raise();
            },
            waits: false
        );
    }

    protected override void OnCreate()
    {
        _isPulled = new BoolSaveContextProperty(this, CaveKeys.Of(this, "lever"));
        Trigger.OnSelected.Add(DisableLever);
    }

    protected override void OnStart()
    {
        Show();
        if (IsPulled)
            WasPulled.Raise();
    }

    protected override void OnDestroy() => Trigger.OnSelected.Remove(DisableLever);

    private void Show()
    {
        Highlight.Active = !IsPulled;
        Trigger.GameObject.Active = !IsPulled;
        if (IsPulled && Handle.Exists())
            Handle.Switch(Handle.StatesCount - 1);
    }
}
