namespace Velmora;

/// <summary>Where values are saved. For each key there is one property object, however often it is requested.</summary>
public interface IDataSave
{
    bool IsReady { get; }

    /// <summary>The property of each requested key.</summary>
    IReadOnlyDictionary<string, object> Properties { get; }

    /// <summary>The property of a bool, int, float, string, DateTime or a record that can be written as JSON.</summary>
    /// <param name="initialValue">The value while nothing is saved.</param>
    /// <exception cref="InvalidCastException">The key is in use for another type.</exception>
    IDataProperty<T> GetProperty<T>(string key, T initialValue);

    bool HasProperty(string key);

    void DeleteProperty(string key);

    void ClearAllData();

    Task FlushAsync();
}
