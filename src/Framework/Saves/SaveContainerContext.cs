namespace Velmora;

/// <summary>
/// The container of everything below this object in the scene. Changes are saved together a few seconds after the first
/// of them. They are saved at once when the game pauses or ends, or the object goes.
/// </summary>
[Order(-50)]
public class SaveContainerContext : Component, ISaveContainer
{
    /// <summary>Seconds until changes are saved. A player loses no more than that when the program is killed.</summary>
    private const float SecondsUntilSave = 4;

    private readonly Dictionary<string, Component> _owners = [];
    private IDataProperty<SaveContainer>? _property;
    private float _timeToSave;
    private bool _shouldSave;

    /// <summary>The name of the record among all saved values.</summary>
    public virtual string DataKey { get; set; } = "";

    /// <summary>True to keep the record out of the cloud.</summary>
    public bool LocalOnly { get; set; }

    public SaveContainer Container => Property.Value.Initialize();

    private IDataProperty<SaveContainer> Property => _property ??= Bind();

    public void Changed()
    {
        // Later changes don't delay the save. Otherwise changes without a pause would put it off for ever.
        if (_shouldSave)
            return;

        _shouldSave = true;
        _timeToSave = SecondsUntilSave;
    }

    /// <summary>
    /// Notes which component saves under a key, and reports a second one. Each of the two would take over what the
    /// other has done.
    /// </summary>
    internal void Claim(string key, Component owner)
    {
        if (_owners.TryGetValue(key, out var other) && other != owner && other.Exists())
            Game.Current.Report(new InvalidOperationException($"{owner} and {other} both save as '{key}'."), owner);
        _owners[key] = owner;
    }

    public void Save()
    {
        _shouldSave = false;
        Property.Save();
    }

    protected override void OnFrame()
    {
        if (!_shouldSave)
            return;

        _timeToSave -= Time.RealDelta;
        if (_timeToSave <= 0)
            Save();
    }

    protected override void OnPause(bool paused) => SaveChanges();

    protected override void OnQuit() => SaveChanges();

    protected override void OnDisable() => SaveChanges();

    private void SaveChanges()
    {
        if (_shouldSave)
            Save();
    }

    private IDataProperty<SaveContainer> Bind()
    {
        if (DataKey.Length == 0)
            throw new InvalidOperationException($"{GameObject.Path} has no key to save its values under.");
        return DataSaveManager.Instance.GetProperty(DataKey, new SaveContainer(), LocalOnly);
    }
}

/// <summary>The container of everything in the scene that has none of its own.</summary>
public sealed class GlobalSaveContainerContext : SaveContainerContext;
