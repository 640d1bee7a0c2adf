using Torvik.Cameras;
using Torvik.Caves;
using Torvik.Conditions;
using Torvik.Hero;
using Torvik.Hud;
using Torvik.Places;
using Torvik.Ui;

namespace Torvik.Town.Buildings;

/// <summary>The bridge that the town repairs while the player watches, once a floor has been won.</summary>
public sealed class CityBridge : Component
{
    /// <summary>Seconds after the player has come home, and has closed everything that hides the town.</summary>
    private const float Delay = 1.6f;
    private const float SecondsBetweenLooks = .4f;

    /// <summary>Seconds until the camera has turned there, so that the player first sees that it is broken.</summary>
    private const float SecondsOfSight = .8f;

    private float _seen;

    public required Condition CaveCompleted { get; init; }
    public required Building Bridge { get; init; }
    public required GreatMoment Moment { get; init; }

    /// <summary>The mode of the screen in which the town is seen.</summary>
    public required UiAnimState PlayState { get; init; }

    protected override void OnEnable() => TownTrigger.OnEnterTown += BridgeTrigger;

    protected override void OnDisable() => TownTrigger.OnEnterTown -= BridgeTrigger;

    /// <summary>
    /// Waits for the right moment. A player who has hurried on into a cave sees the bridge the next time.
    /// </summary>
    private void BridgeTrigger()
    {
        CancelCalls();
        _seen = 0;
        if (CaveCompleted.IsMet && !Bridge.IsBuilt)
            Every(SecondsBetweenLooks, Look);
    }

    private void Look()
    {
        if (PlayerFacade.Instance is not { IsInTown: true } player || CaveLoader.IsLoading)
        {
            CancelCalls();
            return;
        }

        var isSeen =
            PlayState.IsActive
            && !InputState.Current.IsChoosing
            && !player.Control.IsLocked
            // A player who opens a chest and goes home at once gets its cards there.
            && !Attention.IsOn(Sight.Cards | Sight.Winnings);
        _seen = isSeen ? _seen + SecondsBetweenLooks : 0;
        if (_seen < Delay)
            return;

        CancelCalls();
        Moment.Show();
        Later(SecondsOfSight, Bridge.Build);
    }
}
