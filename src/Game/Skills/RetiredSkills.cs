using Torvik.Economy;
using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Skills;

/// <summary>Gives gems to players with a skill that is no longer taught, and takes the skill away.</summary>
public sealed class RetiredSkills : Component
{
    /// <summary>Seconds until the player has arrived and can read.</summary>
    private const float SecondsToSettle = 5;

    private static readonly int[] GemsByLevel = [10, 35, 85];

    public required PlayerSkillsCollection Collection { get; init; }
    public required CurrencyNode Gems { get; init; }

    protected override void OnStart() => Later(SecondsToSettle, PayBack);

    private void PayBack()
    {
        var learned = Collection.Retired.Where(static skill => skill.IsUnlocked).ToList();
        if (learned.Count == 0)
            return;

        var gems = learned.Sum(static skill => GemsByLevel[Math.Min(skill.Level, GemsByLevel.Length) - 1]);
        DataSaveManager.Instance.Together(() =>
        {
            foreach (var skill in learned)
                skill.Forget();
            Gems.AddWithAnimation(gems);
        });
        var text = LocalizationController.GetString("skill_retired");
        InfoMessage.Show(string.Format(NumberText.Format, text, Gems.ToDisplay(gems)), 4);
    }
}
