using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>
/// Where whoever comes by gets well. People have a place of their own there: this one looks after bots, who have to come anew
/// each time as well.
/// </summary>
public sealed class CoopTeaTable : MapHelper<CoopTeaTable>
{
    public required TriggerDetector GuestDetector { get; init; }

    public bool IsBotThere(IDetectable bot) => GuestDetector.AllDetected.Contains(bot);

    protected override void OnCreate()
    {
        base.OnCreate();
        GuestDetector.ObjectDetected += static guest => guest.GameObject.Get<Bot>()?.Heal(usePotion: false);
    }
}
