using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>
/// A place where bots get well when they come by. Players have a place of their own there. A bot has to come anew each
/// time, too.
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
