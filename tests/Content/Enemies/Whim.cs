namespace Torvik.Content.Enemies.Tests;

/// <summary>What comes into players' heads in the middle of a fight.</summary>
public enum Whim
{
    StepOut,
    StayAway,
    Faint,
    GoHome,
    Pause,
    OpenMap,
    OpenEquipment,
    CloseProgram,
}
