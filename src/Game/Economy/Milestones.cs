namespace Torvik.Economy;

/// <summary>Groups of purchases. At the end of each there is a reward. The last group repeats for ever.</summary>
/// <param name="thresholds">The purchases from each milestone to the next.</param>
public sealed class Milestones(MilestoneRewardConfig reward, params IReadOnlyList<int> thresholds)
{
    public MilestoneRewardConfig Reward => reward;

    public int GetThreshold(int index) =>
        thresholds.Count == 0 ? 1 : Math.Max(1, thresholds[Math.Min(index, thresholds.Count - 1)]);

    /// <returns>The milestones that a player of that level has passed, and the purchases since then.</returns>
    public (int Index, int Since) ComputeProgress(int level)
    {
        var (index, left) = (0, level);
        for (; left >= GetThreshold(index); index++)
            left -= GetThreshold(index);
        return (index, Math.Max(0, left));
    }
}
