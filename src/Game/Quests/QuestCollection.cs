namespace Torvik.Quests;

/// <summary>
/// Quests, a few of which are on the board until their time is over. They are drawn from the groups that are unlocked.
/// </summary>
public sealed class QuestCollection : ConfigAssetWithId
{
    public const int QuestsCount = 5;

    private readonly List<Quest> _current = [];
    private IDataProperty<string>? _saved;

    public IReadOnlyList<QuestGroup> GroupQuests { get; set; } = [];

    /// <summary>What reports call its quests.</summary>
    public string QuestType { get; set; } = "legendary";

    /// <summary>Others take the places of those whose reward was taken, without waiting for the end.</summary>
    public bool ReplacesFinished { get; set; }

    /// <summary>Those on the board; none before <see cref="LoadCurrentQuests"/>.</summary>
    public IReadOnlyList<Quest> CurrentQuests => _current;

    /// <summary>How long those on the board stay there; null for ever.</summary>
    public TimeSpan? TimeLeft =>
        _current.Count > 0 && Hours > 0 ? _current.Max(static quest => quest.EndDate) - ServerTimeGetter.BestNow : null;

    public int ReadyCount => _current.Count(static quest => quest.IsReady);

    private float Hours => _current[0].TimeInHours;

    private IEnumerable<Quest> AllQuests => GroupQuests.SelectMany(static group => group.Quests);

    private IDataProperty<string> CurrentQuestsIds =>
        _saved ??= DataSaveManager.Instance.GetProperty($"Current_quests_{Id}", "");

    /// <summary>Puts up those that hung there in the last session, and new ones in empty places.</summary>
    public void LoadCurrentQuests()
    {
        var saved = CurrentQuestsIds.Value.Split(',');
        _current.Clear();
        _current.AddRange(AllQuests.Where(quest => saved.Contains(quest.Id)));
        foreach (var quest in _current)
            quest.QuestType = QuestType;
        if (_current.Count < QuestsCount)
            Save(() => Fill(QuestsCount - _current.Count, except: []));
    }

    /// <summary>Other quests, if it is time. Those whose reward still waits stay until it is taken.</summary>
    /// <returns>Whether it was.</returns>
    public bool RenewInTime()
    {
        if (TimeLeft is not { } left)
            return false;
        // A clock that was wrong when they were drawn must not leave them there for years.
        if (left > TimeSpan.FromHours(Hours))
            _current.ForEach(SetEnd);
        if (left > TimeSpan.Zero)
            return false;

        Save(() =>
        {
            // What only another version knows has had its time, too.
            CurrentQuestsIds.Value = "";
            var old = _current.ToArray();
            _current.RemoveAll(static quest => !quest.IsReady);
            _current.ForEach(SetEnd);
            Fill(QuestsCount, except: old);
        });
        return true;
    }

    /// <summary>
    /// A new one in the place of each whose reward was taken, where there are others. What can't be done any more goes
    /// anyway.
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

    /// <param name="except">Drawn only when there are no others.</param>
    private void Fill(int count, Quest[] except)
    {
        for (; count > 0 && (Draw(except) ?? Draw([])) is { } quest; count--)
            _current.Add(quest);
    }

    /// <returns>Null when all that suit the player are on the board.</returns>
    private Quest? Draw(Quest[] except)
    {
        var candidates = GroupQuests
            .Where(static group => group.IsUnlocked())
            .SelectMany(static group => group.Quests)
            .Except(_current)
            .Except(except)
            // A quest without an end is done once in a player's life.
            .Where(static quest => quest is not { TimeInHours: 0, IsObtained: true })
            // Later groups ask for the same things, with higher goals.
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
            // Another version of the game may know the rest.
            var unknown = CurrentQuestsIds.Value.Split(',').Except(AllQuests.Select(static quest => quest.Id));
            var ids = _current.Select(static quest => quest.Id).Concat(unknown.Where(static id => id.Length > 0));
            CurrentQuestsIds.Value = string.Join(',', ids);
        });
}
