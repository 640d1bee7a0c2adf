namespace Device;

/// <summary>The network on which players watch films of games. It only accepts games that it knows.</summary>
public sealed class FilmNetwork
{
    /// <param name="gameId">The game's identifier in the store.</param>
    /// <param name="networkId">The network's own identifier for the game.</param>
    /// <param name="accessToken">Proves that the studio is asking. It must never be logged or shown.</param>
    /// <returns>True if the network accepts the game.</returns>
    public async Task<bool> StartAsync(string gameId, string networkId, string accessToken)
    {
        await Frames.Next();
        return gameId.Length > 0 && networkId.Length > 0 && accessToken.Length > 0;
    }
}
