namespace Torvik.Monetization;

/// <summary>
/// Puts off the next advertisement that nobody has asked for. Let a scene's events call it when they have cost the player as
/// much time as one: <c>lever.Pulled.Add(reset.ResetCounter)</c>.
/// </summary>
public sealed class ResetInterstitialsCounter : Component
{
    public void ResetCounter() => AdsConfig.Instance.ResetInterstitialCounter();
}
