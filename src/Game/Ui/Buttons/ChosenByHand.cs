namespace Torvik.Ui;

/// <summary>
/// Keys come to the control beside it only by arrows, never by themselves. It costs money or time, and a player who takes one
/// thing after the other with the same key must not pay with it. Or it only explains what others do, or leads elsewhere.
/// </summary>
public sealed class ChosenByHand : Component;
