namespace Torvik.Hero;

public static class FellowPlayers
{
    extension(Component part)
    {
        /// <summary>
        /// True if it belongs to a bot or to another game's player. Then it is seen here, but not felt.
        /// </summary>
        public bool IsOfFellow =>
            part.GetInParents<NetworkObject>(inactive: true) is { IsOfFellow: true }
            // Bots aren't shared. In a game without a player, the first of them takes the player's place.
            || PlayerFacade.Instance is { } player
                && part.GetInParents<PlayerFacade>(inactive: true) is { } digger
                && digger != player;

        /// <summary>
        /// True if this game decides what the object does for all. Outside of matches that is always so. In a match it
        /// is the game that decides over the object above it. If that isn't shared, it is the master's game.
        /// </summary>
        public bool IsLedHere =>
            NetworkRunner.Current is not { } match
            || (
                part.GetInParents<NetworkObject>(inactive: true) is { IsSpawned: true } shared
                    ? shared.StateAuthority == shared.Runner!.LocalPlayer
                    : match.IsMaster
            );
    }
}
