using Torvik.Conditions;

namespace Torvik.HardMode;

/// <summary>
/// The difficulty of the whole mine: 0 normal, 1 hard. Each level has its own rocks, prizes and open doors, so
/// everything that is saved for a cave carries the level's suffix.
/// </summary>
public sealed class HardModeController : MonoSingleton<HardModeController>
{
    public const int MaxLevels = 1;

    private static readonly PerGame<State> Current = new(() => new State());

    /// <summary>Met when hard mode is open.</summary>
    public Condition? UnlockCondition { get; set; }

    private static IDataProperty<int> SavedLevelProperty =>
        DataSaveManager.Instance.GetProperty("Hardmode_Saved_Level", 0);

    private static IDataProperty<bool> UnlockedProperty =>
        DataSaveManager.Instance.GetProperty("hardmode_unlocked", false);

    private static IDataProperty<bool> PlayedTimelineProperty =>
        DataSaveManager.Instance.GetProperty("hardmode_anim_played", false);

    /// <summary>Raised when hard mode has become available.</summary>
    public static event Action OnUnlocked
    {
        add => Current.Value.Unlocked += value;
        remove => Current.Value.Unlocked -= value;
    }

    /// <summary>Raised when the intro has been seen.</summary>
    public static event Action OnPlayedTimeline
    {
        add => Current.Value.PlayedTimeline += value;
        remove => Current.Value.PlayedTimeline -= value;
    }

    /// <summary>Raised with the new level.</summary>
    public static event Action<int> OnLevelChanged
    {
        add => Current.Value.LevelChanged += value;
        remove => Current.Value.LevelChanged -= value;
    }

    /// <summary>Raised after <see cref="OnLevelChanged"/>.</summary>
    public static event Action OnChanged
    {
        add => Current.Value.Changed += value;
        remove => Current.Value.Changed -= value;
    }

    /// <summary>Raised after <see cref="OnPlayedTimeline"/>: from now on the lever works.</summary>
    public static event Action OnCanUse
    {
        add => Current.Value.CanUse += value;
        remove => Current.Value.CanUse -= value;
    }

    /// <summary>
    /// The present level. It is known before the controller starts, because keys of saved values contain it.
    /// </summary>
    public static int Level
    {
        get => Current.Value.Level ??= Known(SavedLevelProperty.Value);
        set => Current.Value.Level = value;
    }

    public int SavedLevel
    {
        get => Known(SavedLevelProperty.Value);
        set => SavedLevelProperty.Value = value;
    }

    public bool Unlocked
    {
        get => UnlockedProperty.Value;
        set
        {
            var isNew = value && !Unlocked;
            UnlockedProperty.Value = value;
            if (isNew)
                Current.Value.Unlocked?.Invoke();
        }
    }

    public bool PlayedTimeline
    {
        get => PlayedTimelineProperty.Value;
        set
        {
            var isNew = value && !PlayedTimeline;
            PlayedTimelineProperty.Value = value;
            if (!isNew)
                return;
            Current.Value.PlayedTimeline?.Invoke();
            Current.Value.CanUse?.Invoke();
        }
    }

    public bool CanUse => Unlocked && PlayedTimeline;

    /// <summary>The end of saved keys at a level; nothing at the normal one.</summary>
    public static string PreFix(int forLevel) => forLevel < 1 ? "" : $"---H{forLevel}---";

    public void SetNewLevel(int level)
    {
        Level = level;
        Current.Value.LevelChanged?.Invoke(level);
        Current.Value.Changed?.Invoke();
        SavedLevel = Level;
    }

    public void SetLevelWithoutEvent(int level)
    {
        Level = level;
        SavedLevel = level;
    }

    public void TryUnlock()
    {
        if (UnlockCondition is { IsMet: true })
            Unlocked = true;
    }

    /// <summary>
    /// Limits a saved level to those of this version. A newer version, on another machine of the player, may have had a
    /// harder one.
    /// </summary>
    private static int Known(int level) => Math.Clamp(level, 0, MaxLevels);

    protected override void OnEnable()
    {
        base.OnEnable();
        if (UnlockCondition != null)
            UnlockCondition.ValueChanged += TryUnlock;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (UnlockCondition != null)
            UnlockCondition.ValueChanged -= TryUnlock;
    }

    protected override void OnStart()
    {
        base.OnStart();
        TryUnlock();
        SetNewLevel(SavedLevel);
    }

    private sealed class State
    {
        public int? Level;
        public Action? Unlocked;
        public Action? PlayedTimeline;
        public Action<int>? LevelChanged;
        public Action? Changed;
        public Action? CanUse;
    }
}
