using Torvik.Dialogues;
using Torvik.Hero;

namespace Torvik.Guidance;

/// <summary>A talk with a player who comes here for the first time.</summary>
public sealed class FirstTalk : Component
{
    private const float Near = 4;

    private IDataProperty<bool> _wasHeld = null!;
    private bool _isGoingOn;

    public required string DataKey { get; init; }
    public required Dialogue Talk { get; init; }

    protected override void OnStart()
    {
        _wasHeld = DataSaveManager.Instance.GetProperty(DataKey, false);
        Enabled = !_wasHeld.Value;
    }

    protected override void OnFrame()
    {
        if (_isGoingOn)
        {
            // In a cave the talk would lie over the digger.
            if (PlayerFacade.Instance is { IsInTown: false })
                DialogueDisplayer.Instance?.TurnOff();
            if (DialogueDisplayer.Instance is { IsShown: true })
                return;

            // This is saved only now. A player who closes the program during the talk has not got its gift yet.
            _wasHeld.Value = true;
            Enabled = false;
            return;
        }

        if (
            PlayerFacade.Instance is not { IsInTown: true, Control.IsLocked: false } player
            || Vectors.FlatDistance(player.Transform.Position, Transform.Position) > Near
            || FirstWelcome.Instance is { IsGoingOn: true }
            || DialogueDisplayer.Instance is not { IsShown: false, State.IsActive: true } displayer
        )
            return;

        _isGoingOn = true;
        displayer.Show(Talk);
    }
}
