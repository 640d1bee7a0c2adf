namespace Velmora;

/// <summary>Keeps many small values in one saved record and makes sure that they are written.</summary>
public interface ISaveContainer
{
    /// <summary>The record. Call <see cref="Changed"/> after changing it.</summary>
    SaveContainer Container { get; }

    void Changed();
}
