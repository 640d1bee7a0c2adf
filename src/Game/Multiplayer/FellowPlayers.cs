namespace Torvik.Multiplayer;

public static class FellowPlayers
{
    extension(Component part)
    {
        /// <summary>It belongs to a digger whom somebody else steers: that one is seen here, but not felt.</summary>
        public bool IsOfFellow => part.GetInParents<NetworkObject>(inactive: true) is { IsOfFellow: true };
    }
}
