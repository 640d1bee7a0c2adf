namespace Torvik.Multiplayer;

/// <summary>
/// The way into a match of the active mode. It is part of a match's map. If that map is opened alone, as developers do,
/// players meet there without a lobby.
/// </summary>
[Order(NetworkObject.Turn - 2)]
public sealed class MultiplayerMapLoader : Component
{
    /// <summary>The key of the template of the <see cref="MultiplayerGame"/>.</summary>
    public const string Key = "MultiplayerGameStarter";

    private static readonly PerGame<Entry> Entered = new();

    private enum Entry
    {
        /// <summary>The map was opened by itself: there is neither a price nor a way back.</summary>
        None,

        /// <summary>Nothing is owed: the match has been paid for, or costs nothing.</summary>
        Settled,
        ForTickets,
        Free,
    }

    /// <summary>The mode that is played on this map.</summary>
    public required MultiplayerGameConfig Config { get; init; }

    /// <summary>Leads into a match. A player who is on the way into one already stays on that way.</summary>
    /// <param name="sessionName">
    /// The match to come back to; one that costs nothing was paid for before. Empty for any that is open.
    /// </param>
    /// <param name="players">
    /// The match begins as soon as this many players are there; 0 for as many as there are places.
    /// </param>
    public static void Load(bool isFree, string sessionName = "", int players = 0)
    {
        if (MultiplayerGame.Instance is not null)
            return;

        Analytics.GameEvents.JoinMultiplayerGame(isFree);
        Entered.Value =
            !isFree ? Entry.ForTickets
            : sessionName == "" ? Entry.Free
            : Entry.Settled;
        GetManager().Launch(skipMatchmaking: false, sessionName, players).Forget();
    }

    /// <summary>The object that leads through the match; a new one if there is none.</summary>
    public static MultiplayerGame GetManager() =>
        MultiplayerGame.Instance ?? Registry.Template(Key).Spawn<MultiplayerGame>();

    /// <summary>
    /// Takes the entry price, once the match begins. Called again in the same match it takes nothing.
    /// </summary>
    public static void TryPaying()
    {
        var entry = Entered.Value;
        if (
            entry == Entry.None
            || MultiplayerGameConfig.Active is not { } mode
            || MultiplayerGame.Instance is { IsLeaving: true }
        )
            return;
        Entered.Value = Entry.Settled;
        // A player who is lost at this moment comes back to a match that is paid for.
        DataSaveManager.Instance.Together(() =>
        {
            int? price = 0;
            if (entry == Entry.Free && (mode.IsFreeJoinUsed is null || mode.CanJoinForFree))
            {
                mode.IsFreeJoinUsed?.Use();
                price = null;
            }
            else if (entry != Entry.Settled && mode.TryPaying())
                price = mode.Price;
            // A match with a stand-in can't be entered again: the stand-in lives in this game.
            if (NetworkRunner.Current is { } match)
                LastMultiplayerSession.Create(
                    MultiplayerGame.BotData is null ? match.Session.Name : "",
                    isReconnectFree: true,
                    price
                );
        });
    }

    /// <summary>Leaves the match, so that the same players meet in the next one.</summary>
    /// <param name="players">The number of players who go on. A single one looks for others.</param>
    public static void Rematch(NetworkRunner runner, int players)
    {
        if (players == 1)
            LastMultiplayerSession.PlanRematch("", players: 0);
        else
            LastMultiplayerSession.PlanRematch(runner.Session.Name, players);
        runner.Shutdown();
    }

    /// <summary>Chooses the mode of this map as the active one.</summary>
    public void StartGame() => Config.Activate();

    protected override void OnCreate()
    {
        if (MultiplayerGame.Instance is not null)
        {
            // The leading game may leave before the whole map is loaded. Then the player isn't led back into it.
            Enabled = false;
            return;
        }
        StartGame();
        Entered.Value = Entry.None;
        NetworkRunner.IsExpected = true;
    }

    protected override void OnStart() => GetManager().LaunchHere().Forget();
}
