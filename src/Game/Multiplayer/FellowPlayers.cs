namespace Torvik.Multiplayer;

public static class FellowPlayers
{
    extension(Component part)
    {
        /// <summary>It belongs to a digger whom somebody else steers, or who steers itself: that one is seen here, but not felt.</summary>
        public bool IsOfFellow =>
            part.GetInParents<NetworkObject>(inactive: true) is { IsOfFellow: true }
            || part.GetInParents<Bot>(inactive: true) is { IsFellow: true };
    }
}
