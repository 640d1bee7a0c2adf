namespace Torvik.Hero;

public static class FellowPlayers
{
    extension(Component part)
    {
        /// <summary>It belongs to a bot or to another game's player. It is seen here, but not felt.</summary>
        public bool IsOfFellow =>
            part.GetInParents<NetworkObject>(inactive: true) is { IsOfFellow: true }
            // Bots aren't shared. Where nobody plays, the first of them stands for the player.
            || PlayerFacade.Instance is { } player
                && part.GetInParents<PlayerFacade>(inactive: true) is { } digger
                && digger != player;

        /// <summary>
        /// This game decides what it does for all: always, but for a match. There it is the game that decides over the object
        /// above it, or the master's for what isn't shared.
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
