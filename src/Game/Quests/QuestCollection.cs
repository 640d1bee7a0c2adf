namespace Torvik.Quests;

/// <summary>
/// Quests, a few of which are on the board until their time is over. They are drawn from groups that the player has
/// unlocked.
/// </summary>
public sealed class QuestCollection : ConfigAssetWithId
{
    public const int QuestsCount = 5;

    private readonly List<Quest> _current = [];
    private IDataProperty<string>? _saved;

    public IReadOnlyList<QuestGroup> GroupQuests { get; set; } = [];

    /// <summary>The name of its quests in reports.</summary>
    public string QuestType { get; set; } = "legendary";

    /// <summary>True if a quest whose reward was taken is replaced at once, not only when the time is over.</summary>
    public bool ReplacesFinished { get; set; }

    /// <summary>The quests on the board; none before <see cref="LoadCurrentQuests"/>.</summary>
    public IReadOnlyList<Quest> CurrentQuests => _current;

    /// <summary>How long the quests on the board stay there; null if they stay for ever.</summary>
    public TimeSpan? TimeLeft =>
        _current.Count > 0 && Hours > 0 ? _current.Max(static quest => quest.EndDate) - ServerTimeGetter.BestNow : null;

    public int ReadyCount => _current.Count(static quest => quest.IsReady);

    private float Hours => _current[0].TimeInHours;

    private IEnumerable<Quest> AllQuests => GroupQuests.SelectMany(static group => group.Quests);

    private IDataProperty<string> CurrentQuestsIds =>
        _saved ??= DataSaveManager.Instance.GetProperty($"Current_quests_{Id}", "");

    /// <summary>
    /// Puts up the quests that were on the board in the last session, and fills empty places with new ones.
    /// </summary>
    public void LoadCurrentQuests()
    {
        var saved = CurrentQuestsIds.Value.Split(',');
        _current.Clear();
        _current.AddRange(AllQuests.Where(quest => saved.Contains(quest.Id)));
        foreach (var quest in _current)
        {
            quest.QuestType = QuestType;
            quest.FinishIfReached();
        }
        if (_current.Count < QuestsCount)
            Save(() => Fill(QuestsCount - _current.Count, except: []));
    }

    /// <summary>
    /// Puts up other quests if the time is over. Quests whose reward still waits stay until it is taken.
    /// </summary>
    /// <returns>True if the time was over.</returns>
    public bool RenewInTime()
    {
        if (TimeLeft is not { } left)
            return false;
        // If the clock was wrong when the quests were drawn, they must not stay for years.
        if (left > TimeSpan.FromHours(Hours))
            _current.ForEach(SetEnd);
        if (left > TimeSpan.Zero)
            return false;

        Save(() =>
        {
            // The time of quests that only another version of the game knows is over, too.
            CurrentQuestsIds.Value = "";
            var old = _current.ToArray();
            _current.RemoveAll(static quest => !quest.IsReady);
            _current.ForEach(SetEnd);
            Fill(QuestsCount, except: old);
        });
        return true;
    }

    /// <summary>
    /// Replaces each quest whose reward was taken, if there are others. Quests that can't be done any more go in any
    /// case.
    /// </summary>
    public void ReplaceFinishedQuests()
    {
        if (!ReplacesFinished || !_current.Exists(static quest => quest.IsObtained || quest.IsHopeless))
            return;
        Save(() =>
        {
            var old = _current.ToArray();
            if (_current.RemoveAll(static quest => quest.IsHopeless) > 0)
                Fill(QuestsCount - _current.Count, except: old);
            for (var i = 0; i < _current.Count; i++)
            {
                if (_current[i].IsObtained && Draw(except: old) is { } quest)
                    _current[i] = quest;
            }
        });
    }

    private static void SetEnd(Quest quest) =>
        quest.EndDate = ServerTimeGetter.BestNow + TimeSpan.FromHours(quest.TimeInHours);

    /// <param name="except">Quests that are drawn only if there are no others.</param>
    private void Fill(int count, Quest[] except)
    {
        for (; count > 0 && (Draw(except) ?? Draw([])) is { } quest; count--)
            _current.Add(quest);
    }

    /// <returns>Null if all quests that suit the player are on the board.</returns>
    private Quest? Draw(Quest[] except)
    {
        var candidates = GroupQuests
            .Where(static group => group.IsUnlocked())
            .SelectMany(static group => group.Quests)
            .Except(_current)
            .Except(except)
            // A quest without an end is done only once in a player's life.
            .Where(static quest => quest is not { TimeInHours: 0, IsObtained: true })
            // Later groups ask for the same things with higher goals, so two of these could be on the board.
            .Where(quest =>
                !_current.Exists(open => !open.IsObtained && open.LocalizedNameKey == quest.LocalizedNameKey)
            )
            .ToList();
        if (candidates.Count == 0)
            return null;
        var drawn = Dice.Pick(candidates);
        drawn.ResetQuest();
        drawn.QuestType = QuestType;
        SetEnd(drawn);
        return drawn;
    }

    private void Save(Action change) =>
        DataSaveManager.Instance.Together(() =>
        {
            change();
            // Another version of the game may know the other quests.
            var unknown = CurrentQuestsIds.Value.Split(',').Except(AllQuests.Select(static quest => quest.Id));
            var ids = _current.Select(static quest => quest.Id).Concat(unknown.Where(static id => id.Length > 0));
            CurrentQuestsIds.Value = string.Join(',', ids);
        });
}
