/*
 * Runs a guest as a state machine. Setup hands over the tavern and makes the first choice; until
 * then the state is Start, for which OnFrame does nothing. OnFrame counts down one timer that the
 * states share, and when a state is over ChooseNext draws another at random. Only GoToDisappear
 * leads out of this round: on to Disappear, then to Gone and back to the spawner.
 */
namespace Torvik.Tavern;

/// <summary>A guest who goes to a table, stands about, follows somebody for a while, and goes home.</summary>
public sealed class TavernBot : Component
{
    private const float LeastPause = .5f;
    private const float MostPause = 5;

    private NavAgent _agent = null!;
    private TavernBotsSpawner? _tavern;
    private Transform? _toFollow;
    private float _timer;

    public enum State
    {
        Start = 0,
        GoToPoint = 1,
        GoToDisappear = 2,
        Wait = 3,
        Disappear = 4,
        FollowPlayer = 5,
        Gone = 6,
    }

    [Runtime]
    public State CurrentState { get; private set; }

    internal void Setup(TavernBotsSpawner tavern)
    {
        _tavern = tavern;
        ChooseNext();
    }

    protected override void OnCreate() => _agent = Need<NavAgent>();

    /// <summary>
    /// No case in OnFrame matches Gone, so a guest that is enabled again stays idle until Setup
    /// chooses for it.
    /// </summary>
    protected override void OnDisable() => CurrentState = State.Gone;

    protected override void OnFrame()
    {
        _timer -= Time.Delta;
        switch (CurrentState)
        {
            case State.GoToPoint when _agent.HasArrived:
            case State.Wait when _timer <= 0:
                ChooseNext();
                break;
            case State.GoToDisappear when _agent.HasArrived:
                Begin(State.Disappear, Dice.Range(1f, 2));
                break;
            case State.Disappear when _timer <= 0:
                // Set before the hand-over, so that it can't overwrite a state which that call
                // leads to.
                CurrentState = State.Gone;
                _tavern!.ReturnBotToPool(this);
                break;
            case State.FollowPlayer:
                Follow();
                break;
        }
    }

    private void Follow()
    {
        // The company may vanish on the way, or turn out to be this guest itself. Either ends the
        // following at once, whatever time is left.
        if (_timer <= 0 || !_toFollow!.Exists() || _toFollow == Transform)
            ChooseNext();
        else
            _agent.Destination = _toFollow.Position;
    }

    private void ChooseNext()
    {
        switch (Dice.Range(0, 4))
        {
            case 0:
                GoTo(State.GoToPoint, Dice.Pick(_tavern!.GoToPoints));
                break;
            case 1:
                GoTo(State.GoToDisappear, _tavern!.SpawnPoint);
                break;
            case 2:
                _toFollow = _tavern!.PickCompany();
                Begin(State.FollowPlayer, Dice.Range(LeastPause, MostPause));
                break;
            default:
                // A guest who has followed somebody would walk on.
                _agent.ResetPath();
                Begin(State.Wait, Dice.Range(LeastPause, MostPause));
                break;
        }
    }

    private void GoTo(State state, Vector3 place)
    {
        // The timer plays no part in walking: both walking states end on arrival alone.
        Begin(state, 0);
        // The tavern's places are relative to its own transform, while the agent needs world
        // positions.
        _agent.Destination = _tavern!.Transform.ToWorldPoint(place);
    }

    private void Begin(State state, float seconds) => (CurrentState, _timer) = (state, seconds);
}
