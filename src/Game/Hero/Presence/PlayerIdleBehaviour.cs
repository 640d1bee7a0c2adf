using Torvik.Conditions;
using Torvik.Controls;
using Torvik.States;

namespace Torvik.Hero.Presence;

/// <summary>
/// Lets the figure take a break when the player hasn't steered it for a long time. The break ends when the stick moves,
/// or after a while.
/// </summary>
public sealed class PlayerIdleBehaviour : Component
{
    private const float LeastBreak = 10;
    private const float LongestBreak = 20;

    /// <summary>Seconds at the start of a break in which the stick is ignored.</summary>
    private const float Deafness = 3;

    /// <summary>Seconds from the end of a break to the first step.</summary>
    private const float Recovery = 3;

    private readonly BoolRemoteValue _isOn = new("TurnOn_IdleBehaviour", false);
    private readonly FloatRemoteValue _threshold = new("IdleThreshold", 90);

    private PlayerFacade _player = null!;
    private Animator _animator = null!;
    private float _withoutInput;
    private float _breakTime;
    private float _breakLength;
    private bool _isIdle;
    private bool _hasHadBreak;

    /// <summary>The player takes no breaks before it is met, so that the story goes on. Null for always.</summary>
    public Condition? StoryConditionMet { get; init; }

    protected override void OnCreate()
    {
        _player = Need<PlayerFacade>();
        _animator = Need<Animator>();
    }

    protected override void OnFrame()
    {
        if (!_isOn.Value || !Beginning.IsOver)
            return;

        var isSteered = MainInput.Current.Player.Movement.ReadVector() != default;
        if (_isIdle)
        {
            _breakTime += Time.RealDelta;
            if (_breakTime > _breakLength || isSteered && _breakTime > Deafness)
                End();
        }
        else if (isSteered || _player.IsInCombat || StoryConditionMet is { IsMet: false })
            (_withoutInput, _hasHadBreak) = (0, false);
        else if (!_hasHadBreak && !_player.Control.IsLocked && (_withoutInput += Time.Delta) >= _threshold.Value)
            Begin();
    }

    private void Begin()
    {
        (_isIdle, _hasHadBreak, _breakTime, _withoutInput) = (true, true, 0, 0);
        _breakLength = Dice.Range(LeastBreak, LongestBreak);
        _player.Control.Lock(this);
        _animator.Set(PlayerAnimatorHashes.IdleMode, 1);
    }

    private void End()
    {
        _isIdle = false;
        _animator.Set(PlayerAnimatorHashes.IdleMode, 0);
        _player.Control.LockFor(this, Recovery);
    }
}
