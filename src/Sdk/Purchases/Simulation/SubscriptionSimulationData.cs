namespace Orlith.InAppPurchases.Simulation;

/// <summary>A subscription that a tester controls.</summary>
/// <param name="token">The name of its purchase. It stays the same through all its starts.</param>
internal sealed class SubscriptionSimulationData(string token)
{
    private static readonly TimeSpan Period = TimeSpan.FromHours(1);

    private bool _isRunning;
    private bool _isCancelled;

    public string PurchaseToken => token;

    public DateTime ExpiryDate { get; private set; }

    public bool IsActive => _isRunning && Now < ExpiryDate;

    private static DateTime Now => Game.Current.Clock.GetUtcNow().UtcDateTime;

    public void Start()
    {
        (_isRunning, _isCancelled) = (true, false);
        ExpiryDate = Now + Period;
    }

    public void Renew() => ExpiryDate += Period;

    public void End(bool isCancelled)
    {
        (_isRunning, _isCancelled) = (false, isCancelled);
        ExpiryDate = Now;
    }

    public override string ToString()
    {
        if (!IsActive)
            return _isCancelled ? "Cancelled" : "Inactive";

        var left = ExpiryDate - Now;
        return left switch
        {
            { TotalMinutes: < 120 } => $"Active ({(int)left.TotalMinutes} minutes remaining)",
            { TotalHours: < 24 } => $"Active ({(int)left.TotalHours} hours remaining)",
            _ => $"Active ({(int)left.TotalDays} days remaining)",
        };
    }
}
