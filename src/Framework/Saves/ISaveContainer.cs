namespace Velmora;

/// <summary>Keeps many small values in one saved record and sees to it that they are written.</summary>
public interface ISaveContainer
{
    /// <summary>The record. Who changes it tells so with <see cref="Changed"/>.</summary>
    SaveContainer Container { get; }

    void Changed();
}
