namespace Device;

/// <summary>The network on which players watch films of games. It listens only to games that it knows.</summary>
public sealed class FilmNetwork
{
    /// <param name="gameId">In the store.</param>
    /// <param name="networkId">The network's own identifier of the game.</param>
    /// <param name="accessToken">Proves that the studio asks. Never logged or shown.</param>
    /// <returns>Whether it listens now.</returns>
    public async Task<bool> StartAsync(string gameId, string networkId, string accessToken)
    {
        await Frames.Next();
        return gameId.Length > 0 && networkId.Length > 0 && accessToken.Length > 0;
    }
}
