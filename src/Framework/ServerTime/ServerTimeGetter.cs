using Orlith;
using Orlith.ServerTime;

namespace Velmora;

/// <summary>The time that players can't change, for all timers and dates of the game.</summary>
public static class ServerTimeGetter
{
    private const double ClockTolerance = 1.01;

    private static readonly PerGame<State> OfGame = new(() => new State());

    private sealed class State
    {
        public Action? Waiting;
        public Action<Action>? Offline;
        public Action? Online;
        public bool IsChecking;
    }

    /// <summary>
    /// The time in UTC. With the SDK it is the year 1 until the first time has arrived. Without the SDK, as when a
    /// single scene is tried, it is the device's clock.
    /// </summary>
    public static DateTime Now => Service?.Current ?? DeviceNow;

    /// <summary>The same time, but the device's clock where nothing better is known yet.</summary>
    public static DateTime BestNow => Service is { WasReceived: true } service ? service.Current : DeviceNow;

    /// <summary>
    /// The rest of a wait. It is nothing once the wait is over, or if it is far too long because a clock was wrong when
    /// the wait began. A small correction of the clock ends no wait.
    /// </summary>
    /// <param name="end">The end of the wait, as it was saved.</param>
    /// <param name="seconds">How long such a wait is at the most.</param>
    public static TimeSpan LeftUntil(DateTime end, double seconds) =>
        end - BestNow is var left && left > TimeSpan.Zero && left.TotalSeconds <= seconds * ClockTolerance
            ? left
            : TimeSpan.Zero;

    /// <summary>Tells the player that there is no network. The call it is given checks again.</summary>
    public static Action<Action>? Offline
    {
        get => OfGame.Value.Offline;
        set => OfGame.Value.Offline = value;
    }

    /// <summary>Called when a check finds that there is a network.</summary>
    public static Action? Online
    {
        get => OfGame.Value.Online;
        set => OfGame.Value.Online = value;
    }

    private static ServerDateTimeService? Service => Core.GetService<ServerDateTimeService>();

    private static DateTime DeviceNow => Game.Current.Clock.GetUtcNow().UtcDateTime;

    /// <summary>
    /// Makes sure that the time is known, or at least that there is a network. Until then the player is asked to
    /// connect.
    /// </summary>
    public static void Sync(Action success)
    {
        OfGame.Value.Waiting += success;
        if (Service is { WasReceived: false, IsDateTimeRequestPending: false } service)
            service.RefreshDateTimeFromServer(OnSyncSuccess, CheckInternetConnection);
        else
            CheckInternetConnection();
    }

    public static void CheckInternetConnection()
    {
        if (!OfGame.Value.IsChecking)
            CheckAsync(OfGame.Value).Forget();
    }

    private static async Task CheckAsync(State state)
    {
        state.IsChecking = true;
        var isConnected = await InternetConnection.CheckInternetConnection();
        state.IsChecking = false;
        if (isConnected || state.Offline == null)
            OnSyncSuccess();
        else
            state.Offline(CheckInternetConnection);
    }

    private static void OnSyncSuccess()
    {
        Online?.Invoke();
        var waiting = OfGame.Value.Waiting;
        OfGame.Value.Waiting = null;
        waiting?.Invoke();
    }
}
