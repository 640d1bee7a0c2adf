using System.Text.Json;

namespace Device;

/// <summary>
/// The player's account with the platform, or with a company outside. His achievements can be read in its file.
/// </summary>
public sealed class PlayerAccount(Reachability network, string file)
{
    /// <summary>
    /// The part by which the other players get better each day, until they find something else to do.
    /// </summary>
    private const double DailyGrowth = 0.01;
    private const int DaysOfGrowth = 60;

    private static readonly JsonSerializerOptions Readable = new() { WriteIndented = true };

    private Book? _book;
    private string _serverCode = "";

    /// <summary>
    /// Raised when the player wants to see the platform's list of his achievements. A listener has to draw it.
    /// </summary>
    public event Action? AchievementsOpened;

    /// <summary>
    /// Raised when the player wants to see the platform's boards, with the one to show first; null for the first of
    /// all.
    /// </summary>
    public event Action<string?>? LeaderboardsOpened;

    public bool IsSignedIn { get; private set; }

    /// <summary>Makes signing in fail, as when the player declines, or leaves everything without an answer.</summary>
    public RemoteServiceTrouble Trouble { get; set; }

    /// <summary>The player's identifier, which says nothing about him; empty until he has signed in.</summary>
    public string Id => IsSignedIn ? Contents.Id : "";

    /// <summary>The name that other players see. It can be changed in the file; empty until he has signed in.</summary>
    public string Name => IsSignedIn ? Contents.Name : "";

    /// <summary>The player's achievements, in percent.</summary>
    public IReadOnlyDictionary<string, float> Achievements => Contents.Achievements;

    public IReadOnlyDictionary<string, int> Scores => Contents.Scores;

    /// <summary>The boards on which lower scores are better, such as those for times.</summary>
    public IReadOnlyCollection<string> TimedBoards { get; set; } = [];

    /// <summary>The boards that show the latest score instead of the best.</summary>
    public IReadOnlyCollection<string> LatestBoards { get; set; } = [];

    /// <summary>The players with whom this one compares himself.</summary>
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

    /// <summary>
    /// Takes an achievement back, as if the player had never begun with it. Only testers may do that.
    /// </summary>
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

    /// <summary>Fetches the scores that the other players have reached by now.</summary>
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

    /// <returns>Null if the player has no score, or without a network.</returns>
    public async Task<int?> GetRankAsync(string board)
    {
        var others = await GetScoresAsync(board);
        if (others == null || !Scores.TryGetValue(board, out var own))
            return null;
        var isTimed = TimedBoards.Contains(board);
        return 1 + others.Count(other => isTimed ? other.Score < own : other.Score > own);
    }

    /// <summary>Fetches a code. A server that knows it may ask for the player's name, once.</summary>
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
            // This goes through a second file. So if the program is killed or the disk is full, the old one stays
            // whole.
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
