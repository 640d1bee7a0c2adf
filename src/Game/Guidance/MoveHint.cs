using Torvik.Commentary;
using Torvik.Hero;
using Torvik.Hud;
using Torvik.States;
using Torvik.Ui;

namespace Torvik.Guidance;

/// <summary>Shows a new player who stands still how to walk, until the first steps are done.</summary>
public sealed class MoveHint : Component
{
    /// <summary>Seconds of standing between two times that it is shown.</summary>
    private const float Pause = 4;

    private Vector3 _lastPlace;
    private float _travelled;
    private float _untilNext;

    public required UiAnimScalable Hint { get; init; }

    /// <summary>Seconds after the start of the scene before which it isn't shown.</summary>
    public float ShowDelay { get; set; } = 5;

    /// <summary>World units after which the player knows how to walk.</summary>
    public float DistanceToDestroy { get; set; } = 5;

    protected override void OnStart() => PlayerFacade.OnInitialized(Begin);

    protected override void OnDestroy() => PlayerFacade.Forget(Begin);

    protected override void OnFrame()
    {
        if (PlayerFacade.Instance is not { } player)
            return;

        var place = player.Transform.Position;
        var step = Vector3.Distance(place, _lastPlace);
        _lastPlace = place;
        if (!player.Movement.Enabled || player.Control.IsLocked || InputState.Current.IsChoosing)
        {
            Withdraw();
            return;
        }

        if (player.IsMoving)
        {
            _travelled += step;
            Withdraw();
            if (_travelled >= DistanceToDestroy)
                GameObject.Destroy();
        }
        else if (Attention.IsOn(Sight.Talk | Sight.Bubble))
        {
            // The hint would lie over the words, or look out from behind them.
            Withdraw();
        }
        else if (!Hint.IsShown && Time.SinceLoad > ShowDelay)
        {
            Offer();
        }
    }

    private void Begin()
    {
        if (Beginning.IsOver)
            GameObject.Destroy();
        else
            _lastPlace = PlayerFacade.Instance!.Transform.Position;
    }

    private void Offer()
    {
        _untilNext -= Time.Delta;
        if (_untilNext > 0)
            return;

        _untilNext = Pause;
        Hint.Show();
        Game.Current.Scenes.Find<VoiceEventsOneTimers>()?.WaitAfrontOfHub();
    }

    private void Withdraw()
    {
        if (Hint.IsShown)
            Hint.Hide();
    }
}
