namespace Torvik.Ui;

/// <summary>
/// Marks a control that keys reach only by arrows, and that is never chosen by itself. It may cost money or time, and a
/// player who takes one thing after the other with the same key must not pay by mistake. Or it only explains something,
/// or leads elsewhere.
/// </summary>
public sealed class ChosenByHand : Component;
