namespace Torvik.Conditions;

/// <summary>A saved flag that is on until somebody takes it away: there is nothing left to celebrate.</summary>
public sealed class CelebrationsCondition : Condition
{
    private IDataProperty<bool>? _saved;

    /// <summary>What it is saved by; the asset's name when empty.</summary>
    public string DataKey { get; set; } = "";

    public override bool IsMet => Saved.Value;

    private IDataProperty<bool> Saved =>
        _saved ??= DataSaveManager.Instance.GetProperty(DataKey.Length > 0 ? DataKey : Name, true);

    public void SetMetStatus(bool isMet)
    {
        if (isMet == IsMet)
            return;

        Saved.Value = isMet;
        OnChanged();
    }
}
