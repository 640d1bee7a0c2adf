/*
 * On start, each pair whose saved flag is still false gets its old status copied and its flag set.
 */
namespace Torvik.Conditions;

/// <summary>Copies old saved conditions into those that have replaced them, once for each player.</summary>
public sealed class OldConditionSwitcher : Component
{
    public required IReadOnlyList<ConditionPair> ConditionPairs { get; init; }

    protected override void OnStart()
    {
        foreach (var (oldCondition, newCondition) in ConditionPairs)
        {
            // The key joins both names, so renaming either condition makes the pair copy again.
            var isSwitched = DataSaveManager.Instance.GetProperty(oldCondition.Name + newCondition.Name, false);
            if (isSwitched.Value)
                continue;

            DataSaveManager.Instance.Together(() =>
            {
                newCondition.SetMetStatus(oldCondition.IsMet);
                // Otherwise the next start would overwrite the new condition's own status.
                isSwitched.Value = true;
            });
        }
    }
}

public sealed record ConditionPair(GenericCondition OldCondition, GenericCondition NewCondition);
