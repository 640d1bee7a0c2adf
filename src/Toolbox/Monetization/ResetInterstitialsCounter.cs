namespace Torvik.Monetization;

/// <summary>
/// Puts off the next advertisement that comes unasked. Let events of a scene call it when they have taken as much of
/// the player's time as one: <c>lever.Pulled.Add(reset.ResetCounter)</c>.
/// </summary>
public sealed class ResetInterstitialsCounter : Component
{
    public void ResetCounter() => AdsConfig.Instance.ResetInterstitialCounter();
}
