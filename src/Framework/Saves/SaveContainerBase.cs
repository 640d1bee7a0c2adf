namespace Velmora;

/// <summary>A container of a plain object; every change is saved at once.</summary>
public abstract class SaveContainerBase : ISaveContainer
{
    private IDataProperty<SaveContainer>? _property;

    protected abstract string DataKey { get; }

    public SaveContainer Container => Property.Value.Initialize();

    private IDataProperty<SaveContainer> Property =>
        _property ??= DataSaveManager.Instance.GetProperty(DataKey, new SaveContainer());

    public void Changed() => Property.Save();
}
