using Torvik.Mining;
using Torvik.Monetization;
using Torvik.StandingStill;
using Torvik.Ui;

namespace Torvik.Machines;

/// <summary>
/// A platform that carries the player from stop to stop: a lift, a raft, a floe. Called from another stop, it comes
/// empty; some want to be paid for that.
/// </summary>
public sealed class Elevator : Component, IPaidMachine
{
    /// <summary>Seconds of a ride without a passenger, which is faster.</summary>
    private const float EmptyTime = .5f;

    private static readonly PerGame<Elevator?> Current = new();

    private Passenger _passenger = null!;
    private BoolSaveContextProperty? _isActivated;
    private Tween _travel;
    private Tween _turn;
    private ElevatorPoint? _called;
    private int _at;
    private bool _isTravelling;

    /// <summary>The elevator whose stop was selected last.</summary>
    public static Elevator? CurrentElevator => Current.Value.OrNull();

    /// <summary>The platform. The player stands at its origin.</summary>
    public required Transform Platform { get; init; }

    /// <summary>
    /// The stops in the order of the ride; one can come twice. The platform waits at the first, and returns there from
    /// the last.
    /// </summary>
    public required IReadOnlyList<ElevatorPoint> TravelPoints { get; init; }

    /// <summary>Seconds from stop to stop.</summary>
    public float TravelTime { get; init; } = 2;

    /// <summary>True if the platform also takes over the rotation of each stop.</summary>
    public bool RotateWhileTraveling { get; init; }

    /// <summary>The price of calling it, in coins; null if that is free.</summary>
    public IntRemoteValue? SummonCost { get; init; }

    /// <summary>True if the player pays only once.</summary>
    public bool OneTimePayment { get; init; }

    public RewardedAdConfig? SummonFilm { get; init; }

    /// <summary>The screen on which a call is paid.</summary>
    public UiAnimState? PaymentState { get; init; }

    /// <summary>Raised also if nobody is on board.</summary>
    public Signal OnDeparture { get; } = [];
    public Signal OnArrival { get; } = [];

    /// <summary>True if calling it costs nothing, or no longer.</summary>
    public bool IsActivated => SummonCost is null || OneTimePayment && _isActivated!.Value;

    private bool IsBusy => _isTravelling || _passenger.IsAboard;

    string IPaidMachine.Kind => "elevator";

    public int Cost => MachinePrices.Discounted(SummonCost?.Value ?? 0);

    int IPaidMachine.GemCost => -1;

    RewardedAdConfig IPaidMachine.VideoAdConfig => SummonFilm!;

    void IPaidMachine.Work()
    {
        _isActivated?.Settle(true);
        UiAnimStateMachine.SetPreviousState();
        SummonElevator();
    }

    /// <summary>Sends the empty platform to the stop that was selected last.</summary>
    public void SummonElevator()
    {
        if (_called is not { } stop || IsBusy)
            return;

        Travel(IndexOf(stop), TravelTime * EmptyTime, () => TakeWaiting(stop));
    }

    internal void Select(ElevatorPoint stop)
    {
        (Current.Value, _called) = (this, stop);
        if (IsBusy)
            return;

        if (TravelPoints[_at] == stop)
            Board();
        else if (IsActivated)
            SummonElevator();
        else
            PaymentState?.ChangeAndRegister();
    }

    protected override void OnCreate()
    {
        _passenger = Need<Passenger>();
        if (SummonCost != null)
            _isActivated = new BoolSaveContextProperty(this, CaveKeys.Of(this, "elevator"));
        Platform.Position = TravelPoints[0].TravelPoint.Position;
        if (RotateWhileTraveling)
            Platform.Rotation = TravelPoints[0].TravelPoint.Rotation;
    }

    protected override void OnDisable()
    {
        _travel.Kill();
        _turn.Kill();
        _isTravelling = false;
    }

    /// <summary>
    /// Finds a stop in the ride. If it comes twice, the later place counts, since a platform that was called is on its
    /// way back.
    /// </summary>
    private int IndexOf(ElevatorPoint stop)
    {
        for (var i = TravelPoints.Count - 1; i >= 0; i--)
            if (TravelPoints[i] == stop)
                return i;
        throw new ArgumentException($"{stop} is no stop of {this}.");
    }

    /// <summary>
    /// Takes a player on board who has called the platform and still waits at the stop: he need not ask twice.
    /// </summary>
    private void TakeWaiting(ElevatorPoint stop)
    {
        if (PlayerUiTriggerInteractor.Instance?.CurrentTrigger == stop.Trigger)
            Board();
    }

    private void Board()
    {
        if (_passenger.Hop(Platform, MoveToNextPointWithPlayer))
            TravelPoints[_at].Trigger.Forget();
    }

    private void MoveToNextPointWithPlayer() => Travel((_at + 1) % TravelPoints.Count, TravelTime, GetOff);

    private void GetOff()
    {
        // A player who has fainted on the way is elsewhere.
        if (_passenger.IsAboard)
            _passenger.Hop(TravelPoints[_at].Landing, _passenger.Release);
    }

    private void Travel(int stop, float seconds, Action arrived)
    {
        (_at, _isTravelling) = (stop, true);
        OnDeparture.Raise();
        _travel.Kill();
        _turn.Kill();
        if (RotateWhileTraveling)
            _turn = Platform.RotateTo(TravelPoints[stop].TravelPoint.Angles, seconds).SetEase(Ease.InOutSine);
        _travel = Platform
            .MoveTo(TravelPoints[stop].TravelPoint.Position, seconds)
            .SetEase(Ease.InOutSine)
            .OnComplete(() =>
            {
                _isTravelling = false;
                OnArrival.Raise();
                arrived();
            });
    }
}
