/*
 * Checks how routes are filled in and how GET requests report their result, the latter against the
 * promotion server of the simulated handset. The requests are sent by task or by callback, and
 * frames run until both have answered.
 */
using Orlith.CrossPromo.ApiConnector;

namespace Orlith.Tests;

public sealed class ApiConnectorTests
{
    /// <summary>
    /// The slash must become %2F, or "a/b" would add a segment to the route.
    /// </summary>
    private static readonly Dictionary<string, string> Values = new() { ["{id}"] = "a/b", ["{name}"] = "tea" };

    [Fact]
    public void GapsOfARouteAreFilled()
    {
        Assert.Equal("api/a%2Fb/of/tea", new Route("api/{id}/of/{name}", Values).Build());
        Assert.Throws<KeyNotFoundException>(() => new Route("api/{nobody}", Values).Build());
    }

    [Fact]
    public void ARequestIsSentOnceAndTellsHowItWent()
    {
        using var game = new TestGame();
        var server = Device.Handset.Current.Promotion.Address.TrimEnd('/');
        var headers = new Dictionary<string, string> { ["Accept"] = "text/json" };

        var games = new JsonApiGetRequest<List<string>>(server, new Route("api/Whitelists/{id}", Values), headers);
        var nothing = new JsonApiGetRequest<List<string>>(server, new Route("api/get-skad-signature"));
        var answer = games.SendAsync();
        // Starts as a list, so null proves that the callback ran.
        List<string>? missing = [];
        nothing.Send(data => missing = data);
        game.Await(() => answer.IsCompleted && missing == null);

        Assert.NotNull(answer.Result);
        Assert.Equal("text/json", Assert.Single(games.RequestHeaders).Value);
        // A finished request answers a second send at once, without another frame.
        Assert.True(games.SendAsync().IsCompleted);
        Assert.Equal((false, true, 404), (nothing.HasSucceeded, nothing.IsDone, nothing.ResponseCode));
        Assert.Throws<ArgumentOutOfRangeException>(() => games.Timeout = -1);
    }
}
