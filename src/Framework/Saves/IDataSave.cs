namespace Velmora;

/// <summary>Where values are saved. For each key there is one property object, whatever is asked for how often.</summary>
public interface IDataSave
{
    bool IsReady { get; }

    /// <summary>The property of each key that was asked for.</summary>
    IReadOnlyDictionary<string, object> Properties { get; }

    /// <summary>For bool, int, float, string, DateTime and records that can be written as JSON.</summary>
    /// <param name="initialValue">What the property reads while nothing is saved.</param>
    /// <exception cref="InvalidCastException">The key is in use for another type.</exception>
    IDataProperty<T> GetProperty<T>(string key, T initialValue);

    bool HasProperty(string key);

    void DeleteProperty(string key);

    void ClearAllData();

    Task FlushAsync();
}
