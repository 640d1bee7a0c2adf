using Orlith;

namespace Torvik.Pass;

/// <summary>Which rewards of all seasons the player has taken.</summary>
public sealed class PassDataSaver : Singleton<PassDataSaver>
{
    /// <summary>What was saved before it can't be trusted: rewards were noted as taken that nobody had got.</summary>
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

    /// <summary>These can be taken again.</summary>
    public void Forget(IEnumerable<string> keys)
    {
        var forgotten = keys.ToHashSet();
        Records.RemoveAll(record => forgotten.Contains(record.Id));
        _saved.Save();
    }

    private void Note(string key)
    {
        // Nothing older is there that would have to be repaired when the cloud answers.
        if (Records.Count == 0)
            _repaired.Value = RepairVersion;
        Records.RemoveAll(record => record.Id == key);
        Records.Add(new PassData.Record { Id = key, IsClaimed = true });
        _saved.Save();
    }

    private void Repair()
    {
        // Before the cloud has answered, its good claims would be replaced by none.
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

    /// <summary>Once each reward was saved by itself.</summary>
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
