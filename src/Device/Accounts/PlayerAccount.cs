using System.Text.Json;

namespace Device;

/// <summary>The player's account with the platform, or with a company outside. What he has achieved can be read in its file.</summary>
public sealed class PlayerAccount(Reachability network, string file)
{
    /// <summary>The part by which good players get better each day, until they find something else to do.</summary>
    private const double DailyGrowth = 0.01;
    private const int DaysOfGrowth = 60;

    private static readonly JsonSerializerOptions Readable = new() { WriteIndented = true };

    private Book? _book;
    private string _serverCode = "";

    /// <summary>The player wants to see the platform's list of what he has achieved. Somebody has to draw it.</summary>
    public event Action? AchievementsOpened;

    /// <summary>The same with the boards, and the one that he wants to see at once; null for the first.</summary>
    public event Action<string?>? LeaderboardsOpened;

    public bool IsSignedIn { get; private set; }

    /// <summary>Signing in fails, as when the player declines, or there is no answer to anything.</summary>
    public RemoteServiceTrouble Trouble { get; set; }

    /// <summary>Tells nothing about the player; empty until he has signed in.</summary>
    public string Id => IsSignedIn ? Contents.Id : "";

    /// <summary>What others see. It can be changed in the file.</summary>
    public string Name => IsSignedIn ? Contents.Name : "";

    /// <summary>In percent.</summary>
    public IReadOnlyDictionary<string, float> Achievements => Contents.Achievements;

    public IReadOnlyDictionary<string, int> Scores => Contents.Scores;

    /// <summary>The boards on which less is better, as times.</summary>
    public IReadOnlyCollection<string> TimedBoards { get; set; } = [];

    /// <summary>The boards that show the latest score instead of the best.</summary>
    public IReadOnlyCollection<string> LatestBoards { get; set; } = [];

    /// <summary>The fellows with whom the player compares himself.</summary>
    public IReadOnlyList<Fellow> Fellows { get; set; } = [];

    private Book Contents => _book ??= Read();

    public async Task<bool> SignInAsync()
    {
        await AnswerAsync();
        IsSignedIn = Trouble == RemoteServiceTrouble.None && network.IsReachable;
        return IsSignedIn;
    }

    public void SignOut() => IsSignedIn = false;

    public void ReportAchievement(string name, float percent)
    {
        Contents.Achievements[name] = Math.Max(percent, Contents.Achievements.GetValueOrDefault(name));
        Write();
    }

    /// <summary>As if the player had never begun with it. Only testers may.</summary>
    public void ResetAchievement(string name)
    {
        if (Contents.Achievements.Remove(name))
            Write();
    }

    public void OpenAchievements()
    {
        if (IsSignedIn)
            AchievementsOpened?.Invoke();
    }

    public void OpenLeaderboards(string? board = null)
    {
        if (IsSignedIn)
            LeaderboardsOpened?.Invoke(board);
    }

    public void ReportScore(string board, int score)
    {
        var best = Contents.Scores.GetValueOrDefault(board, score);
        Contents.Scores[board] =
            LatestBoards.Contains(board) ? score
            : TimedBoards.Contains(board) ? Math.Min(score, best)
            : Math.Max(score, best);
        Write();
    }

    /// <summary>What the others have reached by now.</summary>
    /// <returns>Null without a network.</returns>
    public async Task<IReadOnlyList<FellowScore>?> GetScoresAsync(string board)
    {
        await AnswerAsync();
        if (!network.IsReachable)
            return null;
        var days = Math.Clamp((Game.Current.Clock.GetUtcNow() - Contents.Opened).Days, 0, DaysOfGrowth);
        var growth = 1 + DailyGrowth * days;
        if (TimedBoards.Contains(board))
            growth = 1 / growth;
        return
        [
            .. Fellows
                .Where(fellow => fellow.Scores.ContainsKey(board))
                .Select(fellow => new FellowScore(fellow.Name, fellow.Avatar, (int)(fellow.Scores[board] * growth))),
        ];
    }

    /// <returns>Null without a score, or without a network.</returns>
    public async Task<int?> GetRankAsync(string board)
    {
        var others = await GetScoresAsync(board);
        if (others == null || !Scores.TryGetValue(board, out var own))
            return null;
        var isTimed = TimedBoards.Contains(board);
        return 1 + others.Count(other => isTimed ? other.Score < own : other.Score > own);
    }

    /// <summary>A server that knows it may ask for the player's name, once.</summary>
    public async Task<string> FetchServerCodeAsync(bool isNew)
    {
        await AnswerAsync();
        if (isNew || _serverCode.Length == 0)
            _serverCode = Guid.NewGuid().ToString("N");
        return _serverCode;
    }

    private async Task AnswerAsync()
    {
        await Task.Yield();
        if (Trouble == RemoteServiceTrouble.Silent)
            await new TaskCompletionSource().Task;
    }

    private Book Read()
    {
        try
        {
            if (File.Exists(file) && JsonSerializer.Deserialize<Book>(File.ReadAllText(file)) is { } known)
                return known;
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            GameLog.Current.Warning($"The account in {file} can't be read and begins anew: {error.Message}");
        }
        return new Book();
    }

    private void Write()
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            // A kill or a full disk leaves the file as it was.
            File.WriteAllText(file + ".new", JsonSerializer.Serialize(_book, Readable));
            File.Move(file + ".new", file, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            GameLog.Current.Warning($"The account can't be kept: {error.Message}");
        }
    }

    private sealed class Book
    {
        public string Id { get; init; } = Guid.NewGuid().ToString("N");
        public string Name { get; init; } = "Player";
        public DateTimeOffset Opened { get; init; } = Game.Current.Clock.GetUtcNow();
        public Dictionary<string, float> Achievements { get; init; } = [];
        public Dictionary<string, int> Scores { get; init; } = [];
    }
}
