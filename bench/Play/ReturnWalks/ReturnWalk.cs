using System.Globalization;
using Sessions;
using Torvik.Combat;
using Torvik.Content.Matches;
using Torvik.Content.MatchPlay.Tests;
using Torvik.Enemies;
using Torvik.Multiplayer;
using Velmora;

namespace Bench.Play;

/// <summary>Plays one match in which all kinds of things happen to its players.</summary>
internal sealed class ReturnWalk
{
    private const int Second = MatchTable.TicksPerSecond;

    /// <summary>Seconds of silence after which a hall notices that a player is gone.</summary>
    private const int LongestSilence = 10;

    /// <summary>Seconds until the match has ended. Each wave has to come first.</summary>
    private const int LongestEnd = 200;

    /// <summary>In a larger crowd the last rows have to wait, so they have a reason to stand about.</summary>
    private const int LargestCrowd = 30;

    private readonly string _scene;
    private readonly Action<string>? _tell;
    private readonly Random _random;
    private readonly List<Guest> _guests = [];
    private readonly List<string> _story = [];
    private readonly Dictionary<Guest, Dictionary<string, string>> _belongings = [];
    private readonly int _players;
    private SessionHall _hall = new();
    private Dictionary<string, string>? _lost;
    private int _now;

    /// <summary>The step until which the server is busy with something else.</summary>
    private int _stalledUntil;

    /// <param name="tell">Called for each step at once; null to be silent.</param>
    public ReturnWalk(string scene, int seed, Action<string>? tell)
    {
        (_scene, _tell, _random) = (scene, tell, new Random(seed));
        _players = scene == ClosingTime.Scene ? _random.Next(2, 4) : 2;
    }

    /// <summary>The faults that were found.</summary>
    public List<string> Faults { get; } = [];

    /// <summary>
    /// Facts that differ a little after all players were lost, with an example for each. The last moment before that
    /// may be missing.
    /// </summary>
    public Dictionary<string, string> Doubts { get; } = [];

    public string Story => string.Join(", ", _story);

    private List<Guest> Present => _guests.FindAll(static one => one.IsPresent);

    private Guest? Leader =>
        Present.Find(one =>
            one.FrozenUntil < _now && one.Seat!.Ask(static _ => NetworkRunner.Current is { IsMaster: true })
        );

    private bool IsRunning =>
        Present.TrueForAll(static one =>
            one.Seat!.Ask(static _ => NetworkMapGameFlow.Instance is { IsPlaying: true } or { IsOver: true })
        );

    private bool IsOver =>
        Present.Exists(static one => one.Seat!.Ask(static _ => NetworkMapGameFlow.Instance is { IsOver: true }));

    public void Go()
    {
        try
        {
            for (var i = 0; i < _players; i++)
            {
                _guests.Add(new Guest(_scene, new Random(_random.Next())));
                Enter(_guests[i]);
                Run(3);
            }
            // Events around the countdown are soon over, so some walks look only there.
            if (_random.Next(4) == 0)
                for (var i = 0; i < 8; i++)
                {
                    Run(_random.NextSingle() * 1.5f);
                    Happen();
                }
            else
                Wander();
            End();
        }
        finally
        {
            foreach (var guest in _guests)
            {
                Faults.AddRange(guest.Oddities);
                guest.Close();
            }
        }
    }

    private void Wander()
    {
        if (_random.Next(4) != 0)
            Await("the match has begun", 40, () => IsRunning);
        var end = _now + _random.Next(60, 170) * Second;
        while (_now < end && !IsOver)
        {
            for (var i = _random.Next(4); i > 0 && !IsOver; i--)
            {
                Run(_random.Next(1, 4));
                Fancy();
            }
            Run(_random.Next(1, 4));
            if (!IsOver && _random.Next(2) == 0)
                Happen();
            if (_random.Next(3) == 0)
                Check();
        }
    }

    /// <summary>Lets one of the players follow a sudden idea.</summary>
    private void Fancy()
    {
        var able = Present.FindAll(one => one.FrozenUntil < _now && !one.IsEntering);
        if (able.Count == 0)
            return;
        var one = able[_random.Next(able.Count)];
        var fancy = _random.Next(PlayerFancies.All.Count);
        if (one.Seat!.Ask(game => PlayerFancies.All[fancy](game)) is { } deed)
            Note($"{one.Number} {deed}");
    }

    private void Happen()
    {
        var present = Present.FindAll(one => one.FrozenUntil < _now && !one.IsEntering);
        var gone = _guests.FindAll(static one => !one.IsPresent);
        if (gone.Count > 0 && (present.Count == 0 || _random.Next(3) != 0))
        {
            Return(gone[_random.Next(gone.Count)]);
            return;
        }
        if (present.Count == 0)
            return;
        var victim =
            _random.Next(3) != 0 && Leader is { IsEntering: false } leader
                ? leader
                : present[_random.Next(present.Count)];
        var name = $"{victim.Number}{(victim == Leader ? ", who leads" : "")}";
        switch (_random.Next(15))
        {
            case < 4:
                Note($"crash of {name}");
                Lose(victim, _now + LongestSilence * Second);
                break;
            case < 7:
                Note($"end of {name}");
                Lose(victim, missedAt: null);
                break;
            case < 9:
                victim.FrozenUntil = _now + _random.Next(1, 8) * Second;
                Note($"{name} frozen until {victim.FrozenUntil / Second}");
                break;
            case 9 when _random.Next(3) != 0:
                victim.DeadUntil = _now + _random.Next(5, LongestSilence * 10) * Second / 10;
                Note($"dead line of {name} until {victim.DeadUntil / Second}");
                break;
            case 9:
                Note($"cable of {name}");
                victim.Cut(_now + LongestSilence * Second);
                break;
            case 10 when gone.Count == 0:
                Note("server lost");
                _lost = KnownToHall();
                _hall = new();
                foreach (var one in Present)
                    one.Line!.Fail();
                Run(1);
                break;
            case 11:
                Note("all lost");
                var known = KnownToHall();
                foreach (var one in present)
                    Lose(one, _random.Next(2) == 0 ? null : _now + LongestSilence * Second);
                // If players were only frozen, they play on. Then the match isn't lost.
                _lost = Present.Count == 0 ? known : null;
                Run(20);
                break;
            case 12 or 13:
                _stalledUntil = _now + _random.Next(Second, 4 * Second);
                Note($"server stands still until {_stalledUntil / Second}");
                Run(4);
                break;
            case 14:
                var until = _now + _random.Next(Second, 4 * Second);
                Note($"all lines dead until {until / Second}");
                foreach (var one in present.FindAll(static one => !one.Line!.IsCut))
                    one.DeadUntil = until;
                break;
        }
    }

    /// <summary>
    /// The facts that the hall has heard from the leader; null if there is no leader or his line is cut. Then he knows
    /// things that nobody else will ever hear of.
    /// </summary>
    private Dictionary<string, string>? KnownToHall() =>
        Leader is { Line.IsCut: false } leader ? leader.Seat!.Ask(MatchFacts.Shared) : null;

    private void Lose(Guest guest, int? missedAt)
    {
        _belongings.Remove(guest);
        // A player who was cut off may have seen an end of his own. Then he has nothing to find again.
        if (guest.Seat!.Ask(static _ => NetworkMapGameFlow.Instance is { IsOver: false }))
            _belongings[guest] = guest.Seat.Ask(MatchFacts.Own);
        guest.Leave(missedAt);
    }

    private void Return(Guest guest)
    {
        Note($"{guest.Number} back");
        Enter(guest);
    }

    private void Enter(Guest guest) =>
        guest.Enter(
            _hall,
            new SessionRequest
            {
                Lobby = _scene,
                MostPlayers = _players,
                Name = _guests.Select(static one => one.Session).FirstOrDefault(static name => name is not null),
            },
            static _ =>
            {
                if (WavesController.Instance is { } waves)
                    Hurry(waves);
            }
        );

    /// <summary>Makes the night two minutes long.</summary>
    private static void Hurry(WavesController controller)
    {
        var waves = controller.Waves;
        for (var i = 0; i < waves.Count; i++)
            waves[i].SpawnDelay = 6 + i * 9;
        NetworkBossIntroController.Instance!.StartDelay = waves[^1].SpawnDelay - 4;
    }

    private void Welcome(Guest guest)
    {
        if (_belongings.Remove(guest, out var had))
        {
            // He has come in as a new player, so he may have got a place on the other side.
            if (guest.IsStranger)
                had.Remove("side");
            foreach (var (name, value) in had)
                if (guest.Seat!.Ask(MatchFacts.Own).GetValueOrDefault(name) is var now && now != value)
                    Faults.Add($"{name} of somebody who comes back: {value} -> {now}");
        }
        if (_lost is not { } lost)
            return;
        _lost = null;
        var found = guest.Seat!.Ask(MatchFacts.Shared);
        foreach (var (name, value) in lost)
            if (found.GetValueOrDefault(name) != value)
                Doubts[name.Split('|')[0]] = $"{_now / Second}: {value} -> {found.GetValueOrDefault(name)}";
    }

    private void Run(float seconds)
    {
        for (var end = _now + (int)(seconds * Second); _now < end; )
            Step();
    }

    private void Step()
    {
        _now++;
        foreach (var guest in _guests)
            guest.Step(_now, () => Welcome(guest));
        if (_now > _stalledUntil)
            _hall.Advance();
    }

    private bool Await(string what, int patience, Func<bool> isSo)
    {
        for (var end = _now + patience * Second; _now < end; Step())
            if (isSo())
                return true;
        Note($"after {patience} s not yet: {what}");
        Faults.Add($"Not within {patience} s: {what}");
        return false;
    }

    /// <summary>
    /// Checks the match after a while without events. All games must know the same, and everybody must do something.
    /// </summary>
    private void Check()
    {
        if (Present.Count == 0 || Present.Exists(static one => one.Line!.IsCut))
            return;
        if (!Await("all are in", 30, () => Present.TrueForAll(one => !one.IsEntering && one.FrozenUntil < _now)))
            return;
        Run(4);
        if (!Await("the match goes on", 40, () => IsRunning) || IsOver || Leader is not { } leader)
            return;
        var (course, staff) = (leader.Seat!.Ask(MatchFacts.Course), leader.Seat.Ask(MatchFacts.Staff));
        var known = Present.ToDictionary(static one => one, static _ => new List<Dictionary<string, string>>());
        for (var i = 0; i < 4; i++)
        {
            foreach (var (one, list) in known.Where(static pair => pair.Key.IsPresent))
                list.Add(one.Seat!.Ask(MatchFacts.Momentary));
            Run(1);
        }
        Run(6);
        if (IsOver || Leader != leader)
            return;
        foreach (var (one, list) in known)
            if (one != leader && one.IsPresent)
                Compare(known[leader], list);
        if (leader.Seat.Ask(MatchFacts.Course) == course)
            Faults.Add($"Nothing changes: {course}");
        if (staff.Count > LargestCrowd)
            return;
        foreach (var (id, now) in leader.Seat.Ask(MatchFacts.Staff))
            if (staff.TryGetValue(id, out var before) && now.IsStuckSince(before))
            {
                Faults.Add($"{now.Name} stands about ({now.State?.ToString() ?? "has not arrived"})");
                Note($"{id:x} stands at {now.Place:0}");
            }
    }

    /// <param name="right">The facts of the leading game at several moments in a row.</param>
    private void Compare(List<Dictionary<string, string>> right, List<Dictionary<string, string>> others)
    {
        foreach (var name in right[0].Keys.Union(others[0].Keys))
        {
            var (value, other) = (right[0].GetValueOrDefault(name), others[0].GetValueOrDefault(name));
            if (
                other != value
                && right.TrueForAll(one => one.GetValueOrDefault(name) == value)
                && others.TrueForAll(one => one.GetValueOrDefault(name) == other)
            )
                Faults.Add($"{name} is \"{value}\" for the one who leads, \"{other}\" for another");
        }
    }

    /// <summary>Plays to the end. All players come back for it.</summary>
    private void End()
    {
        // A player who is cut off is soon lost. Otherwise he would play on alone and decide the match for himself.
        if (Present.Exists(static one => one.Line!.IsCut))
            Run(LongestSilence + 1);
        foreach (var one in Present.FindAll(static one => one.Line!.IsCut))
            Lose(one, missedAt: null);
        for (var tries = 0; tries < 3 && !IsOver && _guests.Exists(static one => !one.IsPresent); tries++)
        {
            foreach (var one in _guests.FindAll(static one => !one.IsPresent))
            {
                Return(one);
                Run(2);
            }
            Await(
                "all are in for the end",
                30,
                () => Present.TrueForAll(one => !one.IsEntering && one.FrozenUntil < _now)
            );
        }
        if (Present.Count == 0)
        {
            Faults.Add("Nobody is left");
            return;
        }
        if (!IsOver)
        {
            Await("the match goes on to its end", 40, () => IsRunning);
            var isWin = _scene == ClosingTime.Scene && _random.Next(2) == 0;
            Note(isWin ? "victory" : "the stove goes out");
            for (var seconds = 0; !IsOver && seconds < LongestEnd; seconds++)
            {
                foreach (var one in Present)
                    one.Seat!.Do(isWin ? Win : Burn);
                Run(1);
            }
        }
        if (_random.Next(3) == 0 && Present.Count > 1)
        {
            Run(_random.Next(3));
            Note("one is lost at the end");
            Lose(Leader ?? Present[0], _now + LongestSilence * Second);
        }
        AwaitAll("know the end", static () => NetworkMapGameFlow.Instance is { IsOver: true });
        // Players who had seen an end of their own, of which the others never heard, were paid then.
        AwaitAll(
            "are paid",
            static () =>
                DataSaveManager.Instance.GetProperty("multiplayer_paid_match", 0).Value
                == NetworkMapGameFlow.Instance?.Number
        );
        AwaitAll(
            "see how it has ended",
            static () =>
                MultiplayerSummaryView.Instance is { OutcomeState.IsActive: true } or { SummaryState.IsActive: true }
        );
        if (
            Present
                .Select(static one => one.Seat!.Ask(static _ => NetworkMapGameFlow.Instance?.WinnerTeam))
                .Distinct()
                .Count() > 1
        )
            Faults.Add("Each game has another winner");
        foreach (var one in Present)
            Faults.AddRange(
                one.Seat!.Ask(static game => game.Errors.Select(static error => $"{error.error}").ToList())
            );
    }

    private void AwaitAll(string what, Func<bool> isSo) =>
        Await($"all {what}", 25, () => Present.TrueForAll(one => one.Seat!.Ask(_ => isSo())));

    private static void Win(Game game)
    {
        foreach (var clerk in game.Scenes.FindAll<NetworkEnemy>())
            clerk.Need<LegacyHealth>().OnHit(new HitInfo { Amount = 100_000 });
    }

    private static void Burn(Game game) =>
        NexusManager.Instance!.Nexuses[0].Need<LegacyHealth>().OnHit(new HitInfo { Amount = 10_000 });

    private void Note(string what)
    {
        var line = string.Create(CultureInfo.InvariantCulture, $"{_now / (float)Second:0.0} {what}");
        _story.Add(line);
        _tell?.Invoke(line);
    }
}
