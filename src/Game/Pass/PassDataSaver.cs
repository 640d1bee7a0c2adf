using Orlith;

namespace Torvik.Pass;

/// <summary>Saves which rewards of all seasons the player has taken.</summary>
public sealed class PassDataSaver : Singleton<PassDataSaver>
{
    /// <summary>
    /// Claims that were saved before this version can't be trusted: rewards were noted as taken that nobody had got.
    /// </summary>
    private const int RepairVersion = 1;

    private readonly IDataProperty<PassData> _saved = DataSaveManager.Instance.GetProperty("passData", new PassData());
    private readonly IDataProperty<int> _repaired = DataSaveManager.Instance.GetProperty("passDataRepairVersion", 0);
    private readonly HashSet<string> _examined = [];

    private List<PassData.Record> Records => _saved.Value.Records;

    public bool IsClaimed(string key)
    {
        Repair();
        if (_examined.Add(key))
            TakeOver(key);
        return Records.Find(record => record.Id == key) is { IsClaimed: true };
    }

    public void SetClaimed(string key)
    {
        if (!IsClaimed(key))
            Note(key);
    }

    /// <summary>Lets the player take these rewards again.</summary>
    public void Forget(IEnumerable<string> keys)
    {
        var forgotten = keys.ToHashSet();
        Records.RemoveAll(record => forgotten.Contains(record.Id));
        _saved.Save();
    }

    private void Note(string key)
    {
        // There are no older claims that would have to be repaired when the cloud answers.
        if (Records.Count == 0)
            _repaired.Value = RepairVersion;
        Records.RemoveAll(record => record.Id == key);
        Records.Add(new PassData.Record { Id = key, IsClaimed = true });
        _saved.Save();
    }

    private void Repair()
    {
        // Until the cloud has answered, this would replace its good claims by none.
        if (_repaired.Value >= RepairVersion || !DataSaveManager.Instance.IsReady)
            return;
        GameLog.Current.Message(
            $"[PassDataSaver] Claim data repair v{RepairVersion} applied, {Records.Count} claim flag(s) reset."
        );
        DataSaveManager.Instance.Together(() =>
        {
            Records.Clear();
            _saved.Save();
            _repaired.Value = RepairVersion;
        });
    }

    /// <summary>Takes over a claim from an old save, in which each reward had a property of its own.</summary>
    private void TakeOver(string key)
    {
        var save = DataSaveManager.Instance;
        if (Records.Exists(record => record.Id == key) || !save.HasProperty(key))
            return;
        save.Together(() =>
        {
            if (save.GetProperty(key, false).Value)
                Note(key);
            save.DeleteProperty(key);
        });
    }

    public sealed class PassData
    {
        [SerializeToJsonAs("data")]
        public List<Record> Records { get; set; } = [];

        public sealed class Record
        {
            /// <summary>The reward's key.</summary>
            [SerializeToJsonAs("id")]
            public string Id { get; set; } = "";

            [SerializeToJsonAs("value")]
            public bool IsClaimed { get; set; }
        }
    }
}
