/*
 * Moves the saved play counters on as soon as it is constructed, so a second instance in one
 * launch would count twice. The constructor settles the first launch, then counts the launch, the
 * day and the session. Later only CountSession is called again, by GameStateController after a
 * long break.
 */
namespace Torvik.States;

/// <summary>Counts how often and since when the game has been played, including this launch.</summary>
internal sealed class PlayRecord
{
    private const string LocalLaunchCountKey = "launchCountLocalDataName";

    private readonly IDataProperty<int> _sessions;
    private readonly IDataProperty<DateTime> _installation;

    public PlayRecord()
    {
        var saves = DataSaveManager.Instance;
        _sessions = saves.GetProperty("sessionCountDataName", 0);
        _installation = saves.GetDateTimeProperty("installationServerDateTimeDataName");

        var wasLaunched = saves.GetProperty("firstTimeGameControllerInitialised", false);
        // Must be read before the flag is set below, or no launch would be the first.
        IsFirstLaunch = !wasLaunched.Value;
        wasLaunched.Value = true;

        CountLaunch(saves.GetProperty("launchCountDataName", 0));
        CountDay(
            saves.GetDateTimeProperty("lastTimeLogInDateTimeDataName"),
            saves.GetProperty("logInDayCountDataName", 1)
        );
        CountSession();
        if (IsFirstLaunch)
            InstallationTime = ServerTimeGetter.BestNow;
    }

    public bool IsFirstLaunch { get; }
    public int LaunchCount { get; private set; }
    public int SessionCount { get; private set; }
    public int LoginDaysCount { get; private set; }
    public bool PossibleCloudSync { get; private set; }

    public DateTime InstallationTime
    {
        // Until a time is stored, each read gives the present one.
        get => _installation.Value == default ? ServerTimeGetter.BestNow : _installation.Value;
        set => _installation.Value = value;
    }

    public void CountSession()
    {
        // Builds on LaunchCount, so CountLaunch must run first: 5 launches and 9 stored sessions
        // give 10, but 5 and 3 give 6.
        SessionCount = Math.Max(LaunchCount, _sessions.Value) + 1;
        _sessions.Value = SessionCount;
    }

    private void CountLaunch(IDataProperty<int> launches)
    {
        // Must be compared before both numbers are raised and made equal again.
        PossibleCloudSync = launches.Value != Preferences.GetInt(LocalLaunchCountKey);
        LaunchCount = launches.Value + 1;
        launches.Value = LaunchCount;
        Preferences.SetInt(LocalLaunchCountKey, LaunchCount);
    }

    private void CountDay(IDataProperty<DateTime> lastLogin, IDataProperty<int> days)
    {
        var now = ServerTimeGetter.BestNow;
        var last = lastLogin.Value;
        LoginDaysCount = days.Value;
        // A gap of any length adds one day. The year is compared too, as DayOfYear falls at New
        // Year; a clock set back adds nothing.
        if (last != default && now > last && (last.DayOfYear < now.DayOfYear || last.Year < now.Year))
            LoginDaysCount++;
        days.Value = LoginDaysCount;
        lastLogin.Value = now;
    }
}
