namespace Torvik.Pass;

/// <summary>Which rewards of all seasons the player has taken.</summary>
public sealed class PassDataSaver : Singleton<PassDataSaver>
{
    private readonly IDataProperty<PassData> _saved = DataSaveManager.Instance.GetProperty("passData", new PassData());

    public bool IsClaimed(string key) => _saved.Value.Claimed.Contains(key);

    public void SetClaimed(string key)
    {
        if (IsClaimed(key))
            return;
        _saved.Value.Claimed.Add(key);
        _saved.Save();
    }

    public sealed class PassData
    {
        public List<string> Claimed { get; set; } = [];
    }
}
