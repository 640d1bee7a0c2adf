namespace Torvik.Enemies.Zones;

/// <summary>Something in a combat zone that waits to be fetched. The zone stays won until then.</summary>
public interface IZonePrize
{
    bool IsWaiting { get; }
}
