namespace Torvik.Multiplayer;

/// <summary>The vote after a match: all who are still there play again together, or nobody does.</summary>
internal sealed class RematchVote
{
    /// <summary>Seconds in which the last vote reaches everybody before the first one leaves.</summary>
    private const float SecondsToPart = 1;

    /// <summary>
    /// The longest silence of the server, in seconds, with which a vote counts as heard. The server speaks thirty times
    /// a second.
    /// </summary>
    private const float ShortSilence = .5f;

    private bool _isParting;
    private float _toldFor;
    private float _missedFor;

    public static bool IsFor(PlayerRef player) =>
        GameStateController.Current?.Players.GetValueOrDefault(player) is { WantsAgain: true };

    /// <summary>Counts the votes. Call it in each frame from the end of the match until the player goes home.</summary>
    public void Follow(NetworkRunner runner)
    {
        _isParting |= runner.ActivePlayers.Count > 0 && runner.ActivePlayers.All(IsFor);
        var isHeard = runner.Session.Silence < ShortSilence;
        if (!_isParting)
            MissTheLost(isHeard);
        // Behind a dead line, the others don't hear of the last vote.
        _toldFor = _isParting && isHeard ? _toldFor + Time.Delta : 0;
        if (_toldFor > SecondsToPart)
            Part(runner);
    }

    /// <summary>
    /// Takes back the votes of players who are gone while others still think about it. They haven't gone ahead, so
    /// nobody should wait for them.
    /// </summary>
    private void MissTheLost(bool isHeard)
    {
        // The objects of lost players belong to the game that leads.
        var lost = GameStateController
            .Current?.Players.Values.Where(static one =>
                one is { WantsAgain: true, HasStateAuthority: true, HasInputAuthority: false }
            )
            .ToList();
        _missedFor = lost is { Count: > 0 } && isHeard ? _missedFor + Time.Delta : 0;
        if (_missedFor > SecondsToPart)
            lost!.ForEach(static one => one.WantAgain(false));
    }

    /// <summary>
    /// Goes on to the next match. A game that hears the last vote late finds that the others have gone ahead, and meets
    /// them there.
    /// </summary>
    private static void Part(NetworkRunner runner)
    {
        var ready = GameStateController.Current!.Players.Values.Count(static one => one.WantsAgain);
        MultiplayerMapLoader.Rematch(runner, ready);
    }
}
