using System.Net;
using Sessions;

namespace Torvik.Multiplayer;

/// <summary>
/// Finds others who wait in the same place and brings the player in among them. Whoever was lost in the middle of a match
/// comes back as the same player.
/// </summary>
public sealed class MatchEntrance : Component
{
    private const string SavedKey = "last_match";

    private static readonly PerGame<StringRemoteValue> UsualServer = new(static () => new("match_server", ""));

    /// <summary>The place by its number, the same in all games.</summary>
    private const int ThisPlace = 1;

    private NetworkRunner? _match;

    /// <summary>Those of one mode meet.</summary>
    public required string Mode { get; set; }

    /// <summary>Who the others see.</summary>
    public required PlayerFace Face { get; set; }

    public int MostPlayers { get; set; } = 4;

    /// <summary>Where games meet: an address with its port; empty for whoever answers in this network.</summary>
    public string Server { get; set; } = UsualServer.Value.Value;

    public event Action<string>? Told;

    /// <summary>The last match and who the player was in it; empty for none.</summary>
    public static string SavedSession
    {
        get => Preferences.GetString(SavedKey);
        set
        {
            Preferences.SetString(SavedKey, value);
            Preferences.Save();
        }
    }

    protected override void OnStart() => Enter().Forget();

    protected override void OnDestroy() => _match?.Shutdown();

    private async Job Enter()
    {
        Told?.Invoke("Looking for others");
        var server = IPEndPoint.TryParse(Server, out var named) ? named : await ServerSearch.FindOrStart();
        if (server is null)
        {
            Told?.Invoke("There is no server");
            return;
        }
        _match = NetworkRunner.Connect(server);
        _match.SceneChanged += Arrive;
        _match.PlayerJoined += player => Told?.Invoke($"{player} is here");
        _match.PlayerLeft += player => Told?.Invoke($"{player} has left");
        _match.MasterChanged += () => Told?.Invoke($"{_match.Master} looks after the match now");
        _match.Ended += reason => Told?.Invoke($"The match is over: {reason}");

        var result = await Return();
        if (result != EndReason.Ok)
            result = await _match.Enter(new() { Lobby = Mode, MostPlayers = MostPlayers });
        if (result != EndReason.Ok)
        {
            Told?.Invoke($"Nobody lets us in: {result}");
            return;
        }
        SavedSession = $"{_match.Session.Name}/{Convert.ToHexString(_match.Session.Token)}";
        if (_match.IsMaster && _match.Session.Scene == 0)
            _match.Session.SetScene(ThisPlace);
    }

    private Task<EndReason> Return()
    {
        if (SavedSession.Split('/') is not [var name, var token])
            return Task.FromResult(EndReason.NotFound);
        return _match!.Enter(
            new()
            {
                Lobby = Mode,
                Name = name,
                Token = Convert.FromHexString(token),
            }
        );
    }

    private void Arrive(int place)
    {
        _match!.RegisterScene(GameObject.Scene!);
        Run(ComeIn(_match.LocalPlayer));
    }

    private IEnumerator<Wait> ComeIn(PlayerRef me)
    {
        yield return Wait.Until(static () => GameStateController.Current is not null);
        var course = GameStateController.Current!;
        course.SpawnPlayer(me);
        course.Players[me].Introduce(Face.Name, Face.Avatar);
        course.OnStartCountdown();
    }
}
