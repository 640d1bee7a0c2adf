using Torvik.Analytics;
using Torvik.Hud;
using Torvik.Localization;
using Torvik.Shop;
using Velmora.Achievements;

namespace Torvik.Quests;

/// <summary>
/// Something to be done by playing as ever, and what it brings. It runs, then waits for the player to take the reward, and
/// is over then until it is drawn again.
/// </summary>
public abstract class Quest : ConfigAssetWithId
{
    private static readonly PerGame<Signal<Quest>> AnyCompleted = new(static () => []);
    private static readonly PerGame<Signal<Quest>> AnyObtained = new(static () => []);

    private IDataProperty<int>? _amount;
    private IDataProperty<bool>? _isCompleted;
    private IDataProperty<bool>? _isObtained;
    private IDataProperty<DateTime>? _endDate;

    /// <summary>Told of every quest that is done.</summary>
    public static Signal<Quest> OnComplete => AnyCompleted.Value;

    /// <summary>Told of every quest whose reward the player has taken.</summary>
    public static Signal<Quest> OnObtain => AnyObtained.Value;

    public string LocalizedNameKey { get; set; } = "";

    /// <summary>An icon's name.</summary>
    public string Artwork { get; set; } = "";

    public int RequiredAmount { get; set; } = 1;

    public OfferItem Reward { get; set; } = null!;

    /// <summary>0 for one that never ends.</summary>
    public float TimeInHours { get; set; }

    /// <summary>No more for whoever has the best of what it asks to improve.</summary>
    public Func<bool> CanBeDone { get; set; } = static () => true;

    /// <summary>What reports call its collection.</summary>
    public string QuestType { get; set; } = "legendary";

    /// <summary>Comes nearer with each step of the quest, and is done with it.</summary>
    public AchievementDefinition? LinkedAchievement { get; set; }

    /// <summary>How many steps of the quest are one of the achievement.</summary>
    public int AchievementProgressDivisor { get; set; } = 1;

    public int CurrentAmount
    {
        get => Amount.Value;
        protected set => Amount.Value = value;
    }

    public bool IsCompleted => IsObtained || Completed.Value;

    /// <summary>The reward has been taken.</summary>
    public bool IsObtained => Obtained.Value;

    public bool IsReady => IsCompleted && !IsObtained;

    public bool IsHopeless => !IsCompleted && !CanBeDone();

    /// <summary>In UTC.</summary>
    public DateTime EndDate
    {
        get => End.Value;
        set => End.Value = value;
    }

    private IDataProperty<int> Amount => _amount ??= DataSaveManager.Instance.GetProperty($"{Id}_quest_Id", 0);

    private IDataProperty<bool> Completed =>
        _isCompleted ??= DataSaveManager.Instance.GetProperty($"{Id}_is_Completed", false);

    private IDataProperty<bool> Obtained =>
        _isObtained ??= DataSaveManager.Instance.GetProperty($"{Id}_is_Obtained", false);

    private IDataProperty<DateTime> End => _endDate ??= DataSaveManager.Instance.GetDateTimeProperty($"{Id}_end_Date");

    /// <summary>Begins it anew.</summary>
    public void ResetQuest() => (CurrentAmount, Completed.Value, Obtained.Value) = (0, false, false);

    /// <summary>The player gets the reward, once; whenever the program is killed, he has it or can still take it.</summary>
    public Handover ObtainReward()
    {
        var given = Handover.Nothing;
        if (!IsReady)
            return given;
        DataSaveManager.Instance.Together(() =>
        {
            Obtained.Value = true;
            given = new Handover(Reward.Collect(), null, "quest");
        });
        OnObtain.Raise(this);
        return given;
    }

    /// <summary>As if the player had done it.</summary>
    internal void Finish()
    {
        CurrentAmount = RequiredAmount;
        Evaluate(steps: 0);
    }

    /// <param name="steps">Made since the last time.</param>
    protected void Evaluate(int steps)
    {
        // What takes a single step is done with the quest, not with the first step towards it.
        if (LinkedAchievement is { TargetValue: > 1 } step)
            AchievementsManager.Instance.ReportProgress(step, (float)steps / Math.Max(1, AchievementProgressDivisor));
        if (CurrentAmount < RequiredAmount || IsCompleted)
            return;
        if (LinkedAchievement is { } done)
            AchievementsManager.Instance.UnlockAchievement(done);
        Completed.Value = true;
        CurrentAmount = 0;
        GameEvents.QuestCompleted(QuestType, Id);
        OnComplete.Raise(this);
        // Whoever has fetched the reward meanwhile knows.
        PassingNote.Instance?.Tell(() =>
            IsReady
                ? $"<sprite name={Artwork}> {LocalizationController.GetString(LocalizedNameKey)} <sprite name=check>"
                : null
        );
    }
}
