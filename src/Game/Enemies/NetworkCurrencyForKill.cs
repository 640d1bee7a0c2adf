using Torvik.Combat;
using Torvik.Economy;

namespace Torvik.Enemies;

/// <summary>
/// Pays the player who deals the last blow to an enemy of a match. The game that decides over the enemy names that
/// player. So it is paid once, in his game.
/// </summary>
public sealed partial class NetworkCurrencyForKill : NetworkBehaviour
{
    private LegacyHealth _health = null!;

    [Networked(Capacity = 64)]
    public partial string CurrencyId { get; private set; }

    [Networked]
    public partial int Amount { get; private set; }

    public void Promise(CurrencyNode currency, int amount) => (CurrencyId, Amount) = (currency.Id, amount);

    protected override void OnCreate()
    {
        base.OnCreate();
        _health = Need<LegacyHealth>();
        _health.Beaten += Pay;
    }

    protected override void OnDestroy()
    {
        _health.Beaten -= Pay;
        base.OnDestroy();
    }

    private void Pay(GameObject? victor)
    {
        if (Amount > 0 && CurrencyId != "" && victor.Exists())
            victor.Get<NetworkCurrencyForKillCollector>()?.Collect(CurrencyId, Amount, Transform.Position);
    }
}
