using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>Covers everything while a match is being set up, and while its place loads.</summary>
public sealed class ConnectingWindow : WindowSingleton<ConnectingWindow>
{
    private MatchLobby? _lobby;

    /// <summary>The page of the lobby. Its only wish is to leave.</summary>
    public required Page<MatchLobby, bool> Page { get; init; }

    /// <summary>The mode of the screen while the window is open.</summary>
    public UiAnimState? State { get; set; }

    /// <summary>True while the window comes down and does not cover everything yet.</summary>
    public static bool IsFalling => Instance?.UIAnimation is { IsShowed: true, IsAnimating: true };

    /// <returns>False if it was never shown.</returns>
    public static bool TryHiding()
    {
        if (Instance is not { } window)
            return false;
        window.Hide();
        return true;
    }

    /// <summary>Shows the players of <see cref="PlayersPanel"/>, and the seats that are still free.</summary>
    public void Begin(MultiplayerGameConfig mode, int places)
    {
        _lobby = new(mode.GameName, [], places, mode.IsAgainst, MatchNews.Searching);
        Draw();
    }

    /// <param name="startsIn">Whole seconds until the match starts, once all players are there.</param>
    public void SetMessage(MatchNews news, int? startsIn = null)
    {
        _lobby = _lobby! with { News = news, StartsIn = startsIn };
        Draw();
    }

    protected override void Init()
    {
        base.Init();
        PlayersPanel.Changed += FollowPlayers;
        Game.Current.Scenes.Loaded += ShowPlace;
    }

    protected override void OnDestroy()
    {
        PlayersPanel.Changed -= FollowPlayers;
        Game.Current.Scenes.Loaded -= ShowPlace;
        Display.Current.World.Unlock(this);
        base.OnDestroy();
    }

    protected override void OnShow()
    {
        base.OnShow();
        State?.ChangeAndRegister();
    }

    /// <summary>Stops drawing the town: behind the window it would only take time.</summary>
    protected override void OnShown()
    {
        base.OnShown();
        Display.Current.World.Lock(this);
    }

    protected override void OnHide()
    {
        base.OnHide();
        Display.Current.World.Unlock(this);
        State?.ChangeToPreviousState();
    }

    /// <summary>
    /// Draws the map of the match again. Everything that the match needs is drawn once before players see it.
    /// </summary>
    private void ShowPlace(Scene place) => Display.Current.World.Unlock(this);

    /// <summary>
    /// Keeps the list of players up to date. Once the match has ended, those who were there stay in the list until the
    /// window fades.
    /// </summary>
    private void FollowPlayers()
    {
        if (_lobby is { News: < MatchNews.Left })
            Draw();
    }

    private void Draw()
    {
        if (_lobby is null)
            return;
        PlayerFace[] players =
        [
            .. PlayersPanel.Players.Select(static one => one.Value).OrderByDescending(static face => face.IsMe),
        ];
        // The places of players who have not come are no longer shown.
        if (_lobby.News is MatchNews.Starting or MatchNews.StandInComes)
            _lobby = _lobby with { Seats = players.Length };
        Page.Show(_lobby with { Players = players, Seats = Math.Max(players.Length, _lobby.Seats) });
    }
}
