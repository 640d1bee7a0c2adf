using Orlith.GameServices;

namespace Velmora.Achievements;

/// <summary>
/// Knows how far the player has come with each achievement, and tells the platform. Progress that it could not be told
/// is reported as soon as the player has signed in.
/// </summary>
public sealed class AchievementsManager : Singleton<AchievementsManager>
{
    /// <summary>The part of the target that is worth a report. One step is the least.</summary>
    private const float ReportShare = 0.05f;

    private readonly Dictionary<string, (string Progress, string Unlocked, string Reported)> _names = [];
    private readonly Save _save = new();
    private IGameServicesService? _platform;

    /// <summary>
    /// A player who leaves may not come back for long. So when he does, the platform is told of small steps too.
    /// </summary>
    public AchievementsManager()
    {
        Game.Current.Quitting += TellAll;
        Game.Current.Paused += isPaused =>
        {
            if (isPaused)
                TellAll();
        };
    }

    public event Action<AchievementDefinition>? AchievementUnlocked;

    public bool IsUnlocked(AchievementDefinition definition) => _save.Container.GetBool(Unlocked(definition));

    public float GetProgress(AchievementDefinition definition) => _save.Container.GetFloat(Progress(definition));

    /// <summary>The progress from 0 to 1, for a bar.</summary>
    public float GetNormalizedProgress(AchievementDefinition definition) =>
        definition.TargetValue > 0 ? Math.Clamp(GetProgress(definition) / definition.TargetValue, 0, 1) : 0;

    /// <summary>Adds to the progress, and unlocks the achievement at its target.</summary>
    public void ReportProgress(AchievementDefinition definition, float amount = 1)
    {
        if (amount <= 0 || IsUnlocked(definition))
            return;

        var progress = Math.Min(GetProgress(definition) + amount, definition.TargetValue);
        var isDone = progress >= definition.TargetValue;
        _save.Container.SetFloat(Progress(definition), progress);
        _save.Container.SetBool(Unlocked(definition), isDone);
        // An older version of the game may have asked for more and reported some of the steps already.
        if (isDone)
            _save.Container.SetFloat(Reported(definition), 0);
        _save.Changed();
        if (isDone)
            AchievementUnlocked?.Invoke(definition);
        Tell(definition, Math.Max(1, definition.TargetValue * ReportShare));
    }

    /// <summary>Unlocks the achievement at once, whatever is missing.</summary>
    public void UnlockAchievement(AchievementDefinition definition) =>
        ReportProgress(definition, definition.TargetValue);

    /// <summary>Tells the platform from now on, and at each time that the player signs in there.</summary>
    public void Connect(IGameServicesService? platform)
    {
        if (_platform != null)
            _platform.LogInSuccessful -= TellAll;
        _platform = platform;
        if (_platform == null)
            return;
        _platform.LogInSuccessful += TellAll;
        TellAll();
    }

    /// <summary>Opens the platform's own page, if the player has signed in.</summary>
    public void ShowAchievements() => _platform?.ShowAchievements();

    /// <summary>Forgets all progress. The platform isn't told.</summary>
    public void ResetAll()
    {
        foreach (var definition in AchievementsRegistry.Instance.Achievements)
        {
            _save.Container.SetFloat(Progress(definition), 0);
            _save.Container.SetBool(Unlocked(definition), false);
            _save.Container.SetFloat(Reported(definition), 0);
        }
        _save.Changed();
    }

    private string Progress(AchievementDefinition definition) => NamesOf(definition).Progress;

    private string Unlocked(AchievementDefinition definition) => NamesOf(definition).Unlocked;

    private string Reported(AchievementDefinition definition) => NamesOf(definition).Reported;

    /// <summary>The names are made once, because all achievements are looked through again and again.</summary>
    private (string Progress, string Unlocked, string Reported) NamesOf(AchievementDefinition definition)
    {
        var key = definition.Key;
        if (!_names.TryGetValue(key, out var names))
            _names.Add(key, names = ($"ach_{key}_progress", $"ach_{key}_unlocked", $"ach_{key}_lastReported"));
        return names;
    }

    private void TellAll()
    {
        foreach (var definition in AchievementsRegistry.Instance.Achievements)
            Tell(definition, step: 0);
    }

    /// <param name="step">
    /// The progress that is worth a report. Less than that can wait, unless it is the last step.
    /// </param>
    private void Tell(AchievementDefinition definition, float step)
    {
        var progress = GetProgress(definition);
        var news = progress - _save.Container.GetFloat(Reported(definition));
        if (_platform is not { IsLoggedIn: true } || news <= 0 || news < step && !IsUnlocked(definition))
            return;

        _platform.ReportAchievement(definition.Key, 100 * GetNormalizedProgress(definition));
        _save.Container.SetFloat(Reported(definition), progress);
        _save.Changed();
    }

    private sealed class Save : SaveContainerBase
    {
        protected override string DataKey => "achievements";
    }
}
