namespace Torvik.Enemies.Zones;

/// <summary>Something in a combat zone that waits to be fetched. The zone stays won until then.</summary>
public interface IZonePrize
{
    bool IsWaiting { get; }

    /// <summary>The picture will be about it in a moment: whatever else there is to show comes later.</summary>
    bool IsComing => false;
}
