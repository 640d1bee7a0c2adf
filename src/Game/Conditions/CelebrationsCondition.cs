namespace Torvik.Conditions;

/// <summary>
/// A saved flag that is on until it is switched off: as long as it is on, there is nothing to celebrate.
/// </summary>
public sealed class CelebrationsCondition : Condition
{
    private IDataProperty<bool>? _saved;

    /// <summary>The key under which it is saved; the asset's name if empty.</summary>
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
