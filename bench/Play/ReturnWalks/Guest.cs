using Sessions;
using Torvik.Content.Matches;
using Torvik.Content.MatchPlay.Tests;
using Torvik.Content.Texts;
using Torvik.Hero;
using Torvik.Multiplayer;

namespace Bench.Play;

/// <summary>A player on a <see cref="BadLine"/> who is lost in a match and comes back as the same player.</summary>
/// <param name="luck">The source of chance for his games and lines.</param>
internal sealed class Guest(string scene, Random luck)
{
    private const float Skill = .6f;

    private MatchDigger? _digger;
    private byte[] _token = [];
    private byte[] _snapshot = [];
    private SavedSession? _saved;

    /// <summary>The step at which the hall notices that he is gone; 0 for never.</summary>
    private int _missedAt;

    /// <summary>His game; null while his program is closed.</summary>
    public MatchSeat? Seat { get; private set; }

    public BadLine? Line { get; private set; }
    public int Number { get; private set; }

    /// <summary>The name of his present or last session; null before the first.</summary>
    public string? Session { get; private set; }

    /// <summary>The step until which his machine stands still.</summary>
    public int FrozenUntil { get; set; }

    /// <summary>
    /// The step until which nothing gets through his line; 0 for a line that is whole, or cut for good.
    /// </summary>
    public int DeadUntil
    {
        get;
        set => (field, Line!.IsCut) = (value, true);
    }

    public bool IsEntering { get; private set; }

    /// <summary>True if the match has ended for his game, though he still sits in front of it.</summary>
    public bool IsOut { get; private set; }

    public bool IsPresent => Seat is not null && !IsOut;

    /// <summary>True if the hall didn't recognize him, so that he has come in as a new player.</summary>
    public bool IsStranger { get; private set; }

    /// <summary>The oddities in his game.</summary>
    public List<string> Oddities { get; } = [];

    public void Enter(SessionHall hall, SessionRequest request, Action<Game> prepare)
    {
        var seat = Seat ??= Open();
        // The hall forgets the old line as soon as he comes in on the new one.
        (IsEntering, IsOut, IsStranger, FrozenUntil, _missedAt) = (true, false, false, 0, 0);
        _digger = null;
        var line = Line = new BadLine(hall, luck.Next());
        var own = request with { Token = _token, Snapshot = _snapshot };
        seat.Do(game =>
        {
            game.Scenes.Load(scene);
            game.Scenes.Find<MultiplayerMapLoader>()!.Enabled = false;
            prepare(game);
            // The same program still has the saved session. A new program would find it on the disk.
            if ((SavedSession.TryLoading(out var kept) ? kept : _saved) is { } saved)
                LastMultiplayerSession.Resume(
                    new SavedSession
                    {
                        SessionName = saved.SessionName,
                        ConfigID = saved.ConfigID,
                        PickaxeLevel = saved.PickaxeLevel,
                        WeaponLevel = saved.WeaponLevel,
                        BackpackLevel = saved.BackpackLevel,
                        AcquiredCurrency = saved.AcquiredCurrency,
                    }
                );
            var match = NetworkRunner.Join(line);
            match.SceneChanged += _ =>
            {
                match.RegisterScene(game.Scenes.Active);
                ComeIn(match).Forget();
            };
            match.Ended += _ => (IsOut, _snapshot) = (true, match.Session.Snapshot);
            match.PlayerJoined += _ =>
            {
                if (match is { IsMaster: true, Session.Scene: 0 })
                    match.Session.SetScene(1);
            };
            Ask(match, own).Forget();
        });
    }

    /// <summary>Ends his program or machine.</summary>
    /// <param name="missedAt">The step at which the hall notices it; null if the hall is told.</param>
    public void Leave(int? missedAt)
    {
        Line!.IsCut = true;
        _missedAt = missedAt ?? 0;
        if (missedAt is null)
            Line.Forget();
        _saved = Seat!.Ask(static _ => SavedSession.TryLoading(out var saved) ? saved : null);
        _snapshot = [];
        Close();
    }

    /// <summary>Pulls the cable, so that the game and the hall give each other up.</summary>
    public void Cut(int missedAt) => (Line!.IsCut, _missedAt) = (true, missedAt);

    public void Step(int now, Action hasComeIn)
    {
        if (_missedAt == now)
        {
            Line!.Forget();
            if (Seat is not null)
                Line.Fail();
        }
        if (DeadUntil == now && _missedAt == 0)
            Line!.IsCut = false;
        Line?.Advance(now);
        if (Seat is not { } seat || FrozenUntil > now)
            return;
        if (IsEntering && seat.Ask(static _ => PlayerFacade.Instance is { GameObject.Active: true }))
        {
            IsEntering = false;
            _digger = seat.Ask(Sit);
            hasComeIn();
        }
        seat.Do(game =>
        {
            if (!IsOut)
                _digger?.Act();
            game.Step(MatchTable.StepSeconds);
        });
    }

    public void Close()
    {
        Seat?.Dispose();
        Seat = null;
    }

    private MatchSeat Open()
    {
        var seat = new MatchSeat(luck.Next());
        seat.Do(game =>
        {
            new TextStart().BeforeFirstScene();
            game.FrameStarted += new Oddities(game, Oddities.Add).Look;
        });
        return seat;
    }

    private async Task Ask(NetworkRunner match, SessionRequest request)
    {
        var result = await match.Enter(request);
        if (result == EndReason.NotFound)
        {
            IsStranger = true;
            result = await match.Enter(request with { Token = [], Snapshot = [] });
        }
        if (result != EndReason.Ok)
        {
            match.Shutdown();
            return;
        }
        (_token, _snapshot) = (match.Session.Token, []);
        (Number, Session) = (match.LocalPlayer.Number, match.Session.Name);
    }

    private static async Task ComeIn(NetworkRunner match)
    {
        while (GameStateController.Current is null)
            await Frames.Next();
        GameStateController.Current.SpawnPlayer(match.LocalPlayer);
        GameStateController.Current.OnStartCountdown();
        LastMultiplayerSession.Create(match.Session.Name, isReconnectFree: true, price: null);
    }

    private MatchDigger Sit(Game game) =>
        new(
            game,
            Skill,
            scene == Neighbours.Scene ? new NeighboursErrands(game, Skill).All : new ClosingTimeErrands(game, Skill).All
        );
}
