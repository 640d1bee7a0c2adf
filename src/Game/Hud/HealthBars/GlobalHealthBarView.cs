namespace Torvik.Hud;

/// <summary>The place on the screen where the bars of bosses hang.</summary>
public sealed class GlobalHealthBarView : MonoSingleton<GlobalHealthBarView>;
