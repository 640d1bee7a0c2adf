namespace Torvik.Conditions;

/// <summary>A saved flag that is off at first.</summary>
public sealed class GenericCondition : Condition
{
    private IDataProperty<bool>? _saved;

    /// <summary>The key under which it is saved; the asset's name if empty.</summary>
    public string DataKey { get; set; } = "";

    public override bool IsMet => Saved.Value;

    private IDataProperty<bool> Saved =>
        _saved ??= DataSaveManager.Instance.GetProperty($"{(DataKey.Length > 0 ? DataKey : Name)}_is_met", false);

    public void SetMetStatus(bool isMet)
    {
        Saved.Value = isMet;
        OnChanged();
    }
}
