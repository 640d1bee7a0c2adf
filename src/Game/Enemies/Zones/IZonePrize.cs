namespace Torvik.Enemies.Zones;

/// <summary>Something in a combat zone that waits to be fetched. The zone stays won until then.</summary>
public interface IZonePrize
{
    bool IsWaiting { get; }

    /// <summary>True if the camera will show it in a moment: all other news has to wait.</summary>
    bool IsComing => false;
}
