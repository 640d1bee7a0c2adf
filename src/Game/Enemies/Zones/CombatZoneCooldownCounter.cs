namespace Torvik.Enemies.Zones;

/// <summary>Hangs over a combat zone that was won and shows when it can be fought for again.</summary>
public sealed class CombatZoneCooldownCounter : Component
{
    public required Label Text { get; init; }

    public void UpdateText(TimeSpan left) => Text.Text = $"{(int)left.TotalMinutes:00}:{left.Seconds:00}";
}
