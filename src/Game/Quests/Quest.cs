using Torvik.Analytics;
using Torvik.Hud;
using Torvik.Localization;
using Torvik.Shop;
using Velmora.Achievements;

namespace Torvik.Quests;

/// <summary>
/// A task that the player does while he plays as usual, and its reward. When it is done, it waits for the player to
/// take the reward. Then it is over until it is drawn again.
/// </summary>
public abstract class Quest : ConfigAssetWithId
{
    private static readonly PerGame<Signal<Quest>> AnyCompleted = new(static () => []);
    private static readonly PerGame<Signal<Quest>> AnyObtained = new(static () => []);

    private IDataProperty<int>? _amount;
    private IDataProperty<bool>? _isCompleted;
    private IDataProperty<bool>? _isObtained;
    private IDataProperty<DateTime>? _endDate;

    /// <summary>Raised for every quest that is done.</summary>
    public static Signal<Quest> OnComplete => AnyCompleted.Value;

    /// <summary>Raised for every quest whose reward the player has taken.</summary>
    public static Signal<Quest> OnObtain => AnyObtained.Value;

    public string LocalizedNameKey { get; set; } = "";

    /// <summary>The name of its icon.</summary>
    public string Artwork { get; set; } = "";

    public int RequiredAmount { get; set; } = 1;

    public OfferItem Reward { get; set; } = null!;

    /// <summary>Hours until the quest ends; 0 if it never ends.</summary>
    public float TimeInHours { get; set; }

    /// <summary>
    /// Tells whether the player can still do it. He can't if he already has the best of what the quest asks him to
    /// improve.
    /// </summary>
    public Func<bool> CanBeDone { get; set; } = static () => true;

    /// <summary>The name of its collection in reports.</summary>
    public string QuestType { get; set; } = "legendary";

    /// <summary>
    /// An achievement that comes nearer with each step of the quest, and is reached when the quest is done.
    /// </summary>
    public AchievementDefinition? LinkedAchievement { get; set; }

    /// <summary>The number of steps of the quest that make one step of the achievement.</summary>
    public int AchievementProgressDivisor { get; set; } = 1;

    public int CurrentAmount
    {
        get => Amount.Value;
        protected set => Amount.Value = value;
    }

    public bool IsCompleted => IsObtained || Completed.Value;

    /// <summary>True if the player has taken the reward.</summary>
    public bool IsObtained => Obtained.Value;

    public bool IsReady => IsCompleted && !IsObtained;

    public bool IsHopeless => !IsCompleted && !CanBeDone();

    /// <summary>When the quest ends, in UTC.</summary>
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

    /// <summary>Begins the quest anew.</summary>
    public void ResetQuest() => (CurrentAmount, Completed.Value, Obtained.Value) = (0, false, false);

    /// <summary>
    /// Gives the player the reward, once. Even if the program is killed meanwhile, he has it or can still take it.
    /// </summary>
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

    /// <summary>Finishes the quest if a former version of the game asked for more than this one.</summary>
    internal void FinishIfReached() => Evaluate(steps: 0);

    /// <summary>Finishes the quest as if the player had done it.</summary>
    internal void Finish()
    {
        CurrentAmount = RequiredAmount;
        Evaluate(steps: 0);
    }

    /// <param name="steps">Steps made since the last call.</param>
    protected void Evaluate(int steps)
    {
        // An achievement with a single step is reached when the quest is done, not with the first step towards it.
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
        // A player who has taken the reward meanwhile needs no note.
        PassingNote.Instance?.Tell(() =>
            IsReady
                ? $"<sprite name={Artwork}> {LocalizationController.GetString(LocalizedNameKey)} <sprite name=check>"
                : null
        );
    }
}
