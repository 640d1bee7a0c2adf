namespace Torvik.Ui;

/// <summary>Goes along with a change of the game's state and sets how fast the interface follows; 0 is at once.</summary>
public sealed record UiAnimationStateChangeSettings(float ShowHideDurationMultipler = 1);
