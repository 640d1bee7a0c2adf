/*
 * Keeps one record for each part it has had to store, found by the hash of the part's id, and a
 * running total of found parts. Reads go through Get and writes through GetOrAdd, which itself
 * asks Get. The first look at an id brings over what an older save holds for it, while the
 * constructor moves the old total.
 */
using Orlith;

namespace Torvik.Relics;

/// <summary>Saves which parts of the relics have been found and which are on display.</summary>
public sealed class RelicDataSaver
{
    private static readonly PerGame<RelicDataSaver> OfGame = new(static () => new RelicDataSaver());

    private readonly IDataProperty<RelicsData> _relicData = DataSaveManager.Instance.GetProperty(
        "relics_data",
        new RelicsData()
    );

    private readonly HashSet<string> _askedFor = [];

    private RelicDataSaver()
    {
        const string OldTotal = "total_found_relics";

        var saves = DataSaveManager.Instance;
        if (!saves.HasProperty(OldTotal))
            return;

        saves.Together(() =>
        {
            _relicData.Value.Total = saves.GetProperty(OldTotal, 0).Value;
            _relicData.Save();
            // If the old total stayed, the next start would put it over a newer one.
            saves.DeleteProperty(OldTotal);
        });
    }

    public static RelicDataSaver Instance => OfGame.Value;

    public int TotalFoundRelics => _relicData.Value.Total;

    /// <param name="id">The id of a part.</param>
    public bool IsFound(string id) => Get(id) is { IsFound: true };

    public bool InMuseum(string id) => Get(id) is { InMuseum: true };

    public void SetIsFound(string id, bool value)
    {
        // Keeps Total in step: marking the same part as found twice raises it from 3 to 4, not to
        // 5.
        if (value == IsFound(id))
            return;

        GetOrAdd(id).IsFound = value;
        _relicData.Value.Total += value ? 1 : -1;
        _relicData.Save();
    }

    public void SetInMuseum(string id, bool value)
    {
        GetOrAdd(id).InMuseum = value;
        _relicData.Save();
    }

    /// <summary>The number by which a part is saved. It is the same on every device and must never change.</summary>
    public static int HashOf(string id)
    {
        // Characters at even and odd places are hashed apart and joined at the end; overflow just
        // wraps. For "ab", even becomes 177573 ^ 97 = 177604 and odd 177573 ^ 98 = 177607.
        var (even, odd) = (5381, 5381);
        for (var i = 0; i < id.Length; i++)
        {
            if (i % 2 == 0)
                even = unchecked(even * 33) ^ id[i];
            else
                odd = unchecked(odd * 33) ^ id[i];
        }
        return unchecked(even + odd * 1566083941);
    }

    /// <summary>Takes over a part from an old save, in which each part had two properties of its own.</summary>
    private void TakeOver(string id)
    {
        var saves = DataSaveManager.Instance;
        var (found, shown) = ($"IsFound_collectable_{id}", $"InMuseum_collectable_{id}");
        if (!saves.HasProperty(found) && !saves.HasProperty(shown))
            return;

        saves.Together(() =>
        {
            var relic = GetOrAdd(id);
            // A flag that is already set stays set. Total isn't touched here, since the
            // constructor moves it separately.
            relic.IsFound |= saves.GetProperty(found, false).Value;
            relic.InMuseum |= saves.GetProperty(shown, false).Value;
            _relicData.Save();
            saves.DeleteProperty(found);
            saves.DeleteProperty(shown);
        });
    }

    private RelicData? Get(string id)
    {
        // The id is noted before TakeOver runs, because that comes back here through GetOrAdd;
        // otherwise the calls would never end.
        if (_askedFor.Add(id))
            TakeOver(id);
        var hash = HashOf(id);
        foreach (var relic in _relicData.Value.Relics)
            if (relic.Id == hash)
                return relic;
        return null;
    }

    /// <summary>
    /// Doesn't save a record that it adds; the caller does so once the flags are set.
    /// </summary>
    private RelicData GetOrAdd(string id)
    {
        if (Get(id) is { } known)
            return known;

        var added = new RelicData { Id = HashOf(id) };
        _relicData.Value.Relics.Add(added);
        return added;
    }
}

public sealed class RelicsData
{
    [SerializeToJsonAs("r")]
    public List<RelicData> Relics { get; set; } = [];

    /// <summary>The number of parts that have been found.</summary>
    [SerializeToJsonAs("t")]
    public int Total { get; set; }
}

/// <summary>
/// The Id is the result of HashOf, not the text id of the part.
/// </summary>
public sealed class RelicData
{
    [SerializeToJsonAs("i")]
    public int Id { get; set; }

    [SerializeToJsonAs("f")]
    public bool IsFound { get; set; }

    [SerializeToJsonAs("m")]
    public bool InMuseum { get; set; }
}
