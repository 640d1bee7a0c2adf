using Torvik.HardMode;
using Torvik.Hero;
using Torvik.Lighting;

namespace Torvik.Caves;

/// <summary>One cave of the game: what it is made of, and whether its door is open on each level of difficulty.</summary>
public class CaveLoadSettings : ConfigAssetWithId
{
    private static readonly PerGame<News> OfGame = new(() => new News());

    private IDataProperty<bool>[]? _unlocked;
    private IDataProperty<bool>[]? _timelinePlayed;

    /// <summary>The cave itself: a tree with a <see cref="CaveModel"/> at its root.</summary>
    public virtual Template Asset { get; set; } = NotBuilt;

    /// <summary>There is something behind its door.</summary>
    public bool IsBuilt => Asset != NotBuilt;

    /// <summary>The text key of the name.</summary>
    public string LocalizationId { get; set; } = "";

    public string Icon { get; set; } = "";

    /// <summary>The colour of its lamps: this light falls out of its door.</summary>
    public Color ThemeColor { get; set; } = Color.White;

    /// <summary>The light in which the cave is seen as a map.</summary>
    public RenderSettingsData? MinimapRenderSettings { get; set; }

    /// <summary>The cave's name in statistics; the id when empty.</summary>
    public string EventId { get; set; } = "";

    public string EventName => EventId.Length > 0 ? EventId : Id;

    /// <summary>The player level that opening this cave stands for.</summary>
    public int CaveLevel { get; set; }

    /// <summary>What becomes of its staff in hard mode, before the rules add the same to everybody.</summary>
    public StaffGrowth HardStaff { get; set; } = StaffGrowth.None;

    /// <summary>Raised when this cave opens.</summary>
    public event Action? ValueChanged;

    /// <summary>Raised by every <see cref="Unlock"/>, also of a cave that was open already.</summary>
    public static event Action? OnAnyUnlocked
    {
        add => OfGame.Value.Unlocked += value;
        remove => OfGame.Value.Unlocked -= value;
    }

    /// <summary>Raised when the scene of any door's opening has been shown.</summary>
    public static event Action? TimelinePlayed
    {
        add => OfGame.Value.TimelinePlayed += value;
        remove => OfGame.Value.TimelinePlayed -= value;
    }

    /// <summary>Open on the present level of difficulty.</summary>
    public bool IsUnlocked
    {
        get => Unlocked[HardModeController.Level].Value;
        set => Unlocked[HardModeController.Level].Value = value;
    }

    /// <summary>Whether the opening of the door has been shown on the present level of difficulty.</summary>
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

    /// <param name="skipAnalytics">For caves that the player has not earned just now.</param>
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
    /// Forgets all that was done in there, at every difficulty. The next visit is like the first, and the door opens before the
    /// player's eyes again. The cave must not be loaded, or it saves itself once more as it goes.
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

    /// <summary>Other caves may have names that begin alike.</summary>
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
