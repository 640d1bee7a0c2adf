namespace Velmora;

/// <summary>One saved value. It is read when it is first asked for and written whenever it is set.</summary>
public interface IDataProperty<T>
{
    T Value { get; set; }

    /// <summary>Writes the value again, after a change inside it.</summary>
    void Save();
}
