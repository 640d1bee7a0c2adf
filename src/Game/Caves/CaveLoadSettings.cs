using Torvik.HardMode;
using Torvik.Hero;
using Torvik.Lighting;

namespace Torvik.Caves;

/// <summary>
/// One cave of the game: what it is made of, and whether its door is open on each level of difficulty.
/// </summary>
public class CaveLoadSettings : ConfigAssetWithId
{
    private static readonly PerGame<News> OfGame = new(() => new News());

    private IDataProperty<bool>[]? _unlocked;
    private IDataProperty<bool>[]? _timelinePlayed;

    /// <summary>The cave itself: a tree with a <see cref="CaveModel"/> at its root.</summary>
    public virtual Template Asset { get; set; } = NotBuilt;

    /// <summary>True if there is a cave behind its door.</summary>
    public bool IsBuilt => Asset != NotBuilt;

    /// <summary>The text key of the name.</summary>
    public string LocalizationId { get; set; } = "";

    public string Icon { get; set; } = "";

    /// <summary>The colour of its lamps, whose light falls out of its door.</summary>
    public Color ThemeColor { get; set; } = Color.White;

    /// <summary>The light in which the cave is seen as a map.</summary>
    public RenderSettingsData? MinimapRenderSettings { get; set; }

    /// <summary>The cave's name in statistics; the id when empty.</summary>
    public string EventId { get; set; } = "";

    public string EventName => EventId.Length > 0 ? EventId : Id;

    /// <summary>The level that a player counts as having once this cave is open.</summary>
    public int CaveLevel { get; set; }

    /// <summary>
    /// Factors on the numbers of its enemies in hard mode, before the rules that count for all enemies.
    /// </summary>
    public StaffGrowth HardStaff { get; set; } = StaffGrowth.None;

    /// <summary>Raised when this cave is unlocked.</summary>
    public event Action? ValueChanged;

    /// <summary>Raised by every <see cref="Unlock"/>, also if the cave was already open.</summary>
    public static event Action? OnAnyUnlocked
    {
        add => OfGame.Value.Unlocked += value;
        remove => OfGame.Value.Unlocked -= value;
    }

    /// <summary>Raised when the scene of any opening door has been shown.</summary>
    public static event Action? TimelinePlayed
    {
        add => OfGame.Value.TimelinePlayed += value;
        remove => OfGame.Value.TimelinePlayed -= value;
    }

    /// <summary>True if the cave is open on the present level of difficulty.</summary>
    public bool IsUnlocked
    {
        get => Unlocked[HardModeController.Level].Value;
        set => Unlocked[HardModeController.Level].Value = value;
    }

    /// <summary>True if the opening of its door has been shown on the present level of difficulty.</summary>
    public bool PlayedTimeline
    {
        get => Timelines[HardModeController.Level].Value;
        set => Timelines[HardModeController.Level].Value = value;
    }

    public bool IsUnlockedInNormal => IsUnlockedAtLevel(0);

    public bool IsUnlockedInHard => IsUnlockedAtLevel(1);

    private IDataProperty<bool>[] Unlocked => _unlocked ??= Flags("_cave_unlocked");

    private IDataProperty<bool>[] Timelines => _timelinePlayed ??= Flags("_cave_playedTimeline");

    public bool IsUnlockedAtLevel(int level) => Unlocked[level].Value;

    /// <param name="skipAnalytics">True for caves that the player has not just earned.</param>
    public void Unlock(bool skipAnalytics = false)
    {
        if (!IsUnlocked)
        {
            IsUnlocked = true;
            ValueChanged?.Invoke();
        }
        OfGame.Value.RaiseUnlocked();
        if (!skipAnalytics && Analytics.Player.LevelUp(CaveLevel))
            Analytics.EventSender.Track("cave_unlocked", EventName, TorvikAnalytics.GetPlayerData());
    }

    public void PlayTimeline()
    {
        PlayedTimeline = true;
        OfGame.Value.RaiseTimelinePlayed();
    }

    /// <summary>
    /// Forgets everything that was done in the cave, at every difficulty. The next visit is like the first, and the
    /// door opens again while the player watches. The cave must not be loaded, or it saves itself once more as it goes.
    /// </summary>
    public void BeginAnew()
    {
        var saves = DataSaveManager.Instance;
        var wasOpen = Array.ConvertAll(Unlocked, static flag => flag.Value);
        wasOpen[HardModeController.Level] = true;
        saves.Together(() =>
        {
            foreach (var key in saves.Properties.Keys.Where(IsOwnKey))
                saves.DeleteProperty(key, saves.KeyRouting.GetValueOrDefault(key));
            (_unlocked, _timelinePlayed) = (null, null);
            for (var level = 0; level < wasOpen.Length; level++)
                Unlocked[level].Value = wasOpen[level];
        });
    }

    /// <summary>Whether a saved key belongs to this cave. Names of other caves may begin in the same way.</summary>
    private bool IsOwnKey(string key) =>
        key == Id || key.StartsWith($"{Id}_") || key.StartsWith($"{Id}{HardModeController.PreFix(1)}");

    private static GameObject NotBuilt() => throw new InvalidOperationException("This floor has not been built yet.");

    private IDataProperty<bool>[] Flags(string kind)
    {
        var flags = new IDataProperty<bool>[HardModeController.MaxLevels + 1];
        for (var level = 0; level < flags.Length; level++)
            flags[level] = DataSaveManager.Instance.GetProperty(Id + HardModeController.PreFix(level) + kind, false);
        return flags;
    }

    private sealed class News
    {
        public event Action? Unlocked;
        public event Action? TimelinePlayed;

        public void RaiseUnlocked() => Unlocked?.Invoke();

        public void RaiseTimelinePlayed() => TimelinePlayed?.Invoke();
    }
}

/// <summary>Factors on the numbers of enemies.</summary>
public readonly record struct StaffGrowth(float Health, float Damage)
{
    public static readonly StaffGrowth None = new(1, 1);
}
